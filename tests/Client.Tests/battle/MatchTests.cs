using Client.Tests.Menus;
using Engine;
using OrvClient;
using OrvClient.Battles;
using OrvClient.Services;
using Simulation;
using Simulation.Messages;
using Simulation.Opponent;

namespace Client.Tests.Battles;

/// <summary>A whole match as a player has it: from home to the local server's battle, and back with the reward.</summary>
public sealed class MatchTests : IDisposable
{
    private const double Speed = 8;

    private readonly GameFixture game = new(Speed);

    private TestHost Host => game.Host;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_finger_wins_a_match_and_the_reward_is_there_at_home()
    {
        game.SignUp("Willow");
        var before = ServiceProvider.gameService.PlayerData.Gold;
        Host.Tap("Battle");
        Host.Until(() => game.Seen<BattleManager>() > 0, seconds: 600);

        var battle = BattleManagerBase.Instance;
        var player = new ComputerPlayer(battle.Simulator, ServiceProvider.battleService.PlayerId, Skill.Master, new BattleRandom(1));
        var moments = new Queue<(int Step, string Name)>([(15, "start"), (700, "middle"), (1300, "double elixir")]);
        for (var step = -1; game.Seen<PanelBattleResult>() == 0; Pump())
        {
            if (battle.GetCurrentStep() - 1 == step || battle.Worker.Course[battle.GetCurrentStep() - 1] is not { } state)
                continue;
            step = state.step;
            if (player.Play(state) is { } play)
                Drag(play);
            if (moments.TryPeek(out var moment) && step >= moment.Step)
                Host.Save(Path.Combine(AppContext.BaseDirectory, $"match - {moments.Dequeue().Name}.png"));
        }

        Host.Seconds(6);
        Host.Save(Path.Combine(AppContext.BaseDirectory, "match - result.png"));
        var result = battle.Worker.Course.End!.Results[ServiceProvider.battleService.PlayerId];
        Assert.Equal(0, battle.Worker.Course.End.TeamWin);
        Assert.True(result.gold > 0);
        Host.Find($"+{result.ratingDelta}");

        Host.Tap("Continue");
        Host.Until(() => game.State == MenuStates.Battle);
        var service = ServiceProvider.gameService;
        Assert.Equal((before + result.gold, result.ratingDelta), (service.PlayerData.Gold, service.ProfileData.Rating));
        Assert.Contains(service.PlayerData.Slots, slot => slot.Type == result.chestType);
        Assert.Equal(1, service.ProfileData.BattleWin);
    }

    /// <summary>Frames as in a window, only that their time runs as fast as the server's.</summary>
    private void Pump()
    {
        var start = TimeProvider.System.GetTimestamp();
        Host.Frames();
        while (TimeProvider.System.GetElapsedTime(start).TotalSeconds < TestHost.FrameSeconds / Speed)
            Thread.Yield();
    }

    private void Drag(PlayerInput play)
    {
        var battle = BattleManagerBase.Instance;
        // The last one may still be on its way.
        if (Host.Find<PanelPlayerCards>().Find<BattleCardButton>(card => card.CardType == play.Value && card.Active) is not { } card)
            return;
        var place = battle.positionTransformer.BoardToWorldPos(play.Position.ToVector2i());
        var target = battle.Board.ToView(new(place.X, place.Y));
        var from = card.ToView(card.Size / 2);
        Host.Press(from);
        Host.Move((from + target) / 2);
        Host.Move(target);
        Host.Release(target);
    }
}
