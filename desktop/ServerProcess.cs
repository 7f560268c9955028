using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using Language;
using OrvClient;

namespace Desktop;

/// <summary>A local server that this process has started. It ends with this process, however that ends.</summary>
public sealed class ServerProcess : IDisposable
{
    private readonly Process process;
    private readonly TaskCompletionSource opened = new(TaskCreationOptions.RunContinuationsAsynchronously);

    private ServerProcess(Process process, int port, int webPort, int battlePort)
    {
        this.process = process;
        Port = port;
        WebPort = webPort;
        BattlePort = battlePort;
        _ = ListenAsync();
    }

    /// <summary>A change was refused because the disk doesn't take it; on a pool thread.</summary>
    public event Action? NotSaved;

    public int Id => process.Id;

    public int Port { get; }

    public int WebPort { get; }

    public int BattlePort { get; }

    /// <summary>Ends when the server begins to answer connections. The game needn't wait for that; a test whose time runs faster must.</summary>
    public Task Opened => opened.Task;

    /// <summary>Ends with the server.</summary>
    public Task Ended => process.WaitForExitAsync();

    /// <summary>Returns as soon as clients can connect; the server may answer them a little later.</summary>
    /// <param name="folder">Where the server keeps its players; not the client's own data folder.</param>
    /// <param name="options">As on the command line, for instance "--speed", "20".</param>
    public static async Task<ServerProcess> StartAsync(string folder, params string[] options)
    {
        var process = Start(["--server", folder, .. options]);
        var ready = await process.StandardOutput.ReadLineAsync().ConfigureAwait(false);
        if (ready == null || !ready.StartsWith(ServerProgram.Ready, StringComparison.Ordinal))
        {
            process.Dispose();
            throw new ObstacleException(ServerProgram.Explain(ready), ready ?? "The local server ended as soon as it began.");
        }

        var ports = ready.Split(' ')[^3..].Select(static port => int.Parse(port, CultureInfo.InvariantCulture)).ToArray();
        return new ServerProcess(process, ports[0], ports[1], ports[2]);
    }

    /// <summary>Sends one of the commands that the server's help lists. They bring about what otherwise takes luck or patience.</summary>
    public void Execute(string command)
    {
        process.StandardInput.WriteLine(command);
        process.StandardInput.Flush();
    }

    public void Dispose()
    {
        process.StandardInput.Dispose();
        if (!process.WaitForExit(TimeSpan.FromSeconds(5)))
            process.Kill();
        process.Dispose();
    }

    private async Task ListenAsync()
    {
        while (await process.StandardOutput.ReadLineAsync().ConfigureAwait(false) is { } line)
        {
            if (line == ServerProgram.Open)
                opened.TrySetResult();
            else if (line == ServerProgram.NotSaved)
                NotSaved?.Invoke();
        }

        opened.TrySetException(new InvalidOperationException("The local server ended before it opened."));
    }

    private static Process Start(string[] arguments)
    {
        try
        {
            var start = new ProcessStartInfo(FindProgram(), arguments) { RedirectStandardInput = true, RedirectStandardOutput = true };
            // A .NET in the player's own folder is found by "dotnet", but not by the program itself.
            start.Environment.TryAdd("DOTNET_ROOT", Path.GetFullPath(Path.Combine(RuntimeEnvironment.GetRuntimeDirectory(), "../../..")));
            return Process.Start(start)!;
        }
        catch (Win32Exception error)
        {
            // The machine has too many processes, or too little memory, for the moment.
            throw new ObstacleException(Words.NoServerText, $"The local server can't be started: {error.Message}");
        }
    }

    /// <summary>This very program, also when a test has loaded it as a library.</summary>
    private static string FindProgram()
    {
        var library = typeof(ServerProcess).Assembly.Location;
        return library.Length == 0 ? Environment.ProcessPath! : Path.ChangeExtension(library, OperatingSystem.IsWindows() ? "exe" : null);
    }
}
