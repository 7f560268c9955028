using System.Diagnostics;
using Engine;
using OrvClient;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using OrvClient.UI.Chest;
using Simulation.Ids;

namespace Bench;

/// <summary>
/// The frames of a chest's opening, played to its end with a press every 40 frames. Before the first one, the player has looked
/// at the home section for a while.
/// </summary>
internal static class ChestBench
{
    private const int FramesAtHome = 300;
    private const int FramesBetweenPresses = 40;

    private static readonly ChestTypes[] chests = [ChestTypes.Magical, ChestTypes.Wood, ChestTypes.Gold, ChestTypes.Silver];

    public static void Run() => ScreensBench.OnSurface(static surface =>
    {
        Singleton.Init();
        MessageManager.Initialize();
        var stage = new Stage();
        stage.Add(UIPages.Page("Chests", "Home", static () =>
        {
            var home = new Node();
            home.Add(new ChestAnimController());
            return home;
        }).Build());
        var window = stage.Roots[0].Find<ChestAnimController>()!;
        MessageManager.SendMessage(MessageTypes.LoginSucceeded);
        MessageManager.SendMessage(MessageTypes.UpdateData);
        // Nobody comes to a chest without having pressed anything or seen a window.
        var before = new CanvasExit();
        stage.Roots[0].Add(before);
        before.Show();
        for (var i = 0; i < FramesAtHome; i++)
        {
            if (i == FramesAtHome / 2)
                Press(stage);
            Frame(stage, surface);
        }

        before.Hide();
        Console.WriteLine($"{"milliseconds a frame",-24}{"median",8}{"99 %",8}{"slowest",9}{"over 8",8}");
        foreach (var chest in chests)
        {
            var frames = new List<double>();
            MessageManager.SendMessage(MessageTypes.OpenChestContent, SampleOpening.Contents(chest));
            do
            {
                for (var i = 0; i < FramesBetweenPresses; i++)
                    frames.Add(Frame(stage, surface));
                Press(stage);
            }
            while (window.IsOpen);

            frames.Sort();
            Console.WriteLine($"{chest,-24}{frames[frames.Count / 2],8:0.00}{frames[frames.Count * 99 / 100],8:0.00}{frames[^1],9:0.00}{frames.Count(static frame => frame > 8),8}");
        }

        while (stage.Roots.Count > 0)
            stage.Roots[^1].Destroy();
    });

    /// <summary>At the game's pace: what is done aside has as much time as there.</summary>
    private static double Frame(Stage stage, GlSurface surface)
    {
        var start = Stopwatch.GetTimestamp();
        ScreensBench.Frame(stage, surface);
        var spent = Stopwatch.GetElapsedTime(start);
        Thread.Sleep(TimeSpan.FromSeconds(ScreensBench.FrameSeconds));
        return spent.TotalMilliseconds;
    }

    private static void Press(Stage stage)
    {
        stage.Input.Pointer(1, PointerPhases.Down, new(360, 330));
        stage.Input.Pointer(1, PointerPhases.Up, new(360, 330));
    }
}
