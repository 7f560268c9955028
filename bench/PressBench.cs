using System.Diagnostics;
using System.Globalization;
using Play.Tests;

namespace Bench;

/// <summary>The tests' restless player, with one seed after the other.</summary>
internal static class PressBench
{
    private const int EndsPerSeed = 8;

    /// <returns>False when something went wrong; it has been told, with its seed and the last presses.</returns>
    public static bool Run(string[] arguments)
    {
        var time = TimeSpan.FromMinutes(arguments.Length > 0 ? double.Parse(arguments[0], CultureInfo.InvariantCulture) : 5);
        var seed = arguments.Length > 1 ? int.Parse(arguments[1], CultureInfo.InvariantCulture) : 1;
        // The game tells much on its way.
        var output = Console.Out;
        Console.SetOut(TextWriter.Null);
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start) < time; seed++)
        {
            try
            {
                using var run = new PressRun(seed);
                for (var end = 0; end < EndsPerSeed; end++)
                    run.Play();
            }
            catch (InvalidOperationException fault)
            {
                output.WriteLine(fault.Message);
                return false;
            }

            output.WriteLine($"Seed {seed} is sound.");
        }

        return true;
    }
}
