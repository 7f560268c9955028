using System.Collections.Concurrent;
using System.Globalization;
using Engine;
using OrvClient.Services;
using OrvClient.Services.Battle;
using Simulation;
using Simulation.Messages;

namespace OrvClient.Battles;

/// <summary>
/// Computes the battle on a thread of its own, as far as the server's clock asks for. Messages wait for it and the screen
/// reads what it publishes, so nobody ever waits for a computation.
/// </summary>
public sealed class SimulatorWorker
{
    private const int StepTime = 100;

    /// <summary>How many steps the server stamps inputs ahead.</summary>
    private const int Lead = 5;

    /// <summary>From so many missing steps on, there is no time to rest.</summary>
    private const int Behind = 4;

    /// <summary>Weight of a new latency.</summary>
    private const float FACTOR = 0.3f;

    private static readonly TimeSpan longestWait = TimeSpan.FromMilliseconds(50);

    private readonly SimulatorPair simulators;
    private readonly IBattleService service;
    private readonly TimeProvider time;
    private readonly Guid playerId;
    private readonly int restartSteps;
    private readonly ConcurrentQueue<Action> orders = new();
    private readonly ConcurrentQueue<PlayerInput> unheard = new();

    // Only the worker's thread touches these.
    private Dictionary<int, List<PlayerInput>> stepInputs = [];
    private ReconnectionMessage? latestHistory;
    private int initialOffset;
    private int adjustmentSteps;
    private int adjustmentLag;
    private int resetFromStep = -1;

    private volatile Course course;
    private volatile bool running;
    private volatile bool isRecomputing;

    /// <param name="restartSteps">How far the battle was when its message was written.</param>
    public SimulatorWorker(Simulator simulator, IBattleService service, TimeProvider time, int totalSteps, int restartSteps)
    {
        simulators = new(simulator);
        this.service = service;
        this.time = time;
        this.restartSteps = restartSteps;
        playerId = service.PlayerId;
        adjustmentLag = service.Lag;
        course = new(totalSteps);
        Clock = new(time);
    }

    public BattleClock Clock { get; }

    /// <summary>The battle as it has been computed. A late input replaces it by another one.</summary>
    public Course Course => course;

    /// <summary>The newest steps are about to be replaced, so there is no use in drawing them.</summary>
    public bool IsRecomputing => isRecomputing;

    public bool Running => running;

    /// <summary>Why the battle can't go on.</summary>
    public Exception? Failure { get; private set; }

    /// <summary>Cards of the player that the server turned out not to know, to be sent again.</summary>
    public bool TryTakeUnheard([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out PlayerInput? input) => unheard.TryDequeue(out input);

    public void Start()
    {
        Begin();
        new Thread(Work) { IsBackground = true, Name = "Battle" }.Start();
    }

    /// <summary>Ends at the next step. Inputs may change the battle's end until then.</summary>
    public void Stop() => running = false;

    /// <summary>The inputs of one step, from any thread.</summary>
    public void Receive(BattleMessage message)
    {
        var arrival = Clock.Milliseconds;
        if (message.Step >= 0)
            orders.Enqueue(() => Store(message.Step, [.. message.PlayerInputs], arrival));
    }

    /// <summary>All inputs so far, after the link was lost.</summary>
    /// <param name="sent">All that the player has sent.</param>
    public void Receive(ReconnectionMessage history, IReadOnlyList<PlayerInput> sent) => orders.Enqueue(() =>
    {
        latestHistory = history;
        stepInputs = Reconnection.Merge(history, stepInputs);
        foreach (var input in Reconnection.Unheard(sent, stepInputs, playerId))
            unheard.Enqueue(input);
        resetFromStep = 0;
    });

    internal void Begin()
    {
        initialOffset = (int)(ServiceProvider.gameService.Date - service.BattleStart).TotalMilliseconds / StepTime;
        running = true;
        Clock.Speed = 1;
    }

    /// <summary>Does what is to be done now.</summary>
    /// <returns>How long there will be nothing to do.</returns>
    internal TimeSpan Pass()
    {
        while (orders.TryDequeue(out var order))
            order();
        if (resetFromStep >= 0)
            Recompute();

        var due = Clock.Milliseconds;
        var backlog = StepAt(due) - simulators.Newest.CurrentStep;
        if (backlog >= 1 && !course.IsComplete)
            Compute();
        if (backlog >= Behind && !course.IsComplete || !simulators.Follow(stepInputs))
            return TimeSpan.Zero;

        // Steps come evenly when the worker wakes with each of them.
        var next = TimeSpan.FromMilliseconds((StepTime - due % StepTime) / Math.Max(1, Clock.Speed) + 1);
        return next < longestWait ? next : longestWait;
    }

    private void Work()
    {
        try
        {
            while (running)
            {
                var rest = Pass();
                if (rest > TimeSpan.Zero)
                    Task.Delay(rest, time).Wait();
            }
        }
        catch (Exception exception)
        {
            Failure = exception;
            var text = string.Create(CultureInfo.InvariantCulture, $"thread exception {exception.Message}\n{exception.StackTrace}\nCurrentStep{simulators.Newest.CurrentStep}");
            Log.Error(text);
            ServiceProvider.host?.Platform.CrashReports.Note(text);
        }

        running = false;
        service.BattleFinished();
    }

    /// <summary>Where the battle ought to be.</summary>
    private int StepAt(double milliseconds) =>
        (int)milliseconds / StepTime + initialOffset + restartSteps + adjustmentSteps - adjustmentLag / 200;

    private void Store(int step, List<PlayerInput> inputs, double arrival)
    {
        var current = simulators.Newest.CurrentStep;
        if (!stepInputs.TryAdd(step, inputs))
        {
            Log.Error($"Step {step} came twice; the first stands.");
        }
        else if (current >= 0)
        {
            // Measured from where the battle ought to be, not from where it is: a busy worker isn't a late message, and messages
            // that come in one go would each correct the same delay. Before the first step, the distance only tells how long the
            // scene took to load.
            adjustmentSteps += (step - StepAt(arrival)) / 2 - Lead;
            adjustmentLag = (int)(adjustmentLag * (1 - FACTOR) + service.Lag * FACTOR);
        }

        if (current >= step)
            resetFromStep = resetFromStep < 0 ? step : Math.Min(resetFromStep, step);
    }

    private void Compute()
    {
        var simulator = simulators.Newest;
        var inputs = stepInputs.GetValueOrDefault(simulator.CurrentStep + 1);
        course.Publish(simulator.Step(inputs, generateState: true)!, inputs, simulator);
    }

    /// <summary>Again with all known inputs. The steps before the late one stay as they are.</summary>
    private void Recompute()
    {
        isRecomputing = true;
        var last = Math.Min(Math.Max(restartSteps, simulators.Newest.CurrentStep), course.Length - 1);
        var next = course.Until(resetFromStep, latestHistory);
        simulators.ReturnBefore(resetFromStep);
        var simulator = simulators.Newest;
        while (simulator.CurrentStep < last && !next.IsComplete)
        {
            var step = simulator.CurrentStep + 1;
            var inputs = stepInputs.GetValueOrDefault(step);
            if (simulator.Step(inputs, generateState: step >= resetFromStep, isPast: step < last) is { } state)
                next.Publish(state, inputs, simulator);
        }

        resetFromStep = -1;
        course = next;
        isRecomputing = false;
    }
}
