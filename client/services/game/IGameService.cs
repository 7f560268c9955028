using OrvClient.Services.Battle;
using Simulation.Messages;
using static Simulation.Messages.FriendlyMatchResponse.Types;
using static Simulation.Messages.Ranking.Types;
using static Simulation.Store.StoreState.Types;
using StoreState = Simulation.Store.StoreState;

namespace OrvClient.Services.Game;

/// <summary>
/// The player's state and everything that can be asked of the game server. No operation waits:
/// what the server answers is written into the state and told on the bus. A new service is made with
/// every menu, so always read it from <see cref="ServiceProvider"/>.
/// </summary>
public interface IGameService
{
    // The state is null until the first login has been answered. It isn't marked so, because screens only appear afterwards; code
    // that can run earlier checks for null.
    PlayerData PlayerData { get; }
    ProfileData ProfileData { get; }
    Season Season { get; }
    StoreState StoreState { get; }
    Inbox Inbox { get; }
    MatchResults MatchResults { get; }

    /// <summary>The player's own clan; absent while in none.</summary>
    ClanData? ClanData { get; }

    bool IsLoggedIn { get; }

    /// <summary>When the battle ends that the player has left and that goes on, unless it needs extra time; none otherwise.</summary>
    DateTime? LeftBattleEnd { get; }

    /// <summary>Latency in milliseconds; 0 without a connection.</summary>
    int Ping { get; }

    /// <summary>The server's time (UTC).</summary>
    DateTime Date { get; }

    void CheckDataFiles();

    /// <summary>Called when the connection to the game server has ended.</summary>
    Action? OnDisconnect { get; set; }

    void Disconnect();
    void SignUp(string userName, int teamColorType, int avatarType);
    void Login();
    void GoogleLogin();

    void MatchRequest(MatchRequest matchRequest);
    void MatchRequestCancel();

    void OpenChest(int type);
    void OpenChestSlot(int slotNumber, bool payToOpen);

    void SaveDecks(int activeDeck, IReadOnlyList<Deck> decks);
    void SaveEmoteDeck(IReadOnlyList<int> emoteDeck);
    void SaveLocal();
    void SendChat(Chat chat);
    void UnlockChest(int slotNumber);
    void UpgradeCard(int type, bool exchangeGemPerGold);
    void ChangeAccount(PlayerData playerData, ProfileData profileData);

    IBattleService GetBattleService(MatchResponse matchResponse);

    /// <summary>A new number at each read, to tell purchases apart.</summary>
    int GetTransactionId { get; }

    void BuyItem(StoreProductState storeItem, int transactionId, bool exchangeGemPerGold);
    void GetRankings(RankingTypes type, RankingCategories rankingCategory, int page);

    void SendReferral();

    /// <summary>True once per installation: an invited player hasn't signed in with the platform yet.</summary>
    bool ShowReferredReminder();

    void ShowPlayerProfile(Guid playerId);
    void ShowClanProfile(Guid clanId);
    int BattleCount { get; }
    void RevokeGDPR();
    void ChangeProfile(int teamColor, int avatar);
    void GetSeasonWinners();

    void CreateClan(ClanData clanData);
    void CancelRequestFriendlyMatch();
    void EditClan(ClanData clanData);
    void SearchClans(ClanSearch searchParameters);
    void RequestJoinClan(Guid clanId, string message);
    void AcceptJoinClan(Guid playerId);
    void DenyJoinClan(Guid playerId);
    void LeaveClan();
    void ClanDemoteMember(GuidMessage playerId);
    void ClanPromoteMemeber(GuidMessage playerId);
    void ClanExpellMember(GuidMessage playerId, string message);
    void ClanInviteMember(GuidMessage playerId, string message);
    void ClanRequestCard(int cardType);
    void ClanDonateCard(GuidMessage requestPlayer, int cardType);
    void RequestFriendlyMatch();
    void ResponseFriendlyMatch(Guid playerId, ResponseTypes response);
    void DeleteInbox(InboxMessage message);
    void SendClanBroadcastMessage(string title, string text);

    void GetDayCycle();
    void ClaimTrophyRoadReward(int reward, int element, int pickedElement);
    void ClaimSeasonReward(bool claimPass, int reward, int element, int pickedElement);
    void ClaimAvailableBankGold();
    void SendAck(EventMessage dataMessage, ulong ackId);
    void ClaimClanSeasonPassReward(Guid seasonPlayerId);
    void EnqueueChestSlot(int slotNumber);
    void BuyTier();
    void ChangeTowerSkin(int towerSkin);

    void GetReplay(string matchId);
    IBattleService GetReplayService(BattleMessage battleMessage);

    void DiscountTimeChestSlot(int slotNumber);
    void SendRateUsState(RateUsTypes state);
    void RewardDeilyChallege(DailyChallenge challenge);
    void SendChangeName(string newName);
    void ReclaimSeasonWinnerAward(int seasonNumber);
}
