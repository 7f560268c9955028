using System.Diagnostics;
using System.Globalization;

namespace Play.Servers;

/// <summary>A test's own local server, outside the test's process. Only one runs at a time.</summary>
public sealed class PlayServer : IDisposable
{
    /// <summary>Says that all is saved and the ports are free.</summary>
    internal const string Ended = "Ended";

    private static readonly TimeSpan patience = TimeSpan.FromMinutes(2);

    // Ends with this process.
    private static Process? house;

    private readonly Process process;
    private bool isOver;

    /// <summary>Returns when whoever knocks is let in.</summary>
    /// <param name="folder">Where the server keeps its players.</param>
    /// <param name="options">As on the command line, for instance "--speed", "20".</param>
    public PlayServer(string folder, params string[] options)
    {
        if (house is not { HasExited: false })
        {
            house = Process.Start(new ProcessStartInfo(Path.ChangeExtension(typeof(PlayServer).Assembly.Location, OperatingSystem.IsWindows() ? "exe" : null))
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
            })!;
        }

        process = house;

        var ports = Ask(string.Join('\t', [folder, .. options]), Commands.Next)[0].Split(' ')[^3..];
        Port = int.Parse(ports[0], CultureInfo.InvariantCulture);
        WebPort = int.Parse(ports[1], CultureInfo.InvariantCulture);
        BattlePort = int.Parse(ports[2], CultureInfo.InvariantCulture);
    }

    public int Port { get; }

    public int WebPort { get; }

    public int BattlePort { get; }

    /// <summary>Returns when it has been done.</summary>
    public void Execute(string command) => Ask(command, Commands.Next);

    /// <summary>As a power cut does it.</summary>
    public void Kill()
    {
        isOver = true;
        process.Kill();
        process.WaitForExit();
    }

    public void Dispose()
    {
        if (isOver)
            return;
        isOver = true;
        Ask("", Ended);
    }

    /// <returns>What it says before the awaited line.</returns>
    private List<string> Ask(string line, string awaited)
    {
        process.StandardInput.WriteLine(line);
        process.StandardInput.Flush();
        List<string> answers = [];
        while (Hear(line) is { } answer)
        {
            if (answer == awaited)
                return answers;
            answers.Add(answer);
            if (answer == Ended)
                break;
        }

        throw new InvalidOperationException($"The local server wanted no more: {string.Join(Environment.NewLine, answers)}");
    }

    private string? Hear(string command)
    {
        var answer = process.StandardOutput.ReadLineAsync();
        return answer.Wait(patience) ? answer.Result : throw new TimeoutException($"The local server doesn't finish \"{command}\".");
    }
}
