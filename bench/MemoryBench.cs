using Desktop;
using Engine;
using OrvClient;
using OrvClient.Battles;
using OrvClient.Services.Game;
using OrvClient.UI;
using SkiaSharp;

namespace Bench;

/// <summary>What the whole game holds at home, with every card seen, in a battle on a local server, and after it.</summary>
internal static class MemoryBench
{
    private const float FrameSeconds = 1 / 60f;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("game-memory").FullName;
        using (var server = new LocalServer(Path.Combine(folder, "server")))
        {
            NativeHeap.KeepMemory();
            var stage = new Stage();
            using var surface = SKSurface.Create(new SKImageInfo((int)stage.ViewSize.X, (int)stage.ViewSize.Y));
            Game.Start(stage, Game.LocalPlatform(folder), () => server.Complete(new()));

            Until(static () => Menu.Instance?.Find<CanvasSignUp>() is { ActiveInTree: true });
            OrvClient.Services.ServiceProvider.gameService.SignUp("Willow", 1, 1);
            Until(static () => Menu.Instance.CurrentState == MenuStates.Battle);
            Seconds(3);
            Tell("home");

            Menu.Instance.ChangeState(MenuStates.Cards);
            Seconds(2);
            var cards = Menu.Instance.Find<CanvasDecks>()!.Find<ScrollView>()!;
            for (var way = 1f; way > 0; way -= 0.02f)
            {
                cards.NormalizedPosition = new(0, way);
                Seconds(0.1f);
            }

            Tell("all cards seen");
            Menu.Instance.ChangeState(MenuStates.Battle);
            Menu.Instance.FindBattle(MatchTypes.Normal);
            Until(() => stage.Roots.Any(static root => root is BattleManager));
            Seconds(5);
            Tell("the battle begins");
            Seconds(40);
            Tell("45 seconds later");

            // Otherwise the next login leads back into it.
            NetworkGameService.LeaveBattle(BattleManagerBase.Instance.TimeLeft);
            BattleManagerBase.Instance.Menu();
            Until(static () => Menu.Instance is { ActiveInTree: true, CurrentState: MenuStates.Battle });
            Seconds(5);
            Tell("after the battle");

            void Until(Func<bool> isReached)
            {
                while (!isReached())
                    Frame();
            }

            void Seconds(float seconds)
            {
                for (var end = stage.RealTime + seconds; stage.RealTime < end;)
                    Frame();
            }

            void Frame()
            {
                var began = TimeProvider.System.GetTimestamp();
                stage.Step(FrameSeconds);
                stage.Draw(surface.Canvas);
                stage.EndFrame();
                var left = FrameSeconds - TimeProvider.System.GetElapsedTime(began).TotalSeconds;
                if (left > 0)
                    Thread.Sleep(TimeSpan.FromSeconds(left));
            }
        }

        Directory.Delete(folder, recursive: true);
    }

    private static void Tell(string when) => Console.WriteLine($"{Environment.WorkingSet >> 20,6} MB, {GC.GetTotalMemory(false) >> 20,4} of them managed: {when}");
}
