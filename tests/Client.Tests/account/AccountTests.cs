using Client.Tests.UI;
using Engine;
using Language;
using OrvClient;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Arenas;
using Simulation.Ids;
using Simulation.Inventory;
using Simulation.Messages;
using Simulation.Utils;

namespace Client.Tests.Accounts;

public class AccountTests
{
    private const string Page = "https://example.org/game";

    [Fact]
    public void What_was_switched_off_is_still_off_after_a_restart()
    {
        using (var screen = Opened.With(static () => new CanvasSettings()))
        {
            screen.Send(MessageTypes.ShowCanvasSettings);
            screen.Host.Seconds(0.5f);
            foreach (var line in new[] { "Sounds", "Music", "Personal adverts" })
                screen.Host.Tap(SwitchOf(screen.Host, line));
            screen.Host.Tap("Language");
            screen.Host.Seconds(0.5f);
            screen.Host.Tap("Spanish");
            screen.Host.Find("Sonidos");
        }

        Assert.Equal(1, ServiceProvider.host.Platform.Preferences.GetInt("Language"));
        
        using var again = Given.Stage();
        again.Stage.Add(new CanvasSettings());
        MessageManager.SendMessage(MessageTypes.ShowCanvasSettings, now: true);
        again.Frames();
        Assert.Equal([false, false, false, false], new[] { "Sounds", "Music", "Signed in", "Personal adverts" }.Select(line => SwitchOf(again, line).IsOn));
    }

    [Fact]
    public void Another_language_can_be_chosen_in_a_window_that_was_built_before_the_present_one_was_known()
    {
        PopUpLanguages languages = null!;
        using var screen = Opened.With(() => languages = new());
        ServiceProvider.host.Platform.Preferences.Set("Language", 1);
        LanguageConfig.Instance.Load();

        languages.Show();
        screen.Host.Seconds(0.5f);
        screen.Host.Tap("English");

        Assert.Equal(0, LanguageConfig.Instance.currentLanguage);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    [InlineData(-1, true)]
    public void A_new_name_has_to_wait_until_the_last_one_is_old_enough(int secondsLeft, bool isFree)
    {
        using var screen = Opened.With(game =>
        {
            game.PlayerData.LastChangeName = Const.DateTimeToSeconds(game.Date) - (uint)(ConfigData.config.ChangeNamePeriod - secondsLeft);
            return new CanvasSettings();
        });
        screen.Send(MessageTypes.ShowCanvasSettings);
        screen.Host.Seconds(0.5f);
        var name = ButtonOf(screen.Host.Find("Name"));
        Assert.Equal(isFree, name.Interactable);

        screen.Host.Tap(name);
        Assert.Equal(!isFree, screen.Host.Stage.Roots.Any(static root => root.Find<PopUpInfoChangeName>(static note => note.ActiveInTree) != null));
        screen.Game.Later = TimeSpan.FromSeconds(3);
        screen.Host.Seconds(0.3f);
        Assert.True(name.Interactable);
    }

    [Fact]
    public void A_new_sign_in_says_whom_it_opens()
    {
        using var screen = Opened.With(static () => new CanvasSettings());
        const string said = "From now on, your sign-in opens the player on this device.";
        screen.Send(MessageTypes.GoogleSignInResult, BoolMessage.falseMessage);
        screen.Send(MessageTypes.ShowCanvasSettings);
        screen.Host.Seconds(0.5f);
        screen.Send(MessageTypes.GoogleSignInResult, BoolMessage.trueMessage);
        screen.Host.Frames();
        screen.Host.Find(said);
    }

    [Fact]
    public void A_refused_sign_up_says_why_and_keeps_what_was_entered()
    {
        using var screen = Opened.With(static () => new Registration());
        screen.Send(MessageTypes.ShowSignUp);
        screen.Host.While(() => Guide() != null, () =>
        {
            Guide()!.OnClick();
            screen.Host.Frames();
        });

        screen.Host.Type("Willow");
        screen.Host.Tap("Let's go!");

        screen.Send(MessageTypes.ShowSignUp);
        screen.Host.Seconds(0.5f);
        screen.Host.Find("Your player couldn't be saved. Is the disk full?");
        screen.Host.Tap("Let's go!");

        Assert.Equal(["Willow", "Willow"], screen.Game.Requests.Where(static request => request.Name == "SignUp").Select(static request => request.Arguments[0]));

        CanvasDialogTutorial? Guide() =>
            screen.Host.Stage.Roots.Select(static root => root.Find<CanvasDialogTutorial>()).FirstOrDefault(static guide => guide != null);
    }

    [Theory]
    [InlineData("Fe", "", true)]
    [InlineData("Fern", "SignUp", false)]
    public void Enter_signs_up_with_a_valid_name_and_lets_the_player_go_on_with_a_short_one(string name, string asked, bool goesOn)
    {
        var signUp = new CanvasSignUp();
        using var screen = Opened.With(() => signUp);
        signUp.ShowPopUp();
        screen.Host.Seconds(0.5f);
        signUp.EditName();
        screen.Host.Type(name);
        screen.Host.Key(Keys.Enter);

        Assert.Equal((asked, goesOn), (string.Join(' ', screen.Asked), screen.Host.Stage.TextField != null));
    }

    // ⇥ is Tab, ⏎ is Enter.
    [Theory]
    [InlineData("Oak⇥acorn pudding⏎")]
    [InlineData("O⏎ak⏎acorn⏎ pudding⏎")]
    [InlineData("⇥acorn pudding⇥Oak⏎⏎")]
    [InlineData("⇥acorn pudding⏎Oak⏎⏎")]
    public void The_keyboard_alone_fills_in_a_sign_in(string keys)
    {
        (string, string)? answer = null;
        var signIn = new CanvasHouseSignIn("", (name, word) => answer = (name, word));
        using var screen = Opened.With(() => signIn);
        signIn.Show();
        screen.Host.Seconds(0.5f);
        screen.Host.Tap(screen.Host.Find<InputField>());

        foreach (var key in keys)
        {
            if (key is '⇥' or '⏎')
                screen.Host.Key(key == '⇥' ? Keys.Tab : Keys.Enter);
            else
                screen.Host.Type($"{key}");
        }

        Assert.Equal(("Oak", "acorn pudding"), answer);
    }

    [Fact]
    public void A_tab_that_was_looked_at_is_not_marked_again()
    {
        using var screen = Opened.With(static () => new CanvasChangeProfile());
        ServiceProvider.userHistory.avatars.Init([(int)AvatarTypes.Bat]);
        ServiceProvider.userHistory.teamColors.Init([(int)TeamColorTypes.Green]);
        screen.Send(MessageTypes.ChangeProfile);
        screen.Host.Seconds(0.5f);
        var tabs = screen.Host.Find<TabControllerPro>();
        Assert.NotNull(tabs.Find<Notification>());

        foreach (var tab in new[] { "Faces", "Colours" })
        {
            screen.Host.Tap(tab);
            screen.Host.Seconds(0.5f);
            Assert.Null(tabs.Find<Notification>());
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_tab_promises_what_the_player_wears_or_always_had(bool opensFaces)
    {
        using var screen = Opened.With(static () => new CanvasChangeProfile());
        ServiceProvider.userHistory.avatars.Init([screen.Game.ProfileData.Avatar]);
        ServiceProvider.userHistory.teamColors.Init([screen.Game.ProfileData.TeamColor, .. TeamColorData.Initial]);

        screen.Send(MessageTypes.ChangeProfile, new BoolMessage(opensFaces));
        screen.Host.Seconds(0.5f);

        Assert.Null(screen.Host.Find<CanvasChangeProfile>().Find<Notification>());
    }

    [Fact]
    public void A_profile_that_never_comes_can_be_closed_and_does_not_come_later()
    {
        using var screen = Opened.With(static () => new CanvasPlayerProfile());
        screen.Send(MessageTypes.LoadingPlayerProfile);
        Window.CloseWindow();
        Assert.Null(Window.Current);

        screen.Send(MessageTypes.ShowPlayerProfile, screen.Game.ProfileData);
        Assert.Null(Window.Current);
    }

    [Fact]
    public void From_a_profile_to_a_clan_to_a_member_and_all_the_way_back()
    {
        var clan = new CanvasExit();
        using var screen = Opened.With(_ =>
        {
            var menu = new Node();
            menu.Add(new CanvasPlayerProfile(), clan);
            return menu;
        });
        Show("Bramble");
        clan.Show();
        Show("Pip");
        screen.Host.Find("Pip");

        Window.CloseWindow();
        Assert.Equal(clan, Window.Current);
        Window.CloseWindow();
        screen.Host.Frames();
        screen.Host.Find("Bramble");
        Window.CloseWindow();
        Assert.Null(Window.Current);

        void Show(string name)
        {
            screen.Send(MessageTypes.LoadingPlayerProfile);
            screen.Send(MessageTypes.ShowPlayerProfile, SampleGame.Profile(name, 100, TeamColorTypes.Red, AvatarTypes.Bat));
        }
    }

    /// <summary>Below the first league there is no block; the last season and the best one need a league each.</summary>
    [Theory]
    [InlineData(-1, 0, 0, false, false)]
    [InlineData(0, -1, 0, true, false)]
    [InlineData(0, 0, 0, true, true)]
    public void Leagues_are_shown_to_whoever_was_in_one(int now, int last, int best, bool hasBlock, bool hasPast)
    {
        var block = new DisplayPlayerLeague();
        using var screen = Opened.With(() => block);
        var first = Simulation.Arenas.LeagueData.List[0].Trophies;
        block.Refresh(new ProfileData { Rating = first + now, RatingPreviousSeason = first + last, RatingMax = first + best });
        screen.Host.Frames();

        Assert.Equal(hasBlock, block.ActiveInTree);
        Assert.Equal(hasPast, block.Find<Label>(static label => label.Text == "Last season" && label.ActiveInTree) != null);
    }

    [Fact]
    public void Looks_are_saved_once_they_are_chosen()
    {
        using var screen = Opened.With(static () => new CanvasChangeProfile());
        screen.Send(MessageTypes.ChangeProfile, BoolMessage.trueMessage);
        screen.Host.Seconds(0.5f);
        screen.Host.Tap(screen.Host.Find<AvatarDisplayer>(static face => face.AvatarId == (int)AvatarTypes.Bat));
        screen.Host.Tap("Colours");
        screen.Host.Tap(screen.Host.Find<TeamColorSelector>().Find<TeamColorDisplayer>(static color => color.TeamColorId == (int)TeamColorTypes.Red)!);
        screen.Host.Tap("Save");

        Assert.Equal("ChangeProfile", screen.Game.Requests[^1].Name);
        Assert.Equal((int)AvatarTypes.Bat, screen.Game.Requests[^1].Arguments[1]);
        Assert.Null(Window.Current);
    }

    [Fact]
    public void A_battle_of_the_log_opens_plays_again_and_leads_to_the_rival()
    {
        using var screen = Opened.With(static game =>
        {
            while (game.MatchResults.Results.Count > 1)
                game.MatchResults.Results.RemoveAt(1);
            var menu = new Node();
            menu.Add(new CanvasBattleLog(), new CanvasBattleResult());
            return menu;
        });
        screen.Send(MessageTypes.ShowCanvasBattleLog);
        screen.Host.Seconds(0.5f);

        screen.Host.Tap("Watch");
        screen.Host.Tap("Hedgehogs");
        screen.Host.Tap(screen.Host.Find<AvatarDisplayer>(static face => face.AvatarId == (int)AvatarTypes.Pikeman));
        Assert.Equal(["GetReplay", "ShowClanProfile", "ShowPlayerProfile"], screen.Asked);

        screen.Host.Tap("3 - 0");
        screen.Host.Frames(2);
        Assert.IsType<CanvasBattleResult>(Window.Current);
        screen.Send(MessageTypes.LoadingBattle);
        Assert.IsType<CanvasBattleLog>(Window.Current);
    }

    [Theory]
    [InlineData(10, "5", true)]
    [InlineData(11, "5", false)]
    [InlineData(0, "5", false)]
    [InlineData(10, "0", false)]
    [InlineData(10, "-5", false)]
    [InlineData(10, "5", false, "")]
    public void A_rating_is_asked_for_every_so_many_battles_where_there_is_a_page_for_it(int played, string rhythm, bool isAsked, string page = Page)
    {
        using var screen = Opened.With(game =>
        {
            game.ProfileData.BattlePlayed = played;
            return new RateUs();
        });
        Configure(page, ("rate_battle_amount", rhythm));
        screen.Send(MessageTypes.OfflineEventSent);
        Assert.Equal(isAsked, Window.Current is CanvasRate);
    }

    /// <summary>What the server hears; nothing when the player is asked again.</summary>
    [Theory]
    [InlineData("0", "0", new[] { "Close" }, new[] { RateUsTypes.EndRate })]
    [InlineData("0", "1", new[] { "Done", "Comment" }, new[] { RateUsTypes.NoRate })]
    [InlineData("0", "0", new[] { "Done", "Comment" }, new[] { RateUsTypes.EndRate })]
    [InlineData("1", "1", new[] { "Later" }, new RateUsTypes[0])]
    [InlineData("1", "0", new[] { "Rate it" }, new[] { RateUsTypes.EndRate })]
    public void An_answer_to_the_question_for_a_rating_is_the_last_one(string mode, string reward, string[] taps, RateUsTypes[] told)
    {
        using var screen = Opened.With(static () => new RateUs());
        Configure(Page, ("rate_battle_amount", "1"), ("rate_mode", mode), ("rate_reward_enabled", reward), ("rate_filter_gplay", "1"));
        screen.Send(MessageTypes.OfflineEventSent);
        foreach (var tap in taps)
        {
            screen.Host.Seconds(0.5f);
            screen.Host.Tap(tap);
        }

        Assert.Null(Window.Current);
        Assert.Equal(told, screen.Game.Requests.Where(static request => request.Name == "SendRateUsState").Select(static request => (RateUsTypes)request.Arguments[0]!));
    }

    [Fact]
    public void The_privacy_policy_opens_although_the_window_is_older_than_the_settings()
    {
        using var screen = Opened.With(static () => new CanvasSettings());
        Singleton.Instance.Begin(new Settings { PrivacyPolicy = Page });
        screen.Send(MessageTypes.ShowCanvasSettings);
        screen.Host.Seconds(0.5f);
        screen.Host.Tap("Privacy");

        Assert.Equal([new Uri(Page)], Given.Browsed);
    }

    [Fact]
    public void What_the_other_account_reached_long_ago_counts_as_celebrated()
    {
        using var screen = Opened.With(static () => new AccountSwitch());
        screen.Send(MessageTypes.GoogleLoginDifferentAccount, new DataMessage { PlayerData = new(), ProfileData = new() { ArenaLevel = 5, Rating = LeagueData.List[1].Trophies } });
        screen.Host.Seconds(0.5f);
        screen.Host.Tap("Switch");

        Assert.Equal(7, ServiceProvider.host.Platform.Preferences.GetInt("CurrentGoal"));
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("a sign-in", false)]
    [InlineData("house:robin", true)]
    public void Whoever_changes_players_reads_who_comes_and_who_is_lost(string signIn, bool isLost)
    {
        using var screen = Opened.With(game =>
        {
            (game.ProfileData.Name, game.PlayerData.GoogleId) = ("Robin", signIn);
            return new AccountSwitch();
        });
        screen.Send(MessageTypes.GoogleLoginDifferentAccount, new DataMessage { PlayerData = new(), ProfileData = new() { Name = "Kim" } });
        screen.Host.Seconds(0.5f);

        screen.Host.Find("Your sign-in knows Kim. Play on as Kim instead of Robin?");
        Assert.Equal(isLost, screen.Host.Find<CanvasChangeAccount>().Find<Label>(static label => label.ActiveInTree && label.Text.StartsWith("Nobody can find Robin", StringComparison.Ordinal)) != null);
    }

    [Fact]
    public void Friends_that_came_together_are_told_one_after_the_other()
    {
        using var screen = Opened.With(static () => new CanvasReferral());
        foreach (var friend in new[] { "Pip", "Fern" })
            screen.Send(MessageTypes.ReferralReward, new EventMessage { Referral = new() { ReferredName = friend } });
        screen.Host.Find("Pip is playing thanks to you!");
        Window.CloseWindow();
        screen.Host.Frames();
        screen.Host.Find("Fern is playing thanks to you!");
        Window.CloseWindow();
        Assert.Null(Window.Current);
    }

    [Fact]
    public void Who_came_by_an_invitation_reads_another_title_than_who_sent_it()
    {
        using var screen = Opened.With(static () => new CanvasReferral());
        foreach (var isReferred in new[] { true, false })
            screen.Send(MessageTypes.ReferralReward, new EventMessage { Referral = new() { ReferredName = "Pip", IsReferred = isReferred } });
        screen.Host.Find("Good to see you!");
        Window.CloseWindow();
        screen.Host.Frames();
        screen.Host.Find("A friend has come");
    }

    private static void Configure(string page, params (string Name, string Value)[] values)
    {
        Singleton.Instance.Begin(new Settings { StorePage = page });
        var configuration = (LocalConfiguration)ServiceProvider.host.Platform.RemoteConfiguration;
        configuration.Remote = values.ToDictionary(static value => value.Name, static value => value.Value);
        configuration.Activate();
    }

    private static Switch SwitchOf(TestHost host, string line) => host.Find(line).Parent!.Find<Switch>()!;

    private static ReboundButton ButtonOf(Node label) => label.Above<ReboundButton>()!;
}
