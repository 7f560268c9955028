using System.Diagnostics;
using Desktop;

namespace Play.Tests;

/// <summary>The program itself, started as a player starts it.</summary>
public sealed class ProgramTests : IDisposable
{
    private const int Patience = 120_000;

    private readonly string folder = Directory.CreateTempSubdirectory("game-tests").FullName;

    private static string Program => Path.ChangeExtension(typeof(ServerProcess).Assembly.Location, OperatingSystem.IsWindows() ? "exe" : null);

    public static TheoryData<string, string> NoAddresses => new()
    {
        { "--connect", "0.0.0.0" },
        { "--open", "http://0.0.0.0:9001/invitation?invitedBy=AB12&port=9000" },
        { "--connect", string.Join('.', Enumerable.Repeat("far", 70)) },
    };

    /// <summary>Without a display, unless VIRTUAL_SCREEN names the program that makes one.</summary>
    [Fact(Timeout = Patience)]
    public async Task The_game_opens_its_window_meets_its_server_draws_and_ends_when_asked()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Only a signal asks it to end.");
        using var screen = Environment.GetEnvironmentVariable("VIRTUAL_SCREEN") is { } program ? new VirtualScreen(program, folder) : null;
        using var game = Start(screen == null ? "offscreen" : "x11", screen?.Display);
        var limit = TestContext.Current.CancellationToken;
        var log = game.StandardError.ReadToEndAsync(limit);
        try
        {
            // The last content from the server. It is only asked for in the window's frames.
            while (await game.StandardOutput.ReadLineAsync(limit) is { } line && !line.Contains("TowerSkinData", StringComparison.Ordinal))
                continue;
            var rest = game.StandardOutput.ReadToEndAsync(limit);
            if (screen != null)
                await WatchAsync(screen, game, limit);

            if (game.HasExited)
                Assert.Fail($"The game has ended by itself: {await log}");
            AskToEnd(game);
            await Task.WhenAll(rest, game.WaitForExitAsync(limit));
        }
        finally
        {
            game.Kill();
        }

        Assert.DoesNotContain("Error: ", await log, StringComparison.Ordinal);
        Assert.True(game.ExitCode == 0, $"The game has ended with {game.ExitCode}: {await log}");
    }

    [Theory(Timeout = Patience)]
    [MemberData(nameof(NoAddresses))]
    public async Task A_guest_is_told_what_cannot_be_an_address(string option, string address)
    {
        // No window can open, so none waits to be closed.
        using var game = Start("none", display: null, option, address);
        var limit = TestContext.Current.CancellationToken;
        using var stop = limit.Register(game.Kill);

        Assert.StartsWith("No machine can have the address", await game.StandardError.ReadToEndAsync(limit), StringComparison.Ordinal);
        await game.WaitForExitAsync(limit);
        Assert.Equal(2, game.ExitCode);
    }

    [Theory(Timeout = Patience)]
    [InlineData("yes >&2 &")] // Fills the pipe, from which nobody reads.
    [InlineData("exec 2>/dev/full")]
    public async Task A_console_that_takes_nothing_holds_up_nobody(string preparation)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only Linux has a file that is always full.");
        using var server = Process.Start(new ProcessStartInfo("sh", ["-c", $"{preparation}\nexec \"$0\" --server \"$1\"", Program, folder])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        var limit = TestContext.Current.CancellationToken;
        using var stop = limit.Register(server.Kill);

        while (await server.StandardOutput.ReadLineAsync(limit) is { } line && line != "Server open")
            continue;
        Signal(server, "HUP"); // Its terminal is closed.
        server.StandardInput.Close();
        await server.WaitForExitAsync(limit);
        Assert.Equal(0, server.ExitCode);
    }

    [Fact(Timeout = Patience)]
    public async Task What_others_have_written_commands_no_terminal()
    {
        using var game = Start("none", display: null, "\u001b[2J");
        var limit = TestContext.Current.CancellationToken;

        Assert.StartsWith("There is no option ?[2J.", await game.StandardError.ReadToEndAsync(limit), StringComparison.Ordinal);
        await game.WaitForExitAsync(limit);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    internal static void AskToEnd(Process process) => Signal(process, "TERM");

    internal static void Signal(Process process, string name)
    {
        using var kill = Process.Start("sh", ["-c", $"kill -{name} {process.Id}"]);
        kill.WaitForExit();
    }

    /// <summary>Until the screen has shown ten pictures, each another one and more than an empty window.</summary>
    private static async Task WatchAsync(VirtualScreen screen, Process game, CancellationToken limit)
    {
        int[] last = [];
        for (var pictures = 0; pictures < 10 && !game.HasExited; await Task.Delay(200, limit))
        {
            var picture = screen.Look();
            if (!picture.SequenceEqual(last) && picture.Distinct().Count() > 1000)
                pictures++;
            last = picture;
        }
    }

    private Process Start(string driver, string? display, params string[] options) =>
        Process.Start(new ProcessStartInfo(Program, ["--data", Path.Combine(folder, "player"), .. options])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { ["DISPLAY"] = display, ["SDL_VIDEO_DRIVER"] = driver, ["SDL_AUDIO_DRIVER"] = "dummy" },
        })!;
}
