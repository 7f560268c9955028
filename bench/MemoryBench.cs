using Desktop;
using Engine;
using OrvClient;
using OrvClient.Battles;
using OrvClient.Services;
using OrvClient.Services.Game;
using OrvClient.UI;
using Simulation.Cards;
using SkiaSharp;

namespace Bench;

/// <summary>What the whole game holds at home, with every card seen, in ten battles on a local server, and after each.</summary>
internal static class MemoryBench
{
    private const float FrameSeconds = 1 / 60f;
    private const int Battles = 10;

    private static IGameService Game => ServiceProvider.gameService;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("game-memory").FullName;
        using (var server = new LocalServer(Path.Combine(folder, "server")))
        {
            NativeHeap.KeepMemory();
            NativeHeap.KeepPicturesApart();
            var stage = new Stage();
            using var surface = SKSurface.Create(new SKImageInfo((int)stage.ViewSize.X, (int)stage.ViewSize.Y));
            OrvClient.Game.Start(stage, OrvClient.Game.LocalPlatform(folder), () => server.Complete(new()));

            Until(static () => Menu.Instance?.Find<CanvasSignUp>() is { ActiveInTree: true });
            Game.SignUp("Willow", 1, 1);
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
            foreach (var card in CardData.Data.Keys)
                server.Server!.Execute($"give Willow card {card} 1");
            Until(static () => Game.ProfileData.Cards.Count == CardData.Data.Count);

            var random = new Random(1);
            for (var battle = 1; battle <= Battles; battle++)
            {
                // Another opponent, another ground and another deck each time.
                server.Server!.Execute($"give Willow trophies {battle * 350}");
                var decks = Game.ProfileData.Decks.Select(deck => deck.Clone()).ToArray();
                var deck = decks[Game.ProfileData.ActiveDeck].Cards;
                var drawn = CardData.Data.Keys.ToArray();
                random.Shuffle(drawn);
                for (var i = 0; i < deck.Count; i++)
                    deck[i] = drawn[i];
                Game.SaveDecks(Game.ProfileData.ActiveDeck, decks);

                Menu.Instance.FindBattle(MatchTypes.Normal);
                Until(() => stage.Roots.Any(static root => root is BattleManager));
                Seconds(20);
                Tell($"in battle {battle}");
                server.Server!.Execute("draw");
                Seconds(2);
                // On a busy machine the battle may have ended by itself, and would show its result for ever.
                if (stage.Roots.Any(static root => root is BattleManager))
                    BattleManagerBase.Instance.Menu();
                Until(static () => Menu.Instance is { ActiveInTree: true, CurrentState: MenuStates.Battle });
                Seconds(5);
                Tell($"home after battle {battle}");
            }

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
