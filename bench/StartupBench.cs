using System.Diagnostics;
using Desktop;
using Engine;
using OrvClient;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using SkiaSharp;

namespace Bench;

/// <summary>From the start of the program to the home section, for a player who has been here before.</summary>
internal static class StartupBench
{
    public static void Run(string[] arguments)
    {
        var folder = Path.Combine(Path.GetTempPath(), "game-startup");
        var isFirst = !Directory.Exists(folder);
        Directory.CreateDirectory(folder);
        var began = Process.GetCurrentProcess().StartTime;
        var (last, lastSpent) = (0.0, 0.0);
        Tell("the runtime has started");

        using var server = new LocalServer(Path.Combine(folder, "server"));
        var settings = Track(server.Complete(new()), "the local server answers");
        var stage = new Stage();
        var starting = Task.Run(() => Game.Start(stage, Game.LocalPlatform(folder), () => settings));
        using var window = arguments is ["window"] ? new GameWindow(stage, "Startup") : null;
        if (window != null)
            Tell("the window is open");
        starting.GetAwaiter().GetResult();

        Listen(MessageTypes.ServicesConnected, "connected");
        Listen(MessageTypes.DataFilesLoaded, "the content is up to date");
        Listen(MessageTypes.LoginSucceeded, "logged in");

        using var surface = SKSurface.Create(new SKImageInfo((int)stage.ViewSize.X, (int)stage.ViewSize.Y));
        var (stands, longest, frames) = (false, 0.0, 0);
        while (Menu.Instance?.CurrentState != MenuStates.Battle)
        {
            var start = Stopwatch.GetTimestamp();
            Frame();
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            if (++frames == 1)
                Tell("the loading screen is seen");
            var menu = Menu.Instance;
            if (!stands && menu is { ActiveInTree: true })
                Tell("the menu stands");
            stands = menu is { ActiveInTree: true };
            if (isFirst && menu?.Find<CanvasSignUp>() is { ActiveInTree: true })
            {
                OrvClient.Services.ServiceProvider.gameService.SignUp("Willow", 1, 1);
                isFirst = false;
            }
        }

        Frame();
        Tell("the home section is seen");
        Console.WriteLine($"{frames} frames, the longest {longest:0} ms");

        void Frame()
        {
            if (window != null)
            {
                window.RunFrame();
                return;
            }

            stage.Step(1 / 60f);
            stage.Draw(surface.Canvas);
            stage.EndFrame();
        }

        void Listen(MessageTypes type, string what) => MessageManager.AttachListener(type, _ => Tell(what));

        async Task<Settings> Track(Task<Settings> task, string what)
        {
            var result = await task.ConfigureAwait(false);
            Tell(what);
            return result;
        }

        void Tell(string what)
        {
            var now = (DateTime.Now - began).TotalMilliseconds;
            var spent = Environment.CpuUsage.TotalTime.TotalMilliseconds;
            Console.WriteLine($"{now,6:0} ms  +{now - last,4:0}  processor {spent,6:0} ms  +{spent - lastSpent,4:0}  {what}");
            (last, lastSpent) = (now, spent);
        }
    }
}
