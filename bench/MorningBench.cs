using System.Diagnostics;

namespace Bench;

/// <summary>Spoils each file that client and server keep, in each way, and starts the game: it must open with the account.</summary>
internal static class MorningBench
{
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(1);

    private static readonly (string Name, Action<string> Spoil)[] mornings =
    [
        ("emptied", file => File.WriteAllBytes(file, [])),
        ("cut", file => Change(file, bytes => bytes[..(bytes.Length / 2)])),
        ("zeroed", file => Change(file, bytes => new byte[bytes.Length])),
        ("one bit", file => Change(file, bytes => [.. bytes.Select((value, i) => i == bytes.Length * 2 / 3 ? (byte)(value ^ 16) : value)])),
        ("deleted", File.Delete),
    ];

    /// <param name="names">What the names of the files contain; nothing takes all.</param>
    /// <returns>Whether every start was a good one.</returns>
    public static bool Run(string[] names)
    {
        var root = Directory.CreateTempSubdirectory("game-mornings").FullName;
        try
        {
            var evening = Path.Combine(root, "evening");
            if (!Opens(evening) || !Opens(evening))
                throw new InvalidOperationException("The game doesn't open even with whole files.");

            var files = Directory.GetFiles(evening, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(evening, file))
                .Where(file => names.Length == 0 || names.Any(name => file.Contains(name, StringComparison.Ordinal))).Order().ToArray();
            var cases = files.SelectMany(file => mornings.Select(morning => (File: file, morning.Name, morning.Spoil))).ToArray();
            var bad = 0;
            Parallel.ForEach(cases, new ParallelOptions { MaxDegreeOfParallelism = 4 }, (morning, _, number) =>
            {
                var folder = Path.Combine(root, $"{number}");
                Copy(evening, folder);
                morning.Spoil(Path.Combine(folder, morning.File));
                if (!Opens(folder))
                {
                    Interlocked.Increment(ref bad);
                    Console.WriteLine($"{morning.File} {morning.Name}: the game doesn't open with the account");
                }

                Directory.Delete(folder, recursive: true);
            });
            Console.WriteLine($"{cases.Length} starts, with each of {files.Length} files spoilt in {mornings.Length} ways: {bad} bad ones");
            return bad == 0;
        }
        finally
        {
            Directory.Delete(root, recursive: true);
        }
    }

    /// <summary>A whole game without a window. It would wait at the sign-up for ever.</summary>
    private static bool Opens(string folder)
    {
        Directory.CreateDirectory(folder);
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["startup"]) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["TMPDIR"] = start.Environment["TMP"] = folder;
        using var game = Process.Start(start)!;
        var isHome = false;
        game.OutputDataReceived += (_, line) => isHome |= line.Data?.Contains("the home section is seen", StringComparison.Ordinal) == true;
        game.BeginOutputReadLine();
        game.BeginErrorReadLine();
        if (game.WaitForExit(patience))
        {
            game.WaitForExit();
            return isHome;
        }

        game.Kill(entireProcessTree: true);
        game.WaitForExit();
        return false;
    }

    private static void Copy(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    private static void Change(string file, Func<byte[], byte[]> change) => File.WriteAllBytes(file, change(File.ReadAllBytes(file)));
}
