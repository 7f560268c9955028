using System.Numerics;
using Client.Tests.UI;
using Engine;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Messages;
using Simulation.Seasons;

namespace Client.Tests.Roads;

public class RoadTests
{
    private static Opened Open(int rating, int claimed, MessageTypes message = MessageTypes.ShowTrophyRoad)
    {
        var screen = Opened.With(_ =>
        {
            RoadRoom.Come(rating, claimed);
            return new CanvasTrophyRoad();
        });
        screen.Send(message);
        return screen;
    }

    [Theory]
    [InlineData(12, -1, 0, 0)]
    [InlineData(65, -1, 0, 2)]
    [InlineData(65, 0, 1, 1)]
    [InlineData(65, 1, 2, 0)]
    public void One_reward_at_a_time_can_be_taken(int rating, int claimed, int next, int ready)
    {
        using var screen = Opened.With(static _ => new Node());
        RoadRoom.Come(rating, claimed);
        var progress = new RoadProgress();

        Assert.Equal((next, ready), (progress.Next, progress.Ready));
        Assert.Equal(ready > 0 ? RewardElementStates.ReadyToCollected : RewardElementStates.Locked, progress.StateOf(next));
        Assert.Equal(ready > 1 ? RewardElementStates.ReadyAndLocked : RewardElementStates.Locked, progress.StateOf(next + 1));
    }

    [Theory]
    [InlineData(4000, 3500)]
    [InlineData(3001, 3001)]
    [InlineData(3120, 3060)]
    [InlineData(2000, 2000)]
    public void Half_of_what_lies_above_the_first_league_stays(int trophies, int expected)
    {
        Given.Start();
        Simulation.Arenas.LeagueData.List[0].Trophies = 3000;
        Assert.Equal(expected, LeagueSeparator.AfterReset(trophies));
    }

    [Theory]
    [InlineData(3760, 44)]
    [InlineData(3999, 44)]
    [InlineData(3100, 46)]
    public void Clouds_begin_at_the_next_league_when_all_rewards_before_it_are_reached(int rating, int claimed)
    {
        using var screen = Open(rating, claimed);
        screen.Host.Seconds(0.5f);

        var next = screen.Host.Find<LeagueDisplayer>(static league => league.Trophies == 4000);
        Assert.Equal(next.Corners.LowerLeft.Y, screen.Host.Find("Clouds").Corners.LowerLeft.Y, 1f);
    }

    [Theory]
    [InlineData(95, 100)]
    [InlineData(499, 500)]
    public void Whoever_has_not_reached_an_arena_stands_before_its_banner(int rating, int arena)
    {
        using var screen = Open(rating, claimed: 60);
        screen.Host.Seconds(0.5f);

        var banner = screen.Host.Find<ArenaDisplayer>(displayer => displayer.Trophies == arena);
        Assert.InRange(screen.Host.Find("Trophies").Corners.UpperLeft.Y, 0, banner.Corners.LowerLeft.Y);
    }

    [Fact]
    public void A_claim_moves_the_button_on_and_a_refused_one_brings_it_back()
    {
        using var screen = Open(rating: 130, claimed: 0);
        screen.Host.Seconds(0.5f);
        var opened = screen.Hear<IntMessage>(MessageTypes.ShowOpenChest);

        screen.Host.Tap("Collect!");
        Assert.Single(opened);
        Assert.Equal("ClaimTrophyRoadReward(1, 0, 0)", $"{screen.Game.Requests[^1]}");
        // From before the claim.
        screen.Send(MessageTypes.UpdateData);
        Assert.Throws<InvalidOperationException>(() => screen.Host.Find("Collect!"));

        screen.Send(MessageTypes.OpenChestContent);
        screen.Host.Frames();
        var place = screen.Host.Find("Collect!").Position;
        screen.Game.PlayerData.TrophyRoadState.LastReward = 1;
        screen.Send(MessageTypes.UpdateData);
        Assert.True(screen.Host.Find("Collect!").Position.Y > place.Y);
        // The road leads there.
        screen.Host.Seconds(0.7f);
        Assert.Equal(place.Y, screen.Host.Find("Collect!").Position.Y, 1f);
    }

    [Fact]
    public void A_collected_reward_stays_small_also_where_the_trophies_have_been_lost()
    {
        using var screen = Open(rating: 65, claimed: 2);
        screen.Host.Seconds(1);
        var roads = screen.Host.Find<Roadway>().Roads;

        Assert.True(roads[2].Front.Visible);
        Assert.Equal(Width(roads[0]), Width(roads[2]), 1f);

        static float Width(RoadDisplayer road)
        {
            var corners = road.Front.Find<RewardDisplayer>()!.Corners;
            return corners.UpperRight.X - corners.UpperLeft.X;
        }
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void A_press_on_a_reward_claims_only_the_one_that_waits(int step, bool isClaimed)
    {
        using var screen = Open(rating: 130, claimed: 0);
        screen.Host.Seconds(0.5f);
        var prizes = screen.Hear<RewardMessage>(MessageTypes.ShowCollectedPrize);
        var place = screen.Host.Find<Roadway>().Roads[step].Front.Find<RewardDisplayer>()!.Position;

        screen.Host.Press(place);
        screen.Host.Release(place);

        Assert.Empty(prizes);
        Assert.Equal(isClaimed, screen.Asked.Contains("ClaimTrophyRoadReward"));
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(77, false)]
    public void A_step_looks_as_its_content_says_and_can_be_claimed_whatever_that_is(int prefabDataID, bool isKnown)
    {
        using var screen = Opened.With(static _ =>
        {
            RoadRoom.Come(rating: 130, claimed: 0);
            return new CanvasTrophyRoad();
        });
        var step = RoadProgress.Steps[1];
        (var before, step.PrefabDataID) = (step.PrefabDataID, prefabDataID);
        screen.Host.AllowsErrors = !isKnown;
        screen.Send(MessageTypes.ShowTrophyRoad);
        step.PrefabDataID = before;
        screen.Host.Seconds(0.5f);

        Assert.Equal(isKnown, screen.Host.Find<Roadway>().Roads[1].Children.Any(static node => node.Name == "Prop"));
        screen.Host.Tap("Collect!");
        Assert.Contains("ClaimTrophyRoadReward", screen.Asked);
    }

    [Fact]
    public void The_seasons_note_tells_the_time_left_until_its_button_is_pressed_again()
    {
        using var screen = Open(rating: 3120, claimed: 41);
        screen.Host.Seconds(0.5f);
        var strip = screen.Host.Find<LeagueSeparator>();

        screen.Host.Tap(strip.Find<BlockButton>()!);
        screen.Host.Seconds(5);
        var note = screen.Host.Find<Hint>();
        Assert.EndsWith($"Time left: {strip.Find<DateCountdown>()!.Text}", note.Text.Text);

        screen.Host.Tap(strip.Find<BlockButton>()!);
        Assert.False(note.Active);
    }

    [Fact]
    public void The_seasons_strip_covers_no_reward_where_it_rests()
    {
        using var screen = Open(rating: 2610, claimed: 60);
        screen.Host.Seconds(0.5f);

        var strip = screen.Host.Find<LeagueSeparator>().Corners;
        Assert.True(strip.UpperLeft.Y <= screen.Host.Find<LeagueDisplayer>(static league => league.Trophies == 2600).Corners.LowerLeft.Y + 2);
        Assert.Throws<InvalidOperationException>(() => screen.Host.Find<RewardDisplayer>(reward =>
            reward.Corners.LowerLeft.Y < strip.UpperLeft.Y && reward.Corners.UpperLeft.Y > strip.LowerLeft.Y));
    }

    [Theory]
    [InlineData(-12)]
    [InlineData(12)]
    public void A_button_leads_back_to_where_the_player_stands(float lines)
    {
        using var screen = Open(rating: 1500, claimed: 41);
        screen.Host.Seconds(0.5f);
        var (list, standing) = (screen.Host.Find<ScrollView>(), screen.Host.Find("1500"));
        var place = standing.Position.Y;
        screen.Host.Wheel(list, lines);
        screen.Host.Seconds(0.5f);
        Assert.NotInRange(standing.Position.Y, place - 500, place + 500);

        screen.Host.Tap(screen.Host.Find<BlockButton>(static button => button.Parent is CanvasTrophyRoad));
        screen.Host.Seconds(0.7f);
        Assert.Equal(place, standing.Position.Y, 1f);
    }

    [Fact]
    public void A_new_arena_is_celebrated_to_its_end_and_once()
    {
        using var screen = Open(rating: 512, claimed: 11, MessageTypes.ShowGoalLevelUp);
        screen.Host.Seconds(1);
        Window.CloseWindow();
        Assert.NotNull(Window.Current);

        screen.Host.Seconds(6);
        Window.CloseWindow();

        Assert.Null(Window.Current);
        Assert.Equal(2, ServiceProvider.host.Platform.Preferences.GetInt("CurrentGoal"));
    }

    [Fact]
    public void A_new_arena_is_celebrated_also_before_who_is_on_the_road_already()
    {
        using var screen = Open(rating: 512, claimed: 11);
        screen.Host.Seconds(1);
        screen.Send(MessageTypes.ShowGoalLevelUp);
        var road = screen.Host.Find<CanvasTrophyRoad>();
        for (var i = 0; i < 60; i++)
        {
            screen.Host.Frames();
            Assert.Equal((1, Vector2.Zero), (road.Opacity, road.AnchoredPosition));
        }

        screen.Host.Seconds(7);
        Window.CloseWindow();

        Assert.Null(Window.Current);
        Assert.Equal(2, ServiceProvider.host.Platform.Preferences.GetInt("CurrentGoal"));
    }

    [Fact]
    public void An_arena_that_was_lost_is_new_again_though_nobody_looked_at_the_road()
    {
        using var screen = Opened.With(static _ =>
        {
            RoadRoom.Come(rating: 512, claimed: 11);
            ServiceProvider.host.Platform.Preferences.Set("CurrentGoal", 4);
            return new CanvasTrophyRoad();
        });

        screen.Send(MessageTypes.LoginSucceeded);

        Assert.Equal(2, ServiceProvider.host.Platform.Preferences.GetInt("CurrentGoal"));
    }

    [Fact]
    public void A_waiting_reward_counts_as_shown_when_the_road_is_seen()
    {
        var (road, other) = (new CanvasTrophyRoad(), new CanvasExitStandIn());
        using var screen = Opened.With(_ =>
        {
            RoadRoom.Come(rating: 130, claimed: 0);
            var node = new Node();
            node.Add(road, other);
            return node;
        });
        static int Shown() => ServiceProvider.host.Platform.Preferences.GetInt("CurrentReward", -1);
        other.Show();
        screen.Send(MessageTypes.ShowTrophyRoad);
        Assert.Equal(-1, Shown());

        other.Hide();
        Assert.Equal(1, Shown());
    }

    [Fact]
    public void The_road_follows_the_trophies_that_change_while_it_is_closed()
    {
        using var screen = Open(rating: 3120, claimed: 41);
        Window.CloseWindow();
        screen.Game.ProfileData.Rating = 2860;
        screen.Send(MessageTypes.UpdateData);

        screen.Send(MessageTypes.ShowTrophyRoad);
        Assert.NotNull(screen.Host.Find("2860"));
    }

    [Fact]
    public void A_seasons_end_is_acknowledged_when_it_has_been_seen()
    {
        var isOpen = false;
        using var screen = Opened.With(game =>
        {
            RoadRoom.Come(3306, 41);
            game.ProfileData.RatingPreviousSeason = 4012;
            var (other, reset) = (new CanvasExitStandIn(), new LeagueReset());
            var node = new Node();
            node.Add(reset, other);
            return node;
        });
        var other = screen.Host.Stage.Roots[^1].Find<CanvasExitStandIn>()!;
        other.Show();
        screen.Send(MessageTypes.SeasonReset, new EventMessage());
        // Another one ends before the player has looked.
        screen.Send(MessageTypes.SeasonReset, new EventMessage());
        Assert.DoesNotContain("SendAck", screen.Asked);

        other.Hide();
        isOpen = screen.Asked.Contains("SendAck");
        screen.Host.Tap(360, 600);
        screen.Host.Seconds(2);
        // Both stay to be compared: what was reached, and what is left of it.
        Assert.All(["4012", "3306"], trophies => Assert.NotNull(screen.Host.Find<Label>(label => label.Text == trophies)));
        screen.Host.Tap(360, 600);

        Assert.True(isOpen);
        Assert.Null(Window.Current);
    }

    /// <summary>To the server, it means that whatever is bought from now on is meant for the new season.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void Below_the_leagues_a_seasons_end_is_acknowledged_without_a_window_once_the_new_one_is_here(int ahead, bool isAcknowledged)
    {
        using var screen = Opened.With(game =>
        {
            RoadRoom.Come(rating: 424, claimed: 10);
            game.ProfileData.RatingPreviousSeason = 424;
            game.Season.SeasonNumber = SeasonData.Current.SeasonNumber + ahead;
            return new LeagueReset();
        });

        screen.Send(MessageTypes.SeasonReset, new EventMessage());

        Assert.Equal((null, isAcknowledged), (Window.Current, screen.Asked.Contains("SendAck")));
    }

    private sealed class CanvasExitStandIn : Window;
}
