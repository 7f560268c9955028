using OrvClient.Services.Game;
using Simulation.Messages;
using Simulation.Store;
using static Simulation.Messages.DataMessage.Types;

namespace Client.Tests.Services.Game;

public sealed class RequestTests : IDisposable
{
    private const int Friendly = 2;

    private readonly Player player = new();

    /// <summary>What a player does, what the screens hear at once, and what goes to the server.</summary>
    private static readonly Dictionary<string, (Action<IGameService> Do, string Heard, DataMessage? Sent)> requests = new()
    {
        ["enqueue a chest"] = (game => game.EnqueueChestSlot(1), "", ChestSlot(ChestSlotMessage.Types.ChestSlotMessageTypes.Enqueue, 1)),
        ["unlock a chest"] = (game => game.UnlockChest(1), "UnlockChest", ChestSlot(ChestSlotMessage.Types.ChestSlotMessageTypes.StartUnlocking, 1)),
        ["open a chest"] = (game => game.OpenChestSlot(1, payToOpen: false), "ShowOpenChest AnalyticsOpenChest", ChestSlot(ChestSlotMessage.Types.ChestSlotMessageTypes.Open, 1)),
        ["pay for a chest"] = (game => game.OpenChestSlot(1, payToOpen: true), "ShowOpenChest AnalyticsOpenChest", ChestSlot(ChestSlotMessage.Types.ChestSlotMessageTypes.OpenWithGems, 1)),
        ["open a free chest"] = (game => game.OpenChest(1), "ShowOpenChest AnalyticsOpenChest", new() { Type = DataMessageTypes.OpenChest, OpenChest = new() { Type = 1 } }),
        ["look for a match"] = (game => game.MatchRequest(new() { MatchType = 3 }), "MatchRequest", new() { Type = DataMessageTypes.MatchRequest, MatchRequest = new() { MatchType = 3 } }),
        ["stop looking"] = (game => game.MatchRequestCancel(), "MatchRequestCancel", new() { Type = DataMessageTypes.MatchRequestCancel }),
        ["buy"] = (game => game.BuyItem(new StoreState.Types.StoreProductState { Type = 8 }, 5, true), "AnalyticsBuyItem", new() { Type = DataMessageTypes.BuyItem, BuyItem = new() { Id = 8, TransactionId = 5, ExchangeGemPerGold = true } }),
        ["upgrade what isn't there"] = (game => game.UpgradeCard(99, true), "", null),
        ["save decks"] = (game => game.SaveDecks(0, [new Deck { Cards = { 9 } }]), "SaveDecks", new() { Type = DataMessageTypes.SaveDecks, ProfileData = new() { Decks = { new Deck { Cards = { 9 } } } } }),
        ["choose a deck past the last"] = (game => game.SaveDecks(1, [new Deck()]), "", null),
        ["save emotes"] = (game => game.SaveEmoteDeck([4, 2]), "", new() { Type = DataMessageTypes.SaveEmoteDeck, EmoteDeck = new() { Values = { 4, 2 } } }),
        ["choose an avatar"] = (game => game.ChangeProfile(5, 9), "", new() { Type = DataMessageTypes.ChangeProfile, ProfileData = new() { TeamColor = 5, Avatar = 9 } }),
        ["keep the avatar"] = (game => game.ChangeProfile(5, 4), "", null),
        ["look at another player"] = (game => game.ShowPlayerProfile(Player.Other), "LoadingPlayerProfile", new() { Type = DataMessageTypes.ProfileData, ProfileData = new() { PlayerId = Player.Other } }),
        ["look at oneself"] = (game => game.ShowPlayerProfile(Player.Id), "LoadingPlayerProfile ShowPlayerProfile", null),
        ["last season's winners"] = (game => game.GetSeasonWinners(), "", new() { Type = DataMessageTypes.HistoryRanking, Season = new() { SeasonNumber = 1 } }),
        ["claim last season's award"] = (game => game.ReclaimSeasonWinnerAward(1), "", new() { Type = DataMessageTypes.RankingAward, Season = new() { SeasonNumber = 1 } }),
        ["claim an older award"] = (game => game.ReclaimSeasonWinnerAward(0), "", null),
        ["claim a done challenge"] = (game => game.RewardDeilyChallege(new() { Id = 6, Active = true, Completed = true }), "", new() { Type = DataMessageTypes.DailyChallenges, DailyChallenge = 6 }),
        ["claim an open challenge"] = (game => game.RewardDeilyChallege(new() { Id = 6, Active = true }), "", null),
        ["claim a pass reward"] = (game => game.ClaimSeasonReward(true, 3, 0, -1), "", new() { Type = DataMessageTypes.SeasonPassRequest, RewardRequest = new() { Reward = 3, PickedElement = -1 } }),
        ["rate the game"] = (game => game.SendRateUsState(OrvClient.RateUsTypes.NoRate), "", new() { Type = DataMessageTypes.RateUs }),
        ["take a reward for no rating"] = (game => game.SendRateUsState(OrvClient.RateUsTypes.NoReward), "", null),
        ["challenge the clan"] = (game => game.RequestFriendlyMatch(), "", new() { Type = DataMessageTypes.FriendlyMatch, FriendlyMatchMessage = new() { FriendlyMatchRequest = new() { MatchType = Friendly } } }),
        ["found a clan with a short name"] = (game => game.CreateClan(new ClanData { Name = " ab " }), "", null),
        ["look at a clan"] = (game => game.ShowClanProfile(Player.Other), "LoadingClanProfile", Clan(new() { Type = ClanServiceMessage.Types.ClanMessageTypes.ClanProfile, ClanId = Player.Other })),
        ["expel a member"] = (game => game.ClanExpellMember(Player.Other, "sorry"), "", Clan(new() { Type = ClanServiceMessage.Types.ClanMessageTypes.Demote, TargetMember = Player.Other, Text = "sorry" })),
        ["talk in the clan"] = (game => game.SendChat(new() { Text = "Hello!" }), "SendChat", Clan(new() { Type = ClanServiceMessage.Types.ClanMessageTypes.Chat, Chat = new() { Text = "Hello!" } })),
        ["donate a card"] = (game => game.ClanDonateCard(Player.Other, 7), "", Clan(new() { Type = ClanServiceMessage.Types.ClanMessageTypes.CardDonation, TargetMember = Player.Other, CardDonation = new() { CardType = 7 } })),
        ["donate what isn't there"] = (game => game.ClanDonateCard(Player.Other, 8), "", null),
    };

    public static TheoryData<string> Requests => [.. requests.Keys];

    [Theory]
    [MemberData(nameof(Requests))]
    public void A_request_is_told_at_once_and_sent(string name)
    {
        var (act, heard, sent) = requests[name];
        player.LogIn();

        act(Player.Game);
        Player.Game.GetDayCycle();

        if (sent != null)
            Assert.Equal(sent, player.Request());
        Assert.Equal(DataMessageTypes.DayCycle, player.Request().Type);
        Assert.Equal(heard, player.Services.News());
    }

    [Fact]
    public void Some_outcomes_show_before_the_server_answers()
    {
        player.LogIn();

        Player.Game.UnlockChest(0);
        Player.Game.SaveDecks(0, Player.Game.ProfileData.Decks);
        Player.Game.SendChangeName("Robyn");
        Player.Game.SendChangeName("Robyn");

        Assert.True(Player.Game.PlayerData.Slots[0].StartedOpening > 0);
        Assert.Equal([1, 2], Player.Game.ProfileData.Decks.Single().Cards);
        Assert.Equal(("Robyn", 100), (Player.Game.ProfileData.Name, Player.Game.PlayerData.Gems));
        Assert.Equal([1, 2], new[] { Player.Game.GetTransactionId, Player.Game.GetTransactionId });
        Player.Game.SaveDecks(1, [new Deck(), new Deck()]);
        Assert.Equal(1, Player.Game.ProfileData.ActiveDeck);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Own_decks_and_emotes_outlast_states_from_before_them(bool accepted)
    {
        player.LogIn();
        Player.Game.SaveDecks(0, [new Deck { Cards = { 9 } }]);
        Player.Game.SaveEmoteDeck([4, 2]);

        player.News(State(1, 3));
        Assert.Equal((9, 4), Arranged());

        if (accepted)
        {
            player.News(State(9, 4, 2));
            player.News(State(5, 6));
            Assert.Equal((5, 6), Arranged());
            return;
        }

        // The server holds to what it said.
        player.Services.News();
        player.Services.Time.Advance(TimeSpan.FromSeconds(5));
        player.Services.Until(OrvClient.MessageSystem.Messages.MessageTypes.UpdateData);
        Assert.Equal((1, 3), Arranged());

        static (int Card, int Emote) Arranged() => (Player.Game.ProfileData.Decks[0].Cards[0], Player.Game.PlayerData.EmoteDeck[0]);
        static DataMessage State(int card, params int[] emotes) => new()
        {
            PlayerData = new() { PlayerId = Player.Id, EmoteDeck = { emotes } },
            ProfileData = new() { PlayerId = Player.Id, Decks = { new Deck { Cards = { card } } } },
        };
    }

    [Fact]
    public void Own_looks_and_name_outlast_states_from_before_them()
    {
        player.LogIn();
        Player.Game.ChangeProfile(1, 2);
        Player.Game.ChangeTowerSkin(3);
        Player.Game.SendChangeName("Robyn");

        player.News(new DataMessage { PlayerData = new() { PlayerId = Player.Id }, ProfileData = new() { PlayerId = Player.Id, TeamColor = 5, Avatar = 4, Name = "Robin" } });

        Assert.Equal((1, 2, 3), (Player.Game.ProfileData.TeamColor, Player.Game.ProfileData.Avatar, Player.Game.PlayerData.TowerSkin));
        // The former looks are a change again.
        Player.Game.ChangeProfile(5, 4);
        // No answer tells a new name, so the whole state is asked for.
        Assert.Equal(
            [DataMessageTypes.ChangeProfile, DataMessageTypes.ChangeTowerSkin, DataMessageTypes.ChangeName, DataMessageTypes.DayCycle, DataMessageTypes.ChangeProfile],
            Enumerable.Range(0, 5).Select(_ => player.Request().Type));
    }

    [Fact]
    public void The_new_day_is_asked_for_once_and_again_after_a_pause()
    {
        player.LogIn();
        Player.Game.GetDayCycle();
        Player.Game.GetDayCycle();
        Assert.Equal(DataMessageTypes.DayCycle, player.Request().Type);

        // The server's day isn't over yet: the countdown ends at once again.
        player.News(new DataMessage { Type = DataMessageTypes.DayCycle });
        Player.Game.GetDayCycle();
        player.Services.Settle();
        Assert.True(player.Server.IsSilent);

        player.Services.Time.Advance(TimeSpan.FromSeconds(10));
        Assert.Equal(DataMessageTypes.DayCycle, player.Request().Type);
    }

    [Fact]
    public void A_day_that_begins_with_another_answer_gets_its_store()
    {
        player.LogIn(static reply => reply.PlayerData.NextDayCycleTime = 1);
        player.News(Day(DataMessageTypes.BuyItem, 2, new()));
        player.Services.Settle();
        Assert.True(player.Server.IsSilent);

        player.News(Day(DataMessageTypes.UpdateData, 3));
        Assert.Equal(DataMessageTypes.DayCycle, player.Request().Type);

        // The server's disk is full.
        player.News(Day(DataMessageTypes.DayCycle, 3));
        player.Services.Time.Advance(TimeSpan.FromSeconds(10));
        Assert.Equal(DataMessageTypes.DayCycle, player.Request().Type);

        static DataMessage Day(DataMessageTypes type, uint end, Simulation.Store.StoreState? store = null) =>
            new() { Type = type, PlayerData = new() { PlayerId = Player.Id, NextDayCycleTime = end }, StoreState = store };
    }

    [Fact]
    public void Last_words_reach_the_server_before_the_game_quits()
    {
        player.LogIn();

        Player.Game.RevokeGDPR();

        // The server has acknowledged it: it waits there, although nobody stepped the main thread.
        Assert.False(player.Server.IsSilent);
        Assert.Equal(DataMessageTypes.RevokeGdpr, player.Request().Type);
        OrvClient.Services.ServiceProvider.userHistory.Save();
        Assert.Empty(Directory.GetFiles(player.Services.Folder));
    }

    public void Dispose() => player.Dispose();

    private static DataMessage ChestSlot(ChestSlotMessage.Types.ChestSlotMessageTypes type, int slot) =>
        new() { Type = DataMessageTypes.ChestSlot, ChestSlot = new() { Type = type, SlotNumber = slot } };

    private static DataMessage Clan(ClanServiceMessage message) => new() { Type = DataMessageTypes.Clan, ClanMessage = message };
}
