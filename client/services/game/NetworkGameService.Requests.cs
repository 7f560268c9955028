using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services.Battle;
using OrvClient.Utils;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.ChestSlotMessage.Types;
using static Simulation.Messages.DataMessage.Types;
using static Simulation.Messages.FriendlyMatchMessage.Types;
using static Simulation.Messages.FriendlyMatchRequest.Types;
using static Simulation.Messages.FriendlyMatchResponse.Types;
using static Simulation.Messages.Ranking.Types;
using static Simulation.Store.StoreState.Types;

namespace OrvClient.Services.Game;

/// <summary>
/// What a player asks of the server. A request may show its outcome at once in the held state; the
/// state that the server sends next replaces it, right or wrong.
/// </summary>
public sealed partial class NetworkGameService
{
    private static readonly TimeSpan farewellTime = TimeSpan.FromSeconds(2);

    /// <summary>The player and the clan whose profiles were asked for last. Others that still arrive aren't shown.</summary>
    private Guid wantedProfile, wantedClan;

    /// <summary>The player's new name, until the server has told one.</summary>
    private string? awaitedName;

    public int BattleCount => ProfileData.BattlePlayed;

    public void MatchRequest(MatchRequest matchRequest)
    {
        MessageManager.SendMessage(MessageTypes.MatchRequest, matchRequest);
        Send(new DataMessage { Type = DataMessageTypes.MatchRequest, MatchRequest = matchRequest });
    }

    public void MatchRequestCancel()
    {
        MessageManager.SendMessage(MessageTypes.MatchRequestCancel);
        Send(new DataMessage { Type = DataMessageTypes.MatchRequestCancel });
    }

    public IBattleService GetBattleService(MatchResponse matchResponse) =>
        new NetworkBattleService(matchResponse, PlayerData.PlayerId);

    public void GetReplay(string matchId) =>
        Send(new DataMessage { Type = DataMessageTypes.Replay, Replay = new Replay { Id = matchId } });

    public IBattleService GetReplayService(BattleMessage battleMessage) =>
        new ReplayBattleService(battleMessage, PlayerData.PlayerId);

    public void OpenChest(int type)
    {
        ShowOpenChest(type, payToOpen: false);
        Send(new DataMessage { Type = DataMessageTypes.OpenChest, OpenChest = new OpenChest { Type = type } });
    }

    public void OpenChestSlot(int slotNumber, bool payToOpen)
    {
        ShowOpenChest(PlayerData.Slots[slotNumber].Type, payToOpen);
        SendChestSlot(payToOpen ? ChestSlotMessageTypes.OpenWithGems : ChestSlotMessageTypes.Open, slotNumber);
    }

    public void UnlockChest(int slotNumber)
    {
        var slot = PlayerData.Slots[slotNumber];
        MessageManager.SendMessage(MessageTypes.UnlockChest, new IntMessage { value = slot.Type });
        slot.StartedOpening = Const.DateTimeToSeconds(Date);
        openChanges.Add(new OpenChanges.ChestStart(slotNumber, slot.StartedOpening));
        SendChestSlot(ChestSlotMessageTypes.StartUnlocking, slotNumber);
    }

    public void EnqueueChestSlot(int slotNumber) => SendChestSlot(ChestSlotMessageTypes.Enqueue, slotNumber);

    public void DiscountTimeChestSlot(int slotNumber) => Send(new DataMessage
    {
        Type = DataMessageTypes.ChestSlot,
        ChestSlot = new ChestSlotMessage { Type = ChestSlotMessageTypes.DiscountTime, SlotNumber = slotNumber },
        Date = Const.DateTimeToMilliseconds(Date),
    });

    public void UpgradeCard(int type, bool exchangeGemPerGold)
    {
        var (gold, gems, experience, copies) = (PlayerData.Gold, PlayerData.Gems, ProfileData.Experience, ProfileData.Cards.GetValueOrDefault(type)?.Amount ?? 0);
        if (!GameLogic.UpgradeCard(PlayerData, ProfileData, type, exchangeGemPerGold))
        {
            Log.Error($"[UpgradeCard] No se pudo subir de nivel la carta: {type}; exchangeGemPerGold: {exchangeGemPerGold}");
            return;
        }

        var card = ProfileData.Cards[type];
        openChanges.Add(new OpenChanges.Upgrade(type, card.Level, copies - card.Amount, gold - PlayerData.Gold, gems - PlayerData.Gems, ProfileData.Experience - experience));
        MessageManager.SendMessage(MessageTypes.AnalyticsCardUpgraded, new IntMessage { value = type });
        Send(new DataMessage
        {
            Type = DataMessageTypes.UpgradeCard,
            UpgradeCard = new UpgradeCard { CardType = type, ExchangeGemPerGold = exchangeGemPerGold },
        });
    }

    public void SaveDecks(int activeDeck, IReadOnlyList<Deck> decks)
    {
        if (activeDeck < 0 || activeDeck >= decks.Count)
            return;

        // The held list itself may be given, and is about to be emptied.
        var saved = new ProfileData { ActiveDeck = activeDeck, Decks = { decks } };
        Send(new DataMessage { Type = DataMessageTypes.SaveDecks, ProfileData = saved });
        CopyDecks(ProfileData, saved);
        ownDecks.Change();
        MessageManager.SendMessage(MessageTypes.SaveDecks);
    }

    public void SaveEmoteDeck(IReadOnlyList<int> emoteDeck)
    {
        var saved = new IntList { Values = { emoteDeck } };
        Send(new DataMessage { Type = DataMessageTypes.SaveEmoteDeck, EmoteDeck = saved });
        PlayerData.EmoteDeck.Clear();
        PlayerData.EmoteDeck.AddRange(saved.Values);
        ownEmotes.Change();
    }

    public void ChangeTowerSkin(int towerSkin)
    {
        Send(new DataMessage { Type = DataMessageTypes.ChangeTowerSkin, TowerSkin = towerSkin });
        PlayerData.TowerSkin = towerSkin;
        ownTowers.Change();
    }

    public void ChangeProfile(int teamColor, int avatar)
    {
        if (teamColor == ProfileData.TeamColor && avatar == ProfileData.Avatar)
            return;

        Send(new DataMessage
        {
            Type = DataMessageTypes.ChangeProfile,
            ProfileData = new ProfileData { TeamColor = teamColor, Avatar = avatar },
        });
        (ProfileData.TeamColor, ProfileData.Avatar) = (teamColor, avatar);
        ownLooks.Change();
    }

    public void SendChangeName(string newName)
    {
        if (!NameUtility.IsValidChangeName(newName))
        {
            ServiceProvider.host.Platform.CrashReports.Note($"[SendChangeName] Invalid Change Name: {newName}");
            return;
        }

        // The first change is free.
        if (PlayerData.LastChangeName != 0)
            PlayerData.Gems -= ConfigData.config.ChangeNameCostAmount;
        ProfileData.Name = newName;
        PlayerData.LastChangeName = Const.DateTimeToSeconds(Date);
        MessageManager.SendMessage(MessageTypes.UpdateData);
        Send(new DataMessage { Type = DataMessageTypes.ChangeName, ProfileData = ProfileData });
        awaitedName = newName;
    }

    /// <summary>
    /// A new name isn't answered. Another one may be a refusal, or from before the change: then the whole state is asked for.
    /// </summary>
    private void CheckNewName(ProfileData arriving)
    {
        if (awaitedName != null && arriving.Name != awaitedName)
            GetDayCycle();
        awaitedName = null;
    }

    public void ShowPlayerProfile(Guid playerId)
    {
        wantedProfile = playerId;
        MessageManager.SendMessage(MessageTypes.LoadingPlayerProfile);
        if (playerId == PlayerData.PlayerId)
            MessageManager.SendMessage(MessageTypes.ShowPlayerProfile, ProfileData);
        else
            Send(new DataMessage { Type = DataMessageTypes.ProfileData, ProfileData = new ProfileData { PlayerId = playerId } });
    }

    public void BuyItem(StoreProductState storeItem, int transactionId, bool exchangeGemPerGold)
    {
        Log.Info("[BuyItem]");
        MessageManager.SendMessage(MessageTypes.AnalyticsBuyItem, new ObjectsMessage { objectValue = storeItem });
        Send(new DataMessage
        {
            Type = DataMessageTypes.BuyItem,
            BuyItem = new BuyItem { Id = storeItem.Type, TransactionId = transactionId, ExchangeGemPerGold = exchangeGemPerGold },
        });
    }

    /// <summary>
    /// One request at a time, with a pause behind it: several countdowns end at once, and if the clocks differ by a
    /// second the answer lets them end again.
    /// </summary>
    public async void GetDayCycle()
    {
        if (isDayCycleAsked)
        {
            isDayCycleAskedAgain |= isDayCycleAnswered;
            return;
        }

        isDayCycleAsked = true;
        do
        {
            isDayCycleAnswered = isDayCycleAskedAgain = false;
            Send(new DataMessage { Type = DataMessageTypes.DayCycle });
            await Task.Delay(dayCyclePause, time);
        }
        while (isDayCycleAskedAgain && !hasEnded);
        isDayCycleAsked = false;
    }

    public void ClaimTrophyRoadReward(int reward, int element, int pickedElement) =>
        SendRewardRequest(DataMessageTypes.TrophyRoadRequest, reward, element, pickedElement);

    public void ClaimSeasonReward(bool claimPass, int reward, int element, int pickedElement) =>
        SendRewardRequest(claimPass ? DataMessageTypes.SeasonPassRequest : DataMessageTypes.SeasonFreeRequest, reward, element, pickedElement);

    public void ClaimAvailableBankGold() => Send(new DataMessage { Type = DataMessageTypes.ClaimAvailableBankGold });

    public void BuyTier()
    {
        if (PlayerData.Gems < ConfigData.config.GemPerTier)
            throw new InvalidOperationException("No tiene suficientes gemas para comprar un tier.");
        if (Season.CurrentTier >= Season.Free.Unlocked)
            throw new InvalidOperationException($"El tier desbloqueado {Season.Free.Unlocked} es menor o igual al tier actual {Season.CurrentTier}, no se puede comprar el siguiente.");

        Send(new DataMessage { Type = DataMessageTypes.BuyTier });
    }

    public void RewardDeilyChallege(DailyChallenge challenge)
    {
        if (challenge is { Active: true, Completed: true })
            Send(new DataMessage { Type = DataMessageTypes.DailyChallenges, DailyChallenge = challenge.Id });
    }

    public void GetRankings(RankingTypes type, RankingCategories rankingCategory, int page) => Send(new DataMessage
    {
        Type = DataMessageTypes.Ranking,
        Ranking = new Ranking { Type = type, Category = rankingCategory, Page = page },
    });

    public void GetSeasonWinners()
    {
        var previous = Season.SeasonNumber - 1;
        if (previous >= 1)
            Send(new DataMessage { Type = DataMessageTypes.HistoryRanking, Season = new Season { SeasonNumber = previous } });
    }

    public void ReclaimSeasonWinnerAward(int seasonNumber)
    {
        if (seasonNumber == Season.SeasonNumber - 1)
            Send(new DataMessage { Type = DataMessageTypes.RankingAward, Season = new Season { SeasonNumber = seasonNumber } });
    }

    public void RequestFriendlyMatch() => SendFriendlyMatch(new FriendlyMatchRequest
    {
        RequestType = RequestTypes.Create,
        MatchType = Const.FRIENDLYBATTLE_MATCH,
        PublishType = PublishTypes.Clan,
    });

    public void CancelRequestFriendlyMatch() => SendFriendlyMatch(new FriendlyMatchRequest { RequestType = RequestTypes.Cancel });

    public void ResponseFriendlyMatch(Guid playerId, ResponseTypes response) => Send(new DataMessage
    {
        Type = DataMessageTypes.FriendlyMatch,
        FriendlyMatchMessage = new FriendlyMatchMessage
        {
            Type = FriendlyMatchTypes.Response,
            FriendlyMatchResponse = new FriendlyMatchResponse { CreatorId = playerId, ResponseType = response },
        },
    });

    public void DeleteInbox(InboxMessage message) =>
        Send(new DataMessage { Type = DataMessageTypes.DeleteInbox, InboxMessage = message });

    /// <summary>
    /// Takes back the consent and forgets the player on this device. The caller quits next, so this waits
    /// a moment for the server to have heard it.
    /// </summary>
    public void RevokeGDPR()
    {
        Send(new DataMessage { Type = DataMessageTypes.RevokeGdpr });
        DeletePlayerData(path);
        clientConnection?.WaitForAcknowledgements(farewellTime);
    }

    /// <summary>Nothing to do: the server holds this player's state.</summary>
    public void SaveLocal()
    {
    }

    private static void CopyDecks(ProfileData to, ProfileData from)
    {
        to.ActiveDeck = from.ActiveDeck;
        to.Decks.Clear();
        to.Decks.AddRange(from.Decks);
    }

    private static void CopyLooks(ProfileData to, ProfileData from) => (to.TeamColor, to.Avatar) = (from.TeamColor, from.Avatar);

    private static void CopyEmotes(PlayerData to, PlayerData from)
    {
        to.EmoteDeck.Clear();
        to.EmoteDeck.AddRange(from.EmoteDeck);
    }

    private static void CopyTowers(PlayerData to, PlayerData from) => to.TowerSkin = from.TowerSkin;

    private static void ShowOpenChest(int type, bool payToOpen)
    {
        // At once: the chest's window stands before the answer can come.
        MessageManager.SendMessage(MessageTypes.ShowOpenChest, new IntMessage { value = type }, now: true);
        MessageManager.SendMessage(MessageTypes.AnalyticsOpenChest, new ObjectsMessage
        {
            objectValue = new Dictionary<string, object> { ["type"] = type, ["used_gems"] = payToOpen ? "yes" : "no" },
        });
    }

    private void SendChestSlot(ChestSlotMessageTypes type, int slotNumber) => Send(new DataMessage
    {
        Type = DataMessageTypes.ChestSlot,
        ChestSlot = new ChestSlotMessage { Type = type, SlotNumber = slotNumber },
    });

    private void SendRewardRequest(DataMessageTypes type, int reward, int element, int pickedElement) => Send(new DataMessage
    {
        Type = type,
        RewardRequest = new RewardRequest { Reward = reward, Element = element, PickedElement = pickedElement },
    });

    private void SendFriendlyMatch(FriendlyMatchRequest request) => Send(new DataMessage
    {
        Type = DataMessageTypes.FriendlyMatch,
        FriendlyMatchMessage = new FriendlyMatchMessage { Type = FriendlyMatchTypes.Request, FriendlyMatchRequest = request },
    });
}
