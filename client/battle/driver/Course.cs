using Simulation;
using Simulation.Messages;
using Simulation.States;

namespace OrvClient.Battles;

/// <summary>The computed steps of a battle. The worker adds to it while others read.</summary>
public sealed class Course
{
    private readonly SimulationStepState?[] states;
    private readonly IReadOnlyList<PlayerInput>[] inputs;

    public Course(int length)
    {
        states = new SimulationStepState?[length];
        inputs = new IReadOnlyList<PlayerInput>[length];
    }

    public int Length => states.Length;

    /// <summary>The server's newest account of all inputs so far, which it sends after a link was lost; null before.</summary>
    public ReconnectionMessage? History { get; private init; }

    /// <summary>How the battle ended, once it has.</summary>
    public BattleEnd? End { get; private set; }

    /// <summary>Nothing is left to be computed.</summary>
    public bool IsComplete => End != null || states[^1] != null;

    /// <summary>Null while it isn't computed, and beyond the end.</summary>
    public SimulationStepState? this[int step] => step < states.Length ? Volatile.Read(ref states[step]) : null;

    /// <summary>All inputs of a computed step, also those that the battle has refused.</summary>
    public IReadOnlyList<PlayerInput> InputsOf(int step) => inputs[step];

    /// <summary>A new course that goes on from before a step.</summary>
    internal Course Until(int step, ReconnectionMessage? history)
    {
        var next = new Course(Length) { History = history };
        Array.Copy(states, next.states, step);
        Array.Copy(inputs, next.inputs, step);
        return next;
    }

    internal void Publish(SimulationStepState state, IReadOnlyList<PlayerInput>? tried, Simulator simulator)
    {
        inputs[state.step] = tried ?? [];
        // The end is known to whoever sees the last step.
        if (state.finished)
            End = new(state.step, simulator.TeamWin, simulator.results!);
        Volatile.Write(ref states[state.step], state);
    }
}

/// <param name="TeamWin">-1 after a draw.</param>
public sealed record BattleEnd(int Step, int TeamWin, IReadOnlyDictionary<Guid, PlayerResult> Results);
