using Google.Protobuf;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.Store;
using Simulation.Utils;
using static Simulation.Messages.ClanServiceMessage.Types;
using static Simulation.Messages.DataMessage.Types;
using static Simulation.Messages.ErrorMessage.Types;
using static Simulation.Messages.EventMessage.Types;

namespace Client.Tests.Services.Game;

public sealed class DispatchTests : IDisposable
{
    private readonly Player player = new();

    private static readonly Dictionary<string, (DataMessage Said, string Heard)> messages = new()
    {
        ["nothing new"] = (new(), ""),
        ["a season"] = (new() { Season = new() { SeasonNumber = 2 } }, "UpdateData"),
        ["a higher level"] = (new() { ProfileData = Profile(level: 5) }, "UpdateData PlayerLevelUp"),
        ["no match"] = (new() { Type = DataMessageTypes.MatchResponse }, "MatchResponse"),
        ["an empty chest"] = (new() { Type = DataMessageTypes.OpenChest }, "OpenChestContent"),
        ["an upgraded card"] = (new() { Type = DataMessageTypes.UpgradeCard, PlayerData = OwnData() }, "CardUpgraded UpdateData"),
        ["a purchase"] = (new() { Type = DataMessageTypes.BuyItem }, "BuyItemResult"),
        ["a new store day"] = (new() { Type = DataMessageTypes.DayCycle, StoreState = new(), PlayerData = OwnData() }, "UpdateData DayCycle"),
        ["a reward"] = (new() { Type = DataMessageTypes.SeasonPassResponse, RewardResponse = new(), PlayerData = OwnData(), ChestContents = new() }, "UpdateData OpenChestContent"),
        ["a claimed reward"] = (new() { Type = DataMessageTypes.SeasonPassResponse, RewardResponse = new() { Error = RewardResponse.Types.ErrorTypes.AlreadyClaimed }, PlayerData = OwnData() }, ""),
        ["a done challenge"] = (new() { Type = DataMessageTypes.DailyChallengesResponse, StoreState = new() }, "StoreStateUpdate DailyChallengesResponse"),
        ["a bought tier"] = (new() { Type = DataMessageTypes.BuyTier, Season = new() }, "TierUnlocked UpdateData"),
        ["a new clan"] = (new() { Type = DataMessageTypes.ClanCreate, ClanMessage = new() { ClanData = new(), ClanEvents = new() }, PlayerData = OwnData() }, "UpdateData RefreshSocial FullChat"),
        ["a refused clan"] = (new() { Type = DataMessageTypes.ClanCreate, ClanMessage = new() { Error = new() { ErrorCode = ErrorTypes.ClanCreateNotEnoughResources } } }, "ShowError"),
        ["gold in the bank"] = (Event(EventMessageTypes.BankGoldAcquired), "UpdateData BankGoldAcquired"),
        ["an invalid referral"] = (new() { Type = DataMessageTypes.Event, EventMessage = new() { Referral = new() { IsReferred = true } } }, ""),
        ["another's clan profile"] = (Clan(ClanMessageTypes.ClanProfile), "ShowClanProfile"),
        ["a member who left"] = (Clan(ClanMessageTypes.Leave, target: Player.Other), "ClanPlayerLeft RefreshClan Chat"),
        ["a stranger who left"] = (Clan(ClanMessageTypes.Leave, target: Guid.Parse("00000000-0000-0000-0000-000000000001")), ""),
        ["expelled"] = (Clan(ClanMessageTypes.Expelled, target: Player.Id), "UpdateData OnMenuBlockStateChange RefreshSocial RefreshClan"),
        ["a new member"] = (Clan(ClanMessageTypes.Join, target: Guid.Parse("00000000-0000-0000-0000-000000000001")), "RefreshClan Chat"),
        ["promoted by a stranger"] = (Clan(ClanMessageTypes.Promote, target: Player.Id), "PlayerUpdatedClanMemberType"),
        ["promoted"] = (Clan(ClanMessageTypes.Promote, target: Player.Id, actor: Player.Other), "PlayerUpdatedClanMemberType RefreshClan Chat"),
        ["another's card request"] = (With(Clan(ClanMessageTypes.CardRequest), message => message.PlayerData = new() { PlayerId = Player.Other }), "Chat"),
        ["no such clan to join"] = (Refused(ClanMessageTypes.RequestJoin, ErrorTypes.ClanDoesNotExist), "ShowError ShowError"),
        ["no such clan to show"] = (Refused(ClanMessageTypes.ClanProfile, ErrorTypes.ClanDoesNotExist), "ShowError ShowClanProfile"),
        ["a clan that filled up"] = (Refused(ClanMessageTypes.AcceptJoin, ErrorTypes.ClanIsFull), "ShowError ResponseJoinRequest"),
        ["an invitation on its way"] = (Clan(ClanMessageTypes.Invite), "ClanLetterSent"),
        ["a gift that is gone"] = (Refused(ClanMessageTypes.ClaimSeasonPassReward, ErrorTypes.InvalidOperation), "ShowError"),
        ["a refusal without words"] = (Refused(ClanMessageTypes.Leave, ErrorTypes.InvitesFull), ""),
    };

    public static TheoryData<string> Messages => [.. messages.Keys];

    [Theory]
    [MemberData(nameof(Messages))]
    public void The_screens_hear_what_the_server_says(string name)
    {
        player.LogIn();

        Assert.Equal(messages[name].Heard, player.News(messages[name].Said));
    }

    [Fact]
    public void Whoever_plays_elsewhere_hears_only_that()
    {
        player.LogIn();
        Player.Game.OnDisconnect += static () => MessageManager.SendMessage(MessageTypes.CannotConnectToServer);

        player.Server.Send(new DataMessage { PlaysElsewhere = true });
        player.Services.Until(MessageTypes.PlaysElsewhere);
        player.Services.Settle();

        Assert.Equal("PlaysElsewhere", player.Services.News());
    }

    [Fact]
    public void Only_unforeseen_messages_are_called_unexpected()
    {
        player.LogIn();

        player.News(new DataMessage { Type = DataMessageTypes.RevokeGdpr });
        player.News(new DataMessage { Type = (DataMessageTypes)16 });

        Assert.Equal(["RevokeGDPR", "16"], player.Services.Errors.Select(error =>
            error.Replace("[NetworkGameService] [OnMessageReceived] Unexpected message error Message Type: ", "")));
    }

    [Fact]
    public void State_is_replaced_whole_and_only_by_what_came()
    {
        player.LogIn();
        var store = Player.Game.StoreState;

        player.News(new DataMessage { Type = DataMessageTypes.BuyItem, PlayerData = new PlayerData { PlayerId = Player.Id, Gems = 7 } });
        Assert.Equal((7, 0, "Robin"), (Player.Game.PlayerData.Gems, Player.Game.PlayerData.Gold, Player.Game.ProfileData.Name));
        Assert.Same(store, Player.Game.StoreState);

        // A message that can't be handled doesn't stop the next one.
        player.News(new DataMessage { Type = DataMessageTypes.FriendlyMatch });
        foreach (var type in new[] { DataMessageTypes.StoreState, DataMessageTypes.DayCycle })
        {
            player.News(new DataMessage { Type = type, StoreState = new StoreState() });
            Assert.NotSame(store, Player.Game.StoreState);
            store = Player.Game.StoreState;
        }

        // The clan's window may be open still.
        var clan = Player.Game.ClanData!;
        player.News(Clan(ClanMessageTypes.Expelled, target: Player.Id));
        Assert.Null(Player.Game.ClanData);
        Assert.Equal("Kim", Assert.Single(clan.Members).Profile.Name);
    }

    [Fact]
    public void A_server_whose_clock_runs_ahead_makes_no_chest_take_longer()
    {
        player.LogIn();
        var now = Const.DateTimeToSeconds(Player.Game.Date);

        player.News(new DataMessage { PlayerData = new() { PlayerId = Player.Id, Slots = { new ChestSlot { Type = 2, StartedOpening = now + 240 }, new ChestSlot { Type = 3, StartedOpening = now - 60 } } } });

        Assert.Equal([now, now - 60], Player.Game.PlayerData.Slots.Select(static slot => slot.StartedOpening));
    }

    [Fact]
    public void A_chest_knows_which_cards_are_new()
    {
        player.LogIn();

        foreach (var expected in new int[][] { [8], [] })
        {
            player.News(new DataMessage
            {
                Type = DataMessageTypes.OpenChest,
                ProfileData = new ProfileData { PlayerId = Player.Id, Cards = { [7] = new Card(), [8] = new Card() } },
                ChestContents = new ChestContents { Cards = { new Card { Type = 7 }, new Card { Type = 8 } } },
            });
            Assert.Equal(expected, player.Services.Payload<ChestContents>(MessageTypes.OpenChestContent).Discovered);
        }
    }

    [Theory]
    [InlineData(0, "UpdateData")]
    [InlineData(1, "CardUpgraded UpdateData")]
    public void Only_a_card_that_has_become_better_is_celebrated(int levels, string heard)
    {
        LogInWithCard();
        var card = Player.Game.ProfileData.Cards[7].Clone();
        Player.Game.UpgradeCard(card.Type, exchangeGemPerGold: true);
        player.Services.News();
        card.Level += levels;

        var answered = new ProfileData { PlayerId = Player.Id, Cards = { [card.Type] = card } };
        Assert.Equal(heard, player.News(new DataMessage { Type = DataMessageTypes.UpgradeCard, ProfileData = answered }));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void States_from_before_an_upgrade_take_nothing_back_unless_it_is_refused(bool isRefused)
    {
        LogInWithCard();
        var (before, level, gold) = (State(), 1, 1000);
        Player.Game.UpgradeCard(7, exchangeGemPerGold: false);

        player.News(before);
        player.News(new DataMessage { PlayerData = before.PlayerData.Clone() });
        Assert.Equal((level + 1, gold - 5, 4), Shown());

        // The refusal itself looks like those. What tells it apart is the answer to the next question.
        Assert.Equal([DataMessageTypes.UpgradeCard, DataMessageTypes.Date], [player.Request().Type, player.Request().Type]);
        Assert.True(player.Server.IsSilent);
        if (!isRefused)
            Assert.Equal("CardUpgraded UpdateData", player.News(State(DataMessageTypes.UpgradeCard)));
        player.News(new DataMessage { Type = DataMessageTypes.Date, Date = Const.DateTimeToMilliseconds(Player.Game.Date) });
        Assert.Equal(isRefused ? (level, gold, 0) : (level + 1, gold - 5, 4), Shown());

        static (int Level, int Gold, int Experience) Shown() =>
            (Player.Game.ProfileData.Cards[7].Level, Player.Game.PlayerData.Gold, Player.Game.ProfileData.Experience);
        static DataMessage State(DataMessageTypes type = DataMessageTypes.UpdateData) =>
            new() { Type = type, PlayerData = Player.Game.PlayerData.Clone(), ProfileData = Player.Game.ProfileData.Clone() };
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void States_from_before_a_chest_was_begun_close_it_only_if_that_is_refused(bool isRefused)
    {
        player.LogIn();
        var before = new DataMessage { PlayerData = Player.Game.PlayerData.Clone() };
        Player.Game.UnlockChest(1);
        var begun = Player.Game.PlayerData.Slots[1].StartedOpening;

        player.News(before);
        Assert.Equal(begun, Player.Game.PlayerData.Slots[1].StartedOpening);

        Assert.Equal([DataMessageTypes.ChestSlot, DataMessageTypes.Date], [player.Request().Type, player.Request().Type]);
        if (!isRefused)
            player.News(new DataMessage { PlayerData = Player.Game.PlayerData.Clone() });
        player.News(new DataMessage { Type = DataMessageTypes.Date, Date = Const.DateTimeToMilliseconds(Player.Game.Date) });
        Assert.Equal(isRefused ? 0 : begun, Player.Game.PlayerData.Slots[1].StartedOpening);
    }

    [Fact]
    public void An_answer_that_was_long_on_its_way_sets_no_clock_back()
    {
        player.LogIn();
        var now = Player.Game.Date;
        player.News(new DataMessage { Type = DataMessageTypes.Date, Date = Const.DateTimeToMilliseconds(now.AddSeconds(-3)) });
        Assert.Equal(now, Player.Game.Date);
    }

    [Fact]
    public void Only_the_profile_that_was_asked_for_last_is_shown()
    {
        player.LogIn();
        var another = Guid.Parse("00000000-0000-0000-0000-000000000001");
        Player.Game.ShowPlayerProfile(Player.Other);
        Player.Game.ShowPlayerProfile(another);
        player.Services.News();

        Assert.Equal("", player.News(Of(Player.Other)));
        Assert.Equal("ShowPlayerProfile", player.News(Of(another)));

        Player.Game.ShowClanProfile(Player.Other);
        Player.Game.ShowClanProfile(another);
        player.Services.News();
        Assert.Equal("", player.News(ClanOf(Player.Other)));
        Assert.Equal("ShowClanProfile", player.News(ClanOf(another)));

        static DataMessage ClanOf(Guid id) => With(Clan(ClanMessageTypes.ClanProfile), message => message.ClanMessage.ClanData = new() { ClanId = id });
        static DataMessage Of(Guid id) => new() { Type = DataMessageTypes.ProfileData, ProfileData = new() { PlayerId = id } };
    }

    [Theory]
    [InlineData(EventMessageTypes.Donation)]
    [InlineData(EventMessageTypes.SeasonReset)]
    [InlineData(EventMessageTypes.TierUnlocked)]
    public void News_are_left_to_the_screens_to_acknowledge(EventMessageTypes type)
    {
        player.LogIn();

        player.News(Event(type));
        Player.Game.GetDayCycle();

        var next = player.Request();
        Assert.Equal(DataMessageTypes.DayCycle, next.Type);
    }

    public void Dispose() => player.Dispose();

    /// <summary>The player's only card can be made better.</summary>
    private void LogInWithCard()
    {
        CardData.Load(new CardCollection { Version = 1, Data = { [7] = new CardData { Type = 7 } } }.ToByteArray());
        RarityData.Load(new RarityCollection { Version = 1, Data = { [0] = new RarityData { MaxLevel = 3, UpgradeCost = { 0, 5 }, ExperienceGain = { 0, 4 } } } }.ToByteArray());
        player.LogIn();
    }

    private static PlayerData OwnData() => new() { PlayerId = Player.Id };

    private static ProfileData Profile(int level) => new() { PlayerId = Player.Id, Level = level };

    private static DataMessage Event(EventMessageTypes type) => new()
    {
        Type = DataMessageTypes.Event,
        EventMessage = new EventMessage { Type = type, Date = 77, Donation = new EventDonation() },
        PlayerData = OwnData(),
    };

    private static DataMessage Clan(ClanMessageTypes type, Guid target = default, Guid actor = default) => new()
    {
        Type = DataMessageTypes.Clan,
        ClanMessage = new ClanServiceMessage
        {
            Type = type,
            PlayerId = actor,
            TargetMember = target,
            ProfileData = new ProfileData { PlayerId = target },
            Error = new ErrorMessage(),
        },
    };

    private static DataMessage Refused(ClanMessageTypes type, ErrorTypes error) =>
        With(Clan(type), message => message.ClanMessage.Error.ErrorCode = error);

    private static DataMessage With(DataMessage message, Action<DataMessage> change)
    {
        change(message);
        return message;
    }
}
