using System.Diagnostics;
using Engine;
using OrvClient;
using OrvClient.MessageSystem;

namespace Bench;

/// <summary>
/// The frames of a chest's opening, played to its end with a press every second. The slow ones are those in which something is
/// seen for the first time.
/// </summary>
internal static class ChestBench
{
    private const int Chests = 4;
    private const int FramesBetweenPresses = 60;
    private const int Presses = 12;
    private const int PreparationMilliseconds = 3000;

    public static void Run() => ScreensBench.OnSurface(static surface =>
    {
        Singleton.Init();
        MessageManager.Initialize();
        var stage = new Stage();
        stage.Add(Rooms.Pages.Single(static page => page is { Chapter: "Chests", Name: "Opening" }).Build());
        // In the game, the home section comes first: time enough for pictures and sounds to be made.
        ScreensBench.Frame(stage, surface);
        Thread.Sleep(PreparationMilliseconds);
        Console.WriteLine($"{"milliseconds a frame",-24}{"median",8}{"99 %",8}{"slowest",9}{"over 8",8}");
        for (var chest = 0; chest < Chests; chest++)
        {
            var frames = new List<double>();
            for (var press = 0; press < Presses; press++)
            {
                for (var i = 0; i < FramesBetweenPresses; i++)
                {
                    var start = Stopwatch.GetTimestamp();
                    ScreensBench.Frame(stage, surface);
                    frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                }

                // Where the button stands that opens the next chest.
                stage.Input.Pointer(1, PointerPhases.Down, new(360, 330));
                stage.Input.Pointer(1, PointerPhases.Up, new(360, 330));
            }

            frames.Sort();
            Console.WriteLine($"{$"after {chest * Presses} presses",-24}{frames[frames.Count / 2],8:0.00}{frames[frames.Count * 99 / 100],8:0.00}{frames[^1],9:0.00}{frames.Count(static frame => frame > 8),8}");
        }

        while (stage.Roots.Count > 0)
            stage.Roots[^1].Destroy();
    });
}
