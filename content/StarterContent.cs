using System.Globalization;
using System.Text;
using Content.Tutorial;
using Content.Validation;
using Simulation.Cards;
using Simulation.Files;
using Simulation.Tutorial;

namespace Content;

/// <summary>Everything the game ships with, as the data files that client and server read.</summary>
public static class StarterContent
{
    /// <summary>Holds what only the server reads: the store's catalogue, what seasons are made from and the tables of names.</summary>
    public const string ServerFolder = "server";

    /// <summary>Holds what the tutorial's opponents play, one file a battle, named by its tutorial step.</summary>
    public const string TutorialFolder = "TutorialData/Battle";

    /// <summary>
    /// Writes all files into the folder, which then is the game server's data folder. Does nothing when they are
    /// there already, byte for byte: building them costs a cold start 200 ms, reading them a few.
    /// </summary>
    /// <param name="now">Decides which season runs.</param>
    public static void Write(string folder, DateTime now)
    {
        Directory.CreateDirectory(Path.Combine(folder, ServerFolder));
        Directory.CreateDirectory(Path.Combine(folder, TutorialFolder));
        var stamp = Path.Combine(folder, "written.txt");
        if (File.Exists(stamp) && File.ReadAllText(stamp) == Stamp(folder, now))
            return;

        var pack = new ContentPack(now);
        var faults = Validator.Faults(pack);
        if (faults.Count > 0)
            throw new InvalidDataException($"The content has faults:\n{string.Join('\n', faults)}");

        foreach (var (name, bytes) in pack.Files())
            File.WriteAllBytes(Path.Combine(folder, name), bytes);

        // Last, so that a start that was cut off writes everything again.
        File.WriteAllText(stamp, Stamp(folder, now));
    }

    /// <summary>What the opponent does in the battle of a tutorial step. The game brings it along: no server is asked.</summary>
    public static BattleTutorial TutorialScript(int step) => Scripts.ByStep[step];

    /// <summary>What the files are made from (this code, the schema and the season), and what each has become.</summary>
    private static string Stamp(string folder, DateTime now)
    {
        var stamp = new StringBuilder($"{typeof(StarterContent).Module.ModuleVersionId} {typeof(CardData).Module.ModuleVersionId} {now:yyyy-MM}\n");
        foreach (var part in new[] { "", ServerFolder, TutorialFolder })
        {
            var files = new DirectoryInfo(Path.Combine(folder, part)).GetFiles(part == TutorialFolder ? "*" : "*.bin");
            foreach (var file in files.OrderBy(file => file.Name, StringComparer.Ordinal))
                stamp.Append(CultureInfo.InvariantCulture, $"{file.Name} {Checksum.Of(File.ReadAllBytes(file.FullName))}\n");
        }

        return stamp.ToString();
    }
}
