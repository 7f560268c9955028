using Engine;
using OrvClient.MessageSystem;
using OrvClient.Services;
using OrvClient.Services.Battle;
using OrvClient.UI;
using Simulation.Arenas;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Opponent;
using Simulation.Units;

namespace OrvClient.Battles;

/// <summary>Battles at different moments. The computer plays both sides until the player takes a card.</summary>
public static class BattlePages
{
    public static IReadOnlyList<GalleryPage> All { get; } =
    [
        Page("Battle", static () => new SampleBattle(playsItself: false)),
        Page("Battle in full swing", static () => new SampleBattle(firstStep: 1300, deck: Swarms, skill: Skill.Master with { ThinkingTime = 1 })),
        Page("Double elixir", static () => new SampleBattle(firstStep: 1350, team: 1)),
        new("Battle", "Replay", static () => Begin(static () => new SampleBattle(firstStep: 2400), isReplay: true)),
        Page("Plain effects", static () => new SampleBattle(firstStep: 120), static battle => new SampleEffects(battle)),
        Page("Developers' lines", static () => new SampleBattle(firstStep: 200), static battle => new SampleLines(battle)),
    ];

    /// <summary>Cards that fill the board.</summary>
    public static int[] Swarms { get; } =
    [
        (int)CardTypes.Goblin_Gang, (int)CardTypes.Bats, (int)CardTypes.Riflemen, (int)CardTypes.Peasant_Settlement,
        (int)CardTypes.Pikemen, (int)CardTypes.Footman, (int)CardTypes.Bowman, (int)CardTypes.Stone_Golem,
    ];

    /// <summary>Decks whose cards, films and sounds are ready.</summary>
    private static readonly HashSet<(int Card, float Scale)> prepared = [];

    /// <summary>Begins a battle on a stage of its own, with all that it needs.</summary>
    /// <param name="isReplay">Shows it as a recorded one.</param>
    public static Node Begin(Func<SampleBattle> start, bool isReplay = false)
    {
        SampleGame.Start();
        var service = start();
        ServiceProvider.battleService = isReplay ? new ReplayBattleService(service.BattleMessage, service.PlayerId) : service;
        var root = new SampleScene(service);
        LoadAssets(service.BattleMessage.BattleConfig);
        root.Add(isReplay ? new ReplayManager() : new BattleManager());
        return root;
    }

    private static GalleryPage Page(string name, Func<SampleBattle> start) => new("Battle", name, () => Begin(start));

    /// <param name="extra">Is shown over the battle.</param>
    private static GalleryPage Page(string name, Func<SampleBattle> start, Func<BattleManagerBase, Node> extra) => new("Battle", name, () =>
    {
        var root = Begin(start);
        root.Add(extra(BattleManagerBase.Instance));
        return root;
    });

    /// <summary>Loads what the menu would load before a battle, at once, and only once for all pages.</summary>
    private static void LoadAssets(BattleConfig config)
    {
        var context = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(null);
        var units = config.PlayerInfos.SelectMany(static player => player.Deck)
            .SelectMany(static card => ConfigExtraData.TryGetCard(card.Type, out var data) ? data.unitsSpawned : [])
            .Append(UnitData.MainTowerId).Append(UnitData.SecondaryTowerId).Distinct()
            .Where(static unit => ConfigExtraData.TryGetUnit(unit, out var data) && data.unitSkins.Count == 0);
        var arena = ArenaData.arenasByLevel[config.ArenaLevel].Type;
        var states = new List<IAssetState>(units.Select(static unit => Singleton.Instance.UnitAssetManager.LoadAsync((unit, 0), canUnload: true)));
        if (ConfigExtraData.TryGetArena(arena, out var ground) && ground.arenaPrefab == null)
            states.Add(Singleton.Instance.ArenaAssetManager.LoadAsync(arena, canUnload: true));
        var isNew = false;
        foreach (var card in config.PlayerInfos.SelectMany(static player => player.Deck))
            isNew |= prepared.Add((card.Type, Sprite.Scale));
        if (isNew)
            BattleScene.Live.Prepare!(new Progress<float>());
        SpinWait.SpinUntil(() => states.TrueForAll(static state => state.IsLoaded));
        SynchronizationContext.SetSynchronizationContext(context);
    }

    /// <summary>Holds what lives for the whole run, and lets the other side play.</summary>
    private sealed class SampleScene : Node
    {
        private readonly SampleBattle service;

        public SampleScene(SampleBattle service)
        {
            this.service = service;
            Singleton.Init();
            Add(new Singleton());
        }

        protected override void Created() => Stage.FrameBegins += MessageManager.DeliverQueued;

        protected override void Destroyed() => Stage.FrameBegins -= MessageManager.DeliverQueued;

        protected override void Update()
        {
            if (service.FollowsFrames)
                service.Tick();
        }
    }
}
