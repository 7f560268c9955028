using System.Globalization;
using System.Text;
using Content.Validation;
using Simulation.Cards;

namespace Content;

/// <summary>Everything the game ships with, as the data files that client and server read.</summary>
public static class StarterContent
{
    /// <summary>Holds what only the server reads: the store's catalogue and the tables of names.</summary>
    public const string ServerFolder = "server";

    /// <summary>Holds what the tutorial's opponents play, one file a battle, named by its tutorial step.</summary>
    public const string TutorialFolder = "TutorialData/Battle";

    /// <summary>
    /// Writes all files into the folder, which then is the game server's data folder. Does
    /// nothing when they are there already.
    /// </summary>
    /// <param name="now">Decides which season runs.</param>
    public static void Write(string folder, DateTime now)
    {
        var stamp = Path.Combine(folder, "written.txt");
        var source = Source(now);
        if (IsWritten(folder, stamp, source))
            return;

        var pack = new ContentPack(now);
        var faults = Validator.Faults(pack);
        if (faults.Count > 0)
            throw new InvalidDataException($"The content has faults:\n{string.Join('\n', faults)}");

        Directory.CreateDirectory(Path.Combine(folder, ServerFolder));
        Directory.CreateDirectory(Path.Combine(folder, TutorialFolder));
        var written = new StringBuilder(source);
        foreach (var (name, bytes) in pack.Files())
        {
            File.WriteAllBytes(Path.Combine(folder, name), bytes);
            written.Append('\n').Append(name).Append(' ').Append(bytes.Length);
        }

        // Last, so that a start that was cut off writes everything again.
        File.WriteAllText(stamp, written.ToString());
    }

    /// <summary>What the files are made from: this code, the schema and the season.</summary>
    private static string Source(DateTime now) =>
        $"{typeof(StarterContent).Module.ModuleVersionId} {typeof(CardData).Module.ModuleVersionId} {now:yyyy-MM}";

    // Building everything costs a cold start 150 ms, looking at the files less than one.
    private static bool IsWritten(string folder, string stamp, string source)
    {
        if (!File.Exists(stamp))
            return false;

        var lines = File.ReadAllLines(stamp);
        return lines[0] == source && lines.Skip(1).All(line =>
        {
            var end = line.LastIndexOf(' ');
            var file = new FileInfo(Path.Combine(folder, line[..end]));
            return file.Exists && file.Length == int.Parse(line[(end + 1)..], CultureInfo.InvariantCulture);
        });
    }
}
