using Server.Accounts;
using Server.Progress;
using Simulation.Cards;
using Simulation.Chests;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Seasons;
using Simulation.Utils;
using static Simulation.Messages.ChestSlotMessage.Types;
using static Simulation.Messages.DataMessage.Types;
using static Simulation.Messages.RewardResponse.Types;

namespace Server.Tests;

public sealed class ProgressTests : IDisposable
{
    private const int SilverChest = 2;
    private const int GoldenChest = 3;
    private const int GoldPack = 401;
    private const int CardsOfTheDay = 602;
    private const int Squire = 20;

    private readonly Place place = new();

    public void Dispose() => place.Dispose();

    [Fact]
    public async Task Everything_a_player_does_is_still_there_after_a_restart()
    {
        using var player = await Player.SignUpAsync(place);
        var chest = await player.AskAsync(Request(DataMessageTypes.OpenChest, request => request.OpenChest = new OpenChest { Type = ChestData.FreeChest }), DataMessageTypes.OpenChest);
        Assert.Equal(6, chest.ChestContents.Cards.Sum(card => card.Amount));
        Assert.Equal(0, player.Data.FreeChestAmount);

        var (gold, gems) = (player.Data.Gold, player.Data.Gems);
        var purchase = await player.AskAsync(Buy(GoldPack, transaction: 7), DataMessageTypes.BuyItem);
        Assert.Equal((BuyItem.Types.ResponseTypes.Valid, 7), (purchase.BuyItem.Response, purchase.BuyItem.TransactionId));
        Assert.Equal((gold + 500, gems - 25), (player.Data.Gold, player.Data.Gems));

        var card = player.Profile.Cards.Values.First(card => card is { Level: 1, Amount: >= 2 }).Type;
        await player.AskAsync(Request(DataMessageTypes.UpgradeCard, request => request.UpgradeCard = new UpgradeCard { CardType = card }), DataMessageTypes.UpgradeCard);
        Assert.Equal(2, player.Profile.Cards[card].Level);

        var deck = new Deck { Cards = { player.Profile.CurrentDeck.Cards.Reverse() } };
        player.Send(Request(DataMessageTypes.SaveDecks, request => request.ProfileData = new ProfileData { Decks = { deck } }));
        await player.AskAsync(Request(DataMessageTypes.Date), DataMessageTypes.Date);

        place.Restart();
        using var again = await player.ReturnAsync(place);
        player.Profile.Decks[0] = deck;
        player.Data.ClientVersion = again.Data.ClientVersion;
        Assert.Equal(player.Data, again.Data);
        Assert.Equal(player.Profile, again.Profile);
        Assert.Equal(player.Season, again.Season);
        Assert.Equal(player.Store, again.Store);
    }

    [Fact]
    public async Task A_chest_opens_when_its_time_has_come_or_for_gems()
    {
        using var player = await ReturnWithAsync(account =>
        {
            account.Player.Slots[1].Type = SilverChest;
            account.Player.Slots[2].Type = SilverChest;
            account.Player.Slots[3].Type = GoldenChest;
        });

        await player.AskAsync(Slot(ChestSlotMessageTypes.StartUnlocking, 1), DataMessageTypes.UpdateData);
        Assert.True(player.Data.Slots[1].IsOpening(place.Clock.GetUtcNow().UtcDateTime));

        // Too early, already started, a second one beside it, an empty slot, no slot at all.
        var before = player.Data.Clone();
        Assert.Null((await player.AskAsync(Slot(ChestSlotMessageTypes.Open, 1), DataMessageTypes.OpenChest)).ChestContents);
        foreach (var request in new[] { Slot(ChestSlotMessageTypes.StartUnlocking, 1), Slot(ChestSlotMessageTypes.StartUnlocking, 2), Slot(ChestSlotMessageTypes.StartUnlocking, 0), Slot(ChestSlotMessageTypes.DiscountTime, 9) })
            await player.AskAsync(request, DataMessageTypes.UpdateData);
        Assert.Equal(before, player.Data);

        await player.AskAsync(Slot(ChestSlotMessageTypes.DiscountTime, 1), DataMessageTypes.UpdateData);
        place.Server.Execute("clock 9000");
        Assert.NotNull((await player.AskAsync(Slot(ChestSlotMessageTypes.Open, 1), DataMessageTypes.OpenChest)).ChestContents);
        Assert.False(player.Data.Slots[1].HasChest);

        Assert.True(ChestData.TryGet(SilverChest, out var silver));
        Assert.NotNull((await player.AskAsync(Slot(ChestSlotMessageTypes.OpenWithGems, 2), DataMessageTypes.OpenChest)).ChestContents);
        Assert.Equal(before.Gems - ChestData.GemsToOpen(silver.SecondsToUnlock), player.Data.Gems);

        // On the screen, the countdown has begun before the server heard of it.
        before = player.Data.Clone();
        await player.AskAsync(Slot(ChestSlotMessageTypes.StartUnlocking, 3), DataMessageTypes.UpdateData);
        await player.AskAsync(Slot(ChestSlotMessageTypes.OpenWithGems, 3), DataMessageTypes.OpenChest);
        Assert.Equal(before.Gems - ChestData.GemsToOpen(ChestData.Data[GoldenChest].SecondsToUnlock - 1), player.Data.Gems);
    }

    [Fact]
    public async Task The_latest_chest_in_line_is_the_next_even_if_its_turn_has_come_before_the_server_hears_of_it()
    {
        using var player = await ReturnWithAsync(account =>
        {
            for (var i = 0; i < ChestSlots.Count; i++)
                account.Player.Slots[i].Type = SilverChest;
        });
        var time = ChestData.Data[SilverChest].SecondsToUnlock;
        place.Server.Execute("give Robin pass");
        await player.HearAsync(DataMessageTypes.UpdateData);
        await player.AskAsync(Slot(ChestSlotMessageTypes.StartUnlocking, 0), DataMessageTypes.UpdateData);
        var began = player.Data.Slots[0].StartedOpening;

        await player.AskAsync(Slot(ChestSlotMessageTypes.Enqueue, 1), DataMessageTypes.UpdateData);
        await player.AskAsync(Slot(ChestSlotMessageTypes.Enqueue, 2), DataMessageTypes.UpdateData);
        Assert.Equal(2, player.Data.ChestSlotInQueue);

        // The one before has ended meanwhile, and another has begun.
        place.Server.Execute($"clock {time + 5}");
        await player.AskAsync(Slot(ChestSlotMessageTypes.Enqueue, 3), DataMessageTypes.UpdateData);
        Assert.Equal(3, player.Data.ChestSlotInQueue);
        Assert.Equal(began + time, player.Data.Slots[2].StartedOpening);

        // The last one in line, too: nothing is on its way any more.
        place.Server.Execute($"clock {3 * time}");
        await player.AskAsync(Slot(ChestSlotMessageTypes.Enqueue, 1), DataMessageTypes.UpdateData);
        Assert.Equal(-1, player.Data.ChestSlotInQueue);
        Assert.Equal(time, player.Data.Slots[1].SecondsRemainingToOpen(place.Clock.GetUtcNow().UtcDateTime.AddSeconds(4 * time + 5)));
    }

    [Fact]
    public void Every_chest_keeps_its_promises_to_a_beginner()
    {
        const double told = 0.05;
        const int many = 200;
        var profile = Newcomer.Create(Guid.NewGuid(), "Robin", 0, 0, place.Clock.GetUtcNow().UtcDateTime).Profile;
        var content = new ChestContent(new Random(1));
        foreach (var chest in ChestData.List)
        {
            for (var arena = 0; arena < chest.LevelData.Count; arena++)
            {
                var chests = Enumerable.Range(0, many).Select(_ => content.Roll(profile, chest.Type, arena).Cards).ToArray();
                foreach (var (rarity, parameters) in chest.RarityParameters.Where(entry => entry.Key != RarityData.baseRarity))
                {
                    if (!parameters.TryGetAmounts(chest.LevelData[arena].CardAmount, out var certain, out var chance))
                        continue;

                    var found = chests.Select(cards => cards.Where(card => CardData.Data[card.Type].RarityType == rarity).Sum(card => card.Amount)).ToArray();
                    Assert.True(found.Min() >= certain && (chance < told || found.Max() > certain), $"Chest {chest.Type}, arena {arena + 1}, rarity {rarity}");
                }
            }
        }
    }

    [Fact]
    public void Chests_bring_cards_that_can_still_become_better()
    {
        var profile = Newcomer.Create(Guid.NewGuid(), "Robin", 0, 0, place.Clock.GetUtcNow().UtcDateTime).Profile;
        var content = new ChestContent(new Random(1));
        var common = ChestContent.Available(profile, RarityData.baseRarity, arenaLevel: 0);
        foreach (var card in common)
            profile.Cards[card] = new Card { Type = card, Level = RarityData.Data[RarityData.baseRarity].MaxLevel };
        Assert.NotEmpty(Found());

        profile.Cards[common[0]].Level--;
        Assert.Equal([common[0]], Found());

        int[] Found() => [.. content.Roll(profile, ChestData.TutorialChest, 0).Cards.Select(card => card.Type).Intersect(common)];
    }

    [Fact]
    public async Task What_the_game_has_lost_is_replaced()
    {
        const int lost = 999;
        using var player = await ReturnWithAsync(account =>
        {
            account.Profile.Cards[lost] = new Card { Type = lost, Level = 1, Amount = 5 };
            account.Profile.Cards[Squire].Level = lost;
            account.Profile.Decks[0].Cards[0] = lost;
            account.Player.Slots[0].Type = lost;
            account.Player.Slots[0].StartedOpening = 1;
            account.Player.DailyChallengesState.DailyChallenges[0].Id = lost;
            account.Store.Products[CardsOfTheDay].ItemStates[0].Item = lost;
        });

        Assert.Equal((5, 13), (player.Profile.Cards[lost].Amount, player.Profile.Cards[Squire].Level));
        Assert.DoesNotContain(lost, player.Profile.CurrentDeck.Cards);
        Assert.Equal(Const.DECK_SIZE, player.Profile.CurrentDeck.Cards.Distinct().Count());
        Assert.DoesNotContain(player.Data.DailyChallengesState.DailyChallenges, challenge => challenge.Id == lost);
        Assert.NotEqual(lost, player.Store.Products[CardsOfTheDay].ItemStates[0].Item);
        Assert.NotNull((await player.AskAsync(Slot(ChestSlotMessageTypes.Open, 0), DataMessageTypes.OpenChest)).ChestContents);
    }

    [Fact]
    public async Task Rewards_are_claimed_in_order_and_only_when_reached()
    {
        using var player = await ReturnWithAsync(account => account.Profile.RatingMax = 100);
        Assert.Equal(ErrorTypes.PreviousClaimPending, await ClaimAsync(1));
        var gold = player.Data.Gold;
        Assert.Equal(ErrorTypes.Success, await ClaimAsync(0));
        Assert.Equal(gold + 50, player.Data.Gold);
        Assert.Equal(ErrorTypes.AlreadyClaimed, await ClaimAsync(0));
        Assert.Equal(ErrorTypes.Success, await ClaimAsync(1));
        Assert.Equal(ErrorTypes.Success, await ClaimAsync(2));
        Assert.Equal(ErrorTypes.InvalidOperation, await ClaimAsync(3));
        Assert.Equal(2, player.Data.TrophyRoadState.LastReward);

        async Task<ErrorTypes> ClaimAsync(int reward) => (await player.AskAsync(
            Request(DataMessageTypes.TrophyRoadRequest, request => request.RewardRequest = new RewardRequest { Reward = reward, PickedElement = -1 }),
            DataMessageTypes.TrophyRoadResponse)).RewardResponse.Error;
    }

    [Fact]
    public async Task A_refused_request_changes_nothing_and_tells_the_true_state()
    {
        using var player = await ReturnWithAsync(account => account.Player.Gems = 5);
        var (data, profile) = (player.Data.Clone(), player.Profile.Clone());
        (DataMessage Request, DataMessageTypes Answer)[] claims =
        [
            (Buy(GoldPack, 1), DataMessageTypes.BuyItem),
            (Buy(12345, 2), DataMessageTypes.BuyItem),
            (Request(DataMessageTypes.UpgradeCard, request => request.UpgradeCard = new UpgradeCard { CardType = (int)CardTypes.Bats }), DataMessageTypes.UpdateData),
            (Request(DataMessageTypes.OpenChest, request => request.OpenChest = new OpenChest { Type = SilverChest }), DataMessageTypes.OpenChest),
            (Request(DataMessageTypes.SaveDecks, request => request.ProfileData = new ProfileData { Decks = { new Deck { Cards = { 63 } } } }), DataMessageTypes.UpdateData),
            (Request(DataMessageTypes.SaveDecks, request => request.ProfileData = new ProfileData { Decks = { new Deck { Cards = { Squire, Squire } } } }), DataMessageTypes.UpdateData),
            (Request(DataMessageTypes.SaveEmoteDeck, request => request.EmoteDeck = new IntList { Values = { 64 } }), DataMessageTypes.UpdateData),
            (Request(DataMessageTypes.ChangeTowerSkin, request => request.TowerSkin = 3), DataMessageTypes.UpdateData),
            (Request(DataMessageTypes.ChangeProfile, request => request.ProfileData = new ProfileData { Avatar = 40 }), DataMessageTypes.UpdateData),
            (Request(DataMessageTypes.ChangeName, request => request.ProfileData = new ProfileData { Name = "x" }), DataMessageTypes.UpdateData),
            (Request(DataMessageTypes.BuyTier), DataMessageTypes.UpdateData),
            (Request(DataMessageTypes.RankingAward, request => request.Season = new Season { SeasonNumber = 1 }), DataMessageTypes.UpdateData),
            (Request(DataMessageTypes.DailyChallenges, request => request.DailyChallenge = data.DailyChallengesState.DailyChallenges[0].Id), DataMessageTypes.DailyChallengesResponse),
        ];
        foreach (var (request, type) in claims)
        {
            var answer = await player.AskAsync(request, type);
            Assert.Equal(data, answer.PlayerData);
            Assert.Equal(profile, answer.ProfileData);
            Assert.Null(answer.ChestContents);
        }
    }

    [Fact]
    public async Task Riches_open_nothing_before_its_time()
    {
        using var player = await ReturnWithAsync(account =>
        {
            account.Player.Gems = 10_000;
            account.Player.LastChangeName = account.Player.RegisterDate;
            account.Season.TotalCrowns = 1000;
        });
        await player.AskAsync(Request(DataMessageTypes.BuyTier), DataMessageTypes.UpdateData);
        await player.AskAsync(Request(DataMessageTypes.ChangeName, request => request.ProfileData = new ProfileData { Name = "Willow" }), DataMessageTypes.UpdateData);
        var claim = Request(DataMessageTypes.SeasonPassRequest, request => request.RewardRequest = new RewardRequest { PickedElement = -1 });
        Assert.Equal(ErrorTypes.InvalidOperation, (await player.AskAsync(claim, DataMessageTypes.SeasonPassResponse)).RewardResponse.Error);
        Assert.Equal((10_000, "Robin"), (player.Data.Gems, player.Profile.Name));
    }

    [Fact]
    public async Task A_new_day_brings_chests_challenges_and_offers()
    {
        const int giftOfTheDay = 201;
        using var player = await Player.SignUpAsync(place);
        Assert.Equal(BuyItem.Types.ResponseTypes.Valid, (await player.AskAsync(Buy(giftOfTheDay, 1), DataMessageTypes.BuyItem)).BuyItem.Response);
        Assert.Equal(BuyItem.Types.ResponseTypes.Failed, (await player.AskAsync(Buy(giftOfTheDay, 2), DataMessageTypes.BuyItem)).BuyItem.Response);

        place.Server.Execute("clock 86400");
        var old = player.Data.NextDayCycleTime;
        var day = await player.AskAsync(Request(DataMessageTypes.DayCycle), DataMessageTypes.DayCycle);
        Assert.Equal(0, day.StoreState.Products[giftOfTheDay].BoughtAmount);
        Assert.Equal(old + 86400, player.Data.NextDayCycleTime);
        Assert.Equal(Const.MAX_FREE_CHESTS, player.Data.FreeChestAmount);

        // The next one takes its time, however long they have waited.
        await player.AskAsync(Request(DataMessageTypes.OpenChest, request => request.OpenChest = new OpenChest { Type = ChestData.FreeChest }), DataMessageTypes.OpenChest);
        await player.AskAsync(Request(DataMessageTypes.DayCycle), DataMessageTypes.DayCycle);
        Assert.Equal(Const.MAX_FREE_CHESTS - 1, player.Data.FreeChestAmount);
    }

    [Fact]
    public async Task Nobody_buys_an_offer_unseen()
    {
        using var player = await ReturnWithAsync(account => account.Player.Gold = 10000);
        place.Server.Execute("clock 86400");

        // On its way while the day began: for yesterday's cards.
        var late = await player.AskAsync(Buy(CardsOfTheDay, 1), DataMessageTypes.BuyItem);
        Assert.Equal((BuyItem.Types.ResponseTypes.Failed, 10000), (late.BuyItem.Response, player.Data.Gold));
        Assert.Equal(BuyItem.Types.ResponseTypes.Valid, (await player.AskAsync(Buy(CardsOfTheDay, 2), DataMessageTypes.BuyItem)).BuyItem.Response);
    }

    [Fact]
    public async Task Weeks_end_also_for_those_who_play_every_day()
    {
        using var player = await ReturnWithAsync(account => account.Profile.WeekDonations = 9);
        for (var day = 0; day < 7; day++)
        {
            place.Server.Execute("clock 86400");
            await player.AskAsync(Request(DataMessageTypes.DayCycle), DataMessageTypes.DayCycle);
        }

        Assert.Equal(0, player.Profile.WeekDonations);
    }

    [Fact]
    public async Task A_clock_that_is_set_right_holds_nothing_up()
    {
        using var player = await ReturnWithAsync(account =>
        {
            account.Player.Slots[1].Type = SilverChest;
            account.Profile.ClanJoinDate = uint.MaxValue;
        });
        place.Server.Execute("clock 8640000");
        await player.AskAsync(Slot(ChestSlotMessageTypes.StartUnlocking, 1), DataMessageTypes.UpdateData);
        place.Server.Execute("clock -8640000");
        await player.AskAsync(Request(DataMessageTypes.DayCycle), DataMessageTypes.DayCycle);

        var now = Const.DateTimeToSeconds(place.Clock.GetUtcNow().UtcDateTime);
        Assert.InRange(player.Data.NextDayCycleTime, now + 1, now + 86400);
        Assert.InRange(player.Data.FreeChestNextTime, 0u, now);
        Assert.InRange(player.Data.Slots[1].StartedOpening, 1u, now);
        Assert.InRange(player.Profile.ClanJoinDate, 1u, now);
    }

    [Fact]
    public async Task The_first_to_come_after_a_season_gets_no_better_place()
    {
        using var first = await ReturnWithAsync(account => account.Profile.Rating = 9000);
        using var second = await ReturnWithAsync(account => account.Profile.Rating = 8000);
        first.Dispose();
        place.Server.Execute("season");
        await second.AskAsync(Request(DataMessageTypes.DayCycle), DataMessageTypes.DayCycle);

        var gems = second.Data.Gems;
        var claim = Request(DataMessageTypes.RankingAward, request => request.Season = new Season { SeasonNumber = second.Season.SeasonNumber - 1 });
        await second.AskAsync(claim, DataMessageTypes.UpdateData);
        await second.AskAsync(claim, DataMessageTypes.UpdateData);
        Assert.Equal(gems + 300, second.Data.Gems);
    }

    [Fact]
    public async Task Every_season_has_other_winners()
    {
        using var player = await Player.SignUpAsync(place);
        var winners = new List<Guid[]>();
        for (var season = 0; season < 3; season++)
        {
            place.Server.Execute($"clock {31 * 86400}");
            place.Clock.Advance(TimeSpan.FromSeconds(5));
            var ranking = (await player.AskAsync(Request(DataMessageTypes.HistoryRanking), DataMessageTypes.HistoryRanking)).Ranking;
            winners.Add([.. ranking.Results.Players.Take(5).Select(rank => (Guid)rank.PlayerId)]);

            // Nobody's best season is worse than the last, and ten days don't bring back what its end has taken.
            foreach (var winner in winners[^1])
            {
                var profile = await LookAtAsync(winner);
                Assert.InRange(profile.RatingPreviousSeason, 1, profile.RatingMax);
                Assert.InRange(profile.RatingMaxCurrentSeason, profile.Rating, profile.RatingPreviousSeason - 1);
            }
        }

        Assert.NotEqual(winners[0], winners[1]);
        Assert.NotEqual(winners[1], winners[2]);

        // By its last days, this one may be somebody's best.
        place.Server.Execute($"clock {18 * 86400}");
        place.Clock.Advance(TimeSpan.FromSeconds(5));
        foreach (var winner in winners.SelectMany(static best => best))
        {
            var profile = await LookAtAsync(winner);
            Assert.InRange(profile.RatingMaxCurrentSeason, profile.Rating, profile.RatingMax);
        }

        async Task<ProfileData> LookAtAsync(Guid id) =>
            (await player.AskAsync(Request(DataMessageTypes.ProfileData, request => request.ProfileData = new ProfileData { PlayerId = id }), DataMessageTypes.ProfileData)).ProfileData;
    }

    /// <summary>The bank belongs to the pass; what already waits in it is the player's.</summary>
    [Theory]
    [InlineData(true, 750)]
    [InlineData(false, 50)]
    public async Task A_season_ends_with_a_bank_to_claim_and_fewer_trophies(bool hasPass, int bank)
    {
        using var player = await ReturnWithAsync(account =>
        {
            account.Profile.PassSeasonNumber = hasPass ? account.Season.SeasonNumber : 0;
            account.Profile.Rating = 3600;
            account.Season.BankGold = 700;
            account.Player.AvailableBankGold = 50;
            account.Season.Free.LastReward = 4;
        });
        var season = SeasonData.Current.SeasonNumber;

        place.Server.Execute("season");
        var news = (await player.HearAsync(DataMessageTypes.Event)).EventMessage;
        Assert.Equal(EventMessage.Types.EventMessageTypes.SeasonReset, news.Type);
        Assert.Equal((season + 1, -1, 0), (player.Season.SeasonNumber, player.Season.Free.LastReward, player.Season.BankGold));
        Assert.Equal((3600, 3100), (player.Profile.RatingPreviousSeason, player.Profile.Rating));
        Assert.Equal(new DateTime(2027, 1, 1), Const.SecondsToDateTime(SeasonData.Current.EndDate));

        var gold = player.Data.Gold;
        await player.AskAsync(Request(DataMessageTypes.ClaimAvailableBankGold), DataMessageTypes.UpdateData);
        Assert.Equal(gold + bank, player.Data.Gold);

        // News come again until they are acknowledged.
        using var again = await player.ReturnAsync(place);
        Assert.Equal(news, (await again.HearAsync(DataMessageTypes.Event)).EventMessage);
        again.Send(Request(DataMessageTypes.EventAck, request => request.EventId = news.Date));
        await again.AskAsync(Request(DataMessageTypes.Date), DataMessageTypes.Date);
        using var last = await again.ReturnAsync(place);
        while (await last.HearAnyAsync() is var message && message.Type != DataMessageTypes.OfflineEventSent)
            Assert.NotEqual(DataMessageTypes.Event, message.Type);
    }

    [Fact]
    public async Task Of_two_seasons_that_nobody_has_seen_only_the_new_one_is_told()
    {
        using var player = await Player.SignUpAsync(place);
        for (var i = 0; i < 2; i++)
        {
            place.Server.Execute("season");
            await player.HearAsync(DataMessageTypes.Event);
        }

        using var again = await player.ReturnAsync(place);
        Assert.Equal(SeasonData.Current.SeasonNumber, (await again.HearAsync(DataMessageTypes.Event)).EventMessage.SeasonNumber);
    }

    [Fact]
    public async Task Seasons_follow_the_calendar_whoever_plays()
    {
        using var player = await ReturnWithAsync(account => account.Profile.Rating = 3600);
        var season = player.Season.SeasonNumber;
        place.Server.Execute("clock 5184000");
        await player.AskAsync(Request(DataMessageTypes.DayCycle), DataMessageTypes.DayCycle);
        Assert.Equal((season + 2, 3100), (player.Season.SeasonNumber, player.Profile.Rating));
        Assert.Equal(new DateTime(2027, 2, 1), Const.SecondsToDateTime(SeasonData.Current.StartDate));

        // The clock was wrong. Once it is right, that season runs again, and costs nothing more.
        place.Restart();
        using var again = await player.ReturnAsync(place);
        Assert.Equal((season, 3100), (again.Season.SeasonNumber, again.Profile.Rating));
    }

    [Fact]
    public async Task A_season_begun_by_a_wrong_clock_is_taken_back()
    {
        using var player = await Player.SignUpAsync(place);
        var (season, begin) = (SeasonData.Current.SeasonNumber, SeasonData.Current.StartDate);
        foreach (var days in new[] { 100, -100 })
        {
            place.Server.Execute($"clock {days * 86400}");
            await player.AskAsync(Request(DataMessageTypes.DayCycle), DataMessageTypes.DayCycle);
        }

        Assert.Equal((season, season, begin), (player.Season.SeasonNumber, SeasonData.Current.SeasonNumber, SeasonData.Current.StartDate));
    }

    [Fact]
    public async Task A_machine_that_has_lost_the_time_ends_no_season_again()
    {
        place.Restart(() => place.Clock.Advance(TimeSpan.FromDays(60)));
        using var player = await ReturnWithAsync(account => account.Profile.Rating = 3600);
        var (season, now) = (player.Season.SeasonNumber, place.Clock.GetUtcNow());
        foreach (var time in new[] { DateTimeOffset.UnixEpoch, now })
        {
            place.Restart(() => place.Clock.AdjustTime(time));
            using var again = await player.ReturnAsync(place);
            Assert.Equal((season, 3600), (again.Season.SeasonNumber, again.Profile.Rating));
        }
    }

    /// <summary>Without having seen the news, which some clients never acknowledge.</summary>
    [Fact]
    public async Task A_press_as_the_season_ends_buys_nothing_of_the_next()
    {
        const int seasonPass = 801;
        using var player = await ReturnWithAsync(account => account.Player.Gems = 1000);
        place.Server.Execute("season");
        await player.AskAsync(Buy(seasonPass, 1), DataMessageTypes.BuyItem);
        await player.AskAsync(Request(DataMessageTypes.BuyTier), DataMessageTypes.UpdateData);
        Assert.Equal((1000, false), (player.Data.Gems, player.Profile.HasPass));

        place.Server.Execute("clock 30");
        await player.AskAsync(Buy(seasonPass, 2), DataMessageTypes.BuyItem);
        await player.AskAsync(Request(DataMessageTypes.BuyTier), DataMessageTypes.BuyTier);
        Assert.True(player.Profile.HasPass);
    }

    [Fact]
    public async Task A_season_ends_as_its_last_day_has_shown()
    {
        using var player = await Player.SignUpAsync(place);
        place.Server.Execute($"clock {21 * 86400}");
        place.Clock.Advance(TimeSpan.FromSeconds(1));
        var shown = (await PageAsync(player, 0)).Results.Players;
        place.Server.Execute("clock 86400");
        place.Clock.Advance(TimeSpan.FromSeconds(1));
        var ended = (await player.AskAsync(Request(DataMessageTypes.HistoryRanking), DataMessageTypes.HistoryRanking)).Ranking.Results.Players;
        Assert.Equal(shown.Select(static rank => (rank.Name, rank.Rating)), ended.Take(shown.Count).Select(static rank => (rank.Name, rank.Rating)));
    }

    [Fact]
    public async Task A_season_turns_while_the_server_runs()
    {
        using var player = await Player.SignUpAsync(place);
        // Eight tiers at once, and one a day: this is the tenth.
        Assert.Equal(16, player.Season.Free.Unlocked);
        var season = player.Season.SeasonNumber;
        place.Server.Execute($"clock {22 * 86400}");
        place.Clock.Advance(TimeSpan.FromSeconds(1));
        Assert.Equal(EventMessage.Types.EventMessageTypes.SeasonReset, (await player.HearAsync(DataMessageTypes.Event)).EventMessage.Type);
        Assert.Equal(season + 1, player.Season.SeasonNumber);

        // Nobody was here when this one ended, and yet the first one gets the right files.
        place.Server.Execute($"clock {31 * 86400}");
        using var stranger = await Player.ConnectAsync(place);
        var file = Request(DataMessageTypes.DataFile, request => request.DataFile = new DataFile { Id = SeasonData.ID });
        await stranger.AskAsync(Request(DataMessageTypes.DataVersion), DataMessageTypes.DataVersion);
        Assert.Equal(season + 2, SeasonData.Parser.ParseFrom((await stranger.AskAsync(file, DataMessageTypes.DataFile)).DataFile.Content).SeasonNumber);
    }

    [Theory]
    [InlineData(13, 3600, null)]
    [InlineData(14, 700, "14 days")]
    [InlineData(40, 700, "A new season is on")]
    [InlineData(40, 3600, "3600 trophies, and begin with 3100")]
    public async Task Whoever_comes_back_after_weeks_is_told_what_has_changed(int days, int trophies, string? expected)
    {
        using var player = await ReturnWithAsync(account => account.Profile.Rating = trophies);
        place.Server.Execute($"clock {days * 86400}");
        using var again = await player.ReturnAsync(place);
        using var last = await again.ReturnAsync(place);
        var letters = last.Welcome.Inbox.Messages.Where(message => message.Clan.Title == "Good to see you again!");
        if (expected == null)
            Assert.Empty(letters);
        else
            Assert.Contains(expected, Assert.Single(letters).Clan.Text, StringComparison.Ordinal);
    }

    [Fact]
    public async Task Crowns_beyond_the_last_tier_fill_the_bank_once_the_player_has_seen_it()
    {
        using var player = await ReturnWithAsync(account =>
        {
            account.Player.Gems = ConfigData.config.GemPerTier;
            account.Season.TotalCrowns = (SeasonData.Current.Tiers.Count * ConfigData.config.CrownsPerTier) - 1;
            account.Season.Free.Unlocked = 100;
        });
        await player.AskAsync(Request(DataMessageTypes.BuyTier), DataMessageTypes.Event);
        await player.HearAsync(DataMessageTypes.BuyTier);
        Assert.Equal((0, 0), (player.Data.Gems, player.Season.BankGold));

        using var again = await player.ReturnAsync(place);
        var news = (await again.HearAsync(DataMessageTypes.Event)).EventMessage;
        Assert.Equal(EventMessage.Types.EventMessageTypes.BankGoldAcquired, news.Type);
        await again.AskAsync(Request(DataMessageTypes.EventAck, request => request.EventId = news.Date), DataMessageTypes.UpdateData);
        Assert.Equal(ConfigData.config.BankGoldTier, again.Season.BankGold);
    }

    [Fact]
    public async Task A_finished_challenge_pays_once()
    {
        const int hundredGoldFromChests = 7;
        using var player = await ReturnWithAsync(account =>
        {
            account.Player.DayCycleStats.ChestGold = 100;
            account.Player.DailyChallengesState.DailyChallenges[0].Id = hundredGoldFromChests;
        });
        var claim = Request(DataMessageTypes.DailyChallenges, request => request.DailyChallenge = hundredGoldFromChests);
        var gems = player.Data.Gems;
        await player.AskAsync(claim, DataMessageTypes.DailyChallengesResponse);
        await player.AskAsync(claim, DataMessageTypes.DailyChallengesResponse);
        Assert.Equal(gems + 5, player.Data.Gems);
        Assert.True(player.Data.DailyChallengesState.DailyChallenges[0].Claimed);
    }

    [Fact]
    public async Task Rankings_hold_everybody_and_tell_who_has_moved()
    {
        using var weak = await Player.SignUpAsync(place, "Kim");
        place.Edit(weak.Id, account => account.Profile.Rating = 1);
        using var player = await ReturnWithAsync(account => account.Profile.Rating = 4000);
        using var last = await weak.ReturnAsync(place);
        var first = await PageAsync(last, 0);
        Assert.Equal(20, first.Results.Players.Count);
        Assert.Equal((last.Id, true), ((Guid)first.OwnPlayerRank.PlayerId, first.OwnPlayerRank.IsNew));
        Assert.InRange(first.OwnPlayerRank.Position, 101, 10_000);

        place.Server.Execute("clock 86400");
        var before = (await PageAsync(player, 0)).OwnPlayerRank;
        Assert.Equal((false, 0), (before.IsNew, before.Variation));
        place.Server.Execute("give Robin trophies 9000");
        var after = (await PageAsync(player, 3)).OwnPlayerRank;
        Assert.Equal((1, before.Position - 1), (after.Position, after.Variation));
        var beyond = await PageAsync(player, 999);
        Assert.Equal((999, 0), (beyond.Page, beyond.Results.Players.Count));
    }

    [Fact]
    public async Task A_command_makes_a_player_what_one_wants_to_see()
    {
        using var player = await Player.SignUpAsync(place, "Old Robin");
        var (gold, squires) = (player.Data.Gold, player.Profile.Cards[Squire].Amount);
        foreach (var present in new[] { "trophies 3120", "crowns 70", "gold 50", $"card {Squire} 30", $"chest {SilverChest}", "level 8", "tower 3", "pass" })
        {
            Assert.True(place.Server.Execute($"give old robin {present}"), present);
            await player.HearAsync(DataMessageTypes.UpdateData);
        }

        Assert.Equal((3120, 3120, 8, squires + 30), (player.Profile.Rating, player.Profile.RatingMax, player.Profile.Level, player.Profile.Cards[Squire].Amount));
        Assert.Equal((70, gold + 50, SilverChest), (player.Season.TotalCrowns, player.Data.Gold, player.Data.Slots[1].Type));
        Assert.True(player.Profile.HasPass);
        var neighbour = (await PageAsync(player, 0)).Results.Players[0].Name;
        foreach (var mistake in new[] { $"give {neighbour} pass", "give nobody gold 5", "give old robin card 999 5", "give old robin level 99", "give old robin gold", "give" })
            Assert.False(place.Server.Execute(mistake), mistake);
    }

    [Fact]
    public async Task Absurd_presents_keep_nobody_out()
    {
        // From an earlier version, which took any number.
        using var player = await ReturnWithAsync(static account =>
        {
            foreach (var card in account.Profile.Cards.Values)
                card.Amount = int.MaxValue;
        });
        foreach (var present in new[] { "gold", "gems", "crowns", "trophies", $"card {Squire}" })
        {
            for (var times = 0; times < 2; times++)
                Assert.True(place.Server.Execute($"give Robin {present} 2147483000"), present);
        }

        place.Server.Execute("season");
        using var again = await player.ReturnAsync(place);
        Assert.All([again.Data.Gold, again.Data.Gems, again.Profile.Rating, again.Profile.Cards[Squire].Amount], static amount => Assert.InRange(amount, 1_000_000, 100_000_000));
        using var other = await Player.SignUpAsync(place, "Willow");
        Assert.Equal("Willow", other.Profile.Name);
    }

    private static async Task<Ranking> PageAsync(Player player, int page) =>
        (await player.AskAsync(Request(DataMessageTypes.Ranking, request => request.Ranking = new Ranking { Page = page }), DataMessageTypes.Ranking)).Ranking;

    private static DataMessage Request(DataMessageTypes type, Action<DataMessage>? fill = null)
    {
        var request = new DataMessage { Type = type };
        fill?.Invoke(request);
        return request;
    }

    private static DataMessage Buy(int product, int transaction) =>
        Request(DataMessageTypes.BuyItem, request => request.BuyItem = new BuyItem { Id = product, TransactionId = transaction });

    private static DataMessage Slot(ChestSlotMessageTypes action, int slot) =>
        Request(DataMessageTypes.ChestSlot, request => request.ChestSlot = new ChestSlotMessage { Type = action, SlotNumber = slot });

    private async Task<Player> ReturnWithAsync(Action<Account> change)
    {
        using var player = await Player.SignUpAsync(place);
        place.Edit(player.Id, change);
        return await player.ReturnAsync(place);
    }
}
