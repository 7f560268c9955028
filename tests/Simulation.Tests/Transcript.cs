using System.Collections;
using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using Google.Protobuf;
using Simulation.States;

namespace Simulation.Tests;

/// <summary>Snapshots as text, one line a value, to hash them and to say where two runs part.</summary>
internal static class Transcript
{
    public static string Hash(IEnumerable<SimulationStepState> states)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var state in states)
        {
            foreach (var line in Lines("", state))
                hash.AppendData(Encoding.UTF8.GetBytes(line + "\n"));
        }

        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    /// <summary>The first step and field in which two runs differ; nothing when they are the same.</summary>
    public static string? FirstDifference(IReadOnlyList<SimulationStepState> expected, IReadOnlyList<SimulationStepState> actual)
    {
        for (var i = 0; i < Math.Min(expected.Count, actual.Count); i++)
        {
            if (AreSame(expected[i], actual[i]))
                continue;

            foreach (var (one, other) in Lines("", expected[i]).Zip(Lines("", actual[i]).Append("nothing")))
            {
                if (one != other)
                    return $"Step {expected[i].step}: {one}, not {other}";
            }
        }

        return expected.Count == actual.Count ? null : $"{expected.Count} steps, not {actual.Count}";
    }

    // Text is slow, so it is only written for steps that differ.
    private static bool AreSame(SimulationStepState one, SimulationStepState other) =>
        one.step == other.step
        && one.finished == other.finished
        && one.units.SequenceEqual(other.units)
        && one.fxs.SequenceEqual(other.fxs)
        && one.deadUnits.SequenceEqual(other.deadUnits)
        && one.destroyedUnits.SequenceEqual(other.destroyedUnits)
        && one.validInputs.SequenceEqual(other.validInputs)
        && Lines("", one.points).SequenceEqual(Lines("", other.points))
        && Lines("", one.restrictedZone).SequenceEqual(Lines("", other.restrictedZone))
        && Lines("", one.playerStepState).SequenceEqual(Lines("", other.playerStepState));

    private static IEnumerable<string> Lines(string path, object? value)
    {
        if (value is IEnumerable list and not string and not IMessage)
            return list.Cast<object>().SelectMany((item, i) => Lines($"{path}[{i}]", item)).Append($"{path} ends");

        var type = value?.GetType();
        return type?.Namespace == typeof(SimulationStepState).Namespace
            ? type!.GetProperties(BindingFlags.Public | BindingFlags.Instance).SelectMany(part => Lines($"{path}.{part.Name}", part.GetValue(value)))
            : [$"{path} = {value ?? "none"}"];
    }
}
