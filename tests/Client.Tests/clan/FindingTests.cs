using Client.Tests.UI;
using Engine;
using Google.Protobuf;
using Language;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using Simulation.Messages;

namespace Client.Tests.Clans;

public class FindingTests
{
    [Theory]
    [InlineData("Ow", 0, false)]
    [InlineData("  Owl ", 0, true)]
    [InlineData("Owl", -1, false)]
    [InlineData("Sixteen letters!", 0, true)]
    public void A_clan_costs_its_price_and_a_good_name(string name, int missingGold, bool canCreate)
    {
        using var screen = Opened.With(game =>
        {
            game.PlayerData.Gold = ConfigData.config.CreateClanCost + missingGold;
            return new Shown<CanvasCreateClan>(new(), static panel => panel.Show());
        });

        screen.Host.Tap(screen.Host.Find<RTLInput>(static field => field.Limit == 15));
        screen.Host.Type(name);
        screen.Host.Tap(screen.Host.Find<PriceButton>());

        Assert.Equal(canCreate ? ["CreateClan"] : [], screen.Asked);
        if (canCreate)
            Assert.Equal(name.Trim()[..Math.Min(name.Trim().Length, 15)], ((ClanData)screen.Game.Requests[0].Arguments[0]!).Name);
    }

    [Fact]
    public void A_clan_is_founded_once_whatever_the_player_looks_at_meanwhile()
    {
        var panel = new CanvasCreateClan();
        using var screen = Opened.With(game =>
        {
            game.PlayerData.Gold = ConfigData.config.CreateClanCost;
            return new Shown<CanvasCreateClan>(panel, static panel => panel.Show());
        });
        screen.Host.Tap(screen.Host.Find<RTLInput>(static field => field.Limit == 15));
        screen.Host.Type("Otters");

        Assert.Equal(1, Press());
        // Back from another tab, with an answer to something else.
        panel.Show();
        screen.Send(MessageTypes.UpdateData);
        Assert.Equal(1, Press());

        screen.Send(MessageTypes.ShowError, new WordMessageData { wordType = WordTypes.ClanCreateInvalid });
        Assert.Equal(2, Press());
        // A server whose disk is full refuses without a word.
        screen.Host.Seconds(11);
        Assert.Equal(3, Press());

        int Press()
        {
            screen.Host.Tap(screen.Host.Find<PriceButton>());
            return screen.Asked.Count();
        }
    }

    [Theory]
    [InlineData(2, 0.15f, ClanData.Types.AccessTypes.Private, 2)]
    [InlineData(1, 0.65f, ClanData.Types.AccessTypes.InviteOnly, 4)]
    public void A_slow_click_is_one_step_and_a_held_finger_runs_through_the_trophies(int clicks, float seconds, ClanData.Types.AccessTypes access, int arena)
    {
        var (editor, clan) = (default(ClanEditor)!, new ClanData { AccessType = ClanData.Types.AccessTypes.Public });
        using var screen = Opened.With(() => editor = new(isNew: true));
        editor.Show(clan);

        foreach (var stepper in editor.Children.OfType<Stepper>())
        {
            var arrow = stepper.Children[^1].Position;
            for (var i = 0; i < clicks; i++)
            {
                screen.Host.Press(arrow);
                screen.Host.Seconds(seconds);
                screen.Host.Release(arrow);
            }
        }

        Assert.Equal((access, arena), (clan.AccessType, clan.RequiredArenaLevel));
    }

    [Fact]
    public void Each_page_of_results_is_asked_for_once_and_an_empty_search_not_at_all()
    {
        List<int> asked = [];
        using var screen = Opened.With(game =>
        {
            game.Answer("SearchClans", arguments =>
            {
                var page = ((ClanSearch)arguments[0]!).Page;
                asked.Add(page);
                SampleGame.Update(MessageTypes.ClanSearch, FindingPages.Page(page, page < 2 ? ConfigData.config.ClanResultPageSize : 10));
            });
            return BuiltEarly();
        });
        var list = screen.Host.Find<DynamicScrollRect>();
        for (var i = 0; i < 30; i++)
            screen.Host.Drag(list, 0, -600);
        screen.Host.Seconds(1);
        Assert.Equal([0, 1, 2], asked);

        // Sent away from a clan, the player is offered others.
        screen.Game.ClanData = null;
        screen.Send(MessageTypes.RefreshSocial);
        Assert.Equal(0, asked[3]);

        asked.Clear();
        screen.Host.Tap(screen.Host.Find<RTLInput>());
        screen.Host.Type("  ");
        screen.Host.Key(Keys.Enter);
        Assert.Empty(asked);

        screen.Game.Answer("SearchClans", static _ => SampleGame.Update(MessageTypes.ClanSearch, new ClanSearch()));
        screen.Host.Tap(screen.Host.Find<RTLInput>());
        screen.Host.Type("Owlz");
        screen.Host.Key(Keys.Enter);
        screen.Host.Find("There is no such clan");
        Assert.Equal("Owlz", ((ClanSearch)screen.Game.Requests[^1].Arguments[0]!).Text);

        var buttonClear = screen.Host.Find("CanvasClanSearch/Close");
        screen.Host.Tap(screen.Host.Find<RTLInput>());
        screen.Host.Find<RTLInput>().SelectAll();
        screen.Host.Key(Keys.Backspace);
        Assert.False(buttonClear.Active);
    }

    [Fact]
    public void Clans_of_the_own_country_are_recommended_as_soon_as_it_is_known()
    {
        List<string?> asked = [];
        using var screen = Opened.With(game =>
        {
            (game.ClanData, game.ProfileData.CountryCode) = (null, "");
            game.Answer("SearchClans", arguments => asked.Add(((ClanSearch)arguments[0]!).Advanced?.CountryCode));
            return new CanvasSocial();
        });
        screen.Send(MessageTypes.LoginSucceeded);
        var social = screen.Host.Find<CanvasSocial>();

        screen.Game.ProfileData.CountryCode = "IE";
        social.Show();
        social.Show();
        Assert.Equal(["", "IE"], asked);

        // What the player has looked for stays.
        screen.Host.Tap(screen.Host.Find<RTLInput>());
        screen.Host.Type("Owl");
        screen.Host.Key(Keys.Enter);
        screen.Game.ProfileData.CountryCode = "JP";
        social.Show();
        Assert.Equal(["", "IE", null], asked);
    }

    [Theory]
    [InlineData(1, 3, "new", "new")]
    [InlineData(1, 3, null, null)]
    [InlineData(1, 0, "new", "new")]
    [InlineData(0, 0, "new", "old")]
    public void A_search_goes_on_where_its_last_answer_says(int page, int clans, string? told, string? kept)
    {
        using var screen = Opened.With(BuiltEarly);
        // The panel has one request, which it sends again for each page.
        var request = (ClanSearch)Assert.Single(screen.Game.Requests).Arguments[0]!;
        screen.Send(MessageTypes.ClanSearch, new ClanSearch(FindingPages.Page(0, 3)) { SearchAfter = new() { IdAfter = "old" } });

        screen.Send(MessageTypes.ClanSearch, new ClanSearch(FindingPages.Page(page, clans)) { SearchAfter = told == null ? null : new() { IdAfter = told } });

        Assert.Equal(kept, request.SearchAfter?.IdAfter);
    }

    [Fact]
    public void Escape_closes_the_editor_first_and_a_clan_that_never_comes_can_be_closed()
    {
        using var screen = Opened.With(game =>
        {
            game.ProfileData.ClanMemberType = ClanMemberTypes.Owner;
            return new CanvasClanProfile();
        });
        screen.Send(MessageTypes.LoadingClanProfile);
        Window.CloseWindow();
        Assert.Null(Window.Current);
        // Late, it doesn't open the window again.
        screen.Send(MessageTypes.ShowClanProfile, screen.Game.ClanData);
        Assert.Null(Window.Current);

        screen.Send(MessageTypes.LoadingClanProfile);
        screen.Send(MessageTypes.ShowClanProfile, screen.Game.ClanData);
        screen.Host.Seconds(0.5f);
        screen.Host.Tap("Change");
        screen.Host.Seconds(0.5f);
        screen.Host.Find<ClanEditor>();

        Window.CloseWindow();
        Assert.NotNull(Window.Current);
        Assert.Throws<InvalidOperationException>(() => screen.Host.Find<ClanEditor>());
        Window.CloseWindow();
        Assert.Null(Window.Current);
    }

    [Fact]
    public void Whoever_gives_up_waiting_for_a_clan_comes_back_to_the_one_before()
    {
        Window clans = null!, profile = null!;
        using var screen = Opened.With(() =>
        {
            var windows = new Node();
            windows.Add(clans = new CanvasClanProfile(), profile = new Window());
            return windows;
        });
        screen.Send(MessageTypes.LoadingClanProfile);
        screen.Send(MessageTypes.ShowClanProfile, screen.Game.ClanData);
        profile.Show();
        screen.Send(MessageTypes.LoadingClanProfile);

        Window.CloseWindow();
        Assert.Same(profile, Window.Current);
        Window.CloseWindow();
        screen.Host.Seconds(0.5f);

        Assert.Same(clans, Window.Current);
        screen.Host.Find(screen.Game.ClanData!.Name);
        Window.CloseWindow();
        Assert.Null(Window.Current);
    }

    [Theory]
    [InlineData(ClanData.Types.AccessTypes.Private, 0, 3, null, "This clan only takes players it has invited.")]
    [InlineData(ClanData.Types.AccessTypes.Public, 0, 3, "Join this clan")]
    [InlineData(ClanData.Types.AccessTypes.InviteOnly, 0, 3, "Ask to join")]
    [InlineData(ClanData.Types.AccessTypes.Public, 50, 3, null, "This clan is full.")]
    [InlineData(ClanData.Types.AccessTypes.Public, 0, 4, null, "You need more trophies for this clan.")]
    public void Who_may_join_is_offered_it(ClanData.Types.AccessTypes access, int members, int arena, string? offer, string? refusal = null)
    {
        using var screen = Opened.With(static _ => new CanvasClanProfile());
        var clan = screen.Game.ClanData!;
        screen.Game.ClanData = null;
        (clan.AccessType, clan.RequiredArenaLevel) = (access, arena);
        clan.MemberCount = Math.Max(clan.MemberCount, members);
        screen.Send(MessageTypes.LoadingClanProfile);
        screen.Send(MessageTypes.ShowClanProfile, clan);

        screen.Host.Find(offer ?? refusal!);
        if (offer == null)
            Assert.Throws<InvalidOperationException>(() => screen.Host.Find<BlockButton>(static button => button.Label.Text is "Join this clan" or "Ask to join"));
    }

    [Fact]
    public void A_clan_that_has_a_letter_isn_t_asked_again_until_it_answers()
    {
        using var screen = Opened.With(static _ => new CanvasClanProfile());
        var clan = screen.Game.ClanData!;
        screen.Game.ClanData = null;
        clan.AccessType = ClanData.Types.AccessTypes.InviteOnly;
        screen.Game.Answer("RequestJoinClan", asked => SampleGame.Update(MessageTypes.ClanLetterSent, new ClanServiceMessage { Type = ClanServiceMessage.Types.ClanMessageTypes.RequestJoin, ClanId = (Guid)asked[0]! }));
        screen.Send(MessageTypes.LoadingClanProfile);
        screen.Send(MessageTypes.ShowClanProfile, clan);
        screen.Host.Tap("Ask to join");
        screen.Host.Seconds(0.5f);
        screen.Host.Tap("Send");
        screen.Host.Seconds(0.5f);
        screen.Host.Find("They have your letter.");

        screen.Host.Tap("Letter sent");
        Assert.Single(screen.Asked, "RequestJoinClan");

        // It may open to everybody instead.
        screen.Send(MessageTypes.ShowClanProfile, new ClanData(clan) { AccessType = ClanData.Types.AccessTypes.Public });
        screen.Host.Find("Join this clan");
        screen.Send(MessageTypes.ShowClanProfile, clan);

        screen.Send(MessageTypes.ResponseJoinRequest, new ClanServiceMessage { ClanId = clan.ClanId });
        screen.Host.Find("Ask to join");
    }

    [Theory]
    [InlineData(false, "Join this clan", "RequestJoinClan", WordTypes.ClanIsFull)]
    [InlineData(true, "Leave", "LeaveClan", WordTypes.ClanLeaveInvalid)]
    [InlineData(true, "Letter", "SendClanBroadcastMessage", WordTypes.InboxBroadcastErrorCooldown)]
    [InlineData(true, "Change", "EditClan", WordTypes.ClanUpdateNotAllowed)]
    public void Nothing_is_asked_of_a_clan_twice_before_it_has_answered(bool isMember, string button, string request, WordTypes refusal)
    {
        using var screen = Opened.With(static _ => new CanvasClanProfile());
        var clan = screen.Game.ClanData!;
        (clan.AccessType, screen.Game.ProfileData.ClanMemberType) = (ClanData.Types.AccessTypes.Public, ClanMemberTypes.Owner);
        if (!isMember)
            screen.Game.ClanData = null;

        Assert.Equal([request], Ask());
        Assert.Equal([request], Ask());
        // Somebody else's refusal, and somebody else's news.
        screen.Send(MessageTypes.ShowError, new WordMessageData { wordType = WordTypes.ClanGiftInvalid });
        screen.Send(MessageTypes.RefreshClan);
        Assert.Equal([request], Ask());
        screen.Send(MessageTypes.ShowError, new WordMessageData { wordType = refusal });
        Assert.Equal([request, request], Ask());

        IEnumerable<string> Ask()
        {
            Window.CloseAll();
            screen.Send(MessageTypes.LoadingClanProfile);
            screen.Send(MessageTypes.ShowClanProfile, clan);
            screen.Host.Seconds(0.5f);
            screen.Host.Tap(button);
            screen.Host.Seconds(0.5f);
            if (screen.Shows("Stay"))
                screen.Host.Tap(screen.Host.Find<PopupConfirmation>().Find<BlockButton>(static button => button.Label.Text == "Leave")!);
            else if (screen.Shows("Save"))
                Write("Save");
            else if (screen.Shows("Send to all"))
                Write("Send to all");
            return screen.Asked;
        }

        void Write(string end)
        {
            screen.Host.Tap(screen.Host.Find<RTLInput>(static field => field.Wraps));
            screen.Host.Type("Hello!");
            screen.Host.Tap(end);
        }
    }

    [Theory]
    [InlineData(86_400, true)]
    [InlineData(3, false)]
    [InlineData(-3600, false)]
    public void Only_a_letter_from_the_past_keeps_the_next_one_waiting(int secondsAhead, bool canWrite)
    {
        using var screen = Opened.With(static _ => new CanvasClanProfile());
        screen.Game.ProfileData.ClanMemberType = ClanMemberTypes.Owner;
        // By a clock that was a day ahead and is right again. A few seconds are only the way of the answer.
        screen.Game.ClanData!.LastBroadcastMessage = (uint)(ChatPages.Ago(0) + secondsAhead);
        screen.Send(MessageTypes.LoadingClanProfile);
        screen.Send(MessageTypes.ShowClanProfile, screen.Game.ClanData);

        Assert.Equal(canWrite, screen.Host.Find<BlockButton>(static button => button.Label.Text == "Letter").Interactable);
    }

    [Fact]
    public void Whoever_is_about_to_leave_is_asked_anew_when_the_clan_would_end()
    {
        using var screen = Opened.With(static _ => new CanvasClanProfile());
        var clan = screen.Game.ClanData!;
        screen.Send(MessageTypes.LoadingClanProfile);
        screen.Send(MessageTypes.ShowClanProfile, clan);
        screen.Host.Tap("Leave");
        screen.Host.Find("Stay");

        while (clan.Members.Count > 1)
            clan.Members.RemoveAt(1);
        screen.Send(MessageTypes.RefreshClan);

        Assert.False(screen.Shows("Stay"));
        screen.Host.Tap("Leave");
        screen.Host.Find("You are the last one here: the clan ends with you.");
    }

    [Fact]
    public void Any_country_follows_the_language()
    {
        var country = new ButtonCountryChoice(useNullCountry: true);
        using var screen = Opened.With(() => country);
        country.Show("");
        screen.Host.Find("Any");

        LanguageConfig.Instance.SetLanguage(1);

        screen.Host.Find("Todos");
    }

    [Fact]
    public void The_filter_closes_with_its_button_and_with_a_press_beside_it()
    {
        using var screen = Opened.With(BuiltEarly);
        var search = screen.Host.Find<CanvasClanSearch>();
        var (filter, button) = (search.Find<ClanAdvancedSearchSettings>()!, screen.Host.Find<BlockButton>(button => button.Parent == search && button.Interactable && button.Tone == Look.Palette.Sky));
        List<bool> isOpen = [];
        foreach (var press in new[] { () => screen.Host.Tap(button), () => screen.Host.Tap(button), () => screen.Host.Tap(button), () => screen.Host.Tap(360, 1000) })
        {
            press();
            screen.Host.Seconds(0.4f);
            isOpen.Add(filter.ActiveInTree);
        }

        Assert.Equal([true, false, true, false], isOpen);
        screen.Host.Tap(button);
        screen.Host.Find($"{ConfigData.config.ClanMaxMembers}");
    }

    /// <summary>As in the game: the menu is built before the content has come.</summary>
    private static CanvasClanSearch BuiltEarly()
    {
        var content = ConfigData.config.ToByteArray();
        ConfigData.Load([]);
        var search = new CanvasClanSearch();
        ConfigData.Load(content);
        return search;
    }
}
