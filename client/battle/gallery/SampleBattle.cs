using OrvClient.Services;
using OrvClient.Services.Battle;
using Simulation;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Opponent;
using Simulation.States;
using Simulation.Utils;
using static Simulation.Messages.BattleMessage.Types;

namespace OrvClient.Battles;

/// <summary>
/// A battle against the computer without a server, for the gallery, tests and measurements. It can begin in the middle,
/// as if the player came back to it.
/// </summary>
public sealed class SampleBattle : IBattleService
{
    private const int Lead = 10;
    private const int StepTime = 100;

    /// <summary>What decks are drawn from, whatever cards the game has learnt since: the same number gives the same battle.</summary>
    private static readonly CardTypes[] cards =
    [
        CardTypes.Goblin_Gang, CardTypes.Spiderbot, CardTypes.Arrow_Volley, CardTypes.Riflemen, CardTypes.Bowman,
        CardTypes.Siege_Cannon, CardTypes.The_Rock, CardTypes.Footman, CardTypes.Pikemen, CardTypes.Bats,
        CardTypes.Fireball, CardTypes.Centaur, CardTypes.Flying_Machine, CardTypes.Peasant_Settlement, CardTypes.Pyromancer,
        CardTypes.Poison, CardTypes.Stone_Golem, CardTypes.Zap, CardTypes.Healing_Totem, CardTypes.Freeze_Potion,
    ];

    private readonly Simulator server;
    private readonly ComputerPlayer[] players;
    private readonly Dictionary<int, List<PlayerInput>> ahead = [];
    private readonly List<PlayerInput> received = [];
    private readonly BattleClock clock = new(ServiceProvider.host.Time);
    private readonly int firstStep;
    private readonly bool playsItself;
    private SimulationStepState? last;

    /// <param name="firstStep">How much has been played before.</param>
    /// <param name="team">Of the local player.</param>
    /// <param name="playsItself">The computer plays for the local player, too.</param>
    public SampleBattle(int firstStep = 0, int team = 0, bool playsItself = true, int seed = 7, int[]? deck = null, Skill? skill = null)
    {
        (this.firstStep, this.playsItself) = (firstStep, playsItself);
        var random = new Random(seed);
        var config = new BattleConfig { ArenaLevel = seed % 3, PlayerInfos = { Player(0, "Willow", random, deck), Player(1, "Bramble", random, deck) } };
        PlayerId = config.PlayerInfos[team].PlayerId;
        server = new(config);
        players = [.. config.PlayerInfos.Select(info => new ComputerPlayer(server, info.PlayerId, skill ?? Skill.Master, new BattleRandom(random.Next())))];
        BattleMessage = new() { BattleConfig = config };
        var history = config.PlayerInfos.Select(info => new PlayerInputList { PlayerId = info.PlayerId }).ToArray();
        while (server.CurrentStep < firstStep && last is not { finished: true })
        {
            var step = server.CurrentStep + 1;
            Advance(all: true);
            foreach (var input in ahead.GetValueOrDefault(step + Lead) ?? [])
                history.First(list => list.PlayerId.Equals(input.PlayerId)).StepInputs.Add(new StepInputs { Step = step + Lead, Input = input });
        }

        if (firstStep > 0)
        {
            BattleMessage = new()
            {
                Type = BattleMessageTypes.ReconnectionMessage,
                BattleConfig = config,
                Step = firstStep,
                ReconnectionMessage = new() { PlayerInputLists = { history } },
            };
        }

        BattleStart = ServiceProvider.gameService.Date;
        clock.Speed = 1;
    }

    public event EventHandler<BattleMessage>? OnReceivePlayerInputs;

    public Guid PlayerId { get; }
    public BattleMessage BattleMessage { get; }
    public bool HasConnection { get; set; } = true;
    public int Lag => 30;
    public DateTime BattleStart { get; }

    /// <summary>Messages come so many steps too late.</summary>
    public int Delay { get; set; }

    public bool IsFinished { get; private set; }

    /// <summary>Cards of the local player that have taken effect.</summary>
    public int PlayedCards { get; private set; }

    /// <summary>As the server knows it.</summary>
    public int LivingUnits => last == null ? 0 : last.units.Length - last.deadUnits.Length;

    /// <summary>Plays on with the frames; otherwise somebody has to call <see cref="Tick"/>.</summary>
    public bool FollowsFrames { get; init; } = true;

    /// <summary>Plays on until now.</summary>
    public void Tick()
    {
        while (server.CurrentStep - firstStep < (int)clock.Milliseconds / StepTime && last is not { finished: true })
            Advance(playsItself);
    }

    public void BattleFinished() => IsFinished = true;

    public void Disconnect()
    {
    }

    public void SendInputs(IReadOnlyList<PlayerInput> playerInputs)
    {
        foreach (var input in playerInputs)
        {
            var copy = input.Clone();
            copy.PlayerId = PlayerId;
            received.Add(copy);
        }
    }

    public void SendCardsAnalytics(bool win, int team)
    {
    }

    public void SendSelectCard(int cardType)
    {
    }

    private static PlayerInfo Player(int team, string name, Random random, int[]? deck)
    {
        var shuffled = cards.Select(static card => (int)card).ToArray();
        random.Shuffle(shuffled);
        return new PlayerInfo
        {
            PlayerId = Guid.NewGuid(),
            Name = name,
            Team = team,
            Level = 5,
            Deck = { (deck ?? shuffled).Take(Const.DECK_SIZE).Select(static card => new Card { Type = card, Level = 3 }) },
            DeckSeed = random.Next(),
            Rating = 1240 - team * 42,
            TeamColor = team == 0 ? (int)TeamColorTypes.Blue : (int)TeamColorTypes.Red,
            Avatar = team == 0 ? (int)AvatarTypes.Archer : (int)AvatarTypes.Pyromancer_Attacking,
            ClanName = team == 0 ? "Night Owls" : "Stone Bridge",
            ClanIcon = team == 0 ? 106 : 204,
            CountryCode = team == 0 ? "IE" : "RO",
            NextChest = 2,
        };
    }

    private void Advance(bool all)
    {
        var step = server.CurrentStep + 1;
        ahead.Remove(step - Delay - 1);
        last = server.Step(ahead.GetValueOrDefault(step), generateState: true)!;
        PlayedCards += last.validInputs.Count(input => input.PlayerId == PlayerId && input.Type == PlayerInput.Types.PlayerInputTypes.PlayCard);
        foreach (var player in players)
        {
            if (player.Play(last) is { } input && (all || input.PlayerId != PlayerId))
                received.Add(input);
        }

        if (received.Count > 0)
            ahead[step + Lead] = [.. received];
        received.Clear();

        // Late messages are told when their step has passed.
        var told = step + Lead - Delay;
        if (ahead.TryGetValue(told, out var inputs))
            OnReceivePlayerInputs?.Invoke(this, new() { Type = BattleMessageTypes.PlayerInput, Step = told, PlayerInputs = { inputs } });
    }
}
