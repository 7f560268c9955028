using System.Collections;
using System.Numerics;
using Engine;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Services.Battle;
using Simulation;
using Simulation.Arenas;
using Simulation.Maps;
using Simulation.Matches;
using Simulation.Messages;
using Simulation.Units;
using Simulation.Utils;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>
/// A battle on the screen. Another thread computes it; here its steps are drawn, one by one, and the player's wishes are
/// passed on. Everything on the board and around it finds its way through the <see cref="Instance"/>.
/// </summary>
public abstract partial class BattleManagerBase : Node
{
    private const float CameraSize = 20;
    private const float FinishDelay = 0.2f;

    /// <summary>Seconds from one sound to the next of its kind.</summary>
    private const float Pause = 0.07f;

    private readonly SimulatorWorker worker;
    private readonly Simulator simulator;
    private readonly IBattleService service = ServiceProvider.battleService;
    private readonly Dictionary<int, IUnitMotor> characters = [];
    private readonly Dictionary<int, IFXMotor> fxs = [];
    private readonly MatchData matchData;
    private readonly CameraZoom cameraZoom;
    private readonly TowerRuins ruins;
    private readonly Dictionary<Sound, double> lastHeard = [];
    private bool pauseSimulation;

    protected BattleManagerBase(Vector2 boardOffset, BattleHudController hud)
    {
        Instance = this;
        hudController = hud;
        this.boardOffset = new(boardOffset, 0);

        var message = service.BattleMessage;
        var config = message.BattleConfig;
        if (!MatchData.TryGet(config.MatchType, out var match) || !MapData.TryGet(match.MapType, out var map))
            throw new InvalidOperationException($"There is no match {config.MatchType} with a map.");
        (matchData, Map) = (match, map);
        simulator = new(config);
        myTeam = simulator.playersDictionary[service.PlayerId].team;
        rotateRepresentation = myTeam == 1;
        team0 = config.PlayerInfos[myTeam];
        team1 = config.PlayerInfos[1 - myTeam];
        worker = new(simulator, service, ServiceProvider.host.Time, match.TotalSteps + match.ExtraSteps, message.Step);

        Board = new() { Name = "Board", CameraSize = CameraSize };
        positionTransformer = new(rotateRepresentation, simulator, boardDefinition, this.boardOffset, Board, map, characters);

        var arena = ArenaData.arenasByLevel[config.ArenaLevel];
        ConfigExtraData.TryGetArena(arena.Type, out var arenaPrefabData);
        hud.Init(match, arena.Type, arenaPrefabData, team0, team1);
        (teamColor0, teamColor1) = (hud.teamColor0, hud.teamColor1);
        Wardrobe = new(Expected(config), teamColor1.customColor.rgbColor);

        var corner = this.boardOffset + new Vector3(0, map.SizeX / boardDefinition.Y, 0);
        restrictedZoneController = new(corner, map.TeamData[0].RestrictedZones);
        cameraZoom = new(Board);
        ruins = new(this, map);
        var (own, other) = (teamColor0.customColor.rgbColor, teamColor1.customColor.rgbColor);
        Parallel.Invoke(() => ClockMotor.Load(own), () => ClockMotor.Load(other));
        Board.Add(
            new ArenaReferences(corner, arenaPrefabData?.arenaPrefab), new Breeze(corner), restrictedZoneController,
            new UnitShadows(characters, own, other), new UnitMarks(characters, map.SizeX / 2, own, other));
        Add(Board, cameraZoom, new CameraShake(Board), new ElbowRoom(characters, [.. map.Walls.Select(Place)]), new Footsteps(characters));
    }

    /// <summary>The battle or replay that is on the stage.</summary>
    public static BattleManagerBase Instance { get; private set; } = null!;

    /// <summary>Units of the board in one of the world.</summary>
    public static readonly Vector2 boardDefinition = new(100, 100);

    /// <summary>Where the board's corner lies in the world.</summary>
    public readonly Vector3 boardOffset;

    public World Board { get; }

    public MapData Map { get; }

    /// <summary>All figures of the battle in their teams' colours.</summary>
    public Wardrobe Wardrobe { get; }

    public readonly PlayerInfo team0;
    public readonly PlayerInfo team1;
    public readonly TeamColorPrefabData teamColor0;
    public readonly TeamColorPrefabData teamColor1;

    /// <summary>The next step to draw.</summary>
    public int currentStep;

    protected readonly BattleHudController hudController;
    protected readonly RestrictedZoneController restrictedZoneController;
    protected internal readonly PositionTransformer positionTransformer;

    /// <summary>The local player is team 1 and sees the board turned by half a turn.</summary>
    protected readonly bool rotateRepresentation;
    protected readonly int myTeam;

    public float Speed { get; private set; } = 1;

    /// <summary>Until the battle ends, if it needs no extra time.</summary>
    public TimeSpan TimeLeft => TimeSpan.FromSeconds(Math.Max(0, matchData.TotalSteps - currentStep) * (double)Glide.StepSeconds);

    public int GetCurrentStep() => currentStep;

    public bool IsRunning() => !pauseSimulation;

    /// <summary>Gives a card to the battle.</summary>
    /// <returns>False when it can't be played there or now.</returns>
    public abstract bool SendCardInput(int cardType, Vector2i position, GhostContainer ghostContainer);

    /// <summary>What lies in a slot of the local hand; none in a replay.</summary>
    public abstract ButtonCardSlot? GetButtonCardSlots(int index);

    public void PauseSimulation()
    {
        if (pauseSimulation)
            return;
        pauseSimulation = true;
        Pace();
        MessageManager.SendMessage(MessageTypes.SimulatorState, BoolMessage.trueMessage, now: true);
    }

    public void ContinueSimulation()
    {
        if (!pauseSimulation)
            return;
        pauseSimulation = false;
        Pace();
        MessageManager.SendMessage(MessageTypes.SimulatorState, BoolMessage.falseMessage, now: true);
    }

    /// <param name="speed">1 is how it was played.</param>
    public void ChangeSpeed(float speed)
    {
        Speed = speed;
        Pace();
    }

    /// <summary>Leaves the battle.</summary>
    public void Menu()
    {
        Leave();
        Singleton.Instance.LoaderSceneManager.LoadScene(new LoaderMenu());
        UnloadAssets();
    }

    /// <summary>Shows the battle again from its beginning.</summary>
    public void Restart()
    {
        Leave();
        ServiceProvider.battleService = new ReplayBattleService(service.BattleMessage, service.PlayerId);
        Singleton.Instance.LoaderSceneManager.LoadScene(new LoaderReplay());
    }

    public static void UnloadAssets()
    {
        Singleton.Instance.UnitAssetManager.UnloadAll();
        Singleton.Instance.ArenaAssetManager.UnloadAll();
    }

    /// <summary>What is heard from the board. Twenty swords at once sound like one, but no two blows of one sword do.</summary>
    public void PlaySound(Sound? clip, float scale = 1)
    {
        if (clip == null || Stage.RealTime - lastHeard.GetValueOrDefault(clip, -1) < Pause)
            return;
        lastHeard[clip] = Stage.RealTime;
        Singleton.Instance.SoundPlayer.PlaySound(clip, scale, pitch: 0.94f + 0.12f * Random.Shared.NextSingle());
    }

    /// <summary>Dust where somebody has landed.</summary>
    public void ShowSmoke(Vector3 place, float radius) => Board.Add(new FilmView(Films.Landing)
    {
        Ground = place with { Z = place.Z + 0.0001f },
        Zoom = radius / 16,
    });

    protected internal SimulatorWorker Worker => worker;
    protected internal Simulator Simulator => simulator;

    protected virtual void Disconnect() => service.Disconnect();

    protected void StartBattle()
    {
        Singleton.Instance.SoundPlayer.PlayBattleMusic();
        worker.Start();
    }

    protected override void Created()
    {
        Stage.TimeScale = 1;
        cameraZoom.PlayZoomIn();
        Run(FinishLoading());
    }

    protected override void Destroyed()
    {
        // Also when the program ends in the middle of a battle.
        Leave();
        Wardrobe.Dispose();
    }

    /// <summary>The lower left and the upper right corner in the world.</summary>
    private (Vector2 Low, Vector2 High) Place(Rectangle area)
    {
        var (one, other) = (Corner(area.Min), Corner(area.Max));
        return (Vector2.Min(one, other), Vector2.Max(one, other));

        Vector2 Corner(Position corner)
        {
            var place = positionTransformer.BoardToWorldPos(positionTransformer.RotatePosition(corner.ToVector2i()));
            return new(place.X, place.Y);
        }
    }

    private static IEnumerator FinishLoading()
    {
        yield return Wait.RealSeconds(FinishDelay);
        // Baking leaves a lot behind.
        yield return Task.Run(NativeHeap.ClearAway);
        Singleton.Instance.LoaderSceneManager.LoadFinish();
    }

    private void Leave()
    {
        Stage.TimeScale = 1;
        worker.Stop();
        Disconnect();
    }

    private void Pace()
    {
        worker.Clock.Speed = pauseSimulation ? 0 : Speed;
        Stage.TimeScale = pauseSimulation ? 0 : Speed;
    }

    /// <summary>All that both decks can bring, and the towers.</summary>
    private IEnumerable<(SpriteSheet Sheet, SKColor Color)> Expected(BattleConfig config)
    {
        foreach (var player in config.PlayerInfos)
        {
            var color = (player == team0 ? teamColor0 : teamColor1).customColor.rgbColor;
            var cards = player.Deck.Where(card => card.Type != 0 && ConfigExtraData.TryGetCard(card.Type, out _));
            var units = cards.SelectMany(card => ConfigExtraData.TryGetCard(card.Type, out var data) ? data.unitsSpawned : []);
            foreach (var unit in units.Append(UnitData.MainTowerId).Append(UnitData.SecondaryTowerId))
            {
                if (!ConfigExtraData.TryGetUnit(unit, out var data) || SkinOf(data, unit, player) is not { } skin)
                    continue;
                foreach (var sheet in new[] { skin.figure, skin.hurt, skin.ruin, skin.keeper })
                {
                    if (sheet != null)
                        yield return (sheet, color);
                }
            }
        }
    }

    /// <summary>What the player has chosen for a unit; none when its pictures aren't there.</summary>
    internal static UnitSkin? SkinOf(UnitPrefabData data, int unit, PlayerInfo player) =>
        data.unitSkins.GetValueOrDefault(player.UnitSkins.GetValueOrDefault(unit)) ?? data.unitSkins.GetValueOrDefault(0);
}
