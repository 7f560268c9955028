using Client.Tests.UI;
using Engine;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using Simulation.Messages;
using static Simulation.Messages.Ranking.Types;

namespace Client.Tests.Clans;

public class RankingTests
{
    private static Opened Open(int ownPlace = 31, bool answers = true) => Opened.With(game =>
    {
        if (answers)
            game.Answer("GetRankings", asked => SampleGame.Update(MessageTypes.Ranking, RankingPages.Page((RankingTypes)asked[0]!, (RankingCategories)asked[1]!, (int)asked[2]!, ownPlace)));
        return new Shown<CanvasRanking>(new(), static ranking => ranking.Show());
    });

    [Fact]
    public void The_own_row_stays_at_the_edge_behind_which_it_lies()
    {
        using var screen = Open();
        var list = screen.Host.Find<DynamicScrollRect>();
        var board = screen.Host.Find("Own row");
        var isBelow = board.Position.Y < 600;

        float[] places = [0, 31 * 105, 50 * 105];
        var seen = places.Select(place =>
        {
            list.Content.AnchoredPosition = new(0, place - 500);
            screen.Host.Frames(2);
            return !board.ActiveInTree ? "in the list" : board.Position.Y < 600 ? "below" : "above";
        }).ToArray();

        Assert.True(isBelow);
        Assert.Equal(["below", "in the list", "above"], seen);
        Assert.Equal(screen.Game.Requests.Distinct(), screen.Game.Requests);
    }

    [Fact]
    public void The_copy_of_the_own_row_follows_every_page()
    {
        var size = ConfigData.config.RankingResultPageSize;
        using var screen = Open(answers: false);
        screen.Send(MessageTypes.Ranking, RankingPages.Page(RankingTypes.Players, RankingCategories.World, 0, size + 2));
        var board = screen.Host.Find("Own row");
        Assert.NotNull(board.Find<Label>(label => label.Text == $"{size + 2}"));

        // The player has won meanwhile, and is now in a part of the list that came before.
        screen.Send(MessageTypes.Ranking, RankingPages.Page(RankingTypes.Players, RankingCategories.World, 1, size - 2));
        Assert.NotNull(board.Find<Label>(label => label.Text == $"{size - 2}"));
        screen.Host.Find<DynamicScrollRect>().Content.AnchoredPosition = new(0, (size - 5) * 105);
        screen.Host.Frames(2);
        Assert.True(board.ActiveInTree);

        var unranked = RankingPages.Page(RankingTypes.Players, RankingCategories.World, 1, 0);
        unranked.OwnPlayerRank = null;
        screen.Send(MessageTypes.Ranking, unranked);
        Assert.False(board.ActiveInTree);
    }

    [Fact]
    public void The_copy_of_the_own_row_takes_no_press()
    {
        using var screen = Open();
        screen.Host.Tap(screen.Host.Find("Own row"));
        Assert.DoesNotContain("ShowPlayerProfile", screen.Asked);

        screen.Host.Tap("Saffron");
        Assert.Contains("ShowPlayerProfile", screen.Asked);
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(31, false)]
    [InlineData(3, true)]
    public void The_own_row_follows_the_profile_and_keeps_its_trophies(int place, bool isAmongWinners)
    {
        using var screen = isAmongWinners ? Opened.With(static () => new CanvasSeasonWinners()) : Open(place);
        RankingPages.Remember(place);
        screen.Send(MessageTypes.ShowSeasonWinners);
        var own = screen.Game.ProfileData;
        var line = screen.Host.Find<PlayerLine>(line => line.Find<TextPlayerName>()!.Text == own.Name);
        var frame = line.Find<ImageHSBA>(static picture => picture.Name == "Frame")!;
        var colour = frame.Sprite;

        (own.Name, own.ClanName, own.TeamColor) = ("Renamed", "Other clan", own.TeamColor + 1);
        screen.Send(MessageTypes.UpdateData);
        Assert.Equal("Other clan", line.Below.Text);
        Assert.NotSame(colour, frame.Sprite);

        if (isAmongWinners)
        {
            Window.CloseAll();
            screen.Send(MessageTypes.ShowSeasonWinners);
        }

        Assert.Equal("Renamed", line.Find<TextPlayerName>()!.Text);
        var trophies = RankingPages.Page(RankingTypes.Players, RankingCategories.World, 0, place).OwnPlayerRank.Rating;
        Assert.NotNull(line.Find<Label>(label => label.Text == $"{trophies}"));
    }

    [Fact]
    public void A_new_row_bakes_no_picture()
    {
        using var screen = Open();
        var list = screen.Host.Find<DynamicScrollRect>();
        screen.Host.Picture().Dispose();
        var baked = Texture.Baked;

        for (var place = 0; place < 90; place += 5)
        {
            list.Content.AnchoredPosition = new(0, place * 105);
            // The next page comes, and is baked aside.
            screen.Host.Until(static () => ThreadPool.PendingWorkItemCount == 0);
            screen.Host.Picture().Dispose();
        }

        Assert.Equal(baked, Texture.Baked);
    }

    [Fact]
    public void An_answer_goes_into_the_ranking_that_it_names()
    {
        using var screen = Open(answers: false);
        screen.Host.Tap("Clans");
        screen.Send(MessageTypes.Ranking, RankingPages.Page(RankingTypes.Players, RankingCategories.World, 0, 3));
        Assert.Throws<InvalidOperationException>(() => screen.Host.Find("Saffron"));

        screen.Send(MessageTypes.Ranking, RankingPages.Page(RankingTypes.Clans, RankingCategories.World, 0, 3));
        screen.Host.Find("Lanterns");

        // Whoever leaves the clan has no own clan row any more; the players are known already.
        screen.Game.ClanData = null;
        screen.Send(MessageTypes.RefreshClan);
        screen.Host.Find("Saffron");
        Assert.Equal(2, screen.Game.Requests.Count);
    }

    [Fact]
    public void A_ranking_goes_on_also_when_its_next_page_came_after_a_look_at_another()
    {
        using var screen = Open(answers: false);
        var (list, size) = (screen.Host.Find<DynamicScrollRect>(), ConfigData.config.RankingResultPageSize);
        Answer(page: 0);
        ScrollToTheEnd();
        screen.Host.Tap("Clans");
        screen.Host.Tap("Players");
        Answer(page: 1);

        ScrollToTheEnd();
        Answer(page: 1);

        Assert.True(list.Content.Height > 2 * size * RankingItem<RankPlayer>.RowHeight);

        void Answer(int page) => screen.Send(MessageTypes.Ranking, RankingPages.Page(RankingTypes.Players, RankingCategories.World, page, ownPlace: 3));

        void ScrollToTheEnd()
        {
            list.Content.AnchoredPosition = new(0, list.Content.Height - list.Viewport.Height);
            screen.Host.Frames(2);
        }
    }

    [Fact]
    public void Winners_appear_also_when_the_server_tells_them_late()
    {
        using var screen = Opened.With(static () => new CanvasSeasonWinners());
        screen.Send(MessageTypes.ShowSeasonWinners);
        Assert.Contains("GetSeasonWinners", screen.Asked);
        Assert.Null(screen.Host.Find<CanvasSeasonWinners>().Find<RankingPlayerItem>(static row => row.ActiveInTree));

        screen.Send(MessageTypes.OnSeasonRanking, RankingPages.Page(RankingTypes.Players, RankingCategories.World, 0, ownPlace: 3));

        Assert.NotNull(screen.Host.Find<CanvasSeasonWinners>().Find<RankingPlayerItem>(static row => row.ActiveInTree));
    }

    [Fact]
    public void Trophies_of_the_best_clans_are_seen_whole()
    {
        using var screen = Opened.With(static () => new CanvasSeasonWinners());
        RankingPages.Remember(ownPlace: 3);
        screen.Send(MessageTypes.ShowSeasonWinners);
        screen.Host.Tap("Clans");
        screen.Host.Seconds(0.5f);

        var trophies = screen.Host.Find("78478");

        Assert.True(trophies.Corners.LowerRight.X <= trophies.Above<RankingClanItem>()!.Corners.LowerRight.X);
    }

    [Fact]
    public void A_prize_that_came_by_itself_needs_no_taking()
    {
        using var screen = Opened.With(_ => new CanvasSeasonWinnersReward());
        RankingPages.Remember(ownPlace: 2);
        screen.Send(MessageTypes.LoginSucceeded);
        screen.Host.Seconds(0.5f);

        screen.Game.PlayerData.SeasonAward = screen.Game.Season.SeasonNumber - 1;
        screen.Game.Season.SeasonNumber++;
        screen.Send(MessageTypes.UpdateData);

        Assert.Null(Window.Current);
        Assert.Empty(screen.Asked);
    }

    [Theory]
    [InlineData(nameof(ResourceDisplayer))]
    [InlineData("Medal")]
    public void A_press_on_the_prize_or_its_panel_takes_it(string pressed)
    {
        using var screen = Opened.With(_ => new CanvasSeasonWinnersReward());
        RankingPages.Remember(ownPlace: 2);
        screen.Send(MessageTypes.LoginSucceeded);
        screen.Host.Seconds(1.5f);

        screen.Host.Tap(pressed);

        Assert.Equal(["ReclaimSeasonWinnerAward"], screen.Asked);
    }

    [Fact]
    public void The_counter_keeps_its_number_until_the_prize_has_landed()
    {
        Counter gems = null!;
        using var screen = Opened.With(game =>
        {
            gems = Kit.Counter(Look.Treasure.Gems);
            gems.Value = game.PlayerData.Gems = 813;
            var menu = new Node();
            menu.Add(gems, new TranslateEffectListener(gems, gems, gems), new CanvasSeasonWinnersReward());
            return menu;
        });
        RankingPages.Remember(ownPlace: 3);
        screen.Send(MessageTypes.LoginSucceeded);

        // The window hears the answer before the counter does.
        screen.Game.PlayerData.SeasonAward = screen.Game.Season.SeasonNumber - 1;
        screen.Send(MessageTypes.UpdateData);
        gems.Value += ConfigData.config.RankingAwards[2].Amount;

        Assert.Equal("813", gems.Find<Label>()!.Text);
    }

    [Fact]
    public void Only_who_was_in_the_ranking_yesterday_has_a_change_of_place()
    {
        Given.Start();
        var place = new RankPlace(showsChange: true);
        using var host = Given.Stage(place);
        place.Show(new RankPlayer { Variation = 3 }, 5);
        host.Find("+3");

        place.Show(new RankPlayer { Variation = 3, IsNew = true }, 5);

        Assert.Equal("5", Assert.Single(place.Children.OfType<Label>(), static text => text.Active).Text);
        Assert.Equal("Medal", Assert.Single(place.Children.OfType<ImageHSBA>(), static picture => picture.Active).Name);
    }

    [Fact]
    public void A_winner_gets_the_prize_once_and_sees_it_fly_when_it_is_granted()
    {
        using var screen = Opened.With(_ => new CanvasSeasonWinnersReward());
        RankingPages.Remember(ownPlace: 2);
        var flown = screen.Hear<TranslateEffectMessage>(MessageTypes.ShowTranslateEffect);
        screen.Send(MessageTypes.LoginSucceeded);
        screen.Host.Seconds(1.5f);
        screen.Host.Find("Number 2 of the whole world!");

        screen.Host.Key(Keys.Escape);
        Window.CloseWindow();
        screen.Send(MessageTypes.UpdateData);
        Assert.Empty(flown);

        screen.Game.PlayerData.SeasonAward = screen.Game.Season.SeasonNumber - 1;
        screen.Send(MessageTypes.UpdateData);
        screen.Send(MessageTypes.LoginSucceeded);

        Assert.Single(flown);
        Assert.Null(Window.Current);
        Assert.Single(screen.Asked, "ReclaimSeasonWinnerAward");
    }
}
