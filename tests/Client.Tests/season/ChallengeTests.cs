using Client.Tests.UI;
using Language;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using Simulation.Messages;

namespace Client.Tests.Seasons;

public class ChallengeTests
{
    private const int TwoBattles = 1;
    private const int EightCrowns = 4;
    private const int Squire = 9;

    [Fact]
    public void Only_what_is_active_and_known_takes_a_row()
    {
        using var screen = Open(
            new DailyChallenge { Id = TwoBattles, Active = true }, new DailyChallenge { Id = EightCrowns }, new DailyChallenge { Id = 777, Active = true }, new DailyChallenge { Id = Squire, Active = true });

        var rows = new List<float>();
        screen.Host.Find<CanvasDailyChallenger>().Find<ChallengeDisplayer>(row =>
        {
            if (row.ActiveInTree)
                rows.Add(row.Position.Y);
            return false;
        });

        Assert.Equal(2, rows.Count);
        Assert.True(screen.Host.Find(Words.WinTwoBattles.GetText()).Position.Y > screen.Host.Find(Words.FightWithSquire.GetText()).Position.Y);
    }

    [Theory]
    [InlineData(TwoBattles, 1, false, 0.5f)]
    [InlineData(TwoBattles, 1, true, 1)]
    [InlineData(Squire, 1, false, 0)]
    public void A_bar_shows_how_far_it_is(int id, int wins, bool isCompleted, float part)
    {
        using var screen = Open([new DailyChallenge { Id = id, Active = true, Completed = isCompleted }], wins);

        Assert.Equal(part, screen.Host.Find<ImageHSBA>(static bar => bar.Name == "Progress").FillAmount, 0.01);
    }

    [Fact]
    public void The_card_to_fight_with_has_its_present_level()
    {
        using var screen = Open(new DailyChallenge { Id = Squire, Active = true });
        var shown = screen.Host.Find<CardDisplayer>().Card!;
        Window.CloseWindow();
        screen.Game.ProfileData.Cards[shown.Type].Level++;

        screen.Send(MessageTypes.ShowDailyChallenges);

        Assert.Equal(shown.Level + 1, screen.Host.Find<CardDisplayer>().Card!.Level);
    }

    [Fact]
    public void A_reward_is_asked_for_once_and_comes_back_when_the_server_gives_none()
    {
        using var screen = Open(new DailyChallenge { Id = EightCrowns, Active = true, Completed = true });

        screen.Host.Tap("100");
        screen.Host.Seconds(1);
        // From before the press.
        screen.Send(MessageTypes.UpdateData);
        Assert.Equal(["RewardDeilyChallege"], screen.Asked);
        Assert.Throws<InvalidOperationException>(() => screen.Host.Find("100"));

        screen.Host.Seconds(20);
        screen.Host.Find("100");
    }

    private static Opened Open(params DailyChallenge[] challenges) => Open(challenges, wins: 0);

    private static Opened Open(DailyChallenge[] challenges, int wins)
    {
        var screen = Opened.With(game =>
        {
            game.PlayerData.DailyChallengesState = new() { DailyChallenges = { challenges } };
            game.PlayerData.DayCycleStats = new() { BattleWin = wins };
            return new CanvasDailyChallenger();
        });
        screen.Send(MessageTypes.ShowDailyChallenges);
        screen.Host.Seconds(1);
        return screen;
    }
}
