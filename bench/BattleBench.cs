using Desktop;
using Engine;
using OrvClient;
using OrvClient.Battles;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Inventory;
using Simulation.Matches;
using Simulation.Opponent;

namespace Bench;

/// <summary>What a frame costs while some sixty units fight: sixty frames a second, with the worker beside them.</summary>
internal static class BattleBench
{
    public static void Run()
    {
        GalleryProgram.LoadContent();

        // The second time with all pictures baked, as behind the loading screen.
        for (var i = 0; i < 2; i++)
        {
            var begin = TimeProvider.System.GetTimestamp();
            var scene = BattlePages.Begin(static () => new SampleBattle());
            new Stage().Add(scene);
            Console.WriteLine($"The scene stands after {TimeProvider.System.GetElapsedTime(begin).TotalMilliseconds:0} ms");
            scene.Destroy();
        }

        ScreensBench.OnSurface(OpenChat);

        // Only so much elixir brings so many.
        MatchData.Data[(int)MatchTypes.Normal].InitialElixirInterval = 4;
        var stage = new Stage();
        SampleBattle server = null!;
        stage.Add(BattlePages.Begin(() => server = new(firstStep: 500, deck: BattlePages.Swarms, skill: Skill.Master with { ThinkingTime = 1 }) { FollowsFrames = false }));

        var next = TimeProvider.System.GetTimestamp();
        var (frames, units) = (0, 0);
        FrameBench.Compare("crowd", stage, _ =>
        {
            next += TimeProvider.System.TimestampFrequency / 60;
            while (TimeProvider.System.GetTimestamp() < next)
                Thread.Sleep(0);
            next = Math.Max(next, TimeProvider.System.GetTimestamp() - TimeProvider.System.TimestampFrequency / 60);
            server.Tick();
            frames++;
            foreach (var node in BattleManagerBase.Instance.Board.Children)
                units += node is UnitMotorBase ? 1 : 0;
        });
        Console.WriteLine($"Units on the board: {units / frames}");

        // Behind the result, once all of it has arrived.
        stage.Roots[0].Find<CameraZoom>()!.PlayZoomOut();
        MessageManager.SendMessage(
            MessageTypes.BattleResult, new BattleResultMessage { result = 0, ratingDelta = 30, team0Point = 3, gold = 40, chestType = 2 }, now: true);
        for (var frame = 0; frame < 600; frame++)
        {
            stage.Step(1 / 60f);
            stage.EndFrame();
        }

        FrameBench.Compare("result", stage, static _ => { });
    }

    /// <summary>For the first time in a run, with every emote that there is.</summary>
    private static void OpenChat(GlSurface surface)
    {
        var stage = new Stage();
        stage.Add(BattlePages.Begin(static () => new SampleBattle()));
        var emotes = ServiceProvider.gameService.PlayerData.InventoryEmotes;
        emotes.Clear();
        emotes.Add(EmoteData.List.Select(static emote => emote.Type));
        for (var frame = 0; frame < 60; frame++)
            ScreensBench.Frame(stage, surface);

        var frames = new double[60];
        for (var frame = 0; frame < frames.Length; frame++)
        {
            var begin = TimeProvider.System.GetTimestamp();
            if (frame == 0)
                stage.Roots[0].Find<ChatBattleManager>()!.Find<BlockButton>()!.onClick!();
            ScreensBench.Frame(stage, surface);
            frames[frame] = TimeProvider.System.GetElapsedTime(begin).TotalMilliseconds;
        }

        Console.WriteLine($"The chat opens in {frames[0]:0.0} ms, and the slowest frame after it takes {frames[1..].Max():0.0} ms");
        stage.Roots[0].Destroy();
    }
}
