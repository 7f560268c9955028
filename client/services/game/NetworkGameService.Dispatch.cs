using Engine;
using Google.Protobuf.Reflection;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;
using static Simulation.Messages.EventMessage.Types;
using static Simulation.Messages.RewardResponse.Types;

namespace OrvClient.Services.Game;

/// <summary>
/// What the server says. Answers and pushes are the same: their type alone tells what they change and
/// who is told.
/// </summary>
public sealed partial class NetworkGameService
{
    public void SendAck(EventMessage dataMessage, ulong ackId) =>
        Send(new DataMessage { Type = DataMessageTypes.EventAck, EventId = ackId, EventMessage = dataMessage });

    private void ProcessMessage(DataMessage message)
    {
        // On the way back into a battle there is no state to change. The next login tells all of it again.
        if (!IsLoggedIn && PlayerData is { Match: not null } && !message.PlaysElsewhere)
            return;

        // The clock here may lag behind the server's. Still no chest takes longer than it says.
        if (message.PlayerData is { } player)
        {
            var now = Const.DateTimeToSeconds(Date);
            foreach (var slot in player.Slots)
                slot.StartedOpening = Math.Min(slot.StartedOpening, now);
            player.FreeChestNextTime = Math.Min(player.FreeChestNextTime, now);
        }

        if (IsLoggedIn)
        {
            var ownPlayer = IsOwn(message.PlayerData?.PlayerId) ? message.PlayerData : null;
            var ownProfile = IsOwn(message.ProfileData?.PlayerId) ? message.ProfileData : null;
            ownDecks.LayOver(ownProfile);
            ownLooks.LayOver(ownProfile);
            ownEmotes.LayOver(ownPlayer);
            ownTowers.LayOver(ownPlayer);
            openChanges.LayOver(ownPlayer, ownProfile);
            if (ownProfile != null)
                CheckNewName(ownProfile);
            message.ChestContents?.Discover(ProfileData);
        }

        switch (message.Type)
        {
            case DataMessageTypes.UpdateData when message.PlaysElsewhere:
                // The player is told the reason, so the end of the connection needn't be told, too.
                OnDisconnect = null;
                Disconnect();
                MessageManager.SendMessage(MessageTypes.PlaysElsewhere);
                return;

            case DataMessageTypes.UpdateData:
                UpdateData(message);
                break;

            case DataMessageTypes.Date:
                TakeDate(message);
                openChanges.TakeBack(PlayerData, ProfileData);
                MessageManager.SendMessage(MessageTypes.UpdateData);
                break;

            // Answered before the login; later ones come too late to matter.
            case DataMessageTypes.DataVersion:
            case DataMessageTypes.DataFile:
                break;

            case DataMessageTypes.MatchResponse:
                MessageManager.SendMessage(MessageTypes.MatchResponse, message.MatchResponse);
                break;

            case DataMessageTypes.Login:
                LoginResult(message);
                break;

            case DataMessageTypes.Clan:
                OnClanMessage(message);
                break;

            case DataMessageTypes.OpenChest:
                UpdateData(message);
                MessageManager.SendMessage(MessageTypes.OpenChestContent, message.ChestContents);
                break;

            case DataMessageTypes.UpgradeCard:
                // A server may refuse in the same words in which it agrees.
                if (!openChanges.AnyUpgrade)
                    MessageManager.SendMessage(MessageTypes.CardUpgraded);
                UpdateData(message);
                break;

            case DataMessageTypes.BuyItem:
                MessageManager.SendMessage(MessageTypes.BuyItemResult, message);
                StoreState = message.StoreState ?? StoreState;
                UpdateData(message);
                break;

            case DataMessageTypes.StoreState:
                StoreState = message.StoreState;
                MessageManager.SendMessage(MessageTypes.StoreStateUpdate, StoreState);
                break;

            case DataMessageTypes.GoogleLogin:
                GoogleLoginResult(message);
                break;

            case DataMessageTypes.Event:
                ReceivedEvent(message);
                break;

            case DataMessageTypes.Ranking:
                MessageManager.SendMessage(MessageTypes.Ranking, message.Ranking);
                break;

            case DataMessageTypes.ProfileData:
                if (message.ProfileData is not { } shown || shown.PlayerId == wantedProfile)
                    MessageManager.SendMessage(MessageTypes.ShowPlayerProfile, message.ProfileData);
                break;

            case DataMessageTypes.OfflineEventSent:
                MessageManager.SendMessage(MessageTypes.OfflineEventSent);
                break;

            case DataMessageTypes.FriendlyMatch:
                if (message.FriendlyMatchMessage.Type == FriendlyMatchMessage.Types.FriendlyMatchTypes.Result)
                    MessageManager.SendMessage(MessageTypes.OnFriendlyMatchResult, message.FriendlyMatchMessage.FriendlyMatchResult);
                break;

            case DataMessageTypes.Inbox:
                MessageManager.SendMessage(MessageTypes.OnReceiveInboxMessange, message.InboxMessage);
                break;

            case DataMessageTypes.DayCycle:
                isDayCycleAnswered = true;
                // A server that can't save sends none.
                StoreState = message.StoreState ?? StoreState;
                UpdateData(message);
                MessageManager.SendMessage(MessageTypes.DayCycle);
                break;

            case DataMessageTypes.ClanCreate:
                if (!ValidateClanMessage(message.ClanMessage))
                    break;
                JoinClan(message.ClanMessage.ClanData);
                UpdateData(message);
                MessageManager.SendMessage(MessageTypes.RefreshSocial);
                MessageManager.SendMessage(MessageTypes.FullChat, message.ClanMessage.ClanEvents);
                break;

            case DataMessageTypes.ClanSearch:
                MessageManager.SendMessage(MessageTypes.ClanSearch, message.ClanSearch);
                break;

            case DataMessageTypes.TrophyRoadResponse:
            case DataMessageTypes.SeasonFreeResponse:
            case DataMessageTypes.SeasonPassResponse:
                if (!ReceivedReward(message))
                    return;
                break;

            case DataMessageTypes.BuyTier:
                Season = message.Season;
                MessageManager.SendMessage(MessageTypes.TierUnlocked);
                UpdateData(message);
                break;

            case DataMessageTypes.Replay:
                MessageManager.SendMessage(MessageTypes.Replay, message);
                break;

            case DataMessageTypes.HistoryRanking:
                MessageManager.SendMessage(MessageTypes.OnSeasonRanking, message.Ranking);
                break;

            case DataMessageTypes.DailyChallengesResponse:
                if (message.StoreState != null)
                {
                    StoreState = message.StoreState;
                    MessageManager.SendMessage(MessageTypes.StoreStateUpdate, StoreState);
                }
                UpdateData(message);
                if (message.ChestContents != null)
                    MessageManager.SendMessage(MessageTypes.OpenChestContent, message.ChestContents);
                MessageManager.SendMessage(MessageTypes.DailyChallengesResponse);
                break;

            default:
                Log.Error($"[NetworkGameService] [OnMessageReceived] Unexpected message error Message Type: {NameOf(DataMessage.Descriptor, (int)message.Type)}");
                break;
        }

        CheckLevelUp();
    }

    /// <summary>Takes over whatever the message holds of the player's state.</summary>
    private void UpdateData(DataMessage message)
    {
        if (message.PlayerData == null && message.ProfileData == null && message.Season == null)
            return;

        // A new day may begin with any answer, but few bring its store. A server that can't save doesn't bring it when asked, either.
        var isNewDay = message.PlayerData?.NextDayCycleTime > PlayerData.NextDayCycleTime;
        if (message.StoreState == null && (isNewDay || message.Type == DataMessageTypes.DayCycle))
            GetDayCycle();

        PlayerData = message.PlayerData ?? PlayerData;
        if (message.PlayerData is { Match: null })
            LeftBattleEnd = null;
        ProfileData = message.ProfileData ?? ProfileData;
        Season = message.Season ?? Season;
        MatchResults = message.MatchResults ?? MatchResults;
        MessageManager.SendMessage(MessageTypes.UpdateData);
    }

    /// <summary>As the schema names the type; the generated member may be called otherwise.</summary>
    private static string NameOf(MessageDescriptor envelope, int type) =>
        envelope.EnumTypes[0].FindValueByNumber(type)?.Name ?? $"{type}";

    private bool ReceivedReward(DataMessage message)
    {
        var response = message.RewardResponse;
        if (response.Error != ErrorTypes.Success)
        {
            Log.Error($"Error reclamando Reward Response: {response.Reward} element: {response.Element} error: {response.Error}");
            return false;
        }

        UpdateData(message);
        if (message.ChestContents != null)
            MessageManager.SendMessage(MessageTypes.OpenChestContent, message.ChestContents);
        return true;
    }

    private void ReceivedEvent(DataMessage message)
    {
        var news = message.EventMessage;
        if (news is { Type: EventMessageTypes.Referral, Referral.IsReferred: true })
        {
            preferences.Delete(PreferenceKeys.Referrer);
            if (!news.Referral.IsValid)
                return;
        }

        // First the state: what has been won flies to counters that hold it back until then.
        UpdateData(message);

        switch (news.Type)
        {
            // The screens acknowledge the news once they have shown them, because a battle may begin before that.
            case EventMessageTypes.Referral:
                MessageManager.SendMessage(
                    news.Referral.Type == Referral.Types.ReferralTypes.Reward ? MessageTypes.ReferralGemsReceived : MessageTypes.ReferralReward,
                    news);
                break;
            case EventMessageTypes.Donation:
                MessageManager.SendMessage(MessageTypes.DonationReceived, news);
                break;
            case EventMessageTypes.SeasonReset:
                MessageManager.SendMessage(MessageTypes.SeasonReset, news);
                break;
            case EventMessageTypes.BankGoldAcquired:
                MessageManager.SendMessage(MessageTypes.BankGoldAcquired, news);
                break;
            case EventMessageTypes.TierUnlocked:
                MessageManager.SendMessage(MessageTypes.SeasonTierUnlocked, news);
                break;
        }
    }
}
