using System.Diagnostics;
using Simulation;
using Simulation.Messages;
using Simulation.Tests;

namespace Bench;

/// <summary>How fast battles are computed, and whether they are always the same.</summary>
internal static class SimulationBench
{
    private const int Steps = 2400;
    private const int WarmUps = 20;
    private const int Runs = 31;

    /// <param name="args">Nothing, or "soak" and a number of random battles to compare.</param>
    public static void Run(string[] args)
    {
        BattleContent.Load();
        if (args is ["soak", var battles])
        {
            RunSoak(int.Parse(battles));
            return;
        }

        Measure("quiet", new RandomBattle(11), eagerness: 100);
        Measure("typical", new RandomBattle(98, BattleContent.BusyMatch), eagerness: 300);
        Measure("crowd", new RandomBattle(275, BattleContent.CrowdedMatch), eagerness: 400);
    }

    private static void RunSoak(int battles)
    {
        var differences = 0;
        Parallel.For(0, battles, seed =>
        {
            if (Soak.FirstDifference(seed) is not { } difference)
                return;

            Interlocked.Increment(ref differences);
            Console.WriteLine(difference);
        });
        Console.WriteLine($"soak: {battles} battles");
        Console.WriteLine($"soak differences: {differences} battles");
    }

    private static void Measure(string name, RandomBattle battle, int eagerness)
    {
        var simulator = new Simulator(battle.Config);
        var states = battle.Play(simulator, eagerness);
        Console.WriteLine($"{name} units: {states.Average(state => state.units.Length):F0} units");
        Measure($"{name} recomputed", simulator, battle.Inputs, generateState: false);
        Measure($"{name} with snapshots", simulator, battle.Inputs, generateState: true);
    }

    private static void Measure(string name, Simulator simulator, List<PlayerInput>?[] inputs, bool generateState)
    {
        for (var run = 0; run < WarmUps; run++)
            Play(new double[Steps]);

        var microseconds = new double[Runs * Steps];
        var battles = new double[Runs];
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        for (var run = 0; run < Runs; run++)
            battles[run] = Play(microseconds.AsSpan(run * Steps, Steps));
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;

        Array.Sort(microseconds);
        Array.Sort(battles);
        var battle = battles[Runs / 2];
        Console.WriteLine($"{name}, whole battle: {battle / 1000:F1} ms");
        Console.WriteLine($"{name}, speed: {Steps / battle * 1e6:F0} steps/s");
        Console.WriteLine($"{name}, step median: {microseconds[microseconds.Length / 2]:F1} us");
        Console.WriteLine($"{name}, step 99th percentile: {microseconds[microseconds.Length * 99 / 100]:F1} us");
        Console.WriteLine($"{name}, allocated: {allocated / Runs / Steps} bytes/step");

        double Play(Span<double> stepTimes)
        {
            var start = Stopwatch.GetTimestamp();
            simulator.Reset();
            for (var step = 0; step < Steps; step++)
            {
                var stepStart = Stopwatch.GetTimestamp();
                simulator.Step(inputs[step], generateState);
                stepTimes[step] = Stopwatch.GetElapsedTime(stepStart).TotalMicroseconds;
            }

            return Stopwatch.GetElapsedTime(start).TotalMicroseconds;
        }
    }
}
