using Engine;
using OrvClient.MessageSystem;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Arenas;
using Simulation.Messages;
using Simulation.Units;

namespace OrvClient.Battles;

/// <summary>Battles at different moments. The computer plays both sides until the player takes a card.</summary>
public static class BattlePages
{
    public static IReadOnlyList<GalleryPage> All { get; } =
    [
        Page("Battle", static () => new SampleBattle(playsItself: false)),
        Page("Battle in full swing", static () => new SampleBattle(firstStep: 900)),
        Page("Double elixir", static () => new SampleBattle(firstStep: 1350, team: 1)),
    ];

    /// <summary>Begins a battle on a stage of its own, with all that it needs.</summary>
    public static Node Begin(Func<SampleBattle> start)
    {
        SampleGame.Start();
        ServiceProvider.host ??= new(new Platform(Path.Combine(Path.GetTempPath(), "game-gallery")));
        var service = start();
        ServiceProvider.battleService = service;
        var root = new SampleScene(service);
        LoadAssets(service.BattleMessage.BattleConfig);
        root.Add(new BattleManager());
        return root;
    }

    private static GalleryPage Page(string name, Func<SampleBattle> start) => new("Battle", name, () => Begin(start));

    /// <summary>What the menu does meanwhile, only at once.</summary>
    private static void LoadAssets(BattleConfig config)
    {
        var context = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(null);
        var units = Singleton.Instance.UnitAssetManager;
        var states = units.LoadCardsAsync(config.PlayerInfos.SelectMany(static player => player.Deck).Select(static card => card.Type).Distinct());
        states.Add(units.LoadAsync((UnitData.MainTowerId, 0), canUnload: true));
        states.Add(units.LoadAsync((UnitData.SecondaryTowerId, 0), canUnload: true));
        states.Add(Singleton.Instance.ArenaAssetManager.LoadAsync(ArenaData.arenasByLevel[config.ArenaLevel].Type, canUnload: true));
        Reels.Load();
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

        protected override void Update() => service.Tick();
    }
}
