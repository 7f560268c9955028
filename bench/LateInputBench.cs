using System.Diagnostics;
using OrvClient.Battles;
using Simulation;
using Simulation.Messages;
using Simulation.States;
using Simulation.Tests;

namespace Bench;

/// <summary>What an input costs that comes too late, and whether every snapshot stays that of a battle computed from its beginning.</summary>
internal static class LateInputBench
{
    private const int Runs = 100;
    private const int Lateness = 8;
    private const int OneLateOf = 12;
    private const int LongestDelay = 90;

    /// <param name="args">Nothing, or a number of random battles to compare.</param>
    public static void Run(string[] args)
    {
        BattleContent.Load();
        Measure("typical", new RandomBattle(98, BattleContent.BusyMatch), eagerness: 300);
        Measure("crowd", new RandomBattle(275, BattleContent.CrowdedMatch), eagerness: 400);

        var (battles, late, differences) = (args is [var number] ? int.Parse(number) : 200, 0, 0);
        Parallel.For(0, battles, seed =>
        {
            var battle = new RandomBattle(seed);
            var expected = battle.Play(new Simulator(battle.Config), eagerness: 150);
            var actual = PlayLate(battle, expected.Count, new Random(seed), out var count);
            Interlocked.Add(ref late, count);
            if (Transcript.FirstDifference(expected, actual) is not { } difference)
                return;
            Interlocked.Increment(ref differences);
            Console.WriteLine($"Battle {seed}: {difference}");
        });
        Console.WriteLine($"soak: {battles} battles, {late} late inputs");
        Console.WriteLine($"soak differences: {differences} battles");
    }

    private static void Measure(string name, RandomBattle battle, int eagerness)
    {
        var steps = battle.Play(new Simulator(battle.Config), eagerness).Count;
        var inputs = Index(battle.Inputs);
        var pair = new SimulatorPair(new Simulator(battle.Config));
        var (anew, resumed) = (new double[Runs], new double[Runs]);
        for (var run = 0; run < Runs; run++)
        {
            while (pair.Newest.CurrentStep < steps - 2)
                Step(pair.Newest, inputs, generateState: false);
            while (!pair.Follow(inputs))
            {
            }

            resumed[run] = Time(() => pair.ReturnBefore(steps - Lateness), () => pair.Newest);
            var simulator = pair.Newest;
            anew[run] = Time(simulator.Reset, () => simulator);
        }

        Array.Sort(anew);
        Array.Sort(resumed);
        Console.WriteLine($"{name}, from the beginning: {anew[Runs / 2]:F2} ms");
        Console.WriteLine($"{name}, from the follower: {resumed[Runs / 2]:F2} ms");

        double Time(Action goBack, Func<Simulator> find)
        {
            var start = Stopwatch.GetTimestamp();
            goBack();
            var simulator = find();
            while (simulator.CurrentStep < steps - 2)
                Step(simulator, inputs, generateState: simulator.CurrentStep + 1 >= steps - Lateness);
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
    }

    /// <summary>As a client plays it whose messages come when they like.</summary>
    private static List<SimulationStepState> PlayLate(RandomBattle battle, int steps, Random random, out int late)
    {
        var inputs = Index(battle.Inputs);
        var held = inputs.Where(_ => random.Next(OneLateOf) == 0).ToDictionary();
        var arrivals = held.ToLookup(step => Math.Min(steps - 1, step.Key + random.Next(LongestDelay)));
        foreach (var step in held.Keys)
            inputs.Remove(step);
        late = held.Count;

        var pair = new SimulatorPair(new Simulator(battle.Config));
        var states = new List<SimulationStepState>();
        for (var now = 0; now < steps; now++)
        {
            states.Add(Step(pair.Newest, inputs, generateState: true)!);
            // The second simulator hasn't always caught up when the next input comes.
            if (random.Next(3) > 0)
                pair.Follow(inputs);
            if (!arrivals.Contains(now))
                continue;

            foreach (var (step, arrived) in arrivals[now])
                inputs.Add(step, arrived);
            var first = arrivals[now].Min(static arrival => arrival.Key);
            pair.ReturnBefore(first);
            while (pair.Newest.CurrentStep < now)
            {
                var step = pair.Newest.CurrentStep + 1;
                if (Step(pair.Newest, inputs, generateState: step >= first) is { } state)
                    states[step] = state;
            }
        }

        return states;
    }

    private static Dictionary<int, List<PlayerInput>> Index(List<PlayerInput>?[] inputs)
    {
        var steps = new Dictionary<int, List<PlayerInput>>();
        for (var step = 0; step < inputs.Length; step++)
        {
            if (inputs[step] is { } list)
                steps.Add(step, list);
        }

        return steps;
    }

    private static SimulationStepState? Step(Simulator simulator, Dictionary<int, List<PlayerInput>> inputs, bool generateState) =>
        simulator.Step(inputs.GetValueOrDefault(simulator.CurrentStep + 1), generateState);
}
