using Look;
using OrvClient.Battles;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Services.Battle;
using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Inventory;
using Simulation.Matches;
using Simulation.Messages;
using Simulation.Tutorial;
using Simulation.Utils;
using SkiaSharp;
using static Simulation.Messages.BattleMessage.Types;
using static Simulation.Messages.PlayerInput.Types;

namespace OrvClient.Tutorial;

/// <summary>
/// A battle of the first steps, without a server. The opponent follows a script, which is known in advance: all of it is told
/// as soon as somebody listens, and keeps its steps through every pause.
/// </summary>
public sealed class TutorialBattleService : IBattleService
{
    /// <summary>The battle in which the player learns to defend.</summary>
    public const int DefenceStep = 3;

    private const int TutorialMatch = 1;
    private const int DeckSeed = 2;
    private const int StepTime = 100;

    /// <summary>Cards take effect so many steps later, as in every battle.</summary>
    private const int Lead = 10;

    /// <summary>Nothing happens before.</summary>
    private const int FirstPlayedStep = 5;

    private readonly int tutorialStep;
    private readonly BattleMessage?[] stepMessages;
    private readonly BattleClock clock = new(ServiceProvider.host.Time);
    private readonly Listener bus = new();
    private EventHandler<BattleMessage>? listeners;
    private int lastPlayedStep;
    private int guidedPlays;
    private bool running = true;

    /// <param name="script">What the opponent does.</param>
    public TutorialBattleService(PlayerData playerData, ProfileData profileData, BattleTutorial script)
    {
        tutorialStep = playerData.TutorialStep;
        PlayerId = playerData.PlayerId;
        var match = MatchData.Data[TutorialMatch];
        var enemyId = Guid.NewGuid();
        stepMessages = script.GetStepMessages(enemyId, match.TotalSteps + match.ExtraSteps);
        BattleMessage = new()
        {
            Type = BattleMessageTypes.BattleConfig,
            BattleConfig = new() { MatchType = TutorialMatch, PlayerInfos = { Player(profileData), Tutor(profileData, enemyId, script) } },
        };

        bus.Listen<BattleResultMessage>(MessageTypes.BattleResult, OnBattleResult);
        bus.Listen<BoolMessage>(MessageTypes.SimulatorState, isPaused => clock.Speed = isPaused.value ? 0 : 1);
        MessageManager.SendMessage(MessageTypes.BattleConfig);
    }

    public event EventHandler<BattleMessage> OnReceivePlayerInputs
    {
        add
        {
            var isFirst = listeners == null;
            listeners += value;
            if (isFirst)
                Begin();
        }
        remove => listeners -= value;
    }

    /// <summary>Where the troops of the first guided plays of the second battle go, wherever they are dropped.</summary>
    public static IReadOnlyList<Position> GuidedPlaces { get; } =
        [new() { X = 1200, Y = 350 }, new() { X = 1100, Y = 350 }, new() { X = 1000, Y = 350 }];

    public Guid PlayerId { get; }

    public BattleMessage BattleMessage { get; }

    /// <summary>When the battle's screen is there: nobody misses the first seconds because they took long to load.</summary>
    public DateTime BattleStart { get; private set; }

    public bool HasConnection => true;

    public int Lag => 50;

    public void BattleFinished()
    {
    }

    public void Disconnect()
    {
        if (!running)
            return;
        running = false;
        clock.Speed = 0;
        bus.Stop();
    }

    public void SendInputs(IReadOnlyList<PlayerInput> playerInputs)
    {
        // A step is told once, so the player's cards go where nothing has been told yet.
        var step = Math.Max((int)clock.Milliseconds / StepTime + Lead, lastPlayedStep + 1);
        while (step < stepMessages.Length && stepMessages[step] != null)
            step++;
        if (!running || step >= stepMessages.Length)
            return;

        lastPlayedStep = step;
        foreach (var input in playerInputs)
        {
            input.PlayerId = PlayerId;
            if (tutorialStep == DefenceStep && input.Type == PlayerInputTypes.PlayCard && guidedPlays < GuidedPlaces.Count)
                input.Position = GuidedPlaces[guidedPlays++].Clone();
        }

        Deliver(stepMessages[step] = new() { Type = BattleMessageTypes.PlayerInput, Step = step, PlayerInputs = { playerInputs } });
    }

    public void SendCardsAnalytics(bool win, int team)
    {
    }

    public void SendSelectCard(int cardType)
    {
    }

    private static PlayerInfo Player(ProfileData profile) => new()
    {
        PlayerId = profile.PlayerId,
        Name = profile.Name,
        Level = profile.Level,
        Rating = profile.Rating,
        TeamColor = profile.TeamColor,
        Avatar = profile.Avatar,
        ArenaLevel = profile.ArenaLevel,
        DeckSeed = DeckSeed,
        NextChest = (int)ChestTypes.TutorialBasic,
        Deck =
        {
            profile.CurrentDeck.Cards.Where(type => type != CardData.NONE && profile.Cards.ContainsKey(type))
                .Select(type => new Card { Type = type, Level = profile.Cards[type].Level }),
        },
    };

    private static PlayerInfo Tutor(ProfileData profile, Guid id, BattleTutorial script) => new()
    {
        PlayerId = id,
        Name = "Tutor",
        Team = 1,
        Level = profile.Level,
        Rating = profile.Rating,
        TeamColor = ColorAgainst(profile.TeamColor),
        Avatar = (int)AvatarTypes.Pikeman,
        DeckSeed = DeckSeed,
        NextChest = (int)ChestTypes.TutorialBasic,
        Deck = { script.Deck.Where(static type => type != CardData.NONE).Select(static type => new Card { Type = type, Level = 1 }) },
    };

    /// <summary>Any colour that stands out from the player's and from the ground of the first arena.</summary>
    private static int ColorAgainst(int own)
    {
        if (!ConfigExtraData.TryGetTeamColor(own, out var player) || !ConfigExtraData.TryGetArena(ArenaData.arenasByLevel[0].Type, out var arena))
            return (int)TeamColorTypes.Red;

        SKColor[] around = [player.customColor.rgbColor, arena.theme.Grass, arena.theme.Path];
        var clear = TeamColorData.List.Where(color => ConfigExtraData.TryGetTeamColor(color.Type, out var tutor)
            && !around.Any(other => Sight.TakesForAnother(other, tutor.customColor.rgbColor))).ToArray();
        return clear.Length > 0 ? clear[Random.Shared.Next(clear.Length)].Type : (int)TeamColorTypes.Red;
    }

    private void Begin()
    {
        BattleStart = ServiceProvider.gameService.Date;
        clock.Speed = 1;
        foreach (var message in stepMessages.Skip(FirstPlayedStep))
        {
            if (message != null)
                Deliver(message);
        }
    }

    private void Deliver(BattleMessage message)
    {
        MessageManager.SendMessage(MessageTypes.PlayerInputs, message);
        listeners?.Invoke(this, message);
    }

    /// <summary>A win brings a chest, if there is room for it.</summary>
    private void OnBattleResult(BattleResultMessage result)
    {
        var gameService = ServiceProvider.gameService;
        if (result.result == (int)BattleResults.Win && gameService.PlayerData.Slots.FirstOrDefault(static slot => !slot.HasChest) is { } slot)
            (slot.Type, slot.StartedOpening, slot.ArenaLevel) = (result.chestType, 0, result.arenaLevel);
        gameService.SaveLocal();
    }
}
