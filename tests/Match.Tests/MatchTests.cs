using System.Runtime.CompilerServices;
using Client.Tests.Services;
using Engine;
using OrvClient;
using OrvClient.Battles;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation;
using Simulation.Messages;
using Simulation.Opponent;

namespace Match.Tests;

/// <summary>A whole match as a player has it: from home to the local server's battle, and back with the reward.</summary>
public sealed class MatchTests : IDisposable
{
    private double speed;
    private GameFixture game = null!;

    private TestHost Host => game.Host;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_battle_that_cannot_be_shown_leads_home_and_stays_away()
    {
        SignUp(speed: 8);
        Host.AllowsErrors = true;
        MessageManager.AttachListener(MessageTypes.LoadingBattle, _ => ServiceProvider.battleService.BattleMessage.BattleConfig.MatchType = 99);
        Host.Tap("Battle");
        Host.Until(() => game.State != MenuStates.Battle);
        Host.Until(() => game.IsHome);
        Host.Seconds(3);
        Assert.Equal((MenuStates.Battle, 0), (game.State, game.Seen<LoaderSceneManager>()));
    }

    [Fact]
    public void A_finger_wins_a_match_and_the_reward_is_there_at_home()
    {
        // On a busy machine even a good player may come too late, also with time enough for each card.
        SignUp(speed: 4);
        game.Execute("idle");
        var before = ServiceProvider.gameService.PlayerData.Gold;
        StartBattle();

        var battle = BattleManagerBase.Instance;
        var player = new ComputerPlayer(battle.Simulator, ServiceProvider.battleService.PlayerId, Skill.Master, new BattleRandom(1));
        var moments = new Queue<(int Step, string Name)>([(60, "start"), (300, "attack")]);
        var step = -1;
        Until(() =>
        {
            if (battle.GetCurrentStep() - 1 == step || battle.Worker.Course[battle.GetCurrentStep() - 1] is not { } state)
                return game.Seen<PanelBattleResult>() > 0;
            step = state.step;
            if (player.Play(state) is { } play)
                Drag(play);
            if (moments.TryPeek(out var moment) && step >= moment.Step)
                Host.Save(Path.Combine(AppContext.BaseDirectory, $"match - {moments.Dequeue().Name}.png"));
            return false;
        }, awaited: "the battle's end");

        Host.Seconds(6);
        Host.Save(Path.Combine(AppContext.BaseDirectory, "match - result.png"));
        var result = battle.Worker.Course.End!.Results[ServiceProvider.battleService.PlayerId];
        Assert.Equal(0, battle.Worker.Course.End.TeamWin);
        Assert.True(result.gold > 0);
        Host.Find($"+{result.ratingDelta}");

        Host.Tap("Continue");
        Host.Until(() => game.IsHome);
        var service = ServiceProvider.gameService;
        Assert.Equal((before + result.gold, result.ratingDelta), (service.PlayerData.Gold, service.ProfileData.Rating));
        Assert.Contains(service.PlayerData.Slots, slot => slot.Type == result.chestType);
        Assert.Equal(1, service.ProfileData.BattleWin);

        // The server has kept it, and it comes to the same end.
        service.GetReplay(service.MatchResults.Results[0].MatchId);
        Host.Until(() => game.Seen<ReplayManager>() > 0);
        BattleManagerBase.Instance.ChangeSpeed(100);
        Host.Until(() => BattleManagerBase.Instance.Worker.Course.End != null);
        Assert.Equal(result, BattleManagerBase.Instance.Worker.Course.End!.Results[service.ProfileData.PlayerId]);
    }

    [Fact]
    public void A_card_played_while_the_network_was_gone_arrives_once()
    {
        Relay relay = null!;
        SignUp(speed: 4);
        // Heard before the menu, which connects to whatever address it finds.
        MessageManager.AttachListener(MessageTypes.MatchResponse, message =>
        {
            if (message is MatchResponse match)
                match.Port = (relay = new(match.Port)).Port;
        });
        StartBattle();
        var battle = BattleManagerBase.Instance;
        // Every card can be paid then.
        BattleCardButton? card = null;
        Until(() => (card = Host.Find<PanelPlayerCards>().Find<BattleCardButton>(static card => card.Active && card.CurrentMana >= 7)) != null);

        relay.Break();
        Drag(new() { Value = card!.CardType, Position = new() { X = 1050, Y = 350 } });
        Assert.True(card.Ghost.IsShown);
        var cutOff = battle.GetCurrentStep();
        Until(() => battle.GetCurrentStep() > cutOff + 60);
        Assert.True(card.Ghost.IsShown);
        relay.Mend();
        Until(() => !card.Ghost.IsShown);
        Until(() => battle.GetCurrentStep() > cutOff + 130);

        var own = ServiceProvider.battleService.PlayerId;
        var inputs = Enumerable.Range(0, battle.GetCurrentStep()).SelectMany(step => battle.Worker.Course[step]!.validInputs);
        var played = Assert.Single(inputs, input => input.PlayerId == own && input.Type == PlayerInput.Types.PlayerInputTypes.PlayCard);
        Assert.Equal(card.CardType, played.Value);
        relay.Dispose();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_battle_goes_on_after_a_power_cut(bool hitsTheGame)
    {
        SignUp(speed: 4);
        StartBattle();
        BattleCardButton? card = null;
        Until(() => (card = Host.Find<PanelPlayerCards>().Find<BattleCardButton>(static card => card.Active && card.CurrentMana >= 7)) != null);
        Drag(new() { Value = card!.CardType, Position = new() { X = 1050, Y = 350 } });
        Until(() => FindPlayed() != null);
        var played = FindPlayed();

        game.KillServer();
        game.RestartServer();
        if (hitsTheGame)
        {
            game.Reopen();
            game.UntilBattle();
        }
        else
        {
            Until(() => !ServiceProvider.battleService.HasConnection);
            Until(() => ServiceProvider.battleService.HasConnection);
        }

        Assert.Equal(played, FindPlayed());

        // And it is still a battle.
        var now = BattleManagerBase.Instance.GetCurrentStep();
        Until(() => BattleManagerBase.Instance.GetCurrentStep() > now + 50);
    }

    /// <summary>The player's own first card, and when it came.</summary>
    private static (int Step, PlayerInput Input)? FindPlayed()
    {
        var (battle, own) = (BattleManagerBase.Instance, ServiceProvider.battleService.PlayerId);
        return Enumerable.Range(0, battle.GetCurrentStep())
            .SelectMany(step => battle.Worker.Course[step]!.validInputs.Select(input => ((int, PlayerInput)?)(step, input)))
            .FirstOrDefault(played => played!.Value.Item2 is { Type: PlayerInput.Types.PlayerInputTypes.PlayCard } input && input.PlayerId == own);
    }

    private void SignUp(double speed)
    {
        this.speed = speed;
        game = new(speed);
        game.SignUp("Willow");
        game.Execute("alone");
    }

    private void StartBattle()
    {
        Host.Tap("Battle");
        game.UntilBattle();
    }

    /// <summary>Until something is so in the battle, which takes no longer than ten minutes of its time.</summary>
    private void Until(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string awaited = "")
    {
        for (var time = 0f; !condition(); time += TestHost.FrameSeconds)
        {
            Assert.True(time < 600, $"Waited in vain for {awaited}, until step {BattleManagerBase.Instance.GetCurrentStep()}.");
            Pump();
        }
    }

    /// <summary>A frame as in a window, only that its time runs as fast as the server's.</summary>
    private void Pump()
    {
        var start = TimeProvider.System.GetTimestamp();
        Host.Frames();
        while (TimeProvider.System.GetElapsedTime(start).TotalSeconds < TestHost.FrameSeconds / speed)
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
