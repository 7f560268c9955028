using System.Runtime.InteropServices;
using Google.Protobuf;
using Networking;
using Server.Accounts;
using Server.Storage;
using Simulation;
using Simulation.Files;
using Simulation.Messages;
using Simulation.Opponent;
using Simulation.States;
using Simulation.Utils;
using static Simulation.Messages.BattleMessage.Types;

namespace Server.Battles;

/// <summary>
/// One running battle. It relays what the players do, each input stamped with the step in which both clients
/// apply it, and plays along to know how it ends.
/// </summary>
internal sealed class Battle : IDisposable
{
    /// <summary>How far ahead inputs are stamped, so that they reach both clients before their step.</summary>
    private const int Lead = 10;

    // How often the battle is saved. A restarted server goes on that far back, and clients that are still there wait for it.
    private const int StepsPerRecord = 10;

    // A fast player manages two inputs in a step. A client that sends more is no player's.
    private const int MostInputs = 20;

    // The whole history has to fit into one message. Cards count for more than talk.
    private const int LongestTalk = 300;
    private const int LongestHistory = 600;

    // A friendly battle that everybody has left takes so many steps at once: within seconds, the next one can begin.
    private const int StepsWhenDeserted = 20;

    private static readonly TimeSpan stepTime = TimeSpan.FromMilliseconds(100);

    // Clients have a scene to load. After this time, the battle begins without them.
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    // The same after the server was restarted: a client may try the old one for half a minute first.
    private static readonly TimeSpan longPatience = TimeSpan.FromMinutes(1);

    // How long a battle waits for players who were cut off and may come back to see its end.
    private static readonly TimeSpan afterglow = TimeSpan.FromSeconds(30);

    private readonly World world;
    private readonly Table running;
    private readonly Action<Battle> ended;
    private readonly Action<Battle> forgotten;
    private readonly Simulator simulator;
    private readonly StandIn? computer;
    private readonly Dictionary<int, List<PlayerInput>> ahead = [];
    private readonly long created;
    private readonly ITimer timer;
    private long started;
    private int firstStep;
    private long lastSeen;
    private long finished;
    private bool isDecided;
    private bool isWritten;
    private Dictionary<Guid, PlayerResult>? draw;

    /// <param name="world">The battle changes in its turns, too.</param>
    /// <param name="running">Holds the battle until it is decided, so that it survives the server.</param>
    /// <param name="id">Names the battle, its replay and its record.</param>
    /// <param name="config">Who fights what kind of battle.</param>
    /// <param name="seats">In the order of the configuration's players.</param>
    /// <param name="skill">Of the computer, when it has a seat; without any it only watches.</param>
    /// <param name="ended">Told once, when the battle is decided.</param>
    /// <param name="forgotten">Told once, when nobody can come back any more.</param>
    public Battle(World world, Table running, Guid id, BattleConfig config, Seat[] seats, Skill? skill, Action<Battle> ended, Action<Battle> forgotten)
    {
        this.world = world;
        this.running = running;
        this.ended = ended;
        this.forgotten = forgotten;
        Id = id;
        Config = config;
        Seats = seats;
        Skill = skill;
        StartedAt = world.Seconds;
        simulator = new Simulator(config);
        if (skill != null && seats.FirstOrDefault(seat => seat.Account == null) is { } seat)
            computer = new StandIn(simulator, config, seat, skill, world.Random) { WaitsForFirstCard = seats.Any(seat => seat.Account?.Profile.BattleWin == 0) };

        created = world.Time.GetTimestamp();
        timer = world.Time.CreateTimer(_ => Tick(), null, stepTime, stepTime / 4);
    }

    public Guid Id { get; }

    public BattleConfig Config { get; }

    public IReadOnlyList<Seat> Seats { get; }

    /// <summary>Of the computer, if it plays.</summary>
    public Skill? Skill { get; }

    /// <summary>In protocol seconds.</summary>
    public uint StartedAt { get; }

    /// <summary>By player, once the battle is decided.</summary>
    public IReadOnlyDictionary<Guid, PlayerResult>? Results => draw ?? simulator.results;

    /// <summary>It couldn't be finished.</summary>
    public bool IsCalledOff => draw != null;

    /// <summary>The last step with something to see.</summary>
    public SimulationStepState? LastState { get; private set; }

    private bool IsRunning => started != 0;

    /// <summary>Everything so far; after the end, the replay.</summary>
    public BattleMessage Describe() => new()
    {
        Type = BattleMessageTypes.ReconnectionMessage,
        BattleConfig = Config,
        ReconnectionMessage = new ReconnectionMessage { PlayerInputLists = { Seats.Select(seat => seat.History) } },
        Step = Math.Max(0, simulator.CurrentStep),
    };

    /// <summary>Saves the battle as it is: after the server's next start it goes on from here, however this one ends.</summary>
    public void Keep()
    {
        var state = Describe().Clone();
        state.Step = simulator.CurrentStep;
        foreach (var (info, seat) in state.BattleConfig.PlayerInfos.Zip(Seats))
            info.PlayerSessionId = seat.SessionId;
        running.Write(Id, new RunningBattle { State = state, Board = BoardOf(LastState), Date = world.Seconds }.ToByteArray());
    }

    /// <summary>Takes a new battle to where an earlier server left it. Throws when that can't be reached any more.</summary>
    public void Replay(RunningBattle before)
    {
        // After so long, no client comes back by itself. Whoever came first would wait for the other, and then win against nobody.
        if (Seats.All(seat => seat.Account != null) && !world.IsRecent(before.Date, (long)longPatience.TotalSeconds))
            throw new InvalidDataException("Both players have gone.");

        var state = before.State;
        foreach (var (seat, history) in Seats.Zip(state.ReconnectionMessage.PlayerInputLists))
            seat.History.StepInputs.Add(history.StepInputs);
        foreach (var (step, inputs) in state.ReconnectionMessage.GetStepInputs())
            ahead.Add(step, inputs);

        while (simulator.CurrentStep < state.Step)
        {
            ahead.Remove(simulator.CurrentStep + 1, out var inputs);
            LastState = Compute(inputs);
        }

        if (BoardOf(LastState) != before.Board)
            throw new InvalidDataException($"By today's rules, step {state.Step} is another one.");
        firstStep = simulator.CurrentStep;
        if (computer != null)
            computer.WaitsForFirstCard &= Seats.All(seat => seat.History.StepInputs.All(step => step.Input.Type != PlayerInput.Types.PlayerInputTypes.PlayCard));
    }

    /// <summary>Ends a battle that can't go on: nobody wins and nobody loses.</summary>
    public void CallOff()
    {
        draw = Config.PlayerInfos.ToDictionary(info => info.PlayerId.Guid, _ => new PlayerResult { result = BattleResults.Draw });
        finished = world.Time.GetTimestamp();
        foreach (var seat in Seats)
            seat.Send(new BattleMessage { Type = BattleMessageTypes.BattleInvalid });
    }

    /// <summary>A client has introduced itself. One that comes again takes the place of its old connection.</summary>
    public void Join(Seat seat, ServerConnection<BattleMessage> link)
    {
        _ = seat.Link?.CloseAsync();
        seat.Link = link;
        if (finished != 0)
            link.Send(Describe());
        else if (IsRunning)
            seat.IsReturning = true;
        else if (Seats.All(seat => seat.Account == null || seat.Link != null))
            Start();
    }

    public void Leave(Seat seat, ServerConnection<BattleMessage> link)
    {
        if (seat.Link != link)
            return;
        seat.Link = null;
        seat.IsReturning = false;
    }

    public void Receive(Seat seat, IEnumerable<PlayerInput> inputs)
    {
        if (!IsRunning || finished != 0)
            return;

        foreach (var input in inputs)
        {
            // Also those that come to nothing: the search for each old card in the history holds up everybody else.
            if (++seat.Received > MostInputs)
                throw new InvalidDataException($"More than {MostInputs} inputs in a step.");

            var most = input.Type == PlayerInput.Types.PlayerInputTypes.PlayCard ? LongestHistory : LongestTalk;
            if (seat.History.StepInputs.Count + seat.Inputs.Count < most && Accept(seat, input) is { } accepted && !IsRepeated(seat, accepted))
                seat.Inputs.Add(accepted);
        }
    }

    /// <summary>Plays the whole battle at once, without a network, to find out how it ends.</summary>
    /// <param name="seat">Of the player without a client.</param>
    /// <param name="sitDown">Returns what plays the cards of that player, step by step.</param>
    /// <returns>How long it would have taken.</returns>
    public TimeSpan Hurry(Seat seat, Func<Simulator, Guid, Func<SimulationStepState, PlayerInput?>> sitDown)
    {
        world.Do(() =>
        {
            Start();
            var play = sitDown(simulator, seat.Info.PlayerId);
            while (finished == 0)
            {
                Step();
                if (finished == 0 && play(LastState!) is { } card)
                    Receive(seat, [card]);
            }
        });
        return stepTime * simulator.CurrentStep;
    }

    public void Dispose()
    {
        timer.Dispose();
        foreach (var seat in Seats)
            _ = seat.Link?.CloseAsync();
    }

    /// <summary>A copy of what clients may know, in the name of the player who really sent it.</summary>
    private static PlayerInput? Accept(Seat seat, PlayerInput input)
    {
        var accepted = new PlayerInput
        {
            Type = input.Type,
            PlayerId = seat.Info.PlayerId,
            Value = input.Value,
            InputId = input.InputId,
            ChatType = input.ChatType,
        };
        switch (input.Type)
        {
            case PlayerInput.Types.PlayerInputTypes.PlayCard when input.Position != null:
                accepted.Position = new Position { X = input.Position.X, Y = input.Position.Y };
                return accepted;
            case PlayerInput.Types.PlayerInputTypes.SelectCard:
                return accepted;
            case PlayerInput.Types.PlayerInputTypes.Chat:
                var isOwned = input.ChatType == PlayerInput.Types.ChatTypes.Text || seat.Account!.Player.InventoryEmotes.Contains(input.Value);
                return isOwned ? accepted : null;
            default:
                return null;
        }
    }

    /// <summary>A client that comes back sends all cards again that the history lacks, also those that were on their way.</summary>
    private static bool IsRepeated(Seat seat, PlayerInput input) =>
        input.Type == PlayerInput.Types.PlayerInputTypes.PlayCard
        && (seat.Inputs.Contains(input) || seat.History.StepInputs.Any(step => step.Input.Equals(input)));

    private static uint BoardOf(SimulationStepState? state)
    {
        int[] board =
        [
            .. state?.units.SelectMany(unit => new[] { unit.type, unit.position.x, unit.position.y, unit.hpCurrent }) ?? [],
            .. state?.playerStepState?.SelectMany(player => player.cards.currentCards.Append(player.elixir)) ?? [],
        ];
        return Checksum.Of(MemoryMarshal.AsBytes(board.AsSpan()));
    }

    private void Start()
    {
        started = lastSeen = world.Time.GetTimestamp();
        foreach (var seat in Seats)
            seat.Send(simulator.CurrentStep < 0 ? new BattleMessage { Type = BattleMessageTypes.BattleConfig, BattleConfig = Config } : Describe());
    }

    private async void Tick()
    {
        try
        {
            // A full disk mustn't cost anybody the reward: then the next tick decides again.
            var decides = false;
            if (!await world.DoAsync(() => decides = Advance()).ConfigureAwait(false) && decides)
                isDecided = false;
        }
        catch (Exception exception)
        {
            Console.WriteLine($"Battle {Id} fails in step {simulator.CurrentStep}: {exception}");
            _ = world.DoAsync(() =>
            {
                // A result that failed can't be written any more. Without this, the battle would wait for it for ever.
                isWritten = isDecided;
                CallOff();
            });
        }
    }

    /// <returns>Whether the battle was decided.</returns>
    private bool Advance()
    {
        if (!IsRunning && world.Time.GetElapsedTime(created) >= (simulator.CurrentStep < 0 ? patience : longPatience))
            Start();
        while (IsRunning && finished == 0 && world.Time.GetElapsedTime(started) >= stepTime * (simulator.CurrentStep + 1 - firstStep))
            Step();
        if (Seats.Any(seat => seat.Link != null))
            lastSeen = world.Time.GetTimestamp();
        else if (Config.MatchType == Const.FRIENDLYBATTLE_MATCH && IsRunning && world.Time.GetElapsedTime(lastSeen) >= afterglow)
            RunAhead();

        if (finished == 0)
            return false;
        if (!isDecided)
        {
            isDecided = true;
            running.Delete(Id);
            ended(this);
            world.AfterSaving(() => isWritten = true);
            return true;
        }

        // Somebody may still be watching: a client whose clock is slower than this one sees the end late.
        if (isWritten && (IsCalledOff || (world.Time.GetElapsedTime(finished) >= afterglow && Seats.All(seat => seat.Link == null))))
            forgotten(this);
        return false;
    }

    /// <summary>Brings a battle that everybody has left closer to its end.</summary>
    private void RunAhead()
    {
        for (var i = 0; i < StepsWhenDeserted && finished == 0; i++)
        {
            Step();
            // The battle's clock moves along, so that a player who comes back after all finds it at its usual pace.
            firstStep++;
        }
    }

    private void Step()
    {
        var step = simulator.CurrentStep + 1;
        Relay(step + Lead);
        foreach (var seat in Seats.Where(seat => seat.IsReturning))
        {
            seat.IsReturning = false;
            seat.Send(Describe());
        }

        ahead.Remove(step, out var inputs);
        var state = Compute(inputs);
        LastState = state;
        if (state.finished)
        {
            finished = world.Time.GetTimestamp();
            return;
        }

        // Each input at once. But only after its step: a restarted server goes on with the next one, whose stamp must still be free.
        if (ahead.ContainsKey(step + Lead) || step % StepsPerRecord == 0)
            Keep();
        if (computer != null)
            Seats.First(seat => seat.Account == null).Inputs.AddRange(computer.Act(state));
    }

    private SimulationStepState Compute(List<PlayerInput>? inputs)
    {
        var state = simulator.Step(inputs, generateState: true)!;
        foreach (var input in state.validInputs.Where(static input => input.Type == PlayerInput.Types.PlayerInputTypes.PlayCard))
            Seats.First(seat => seat.Info.PlayerId.Equals(input.PlayerId)).PlayedCards.Add(input.Value);
        return state;
    }

    /// <summary>One message a step, and only when something was done: clients compute all other steps by their own clock.</summary>
    private void Relay(int step)
    {
        var message = new BattleMessage { Type = BattleMessageTypes.PlayerInput, Step = step };
        foreach (var seat in Seats)
        {
            message.PlayerInputs.Add(seat.Inputs);
            seat.History.StepInputs.Add(seat.Inputs.Select(input => new StepInputs { Step = step, Input = input }));
            seat.Inputs.Clear();
            seat.Received = 0;
        }

        if (message.PlayerInputs.Count == 0)
            return;

        ahead.Add(step, [.. message.PlayerInputs]);
        foreach (var seat in Seats)
        {
            if (!seat.IsReturning)
                seat.Send(message);
        }
    }
}
