using Desktop;

[assembly: AssemblyFixture(typeof(Play.Tests.SpareServer))]

namespace Play.Tests;

/// <summary>While one test plays, the server of the next one starts.</summary>
public sealed class SpareServer : IDisposable
{
    private static (string Folder, double Speed, Task<ServerProcess> Server)? next;

    /// <returns>The folder of the game, and the server on its own folder in there.</returns>
    public static (string Folder, ServerProcess Server) Take(double speed)
    {
        if (next?.Speed != speed)
        {
            Drop();
            next = Prepare(speed);
        }

        var (folder, _, server) = next!.Value;
        next = null;
        // The test's own context would wait for itself.
        var taken = Task.Run(() => server).GetAwaiter().GetResult();
        next = Prepare(speed);
        return (folder, taken);
    }

    public static Task<ServerProcess> Start(string folder, double speed, params string[] options) => Task.Run(async () =>
    {
        var started = await ServerProcess.StartAsync(Path.Combine(folder, "server"), ["--seed", "1", "--speed", $"{speed}", .. options]);
        await started.Opened;
        return started;
    });

    public void Dispose() => Drop();

    private static (string Folder, double Speed, Task<ServerProcess> Server) Prepare(double speed)
    {
        var folder = Path.Combine(Path.GetTempPath(), $"game-tests-{Guid.NewGuid():N}");
        return (folder, speed, Start(folder, speed));
    }

    private static void Drop()
    {
        if (next is not { } unused)
            return;
        next = null;
        unused.Server.GetAwaiter().GetResult().Dispose();
        Directory.Delete(unused.Folder, recursive: true);
    }
}
