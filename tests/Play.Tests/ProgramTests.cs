using System.Diagnostics;
using Desktop;

namespace Play.Tests;

public sealed class ProgramTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("game-tests").FullName;

    [Fact(Timeout = 60_000)]
    public async Task The_game_opens_its_window_meets_its_server_and_ends_when_asked()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Only a signal asks it to end.");
        var program = Path.ChangeExtension(typeof(ServerProcess).Assembly.Location, null);
        using var game = Process.Start(new ProcessStartInfo(program, ["--data", folder])
        {
            RedirectStandardOutput = true,
            Environment = { ["SDL_VIDEO_DRIVER"] = "offscreen", ["SDL_AUDIO_DRIVER"] = "dummy" },
        })!;
        var limit = TestContext.Current.CancellationToken;
        using var stop = limit.Register(game.Kill);

        // The content is only asked for in the window's frames.
        string? line;
        do
        {
            line = await game.StandardOutput.ReadLineAsync(limit);
            Assert.NotNull(line);
        }
        while (!line.Contains("TowerSkinData", StringComparison.Ordinal));

        using var kill = Process.Start("kill", ["-TERM", $"{game.Id}"]);
        await game.StandardOutput.ReadToEndAsync(limit);
        await game.WaitForExitAsync(limit);
        Assert.Equal(0, game.ExitCode);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
