using OrvClient.Services.Battle;
using Simulation.Messages;
using static Simulation.Messages.FriendlyMatchResponse.Types;
using static Simulation.Messages.Ranking.Types;
using static Simulation.Store.StoreState.Types;

namespace OrvClient.Tutorial;

/// <summary>What only players with an account can do. In the tutorial, these requests get no answer.</summary>
public sealed partial class TutorialGameService
{
    public void SignUp(string userName, int teamColorType, int avatarType)
    {
    }

    public void MatchRequestCancel()
    {
    }

    public void SendChat(Chat chat)
    {
    }

    public void BuyItem(StoreProductState storeItem, int transactionId, bool exchangeGemPerGold)
    {
    }

    public void GetRankings(RankingTypes type, RankingCategories rankingCategory, int page)
    {
    }

    public void SendReferral()
    {
    }

    public bool ShowReferredReminder() => false;

    public void ShowPlayerProfile(Guid playerId)
    {
    }

    public void ShowClanProfile(Guid clanId)
    {
    }

    public void GetSeasonWinners()
    {
    }

    public void CreateClan(ClanData clanData)
    {
    }

    public void CancelRequestFriendlyMatch()
    {
    }

    public void EditClan(ClanData clanData)
    {
    }

    public void SearchClans(ClanSearch searchParameters)
    {
    }

    public void RequestJoinClan(Guid clanId, string message)
    {
    }

    public void AcceptJoinClan(Guid playerId)
    {
    }

    public void DenyJoinClan(Guid playerId)
    {
    }

    public void LeaveClan()
    {
    }

    public void ClanDemoteMember(GuidMessage playerId)
    {
    }

    public void ClanPromoteMemeber(GuidMessage playerId)
    {
    }

    public void ClanExpellMember(GuidMessage playerId, string message)
    {
    }

    public void ClanInviteMember(GuidMessage playerId, string message)
    {
    }

    public void ClanRequestCard(int cardType)
    {
    }

    public void ClanDonateCard(GuidMessage requestPlayer, int cardType)
    {
    }

    public void RequestFriendlyMatch()
    {
    }

    public void ResponseFriendlyMatch(Guid playerId, ResponseTypes response)
    {
    }

    public void DeleteInbox(InboxMessage message)
    {
    }

    public void SendClanBroadcastMessage(string title, string text)
    {
    }

    public void GetDayCycle()
    {
    }

    public void ClaimTrophyRoadReward(int reward, int element, int pickedElement)
    {
    }

    public void ClaimSeasonReward(bool claimPass, int reward, int element, int pickedElement)
    {
    }

    public void ClaimAvailableBankGold()
    {
    }

    public void SendAck(EventMessage dataMessage, ulong ackId)
    {
    }

    public void ClaimClanSeasonPassReward(Guid seasonPlayerId)
    {
    }

    public void EnqueueChestSlot(int slotNumber)
    {
    }

    public void BuyTier()
    {
    }

    public void ChangeTowerSkin(int towerSkin)
    {
    }

    public void GetReplay(string matchId)
    {
    }

    public IBattleService GetReplayService(BattleMessage battleMessage) => throw new NotSupportedException("There are no replays before the player has an account.");

    public void DiscountTimeChestSlot(int slotNumber)
    {
    }

    public void RewardDeilyChallege(DailyChallenge challenge)
    {
    }

    public void SendChangeName(string newName)
    {
    }

    public void ReclaimSeasonWinnerAward(int seasonNumber)
    {
    }
}
