using Simulation.Messages;
using Simulation.States;

namespace Simulation.Tests;

/// <summary>Plays a random battle in every way that must come to the same.</summary>
internal static class Soak
{
    private const int OneLateOf = 40;
    private const int LongestDelay = 60;

    /// <returns>Where two of the runs part; nothing when all are the same.</returns>
    public static string? FirstDifference(int seed)
    {
        var battle = new RandomBattle(seed);
        var simulator = new Simulator(battle.Config);
        var expected = battle.Play(simulator);

        simulator.Reset();
        return Compare("after a reset", Run(simulator, battle.Inputs, expected.Count))
            ?? Compare("in a new simulator", Run(new Simulator(battle.Config), battle.Inputs, expected.Count))
            ?? Compare("with late inputs", RunLate(new Simulator(battle.Config), battle.Inputs, expected.Count, new Random(seed)));

        string? Compare(string run, List<SimulationStepState> actual) =>
            Transcript.FirstDifference(expected, actual) is { } difference ? $"Battle {seed} {run}: {difference}" : null;
    }

    public static List<SimulationStepState> Run(Simulator simulator, List<PlayerInput>?[] inputs, int steps) =>
        [.. Enumerable.Range(0, steps).Select(step => simulator.Step(inputs[step], generateState: true)!)];

    /// <summary>As a client plays it: a late input brings it back to the start, without the snapshots it has.</summary>
    private static List<SimulationStepState> RunLate(Simulator simulator, List<PlayerInput>?[] inputs, int steps, Random random)
    {
        var known = inputs[..steps];
        var late = Enumerable.Range(0, steps).Where(step => inputs[step] != null && random.Next(OneLateOf) == 0).ToList();
        foreach (var step in late)
            known[step] = null;
        var arrivals = late.ToLookup(step => Math.Min(steps - 1, step + random.Next(LongestDelay)));

        var states = new List<SimulationStepState>();
        for (var now = 0; now < steps; now++)
        {
            states.Add(simulator.Step(known[now], generateState: true)!);
            if (!arrivals.Contains(now))
                continue;

            var first = arrivals[now].Min();
            foreach (var step in arrivals[now])
                known[step] = inputs[step];

            simulator.Reset();
            for (var step = 0; step <= now; step++)
            {
                if (simulator.Step(known[step], generateState: step >= first) is { } state)
                    states[step] = state;
            }
        }

        return states;
    }
}
