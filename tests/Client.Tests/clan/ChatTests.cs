using System.Numerics;
using System.Runtime.CompilerServices;
using Client.Tests.UI;
using Engine;
using Google.Protobuf;
using Language;
using OrvClient;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Messages;
using static Simulation.Messages.ClanServiceMessage.Types;
using static Simulation.Messages.FriendlyMatchRequest.Types;

namespace Client.Tests.Clans;

public class ChatTests
{
    private static ProfileData Member(int index) => SampleGame.Current.ClanData!.Members[index].Profile;

    private static Opened Open(Func<ClanEvents>? events = null, bool focused = true, uint seen = 0)
    {
        var chat = new CanvasClanChat();
        var screen = Opened.With(_ => chat);
        ServiceProvider.userHistory.lastClanMessageDateTime = seen;
        screen.Send(MessageTypes.FullChat, events?.Invoke() ?? new());
        chat.SetClan(screen.Game.ClanData!);
        chat.Toggle(true);
        chat.SetFocus(focused);
        screen.Host.Frames();
        return screen;
    }

    private static List<string> Rows(Opened screen)
    {
        var talk = screen.Host.Find("Talk");
        return [.. talk.Children.Select(static row => row is ChatDisplayerText text ? text.Find<Label>(static label => label.Literal && label.Wraps)!.Text : row.Name)];
    }

    private static ClanServiceMessage Offer(RequestTypes stage, int creator = 9) => new()
    {
        Type = ClanMessageTypes.FriendlyMatch,
        FriendlyMatch = new() { FriendlyMatchRequest = new() { RequestType = stage, CreatorId = Member(creator).PlayerId, PlayerId = Member(8).PlayerId, MatchId = "7" } },
    };

    private static ClanServiceMessage Wish(int total = 10) => new()
    {
        Type = ClanMessageTypes.CardRequest,
        CardRequest = new() { PlayerId = Member(4).PlayerId, CardType = SampleGame.Current.ProfileData.CurrentDeck.Cards[0], TotalAmount = total, DateTime = ChatPages.Ago(5) },
    };

    private static ClanServiceMessage Gift() => new() { PlayerId = Member(5).PlayerId, TargetMember = Member(4).PlayerId, CardDonation = new() { CardType = Wish().CardRequest.CardType } };

    [Theory]
    [InlineData(59, false, new[] { "one\ntwo" })]
    [InlineData(60, false, new[] { "one", "two" })]
    [InlineData(59, true, new[] { "one", "New messages", "two" })]
    public void Quick_texts_of_one_player_share_a_bubble(int secondsLater, bool isFirstSeen, string[] expected)
    {
        using var screen = Open(() => new() { Messages = { ChatPages.Text(Member(2), "one", 1000), ChatPages.Text(Member(2), "two", (uint)(1000 + secondsLater)) } }, focused: false, seen: isFirstSeen ? 1000u : 5000);
        Assert.Equal(expected, Rows(screen));
    }

    [Fact]
    public void Texts_that_arrive_one_by_one_share_a_bubble_too_unless_it_is_gone()
    {
        using var screen = Open();
        screen.Send(MessageTypes.Chat, ChatPages.Live(ChatPages.Text(Member(2), "one", 1000)));
        screen.Send(MessageTypes.Chat, ChatPages.Live(ChatPages.Text(Member(2), "two", 1010)));
        Assert.Equal(["one\ntwo"], Rows(screen));

        screen.Host.Find<ChatDisplayerText>().Destroy();
        screen.Send(MessageTypes.Chat, ChatPages.Live(ChatPages.Text(Member(2), "three", 1020)));
        Assert.Equal(["three"], Rows(screen));
    }

    [Theory]
    [InlineData(RequestTypes.Cancel, null)]
    [InlineData(RequestTypes.Complete, "They are getting ready")]
    public void An_offer_that_came_behind_another_tab_hears_what_became_of_it(RequestTypes stage, string? told)
    {
        using var screen = Open();
        var chat = screen.Host.Find<CanvasClanChat>();
        chat.Toggle(false);
        screen.Send(MessageTypes.OnFriendlyMatchRequest, Offer(RequestTypes.Create));
        screen.Send(MessageTypes.OnFriendlyMatchRequest, Offer(stage));
        chat.Toggle(true);

        Assert.Null(chat.Find<Label>(static label => label.Text == "Accept"));
        if (told != null)
            screen.Host.Find(told);
    }

    [Fact]
    public void Wishes_and_requests_that_came_behind_another_tab_hear_their_gifts_and_answers()
    {
        using var screen = Open();
        var chat = screen.Host.Find<CanvasClanChat>();
        var request = new ClanJoinRequest { PlayerId = Guid.NewGuid(), PlayerName = "Nettle" };
        chat.Toggle(false);
        // The second wish takes the place of the first.
        screen.Send(MessageTypes.Chat, Wish(total: 4));
        screen.Send(MessageTypes.Chat, Wish(total: 10));
        screen.Send(MessageTypes.Chat, new ClanServiceMessage { Type = ClanMessageTypes.RequestJoin, JoinRequest = request });
        screen.Send(MessageTypes.ClanDonation, Gift());
        screen.Send(MessageTypes.ResponseJoinRequest, new ClanServiceMessage { Type = ClanMessageTypes.DenyJoin, TargetMember = request.PlayerId });
        chat.Toggle(true);

        Assert.Equal(["New messages", nameof(ChatDisplayerRequestCard)], Rows(screen));
        screen.Host.Find("1/10");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_talk_sounds_only_while_it_is_looked_at(bool isLookedAt)
    {
        using var screen = Open(focused: isLookedAt);
        screen.Send(MessageTypes.Chat, Wish(total: 1));
        screen.Send(MessageTypes.OnFriendlyMatchRequest, Offer(RequestTypes.Create));
        screen.Send(MessageTypes.OnFriendlyMatchRequest, Offer(RequestTypes.Complete));
        var start = new FriendlyMatch { Type = FriendlyMatch.Types.FriendlyMatchTypes.Start, MatchStartedRequest = new() { MatchId = "7" } };

        Assert.Equal(isLookedAt, IsHeard(MessageTypes.Chat, ChatPages.Live(ChatPages.Text(Member(2), "A new bubble", 1000))));
        Assert.Equal(isLookedAt, IsHeard(MessageTypes.Chat, ChatPages.Live(ChatPages.Text(Member(2), "and its next line", 1010))));
        Assert.Equal(isLookedAt, IsHeard(MessageTypes.ClanDonation, Gift()));
        Assert.Equal(isLookedAt, IsHeard(MessageTypes.OnFriendlyMatchRequest, new() { FriendlyMatch = start }));

        bool IsHeard(MessageTypes type, ClanServiceMessage news)
        {
            // What came before has ended.
            screen.Host.Seconds(5);
            screen.Send(type, news);
            var samples = new float[4096];
            screen.Host.Stage.Mixer.Mix(samples);
            return samples.Any(static sample => sample != 0);
        }
    }

    [Fact]
    public void A_result_shows_who_has_the_pass_now()
    {
        using var screen = Open(static () =>
        {
            var (bought, gone) = (Member(4).Clone(), Member(6).Clone());
            (bought.Name, bought.PassSeasonNumber, Member(4).PassSeasonNumber) = ("Bought since", 0, SampleGame.Current.Season.SeasonNumber);
            (gone.Name, gone.PassSeasonNumber, gone.PlayerId) = ("No member", SampleGame.Current.Season.SeasonNumber, Guid.NewGuid());
            return new() { Messages = { new Chat { MessageType = Chat.Types.ChatMessageTypes.Battle, MatchEnded = SampleMessages.Match(bought, gone, (3, 1), 0, SampleGame.Now) } } };
        });

        Assert.All(["Bought since", "No member"], name => screen.Host.Find<TextPlayerName>(text => text.Text == name && text.Color == text.colorPassFont));
    }

    [Fact]
    public void The_open_talk_follows_a_members_new_name_looks_and_pass()
    {
        using var screen = Open(static () =>
        {
            var (emote, result) = (ChatPages.Text(Member(4), "", 1010), ChatPages.Text(Member(4), "", 1020));
            (emote.MessageType, emote.Emote) = (Chat.Types.ChatMessageTypes.Emote, (int)EmoteTypes.Pikeman_taunt);
            (result.MessageType, result.MatchEnded) = (Chat.Types.ChatMessageTypes.Battle, SampleMessages.Match(Member(4).Clone(), Member(6), (3, 1), 0, SampleGame.Now));
            return new() { Messages = { ChatPages.Text(Member(4), "one", 1000), emote, result } };
        });
        screen.Send(MessageTypes.Chat, Wish());
        screen.Send(MessageTypes.OnFriendlyMatchRequest, Offer(RequestTypes.Create, creator: 4));
        var (before, after) = (Member(4).Name, Member(4).Clone());
        (after.Name, after.Avatar, after.TeamColor, after.PassSeasonNumber) = ("Robyn", (int)AvatarTypes.Stone_Golem, after.TeamColor + 1, screen.Game.Season.SeasonNumber);

        screen.Game.ClanData!.UpdateMember(after, new());
        screen.Send(MessageTypes.RefreshClan);

        // A result keeps the name and the looks of its battle.
        var (rows, face) = (screen.Host.Find<ChatMessageList>().Rows.ToList(), after.Avatar);
        Assert.Equal(["Robyn", "Robyn", before, "Robyn", "Robyn"], rows.Select(static row => row.Find<TextPlayerName>(static name => name.Color == name.colorPassFont)?.Text));
        Assert.Equal([true, true, false, false, true], rows.Select(row => row.Find<AvatarDisplayer>(avatar => avatar.AvatarId == face) != null));
    }

    [Fact]
    public void A_wish_of_somebody_outside_of_the_clan_is_reported_and_not_shown()
    {
        using var screen = Open();
        var wish = Wish();
        wish.CardRequest.PlayerId = Guid.NewGuid();
        screen.Host.AllowsErrors = true;

        screen.Send(MessageTypes.Chat, wish);

        Assert.Empty(Rows(screen));
        Assert.Contains("Invalid CardRequest: member not in clan.", Assert.Single(screen.Host.Errors));
    }

    [Fact]
    public void Ranks_beside_old_texts_follow_the_language()
    {
        using var screen = Open(static () => new() { Messages = { ChatPages.Text(Member(2), "one", 1000) } });
        var rank = ConfigExtraData.memberTypesWords[(int)Member(2).ClanMemberType];
        screen.Host.Find(rank.GetText());

        LanguageConfig.Instance.SetLanguage(1);

        screen.Host.Find(rank.GetText());
    }

    [Fact]
    public void The_sheet_of_an_event_fits_its_text_in_every_language()
    {
        using var screen = Open(static () => new() { Messages = { new Chat { MessageType = Chat.Types.ChatMessageTypes.Event, EventType = ClanMessageTypes.AcceptJoin, PlayerName = "Corley", TargetName = "Willow", DateTime = 1000 } } });
        var row = screen.Host.Find<ChatDisplayerEvent>();
        var text = row.Find<LanguageUpdater>()!;

        // The settings lie in another section.
        var chat = screen.Host.Find<CanvasClanChat>();
        chat.Toggle(false);
        LanguageConfig.Instance.SetLanguage(1);
        chat.Toggle(true);
        screen.Host.Frames();

        Assert.Contains("ha admitido a", text.Text);
        Assert.True(text.Width >= text.PreferredWidth);
    }

    [Fact]
    public void A_gift_is_taken_when_the_server_says_so_and_can_be_asked_for_again_when_not()
    {
        using var screen = Open(static () => new() { SeasonPassRewards = { new SeasonPassReward { PlayerId = Member(5).PlayerId, PlayerName = "Kim", DateTime = ChatPages.Ago(300), CanClaim = true } } });
        screen.Host.Tap("Take it");
        screen.Host.Tap("Take it");
        screen.Send(MessageTypes.ShowError, new WordMessageData { wordType = WordTypes.ClanCardRequestInvalid });
        screen.Host.Tap("Take it");
        Assert.Single(screen.Asked, "ClaimClanSeasonPassReward");

        screen.Send(MessageTypes.ShowError, new WordMessageData { wordType = WordTypes.ClanGiftInvalid });
        screen.Host.Tap("Take it");
        Assert.Equal(2, screen.Asked.Count(static asked => asked == "ClaimClanSeasonPassReward"));

        // Gold from elsewhere, or another member's gift, tells nothing about this one.
        screen.Game.PlayerData.Gold += 500;
        screen.Send(MessageTypes.UpdateData);
        screen.Send(MessageTypes.ClanGiftTaken, new ClanServiceMessage { TargetMember = Member(6).PlayerId });
        Assert.Throws<InvalidOperationException>(() => screen.Host.Find("Taken"));
        screen.Send(MessageTypes.ClanGiftTaken, new ClanServiceMessage { TargetMember = Member(5).PlayerId });
        screen.Host.Find("Taken");
    }

    [Fact]
    public void What_happened_at_one_time_has_an_order_and_only_messages_are_dropped()
    {
        using var screen = Open();
        ConfigData.config.ClanMaxChatMessages = 3;
        var (card, other) = (ServiceProvider.gameService.ProfileData.CurrentDeck.Cards[0], Member(9));
        screen.Send(MessageTypes.FullChat, new ClanEvents
        {
            Messages = { Enumerable.Range(1, 5).Select(index => ChatPages.Text(Member(index), $"text {index}", 1000)) },
            JoinRequests = { new ClanJoinRequest { PlayerId = Guid.NewGuid(), PlayerName = "Nettle", DateTime = 1000 } },
            CardRequests = { new ClanCardRequest { PlayerId = other.PlayerId, CardType = card, TotalAmount = 10, DateTime = 1000 }, new ClanCardRequest { PlayerId = other.PlayerId, CardType = -5, DateTime = 1000 } },
            FriendlyMatches = { new FriendlyMatch { DateTime = 1000, FriendlyMatchRequest = new() { CreatorId = other.PlayerId } } },
            SeasonPassRewards = { new SeasonPassReward { PlayerId = other.PlayerId, PlayerName = other.Name, DateTime = 1000 } },
        });

        Assert.Equal(
            ["New messages", nameof(ChatDisplayerRequestJoin), "text 3", "text 4", "text 5", nameof(ChatDisplayerSeasonPassReward), nameof(ChatDisplayerFriendlyMatch), nameof(ChatDisplayerRequestCard)],
            Rows(screen));
    }

    [Fact]
    public void Neither_another_tab_nor_a_new_text_moves_anything_for_who_reads_further_up()
    {
        using var screen = Open(static () => new() { Messages = { Enumerable.Range(1, 20).Select(index => ChatPages.Text(Member(index), $"text {index}", (uint)(1000 + index))) } }, seen: 1018);
        screen.Host.Drag(screen.Host.Find<ScrollView>(), 0, 500, seconds: 0.6f);
        screen.Host.Seconds(6);
        var row = screen.Host.Find("text 12");
        var before = row.Position;

        var chat = screen.Host.Find<CanvasClanChat>();
        chat.Toggle(false);
        chat.Toggle(true);
        screen.Host.Seconds(1);
        Assert.Equal(before.Y, row.Position.Y, 0.5f);

        screen.Send(MessageTypes.Chat, ChatPages.Live(ChatPages.Text(Member(3), "new", 6000)));
        screen.Host.Seconds(1);

        Assert.Equal(before.Y, row.Position.Y, 0.5f);
        screen.Host.Find<BlockButton>(static button => button.Tone == Look.Palette.Gold);

        // One's own words are always seen.
        screen.Host.Tap("Say something");
        screen.Host.Type("me");
        screen.Host.Key(Keys.Enter);
        screen.Send(MessageTypes.Chat, ChatPages.Live(ChatPages.Text(screen.Game.ProfileData, "me", 6001)));
        screen.Host.Seconds(1);
        Assert.Equal(0, screen.Host.Find("Talk").AnchoredPosition.Y, 0.5f);
    }

    [Fact]
    public void A_new_text_pulls_nothing_from_under_the_finger()
    {
        using var screen = Open(static () => new() { Messages = { Enumerable.Range(1, 20).Select(index => ChatPages.Text(Member(index), $"text {index}", (uint)(1000 + index))) } }, seen: 5000);
        var (row, finger) = (screen.Host.Find("text 17"), screen.Host.Find<ScrollView>().Viewport.Corners.LowerLeft + new Vector2(300, 200));
        screen.Host.Press(finger);
        screen.Host.Move(finger + new Vector2(0, -100));
        screen.Host.Move(finger + new Vector2(0, -200));
        var before = row.Position.Y;

        screen.Send(MessageTypes.Chat, ChatPages.Live(ChatPages.Text(Member(3), "new", 6000)));
        screen.Host.Move(finger + new Vector2(0, -210));

        Assert.Equal(before - 10, row.Position.Y, 0.5f);
    }

    [Theory]
    [InlineData("  hi   there  ", "hi there")]
    [InlineData("   ", null)]
    public void Enter_sends_what_was_written(string typed, string? sent)
    {
        using var screen = Open();
        screen.Host.Tap("Say something");
        screen.Host.Type(typed);
        screen.Host.Key(Keys.Enter);
        Assert.Equal(sent == null ? [] : [sent], screen.Game.Requests.Where(static request => request.Name == "SendChat").Select(static request => ((Chat)request.Arguments[0]!).Text));
        screen.Host.Find("Actions");
    }

    [Theory]
    [InlineData(98, true)]
    [InlineData(99, false)]
    public void Cards_are_given_within_the_days_limit(int given, bool canGive)
    {
        using var screen = Open();
        var profile = screen.Game.ProfileData;
        var card = profile.Cards[profile.CurrentDeck.Cards[0]];
        (card.Amount, profile.DayDonations) = (5, given);
        ArenaData.arenasByLevel[profile.ArenaLevel].DailyDonationLimit = 100;
        CardData.TryGet(card.Type, out var data);
        RarityData.TryGet(data!.RarityType, out var rarity);
        rarity!.DonationValue = 2;
        var request = new ClanCardRequest { PlayerId = Member(4).PlayerId, CardType = card.Type, CurrentAmount = 9, TotalAmount = 10, DateTime = ChatPages.Ago(5) };
        screen.Send(MessageTypes.Chat, new ClanServiceMessage { Type = ClanMessageTypes.CardRequest, CardRequest = request });
        screen.Host.Seconds(1);

        screen.Host.Tap("Give");
        Assert.Equal(canGive, screen.Asked.Contains("ClanDonateCard"));

        // The last one fulfils the wish.
        screen.Send(MessageTypes.ClanDonation, new ClanServiceMessage { PlayerId = profile.PlayerId, TargetMember = request.PlayerId, CardDonation = new() { CardType = card.Type } });
        screen.Host.Find("10/10");
        screen.Host.Seconds(1.1f);
        Assert.DoesNotContain(nameof(ChatDisplayerRequestCard), Rows(screen));

        // Nobody fulfils their own.
        var asked = screen.Asked.Count();
        screen.Send(MessageTypes.Chat, new ClanServiceMessage { Type = ClanMessageTypes.CardRequest, CardRequest = new(request) { PlayerId = profile.PlayerId, CurrentAmount = 0 } });
        screen.Host.Seconds(1);
        screen.Host.Tap("Give");
        Assert.Equal(asked, screen.Asked.Count());
    }

    [Fact]
    public void A_newcomer_sees_the_time_until_cards_may_be_given()
    {
        using var screen = Open(static () =>
        {
            var profile = SampleGame.Current.ProfileData;
            profile.ClanJoinDate = ChatPages.Ago(0);
            var card = profile.Cards[profile.CurrentDeck.Cards[0]];
            card.Amount = 5;
            return new() { CardRequests = { new ClanCardRequest { PlayerId = Member(4).PlayerId, CardType = card.Type, TotalAmount = 10, DateTime = ChatPages.Ago(60) } } };
        });
        screen.Host.Find("10m");
        screen.Host.Tap("Give");
        Assert.DoesNotContain("ClanDonateCard", screen.Asked);

        screen.Game.Later = TimeSpan.FromSeconds(ConfigData.config.ClanMinCoolDownDonationSeconds + 1);
        screen.Host.Seconds(0.5f);
        screen.Host.Tap("Give");

        Assert.Contains("ClanDonateCard", screen.Asked);
    }

    [Fact]
    public void The_back_key_ends_the_writing_and_keeps_the_words()
    {
        using var screen = Open();
        screen.Host.Tap("Say something");
        screen.Host.Type("Wait");
        screen.Host.Key(Keys.Escape);
        screen.Host.Seconds(0.5f);

        screen.Host.Tap("Say something");
        screen.Host.Key(Keys.Enter);

        Assert.Equal("Wait", ((Chat)Assert.Single(screen.Game.Requests, static request => request.Name == "SendChat").Arguments[0]!).Text);
    }

    [Fact]
    public void The_small_menu_covers_nothing_of_its_event()
    {
        using var screen = Open(static () => new() { Messages = { new Chat { MessageType = Chat.Types.ChatMessageTypes.Event, EventType = ClanMessageTypes.AcceptJoin, PlayerName = "Corley", TargetName = "Willow", DateTime = 1000 } } });
        var text = screen.Host.Find<ChatDisplayerEvent>().Find<LanguageUpdater>()!;
        screen.Host.Tap(text);
        screen.Host.Seconds(0.5f);

        Assert.True(screen.Host.Find<PopupMessageMenu>().Corners.LowerLeft.Y >= text.Corners.UpperLeft.Y);
    }

    [Fact]
    public void The_small_menu_moves_with_its_row_and_goes_with_it()
    {
        using var screen = Open(static () => new() { Messages = { Enumerable.Range(1, 20).Select(index => ChatPages.Text(Member(index), $"text {index}", (uint)(1000 + index))) } }, seen: 5000);
        var row = screen.Host.Find("text 17");
        screen.Host.Tap(row);
        screen.Host.Seconds(0.5f);
        var menu = screen.Host.Find<PopupMessageMenu>();
        var (before, distance) = (row.Position.Y, menu.Position.Y - row.Position.Y);

        screen.Send(MessageTypes.Chat, ChatPages.Live(ChatPages.Text(Member(3), "new", 6000)));
        screen.Host.Seconds(1);
        Assert.True(row.Position.Y > before);
        Assert.Equal(distance, menu.Position.Y - row.Position.Y, 0.5f);

        row.Above<ChatDisplayer>()!.Destroy();
        screen.Host.Frames();
        Assert.False(menu.Active);
    }

    [Fact]
    public void The_small_menu_opens_also_for_a_row_whose_name_is_out_of_sight()
    {
        using var screen = Open(static () => new()
        {
            CardRequests = { Wish().CardRequest },
            Messages = { Enumerable.Range(1, 20).Select(static index => ChatPages.Text(Member(index), $"text {index}", ChatPages.Ago(0))) },
        });
        var (talk, row) = (screen.Host.Find("Talk"), screen.Host.Find<ChatDisplayerRequestCard>());
        var top = screen.Host.Find<ScrollView>().Viewport.Corners.UpperLeft;
        talk.AnchoredPosition += new Vector2(0, top.Y - 60 - row.Corners.LowerLeft.Y);
        screen.Host.Frames();

        screen.Host.Press(top + new Vector2(300, -45));
        screen.Host.Release(top + new Vector2(300, -45));
        screen.Host.Seconds(0.5f);

        screen.Host.Find<PopupMessageMenu>();
    }

    [Fact]
    public void An_offer_that_is_never_confirmed_frees_the_menu_within_five_seconds()
    {
        using var screen = Open();
        var blocks = screen.Hear<BoolMessage>(MessageTypes.OnMenuBlockStateChange);
        screen.Host.Tap(screen.Host.Find<BlockButton>(static button => button.Tone == Look.Palette.Orange));
        screen.Host.Seconds(0.5f);
        screen.Host.Find("Who will come?");
        // Whoever waits may talk.
        screen.Host.Tap("Say something");
        screen.Host.Type("Come!");
        screen.Host.Key(Keys.Enter);
        Assert.Contains("SendChat", screen.Asked);

        screen.Host.Seconds(5);

        Assert.Equal([true, false], blocks.Select(static block => block.value));
        Assert.Throws<InvalidOperationException>(() => screen.Host.Find("Who will come?"));
    }

    [Fact]
    public void An_offer_that_was_given_up_is_withdrawn_and_never_comes_back()
    {
        using var screen = Open();
        Assert.Equal(["RequestFriendlyMatch"], Press());
        screen.Host.Seconds(5.5f);
        // The next one has to wait, or nobody would know which of them an answer is about.
        Assert.Equal(["RequestFriendlyMatch", "CancelRequestFriendlyMatch"], Press());

        screen.Send(MessageTypes.OnFriendlyMatchRequest, Offer(RequestTypes.Create, creator: 0));
        Assert.Empty(Rows(screen));
        Assert.Equal(2, Press().Count());
        screen.Send(MessageTypes.OnFriendlyMatchRequest, Offer(RequestTypes.Cancel, creator: 0));
        Assert.Equal(3, Press().Count());

        IEnumerable<string> Press()
        {
            screen.Host.Tap(screen.Host.Find<BlockButton>(static button => button.Tone == Look.Palette.Orange));
            return screen.Asked;
        }
    }

    [Fact]
    public void An_offer_is_accepted_once_also_when_the_answer_takes_long()
    {
        using var screen = Open();
        screen.Send(MessageTypes.OnFriendlyMatchRequest, Offer(RequestTypes.Create));
        screen.Host.Seconds(0.5f);
        screen.Host.Tap("Accept");
        screen.Host.Seconds(3.5f);
        screen.Host.Tap("Accept");
        Assert.Single(screen.Asked, "ResponseFriendlyMatch");

        screen.Send(MessageTypes.OnFriendlyMatchResult, new FriendlyMatchResult { ResultType = FriendlyMatchResult.Types.ResultTypes.Failed });
        screen.Host.Tap("Accept");
        Assert.Equal(2, screen.Asked.Count(static asked => asked == "ResponseFriendlyMatch"));
    }

    [Fact]
    public void A_request_to_join_has_one_answer()
    {
        using var screen = Open(static () =>
        {
            SampleGame.Current.ProfileData.ClanMemberType = ClanMemberTypes.Owner;
            return new() { JoinRequests = { new ClanJoinRequest { PlayerId = Guid.NewGuid(), PlayerName = "Nettle" } } };
        });
        screen.Host.Tap("Accept");
        screen.Send(MessageTypes.PlayerUpdatedClanMemberType);
        screen.Host.Tap("Reject");

        Assert.Equal(["AcceptJoinClan"], screen.Asked);
    }

    [Fact]
    public void An_offer_stays_although_its_player_has_just_taken_back_another()
    {
        using var screen = Open();
        foreach (var stage in new[] { RequestTypes.Create, RequestTypes.Cancel, RequestTypes.Create })
            MessageManager.SendMessage(MessageTypes.OnFriendlyMatchRequest, Offer(stage));

        screen.Host.Seconds(1);

        screen.Host.Find<ChatDisplayerFriendlyMatch>();
    }

    [Fact]
    public void Nothing_keeps_the_talk_after_an_offer_in_it_was_taken()
    {
        var talk = TalkThatHasGone();

        GC.Collect();

        Assert.False(talk.IsAlive);

        // In a method of its own, so that no local variable holds the talk.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference TalkThatHasGone()
        {
            using var screen = Open();
            screen.Send(MessageTypes.OnFriendlyMatchRequest, Offer(RequestTypes.Create));
            screen.Send(MessageTypes.OnFriendlyMatchRequest, Offer(RequestTypes.Complete));
            return new(screen.Host.Find<CanvasClanChat>());
        }
    }

    [Fact]
    public void While_a_battle_is_arranged_the_clan_stays_closed()
    {
        using var screen = Open();
        screen.Send(MessageTypes.ClanChatBlock, BoolMessage.trueMessage);
        screen.Host.Tap(screen.Host.Find<ButtonClanInfoChat>());
        Assert.DoesNotContain("ShowClanProfile", screen.Asked);

        screen.Host.Seconds(3.1f);
        screen.Host.Tap(screen.Host.Find<ButtonClanInfoChat>());
        Assert.Contains("ShowClanProfile", screen.Asked);

        // Somebody else was faster: nobody waits for nothing.
        screen.Send(MessageTypes.ClanChatBlock, BoolMessage.trueMessage);
        screen.Send(MessageTypes.OnFriendlyMatchResult, new FriendlyMatchResult { ResultType = FriendlyMatchResult.Types.ResultTypes.Failed });
        screen.Host.Find("Too late! This battle is off.");
        screen.Host.Tap(screen.Host.Find<ButtonClanInfoChat>());
        Assert.Equal(2, screen.Asked.Count(static asked => asked == "ShowClanProfile"));
    }

    [Fact]
    public void A_button_leads_to_a_wish_only_while_it_is_out_of_sight()
    {
        using var screen = Open();
        var (up, down) = (Jump(1), Jump(0));
        var request = new ClanCardRequest { PlayerId = Member(4).PlayerId, CardType = screen.Game.ProfileData.CurrentDeck.Cards[0], TotalAmount = 10, DateTime = ChatPages.Ago(5) };
        screen.Send(MessageTypes.Chat, new ClanServiceMessage { Type = ClanMessageTypes.CardRequest, CardRequest = request });
        screen.Host.Seconds(0.2f);
        for (var frame = 0; frame < 20; frame++)
        {
            Assert.Equal((false, false), (up.Active, down.Active));
            screen.Host.Frames();
        }

        for (var i = 0; i < 16; i++)
            screen.Send(MessageTypes.Chat, ChatPages.Live(ChatPages.Text(Member(2 + i % 2), "hello", ChatPages.Ago(4))));
        screen.Host.Seconds(1);
        Assert.Equal((true, false), (up.Active, down.Active));

        screen.Host.Tap(up);
        screen.Host.Seconds(1);
        Assert.Equal((false, false), (up.Active, down.Active));

        Node Jump(float side) => screen.Host.Find<ChatMessageList>().Find<ReboundButton>(button => button.Name == "JumpButton" && button.AnchorMin.Y == side)!;
    }

    [Fact]
    public void A_second_wish_waits_for_the_answer_to_the_first()
    {
        using var screen = Open();
        var windows = screen.Hear<IMessage>(MessageTypes.ShowRequestCard);
        var button = screen.Host.Find<BlockButton>(static button => button.Position.X > 440 && button.Position.X < 480 && button.Position.Y < 100);
        screen.Send(MessageTypes.OnRequestCard, new IntMessage { value = 1 });
        screen.Host.Tap(button);
        Assert.Empty(windows);

        var wish = Wish();
        wish.CardRequest.PlayerId = Member(0).PlayerId;
        screen.Send(MessageTypes.Chat, wish);
        screen.Host.Tap(button);
        Assert.Single(windows);
    }

    [Fact]
    public void Wishes_begin_with_the_dearest_of_the_common_cards()
    {
        using var screen = Opened.With(static () => new CanvasRequestCard());
        screen.Send(MessageTypes.ShowRequestCard);

        var cards = screen.Host.Find<CardGrid>().Tiles.Where(static tile => tile.Active).Select(static tile => CardData.Data[tile.Card!.Type]).ToList();
        Assert.True(cards.Count > 4);
        Assert.Equal(cards.OrderBy(static card => card.RarityType).ThenByDescending(static card => card.ElixirCost), cards);
    }

    [Fact]
    public void A_card_at_the_lower_edge_can_be_wished_for()
    {
        using var screen = Opened.With(static () => new CanvasRequestCard());
        screen.Send(MessageTypes.ShowRequestCard);
        screen.Host.Seconds(0.5f);
        var view = screen.Host.Find<ScrollView>().Viewport;
        screen.Host.Tap(screen.Host.Find<CardDisplayer>(tile => view.FromView(tile.Position).Y < 140));
        screen.Host.Seconds(0.5f);

        screen.Host.Tap("Wish");

        Assert.Equal(["ClanRequestCard"], screen.Asked);
    }

    [Fact]
    public void A_wish_that_the_rules_refuse_by_now_takes_its_card_away_and_leaves_the_window_open()
    {
        using var screen = Opened.With(static () => new CanvasRequestCard());
        screen.Send(MessageTypes.ShowRequestCard);
        screen.Host.Seconds(0.5f);
        var tile = screen.Host.Find<CardDisplayer>();
        screen.Host.Tap(tile);
        screen.Host.Seconds(0.5f);
        screen.Game.ProfileData.Cards[tile.Card!.Type].Level = tile.RarityData!.MaxLevel;
        screen.Host.AllowsErrors = true;

        screen.Host.Tap("Wish");

        Assert.Empty(screen.Asked);
        Assert.IsType<CanvasRequestCard>(Window.Current);
        Assert.False(tile.Active);
        Assert.Contains($"[OnClickRequest] Invalid Request Card: {tile.Card.Type}", Assert.Single(screen.Host.Errors));
    }
}
