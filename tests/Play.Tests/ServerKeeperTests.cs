using System.Diagnostics;
using Desktop;
using Engine;
using Language;
using OrvClient;
using OrvClient.MessageSystem;
using OrvClient.UI;

namespace Play.Tests;

public sealed class ServerKeeperTests : IDisposable
{
    private readonly string folder = Path.Combine(Path.GetTempPath(), $"game-tests-{Guid.NewGuid():N}");
    private readonly TaskCompletionSource failed = new();

    public ServerKeeperTests() => Log.Written += Listen;

    [Fact(Timeout = 60_000)]
    public async Task The_server_beside_the_game_comes_back_until_it_stays()
    {
        // On ports that the system gives to nobody else while the server is away.
        using var local = new LocalServer(folder, openPort: Random.Shared.Next(20_000, 30_000), language: SystemLanguage.Spanish);
        var settings = await local.Complete(new Settings());
        var first = local.Server!;

        // Nothing can be written there, for the moment.
        var stamp = Path.Combine(folder, "written.txt");
        File.Delete(stamp);
        Directory.CreateDirectory(stamp);
        using (var process = Process.GetProcessById(first.Id))
            process.Kill();
        await failed.Task;
        Directory.Delete(stamp);

        while (local.Server == first)
            await Task.Delay(10, TestContext.Current.CancellationToken);
        Assert.Equal(settings.Port, local.Server!.Port);
    }

    [Fact]
    public void Whatever_keeps_the_server_from_starting_is_told_until_it_is_gone()
    {
        // A file stands where the server's folder should be.
        Directory.CreateDirectory(folder);
        var obstacle = Path.Combine(folder, "server");
        File.WriteAllText(obstacle, "");

        MessageManager.Initialize();
        using var local = new LocalServer(obstacle);
        using var host = new TestHost();
        Game.Start(host.Stage, Game.LocalPlatform(folder), () => local.Complete(new()));
        host.Until(() => host.Stage.Roots.Any(static root => root.Find<CanvasObstacle>() != null));
        host.Find(Words.NoServerFolder.GetText());
        host.Seconds(0.5f);

        File.Delete(obstacle);
        host.Tap("Try again");
        host.Until(() => Menu.Instance?.Find<CanvasSignUp>() is { ActiveInTree: true });
    }

    [Fact(Timeout = 60_000)]
    public async Task Ctrl_C_in_the_games_terminal_leaves_the_server_to_the_game()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Only a console could send it there.");
        var program = Path.ChangeExtension(typeof(ServerProcess).Assembly.Location, null);
        using var server = Process.Start(new ProcessStartInfo(program, ["--server", folder]) { RedirectStandardInput = true, RedirectStandardOutput = true })!;
        await server.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken);

        // Left to itself, the server would end with the first signal, before the second one comes.
        foreach (var signal in new[] { "INT", "TERM" })
            ProgramTests.Signal(server, signal);

        await server.WaitForExitAsync(TestContext.Current.CancellationToken);
        Assert.Equal(128 + 15, server.ExitCode);
    }

    public void Dispose()
    {
        Log.Written -= Listen;
        Directory.Delete(folder, recursive: true);
    }

    private void Listen(Log.Levels level, string text)
    {
        if (text.StartsWith("The server can't use its folder", StringComparison.Ordinal))
            failed.TrySetResult();
    }
}
