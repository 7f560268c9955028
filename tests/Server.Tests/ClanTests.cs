using Google.Protobuf;
using Server.Neighbourhood;
using Server.Storage;
using Simulation.Messages;
using static Simulation.Messages.ClanPlayerState.Types;
using static Simulation.Messages.ClanServiceMessage.Types;
using static Simulation.Messages.DataMessage.Types;
using static Simulation.Messages.ErrorMessage.Types;

namespace Server.Tests;

public sealed class ClanTests : IDisposable
{
    private const int Peashooters = 17;

    private readonly Place place = new();

    public void Dispose() => place.Dispose();

    [Theory]
    [InlineData("en", "Quiet Acorns")]
    [InlineData("es", "Bellotas Serias")]
    public void Clans_of_the_neighbours_have_names_of_their_language(string language, string second)
    {
        var talk = new Phrases(language);
        string[] names = [.. Enumerable.Range(0, 60).Select(talk.ClanName)];

        Assert.Equal(second, names[1]);
        Assert.Distinct(names);
        Assert.All(names, static name => Assert.InRange(name.Length, 3, 15));
    }

    /// <summary>Players have them in their clans. A new card or arena mustn't exchange them for others.</summary>
    [Fact]
    public void The_neighbours_are_the_same_people_in_every_version()
    {
        // Made last, so that everybody else has had a part in who it is.
        var last = new Neighbours(seed: 1, "ES", new Phrases("en")).Players[^1];
        Assert.Equal(("92079aaf-b66c-f1c8-294e-e6ce9adde718", "Hugock", 6), (last.Id.ToString(), last.Player.Profile.Name, last.Player.Profile.Rating));
    }

    [Fact]
    public async Task Members_know_their_clan_by_its_name()
    {
        using var owner = await FoundAsync();
        var name = owner.Profile.ClanName;

        place.Edit(owner.Id, static account => account.Profile.ClanName = "Of another language");
        using var again = await owner.ReturnAsync(place);

        Assert.Equal(name, again.Profile.ClanName);
    }

    [Fact]
    public async Task Members_talk_share_cards_and_find_their_clan_again()
    {
        using var owner = await FoundAsync();
        using var friend = await JoinAsync(owner);
        Assert.Equal(friend.Id, (Guid)(await HearClanAsync(owner, ClanMessageTypes.Join)).TargetMember);
        Assert.Equal(PlayerStateTypes.Online, (await HearClanAsync(owner, ClanMessageTypes.PlayerState)).PlayerState.State);

        friend.Send(Clan(ClanMessageTypes.Chat, message => message.Chat = new Chat { Text = " Hello! " }));
        var line = (await HearClanAsync(owner, ClanMessageTypes.Chat)).Chat;
        Assert.Equal(("Hello!", "Friend"), (line.Text, line.PlayerName));

        // New players may ask at once. The other one has a copy to spare.
        friend.Send(Clan(ClanMessageTypes.CardRequest, message => message.CardRequest = new ClanCardRequest { CardType = Peashooters }));
        Assert.Equal(10, (await HearClanAsync(owner, ClanMessageTypes.CardRequest)).CardRequest.TotalAmount);
        var gold = owner.Data.Gold;
        owner.Send(Clan(ClanMessageTypes.CardDonation, message =>
        {
            message.TargetMember = friend.Id;
            message.CardDonation = new ClanCardDonation { CardType = Peashooters };
        }));
        await friend.HearAsync(DataMessageTypes.Event);
        await owner.HearAsync(DataMessageTypes.UpdateData);
        Assert.Equal((gold + 5, 0, 2), (owner.Data.Gold, owner.Profile.Cards[Peashooters].Amount, friend.Profile.Cards[Peashooters].Amount));
        Assert.Equal(ErrorTypes.InvalidOperation, await AskAsync(owner, Clan(ClanMessageTypes.CardDonation, message =>
        {
            message.TargetMember = friend.Id;
            message.CardDonation = new ClanCardDonation { CardType = Peashooters };
        })));

        place.Restart();
        using var again = await owner.ReturnAsync(place);
        var clan = again.Welcome.ClanMessage;
        Assert.Equal(2, clan.ClanData.Members.Count);
        Assert.True(clan.ClanData.TryGetMemberState(owner.Id, out var own) && own.State == PlayerStateTypes.Online);
        Assert.Equal("Hello!", clan.ClanEvents.Messages[^1].Text);
        Assert.Equal(1, Assert.Single(clan.ClanEvents.CardRequests).CurrentAmount);
    }

    [Fact]
    public async Task The_whole_clan_hears_how_a_member_has_changed()
    {
        using var owner = await FoundAsync();
        using var friend = await JoinAsync(owner);
        var face = friend.Data.InventoryAvatars[^1];

        friend.Send(new DataMessage { Type = DataMessageTypes.ChangeName, ProfileData = new ProfileData { Name = "Willow" } });
        await AllHearAsync(profile => profile.Name == "Willow");
        friend.Send(new DataMessage { Type = DataMessageTypes.ChangeProfile, ProfileData = new ProfileData { TeamColor = friend.Profile.TeamColor, Avatar = face } });
        await AllHearAsync(profile => profile.Avatar == face);
        friend.Send(new DataMessage { Type = DataMessageTypes.ChangeCountry, ProfileData = new ProfileData { CountryCode = "JP" } });
        await AllHearAsync(static profile => profile.CountryCode == "JP");

        // The talk shows the gift under the name of somebody who has the pass.
        place.Server.Execute("give Willow pass");
        await AllHearAsync(static profile => profile.HasPass);
        foreach (var player in new[] { owner, friend })
            await HearClanAsync(player, ClanMessageTypes.SeasonPassReward);

        // Trophies also change without a request, as with the season.
        await LiveAsync(owner, seconds: 5);
        place.Server.Execute("give Willow trophies 700");
        Assert.Contains(Clans(await LiveAsync(owner, seconds: 5), ClanMessageTypes.PlayerState), static message => message.ProfileData.Rating == 700);

        async Task AllHearAsync(Func<ProfileData, bool> isChanged)
        {
            foreach (var player in new[] { owner, friend })
            {
                ProfileData profile;
                do
                    profile = (await HearClanAsync(player, ClanMessageTypes.PlayerState)).ProfileData;
                while (profile.PlayerId != friend.Id || !isChanged(profile));
            }
        }
    }

    [Fact]
    public async Task Ranks_decide_who_may_do_what()
    {
        using var owner = await FoundAsync();
        using var friend = await JoinAsync(owner);

        Assert.Equal(ErrorTypes.OperationNotAllowed, await AskAsync(friend, Clan(ClanMessageTypes.Demote, message => message.TargetMember = owner.Id)));
        Assert.Equal(ErrorTypes.OperationNotAllowed, await AskAsync(friend, Clan(ClanMessageTypes.Invite, message => message.TargetMember = Guid.NewGuid())));
        Assert.Equal(ErrorTypes.PlayerDoesNotExist, await AskAsync(owner, Clan(ClanMessageTypes.Invite, message => message.TargetMember = Guid.NewGuid())));
        Assert.Equal(ErrorTypes.ClanDoesNotExist, await AskAsync(owner, Clan(ClanMessageTypes.ClanProfile, message => message.ClanId = Guid.NewGuid())));

        // Everybody is told the clan's profile, so nothing goes into it that nobody could receive.
        Assert.Equal(ErrorTypes.OperationNotAllowed, await AskAsync(owner, Clan(ClanMessageTypes.ClanEdit, message => message.ClanData = new ClanData { CountryCode = new string('X', 60_000) })));

        var plan = new ClanData { Icon = 203, AccessType = ClanData.Types.AccessTypes.Private, Description = "Hello!", CountryCode = "IE", RequiredArenaLevel = 1 };
        owner.Send(Clan(ClanMessageTypes.ClanEdit, message => message.ClanData = plan));
        var edited = (await HearClanAsync(friend, ClanMessageTypes.ClanEdit)).ClanData;
        Assert.Equal((203, plan.AccessType, "Hello!", "IE", 1), (edited.Icon, edited.AccessType, edited.Description, edited.CountryCode, edited.RequiredArenaLevel));

        var broadcast = Clan(ClanMessageTypes.BroadcastMessage, message => message.InboxMessage = new InboxMessage { Clan = new ClanMessage { Title = "News", Text = "Hello!" } });
        Assert.Equal(ErrorTypes.OperationNotAllowed, await AskAsync(friend, broadcast));
        owner.Send(broadcast);
        Assert.Equal("Hello!", (await friend.HearAsync(DataMessageTypes.Inbox)).InboxMessage.Clan.Text);
        Assert.Equal(ErrorTypes.BroadcastMessageCooldown, await AskAsync(owner, broadcast));

        owner.Send(Clan(ClanMessageTypes.Promote, message => message.TargetMember = friend.Id));
        Assert.Equal(ClanMemberTypes.Elder, (await HearClanAsync(friend, ClanMessageTypes.Promote)).ProfileData.ClanMemberType);

        // Above the second rank there is only the leader's. One line of the talk tells who it is.
        place.Edit(friend.Id, account => account.Profile.ClanMemberType = ClanMemberTypes.Partner);
        using var leader = await owner.ReturnAsync(place);
        leader.Send(Clan(ClanMessageTypes.Promote, message => message.TargetMember = friend.Id));
        await HearClanAsync(leader, ClanMessageTypes.NewOwner);
        using var heir = await friend.ReturnAsync(place);
        Assert.Equal([ClanMessageTypes.Promote, ClanMessageTypes.NewOwner], heir.Welcome.ClanMessage.ClanEvents.Messages.TakeLast(2).Select(line => line.EventType));

        // The owner goes: somebody else has to answer for the clan.
        heir.Send(Clan(ClanMessageTypes.Leave));
        Assert.Equal(leader.Id, (Guid)(await HearClanAsync(leader, ClanMessageTypes.NewOwner)).TargetMember);
    }

    [Fact]
    public async Task Whoever_talks_like_a_machine_has_to_take_a_breath()
    {
        using var player = await FoundAsync();
        for (var i = 0; i < 20; i++)
            Assert.Equal(ErrorTypes.Success, await SayAsync());
        Assert.Equal(ErrorTypes.InvalidOperation, await SayAsync());

        place.Server.Execute("clock 10");
        Assert.Equal(ErrorTypes.Success, await SayAsync());

        async Task<ErrorTypes> SayAsync() =>
            (await player.AskAsync(Clan(ClanMessageTypes.Chat, message => message.Chat = new Chat { Text = "Hello" }), DataMessageTypes.Clan)).ClanMessage.Error.ErrorCode;
    }

    [Fact]
    public async Task Whoever_leaves_takes_all_requests_along()
    {
        using var owner = await FoundAsync();
        using var friend = await JoinAsync(owner);
        friend.Send(Clan(ClanMessageTypes.CardRequest, message => message.CardRequest = new ClanCardRequest { CardType = Peashooters }));
        friend.Send(Friendly(new FriendlyMatchMessage { FriendlyMatchRequest = new FriendlyMatchRequest { MatchType = 2 } }));
        await HearClanAsync(owner, ClanMessageTypes.FriendlyMatch);

        // Whoever only goes offline can't be taken to a battle, either.
        using var back = await friend.ReturnAsync(place);
        Assert.Equal(FriendlyMatchRequest.Types.RequestTypes.Cancel, (await HearClanAsync(owner, ClanMessageTypes.FriendlyMatch)).FriendlyMatch.FriendlyMatchRequest.RequestType);
        back.Send(Friendly(new FriendlyMatchMessage { FriendlyMatchRequest = new FriendlyMatchRequest { MatchType = 2 } }));
        await HearClanAsync(owner, ClanMessageTypes.FriendlyMatch);
        // What a guest of a minute has said goes, too.
        back.Send(Clan(ClanMessageTypes.Chat, message => message.Chat = new Chat { Text = "Boo!" }));
        back.Send(Clan(ClanMessageTypes.Leave));
        await HearClanAsync(owner, ClanMessageTypes.Leave);

        using var again = await owner.ReturnAsync(place);
        Assert.Empty(again.Welcome.ClanMessage.ClanEvents.CardRequests);
        Assert.Empty(again.Welcome.ClanMessage.ClanEvents.FriendlyMatches);
        Assert.Empty(again.Welcome.ClanMessage.ClanEvents.Messages);
    }

    [Fact]
    public async Task An_expelled_player_hears_why_and_stays_out()
    {
        using var owner = await FoundAsync();
        using var friend = await JoinAsync(owner);
        var clan = owner.Profile.ClanId;

        owner.Send(Clan(ClanMessageTypes.Demote, message =>
        {
            message.TargetMember = friend.Id;
            message.Text = "Bye";
        }));
        Assert.Equal("Bye", (await friend.HearAsync(DataMessageTypes.Inbox)).InboxMessage.Expelled.Text);
        Assert.Equal(ErrorTypes.BlackListed, await AskAsync(friend, Clan(ClanMessageTypes.RequestJoin, message => message.ClanId = clan)));

        // Nor is he led back there.
        var search = new DataMessage { Type = DataMessageTypes.ClanSearch, ClanSearch = new ClanSearch() };
        for (; search.ClanSearch.Page < 5; search.ClanSearch.Page++)
            Assert.DoesNotContain((await friend.AskAsync(search, DataMessageTypes.ClanSearch)).ClanSearch.ResultClans, found => found.ClanId.Equals(clan));

        // An invitation makes up for it.
        owner.Send(Clan(ClanMessageTypes.Invite, message => message.TargetMember = friend.Id));
        await friend.HearAsync(DataMessageTypes.Inbox);
        friend.Send(Clan(ClanMessageTypes.RequestJoin, message => message.ClanId = clan));
        Assert.Equal(2, (await HearClanAsync(friend, ClanMessageTypes.Join)).ClanData.Members.Count);
    }

    [Fact]
    public async Task Two_leaders_who_demote_at_once_send_nobody_away()
    {
        using var owner = await FoundAsync();
        using var friend = await JoinAsync(owner);
        var demote = Clan(ClanMessageTypes.Demote, message => message.TargetMember = friend.Id);
        place.Server.Execute("clock 10");
        owner.Send(Clan(ClanMessageTypes.Promote, message => message.TargetMember = friend.Id));
        owner.Send(demote);
        Assert.Equal(ErrorTypes.MemberDemoteCoolDown, await AskAsync(owner, demote));

        // Later it is meant. Whoever has only just come can be sent away at once, also without a word.
        place.Server.Execute("clock 60");
        owner.Send(demote);
        await HearClanAsync(owner, ClanMessageTypes.Expelled);
        using var guest = await JoinAsync(owner);
        owner.Send(Clan(ClanMessageTypes.Demote, message => message.TargetMember = guest.Id));
        await HearClanAsync(owner, ClanMessageTypes.Expelled);
    }

    [Fact]
    public async Task A_clock_that_was_ahead_holds_no_clan_up()
    {
        using var owner = await FoundAsync();
        using var friend = await JoinAsync(owner);
        var letter = Clan(ClanMessageTypes.BroadcastMessage, message => message.InboxMessage = new InboxMessage { Clan = new ClanMessage { Title = "News", Text = "Hello!" } });
        var promote = Clan(ClanMessageTypes.Promote, message => message.TargetMember = friend.Id);
        var demote = Clan(ClanMessageTypes.Demote, message => (message.TargetMember, message.Text) = (friend.Id, "Bye"));
        var join = Clan(ClanMessageTypes.RequestJoin, message => message.ClanId = owner.Profile.ClanId);
        place.Server.Execute($"clock {100 * 86400}");
        foreach (var request in new[] { letter, promote, demote })
            owner.Send(request);
        await HearClanAsync(owner, ClanMessageTypes.Demote);
        place.Server.Execute($"clock {-100 * 86400}");

        foreach (var request in new[] { letter, promote, demote, demote })
            owner.Send(request);
        foreach (var news in new[] { ClanMessageTypes.BroadcastMessage, ClanMessageTypes.Promote, ClanMessageTypes.Demote, ClanMessageTypes.Expelled })
            await HearClanAsync(owner, news);

        // Expelled by the wrong clock, too.
        Assert.Equal(ErrorTypes.BlackListed, await AskAsync(friend, join));
        place.Server.Execute("clock -60");
        friend.Send(join);
        await HearClanAsync(friend, ClanMessageTypes.Join);
    }

    [Fact]
    public async Task A_full_disk_hides_no_battle_among_friends()
    {
        using var owner = await FoundAsync();
        using var friend = await JoinAsync(owner);
        owner.Send(Friendly(new FriendlyMatchMessage { FriendlyMatchRequest = new FriendlyMatchRequest { MatchType = 2 } }));
        await HearClanAsync(friend, ClanMessageTypes.FriendlyMatch);
        using var disk = new Database(Path.Combine(place.Folder, "players.db"));
        disk.Execute("BEGIN IMMEDIATE");
        var answer = new FriendlyMatchMessage
        {
            Type = FriendlyMatchMessage.Types.FriendlyMatchTypes.Response,
            FriendlyMatchResponse = new FriendlyMatchResponse { CreatorId = owner.Id },
        };
        await friend.AskAsync(Friendly(answer), DataMessageTypes.UpdateData);
        Assert.Empty(place.Server.Battles.All);
        disk.Execute("ROLLBACK");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Clan_members_fight_each_other_and_the_chat_tells(bool bothAsk)
    {
        using var owner = await FoundAsync();
        using var friend = await JoinAsync(owner);
        var offer = Friendly(new FriendlyMatchMessage { FriendlyMatchRequest = new FriendlyMatchRequest { MatchType = 2 } });
        var answer = Friendly(new FriendlyMatchMessage
        {
            Type = FriendlyMatchMessage.Types.FriendlyMatchTypes.Response,
            FriendlyMatchResponse = new FriendlyMatchResponse { CreatorId = owner.Id },
        });
        owner.Send(offer);
        await HearClanAsync(friend, ClanMessageTypes.FriendlyMatch);
        friend.Send(bothAsk ? offer : answer);
        var result = (await owner.HearAsync(DataMessageTypes.FriendlyMatch)).FriendlyMatchMessage.FriendlyMatchResult;
        var match = (await owner.HearAsync(DataMessageTypes.MatchResponse)).MatchResponse;
        Assert.Equal((FriendlyMatchResult.Types.ResultTypes.Accepted, match.GameSessionId), (result.ResultType, result.MatchId));
        Assert.Equal(match.GameSessionId, (await friend.HearAsync(DataMessageTypes.MatchResponse)).MatchResponse.GameSessionId);

        // One at a time, and whoever is too late is told.
        foreach (var (player, request) in new[] { (owner, offer), (friend, answer) })
            Assert.Equal(FriendlyMatchResult.Types.ResultTypes.Failed, (await player.AskAsync(request, DataMessageTypes.FriendlyMatch)).FriendlyMatchMessage.FriendlyMatchResult.ResultType);

        // Nobody comes. Where nobody is, it doesn't last its whole time.
        for (var seconds = 0; place.Server.Battles.All.Single().Results == null; seconds++)
        {
            Assert.True(seconds < 70, "The battle doesn't end.");
            // The clock may wake the battle on another thread, so give it the time.
            place.Clock.Advance(TimeSpan.FromSeconds(1));
            await owner.AskAsync(new DataMessage { Type = DataMessageTypes.Date }, DataMessageTypes.Date);
        }

        Assert.Equal(match.GameSessionId, (await HearClanAsync(friend, ClanMessageTypes.Chat)).Chat.MatchEnded.MatchId);
    }

    [Fact]
    public async Task An_offer_ends_with_the_server()
    {
        using var owner = await FoundAsync();
        owner.Send(Friendly(new FriendlyMatchMessage { FriendlyMatchRequest = new FriendlyMatchRequest { MatchType = 2 } }));
        await HearClanAsync(owner, ClanMessageTypes.FriendlyMatch);
        place.Restart();
        using var again = await owner.ReturnAsync(place);
        Assert.Empty(again.Welcome.ClanMessage.ClanEvents.FriendlyMatches);
    }

    [Fact]
    public async Task A_season_pass_brings_the_clan_a_gift()
    {
        const int seasonPass = 801;
        using var owner = await FoundAsync(gems: 500);
        using var friend = await JoinAsync(owner);
        await owner.AskAsync(new DataMessage { Type = DataMessageTypes.BuyItem, BuyItem = new BuyItem { Id = seasonPass } }, DataMessageTypes.BuyItem);
        Assert.True(owner.Profile.HasPass);
        Assert.True((await HearClanAsync(friend, ClanMessageTypes.SeasonPassReward)).SeasonPassReward.CanClaim);

        var claim = Clan(ClanMessageTypes.ClaimSeasonPassReward, message => message.TargetMember = owner.Id);
        var gold = friend.Data.Gold;
        friend.Send(claim);
        await HearClanAsync(friend, ClanMessageTypes.ClaimSeasonPassReward);
        Assert.Equal(gold + 100, friend.Data.Gold);
        Assert.Equal(ErrorTypes.InvalidOperation, await AskAsync(friend, claim));
        Assert.Equal(ErrorTypes.InvalidOperation, await AskAsync(owner, claim));

        // It was for those who were there.
        place.Server.Execute("clock 60");
        using var late = await Player.SignUpAsync(place, "Late");
        late.Send(Clan(ClanMessageTypes.RequestJoin, message => message.ClanId = owner.Profile.ClanId));
        await HearClanAsync(late, ClanMessageTypes.Join);
        Assert.Equal(ErrorTypes.InvalidOperation, await AskAsync(late, claim));

        // It doesn't wait for ever.
        place.Server.Execute($"clock {7 * 86400}");
        using var after = await late.ReturnAsync(place);
        Assert.Empty(after.Welcome.ClanMessage.ClanEvents.SeasonPassRewards);
        place.Server.Execute($"clock {-7 * 86400}");

        // The gift goes with its giver.
        owner.Send(Clan(ClanMessageTypes.Leave));
        await HearClanAsync(friend, ClanMessageTypes.Leave);
        using var again = await friend.ReturnAsync(place);
        Assert.Empty(again.Welcome.ClanMessage.ClanEvents.SeasonPassRewards);
    }

    [Fact]
    public async Task Whoever_stays_away_has_given_nothing_this_week()
    {
        using var owner = await FoundAsync();
        using var friend = await JoinAsync(owner);
        place.Edit(friend.Id, account => account.Profile.WeekDonations = 9);
        using var today = await owner.ReturnAsync(place);
        Assert.Equal(9, today.Welcome.ClanMessage.ClanData.WeekDonations);

        place.Server.Execute($"clock {7 * 86400}");
        using var later = await today.ReturnAsync(place);
        var clan = later.Welcome.ClanMessage.ClanData;
        Assert.Equal([0, 0, 0], clan.Members.Select(member => member.Profile.WeekDonations).Append(clan.WeekDonations));

        later.Send(Clan(ClanMessageTypes.Promote, message => message.TargetMember = friend.Id));
        Assert.Equal(0, (await HearClanAsync(later, ClanMessageTypes.Promote)).ProfileData.WeekDonations);
    }

    [Fact]
    public async Task The_seeded_clans_are_found_and_come_to_life()
    {
        using var player = await Player.SignUpAsync(place);
        var search = new DataMessage { Type = DataMessageTypes.ClanSearch, ClanSearch = new ClanSearch { Advanced = new ClanSearchAdvanced { CountryCode = "ES" } } };
        var found = (await player.AskAsync(search, DataMessageTypes.ClanSearch)).ClanSearch.ResultClans;
        Assert.Equal(20, found.Count);
        Assert.Equal(found.OrderByDescending(clan => clan.CountryCode == "ES").ThenByDescending(clan => clan.Rating), found);

        player.Send(Clan(ClanMessageTypes.RequestJoin, message => message.ClanId = found.First(clan => clan.AccessType == ClanData.Types.AccessTypes.Public).ClanId));
        await HearClanAsync(player, ClanMessageTypes.Join);
        player.Send(Clan(ClanMessageTypes.CardRequest, message => message.CardRequest = new ClanCardRequest { CardType = Peashooters }));
        await HearClanAsync(player, ClanMessageTypes.CardRequest);
        place.Server.Execute("clans");
        await player.HearAsync(DataMessageTypes.Event);
        Assert.InRange(player.Profile.Cards[Peashooters].Amount, 2, 10);
        await HearClanAsync(player, ClanMessageTypes.Chat);
    }

    [Fact]
    public async Task Where_a_player_is_the_neighbours_live()
    {
        using var player = await Player.SignUpAsync(place);
        var search = new ClanSearch { Type = ClanSearch.Types.SearchTypes.Parameters, Text = "Sleepy Acorns" };
        var found = await player.AskAsync(new DataMessage { Type = DataMessageTypes.ClanSearch, ClanSearch = search }, DataMessageTypes.ClanSearch);
        var closed = Assert.Single(found.ClanSearch.ResultClans);
        Assert.Equal(ClanData.Types.AccessTypes.InviteOnly, closed.AccessType);
        player.Send(Clan(ClanMessageTypes.RequestJoin, message => message.ClanId = closed.ClanId));
        var welcome = Clans(await LiveAsync(player, seconds: 20), ClanMessageTypes.Join).Single().ClanData;
        Assert.InRange(welcome.Members.Count, 11, 46);
        Assert.Contains(Clans(await LiveAsync(player, seconds: 60), ClanMessageTypes.Chat), message => message.Chat.Text.Contains("Robin", StringComparison.Ordinal));

        player.Send(Clan(ClanMessageTypes.CardRequest, message => message.CardRequest = new ClanCardRequest { CardType = Peashooters }));
        await LiveAsync(player, seconds: 1800);
        Assert.Equal(11, player.Profile.Cards[Peashooters].Amount);

        player.Send(Friendly(new FriendlyMatchMessage { FriendlyMatchRequest = new FriendlyMatchRequest { MatchType = 2 } }));
        Assert.Contains(await LiveAsync(player, seconds: 20), message => message.MatchResponse != null);
        var opponent = Assert.Single(place.Server.Battles.All).Seats[1].Info.PlayerId;
        Assert.Contains(welcome.Members, member => member.Profile.PlayerId.Equals(opponent));
    }

    [Fact]
    public async Task A_wish_that_nobody_can_fill_keeps_no_other_waiting()
    {
        const int lost = 999;
        using var first = await Player.SignUpAsync(place, "First");
        using var second = await Player.SignUpAsync(place, "Second");
        await JoinNeighboursAsync(first);
        var clan = await JoinNeighboursAsync(second);
        place.Restart(() =>
        {
            using var vault = new Vault(place.Folder, place.Time);
            var record = Accounts.Clan.Parser.ParseFrom(vault.Database.Clans.Find(clan));
            record.Events.CardRequests.Add(new ClanCardRequest { PlayerId = first.Id, CardType = lost, TotalAmount = 10 });
            vault.Database.Clans.Write(clan, record.ToByteArray());
            vault.Database.Commit();
        });

        // Nor does what the neighbours have planned by a wrong clock.
        using var player = await second.ReturnAsync(place);
        place.Server.Execute($"clock {100 * 86400}");
        await LiveAsync(player, seconds: 5);
        place.Server.Execute($"clock {-100 * 86400}");
        player.Send(Clan(ClanMessageTypes.CardRequest, message => message.CardRequest = new ClanCardRequest { CardType = Peashooters }));
        await LiveAsync(player, seconds: 600);
        Assert.InRange(player.Profile.Cards[Peashooters].Amount, 2, 11);
    }

    [Fact]
    public async Task A_neighbour_who_was_sent_away_is_followed_by_others()
    {
        using var owner = await FoundAsync();
        var guests = new HashSet<Guid>();
        for (var minutes = 0; guests.Count < 3; minutes += 10)
        {
            Assert.True(minutes < 3 * 24 * 60, "Nobody else comes.");
            place.Server.Execute("clock 599");
            foreach (var news in Clans(await LiveAsync(owner, seconds: 1), ClanMessageTypes.Join))
            {
                guests.Add(news.TargetMember);
                owner.Send(Clan(ClanMessageTypes.Demote, message => message.TargetMember = news.TargetMember));
            }
        }
    }

    [Fact]
    public async Task Nobody_collects_gifts_from_clan_to_clan()
    {
        // In the evening, when the day's gifts have been given.
        place.Server.Execute($"clock {11 * 3600}");
        using var player = await Player.SignUpAsync(place);
        for (var i = 0; i < 10; i++)
        {
            await JoinNeighboursAsync(player, number: i);
            Assert.Empty(Clans(await LiveAsync(player, seconds: 5), ClanMessageTypes.SeasonPassReward));
            player.Send(Clan(ClanMessageTypes.Leave));
        }
    }

    [Fact]
    public async Task Neighbours_know_after_a_restart_what_they_have_said()
    {
        using var owner = await Player.SignUpAsync(place);
        await JoinNeighboursAsync(owner);
        for (var evening = 0; evening < 6; evening++)
        {
            place.Restart();
            place.Server.Execute($"clock {12 * 3600}");
            using var player = await owner.ReturnAsync(place);
            await LiveAsync(player, seconds: 1800);
        }

        using var last = await owner.ReturnAsync(place);
        var remarks = last.Welcome.ClanMessage.ClanEvents.Messages.Select(line => line.Text).Where(text => Phrases.Chatter.Any(topic => topic.Remark.In("en") == text)).ToArray();
        Assert.InRange(remarks.Length, 15, 60);
        Assert.Distinct(remarks);
    }

    [Fact]
    public async Task Neighbours_leave_an_offer_to_the_friend_who_is_there()
    {
        using var player = await Player.SignUpAsync(place);
        using var friend = await Player.SignUpAsync(place, "Friend");
        await JoinNeighboursAsync(player);
        await JoinNeighboursAsync(friend);

        player.Send(Friendly(new FriendlyMatchMessage { FriendlyMatchRequest = new FriendlyMatchRequest { MatchType = 2 } }));
        Assert.DoesNotContain(await LiveAsync(player, seconds: 40), message => message.MatchResponse != null);
        Assert.Contains(await LiveAsync(player, seconds: 40), message => message.MatchResponse != null);
    }

    private static IEnumerable<ClanServiceMessage> Clans(IEnumerable<DataMessage> messages, ClanMessageTypes type) =>
        messages.Select(message => message.ClanMessage).Where(message => message?.Type == type);

    /// <summary>Lets time pass, a few seconds at once, and returns what the player hears.</summary>
    private async Task<List<DataMessage>> LiveAsync(Player player, int seconds)
    {
        var heard = new List<DataMessage>();
        for (var passed = 0; passed < seconds; passed += 5)
        {
            place.Server.Execute("clock 4");
            place.Clock.Advance(TimeSpan.FromSeconds(1));
            player.Send(new DataMessage { Type = DataMessageTypes.Date });
            do
                heard.Add(await player.HearAnyAsync());
            while (heard[^1].Type != DataMessageTypes.Date);
        }

        return heard;
    }

    private static DataMessage Clan(ClanMessageTypes type, Action<ClanServiceMessage>? fill = null)
    {
        var message = new ClanServiceMessage { Type = type };
        fill?.Invoke(message);
        return new DataMessage { Type = DataMessageTypes.Clan, ClanMessage = message };
    }

    private static DataMessage Friendly(FriendlyMatchMessage message) => new() { Type = DataMessageTypes.FriendlyMatch, FriendlyMatchMessage = message };

    private static async Task<ClanServiceMessage> HearClanAsync(Player player, ClanMessageTypes type)
    {
        while (true)
        {
            var message = (await player.HearAsync(DataMessageTypes.Clan)).ClanMessage;
            if (message.Type != type)
                continue;
            Assert.Equal(ErrorTypes.Success, message.Error.ErrorCode);
            return message;
        }
    }

    /// <summary>The refusal that answers a request.</summary>
    private static async Task<ErrorTypes> AskAsync(Player player, DataMessage request)
    {
        player.Send(request);
        while (true)
        {
            var message = (await player.HearAsync(DataMessageTypes.Clan)).ClanMessage;
            if (message.Error.ErrorCode == ErrorTypes.Success)
                continue;
            Assert.Equal(request.ClanMessage.Type, message.Type);
            return message.Error.ErrorCode;
        }
    }

    private async Task<Player> FoundAsync(int gems = 0)
    {
        using var player = await Player.SignUpAsync(place, "Owner");
        place.Edit(player.Id, account =>
        {
            account.Player.Gold = 600;
            account.Player.Gems = gems;
        });
        var owner = await player.ReturnAsync(place);
        var clan = new ClanData { Name = "Our Clan", AccessType = ClanData.Types.AccessTypes.Public };
        await owner.AskAsync(new DataMessage { Type = DataMessageTypes.ClanCreate, ClanMessage = new ClanServiceMessage { ClanData = clan } }, DataMessageTypes.ClanCreate);
        Assert.Equal((100, "Our Clan"), (owner.Data.Gold, owner.Profile.ClanName));
        return owner;
    }

    private async Task<Player> JoinAsync(Player owner)
    {
        var friend = await Player.SignUpAsync(place, "Friend");
        friend.Send(Clan(ClanMessageTypes.RequestJoin, message => message.ClanId = owner.Profile.ClanId));
        Assert.Equal(2, (await HearClanAsync(friend, ClanMessageTypes.Join)).ClanData.MemberCount);
        return friend;
    }

    /// <param name="number">Among the best clans that are open to all.</param>
    private static async Task<Guid> JoinNeighboursAsync(Player player, int number = 0)
    {
        var search = new DataMessage { Type = DataMessageTypes.ClanSearch, ClanSearch = new ClanSearch() };
        var found = (await player.AskAsync(search, DataMessageTypes.ClanSearch)).ClanSearch.ResultClans;
        var clan = found.Where(clan => clan.AccessType == ClanData.Types.AccessTypes.Public).ElementAt(number).ClanId;
        player.Send(Clan(ClanMessageTypes.RequestJoin, message => message.ClanId = clan));
        await HearClanAsync(player, ClanMessageTypes.Join);
        return clan;
    }
}
