using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.ClanServiceMessage.Types;
using static Simulation.Messages.DataMessage.Types;
using static Simulation.Messages.ErrorMessage.Types;

namespace OrvClient.Services.Game;

/// <summary>The player's clan: requests, and the record kept up to date by what members do.</summary>
public sealed partial class NetworkGameService
{
    private static readonly Dictionary<(ClanMessageTypes, ErrorTypes), WordTypes> refusals = new()
    {
        // A refused new clan is answered without a type.
        [(ClanMessageTypes.ClanInfo, ErrorTypes.InvalidOperation)] = WordTypes.ClanCreateInvalid,
        [(ClanMessageTypes.ClanInfo, ErrorTypes.ClanCreateNotEnoughResources)] = WordTypes.ClanCreateNotEnoughGold,
        [(ClanMessageTypes.ClanEdit, ErrorTypes.OperationNotAllowed)] = WordTypes.ClanUpdateNotAllowed,
        [(ClanMessageTypes.RequestJoin, ErrorTypes.InvalidOperation)] = WordTypes.ClanRequestInvalidOperation,
        [(ClanMessageTypes.RequestJoin, ErrorTypes.OperationNotAllowed)] = WordTypes.ClanRequestJoinNotAllowed,
        [(ClanMessageTypes.RequestJoin, ErrorTypes.BlackListed)] = WordTypes.ClanRequestJoinBlacklisted,
        [(ClanMessageTypes.RequestJoin, ErrorTypes.ClanIsFull)] = WordTypes.ClanIsFull,
        [(ClanMessageTypes.RequestJoin, ErrorTypes.RequirementsNotMet)] = WordTypes.ClanRequestJoinReqsNotMet,
        [(ClanMessageTypes.RequestJoin, ErrorTypes.ClanDoesNotExist)] = WordTypes.ClanDoesNotExist,
        [(ClanMessageTypes.RequestJoin, ErrorTypes.PlayerDoesNotExist)] = WordTypes.ClanPlayerDoesNotExist,
        [(ClanMessageTypes.RequestJoin, ErrorTypes.JoinRequestIsFull)] = WordTypes.ClanRequestJoinIsFull,
        [(ClanMessageTypes.AcceptJoin, ErrorTypes.InvalidOperation)] = WordTypes.ClanAcceptInvalidOp,
        [(ClanMessageTypes.AcceptJoin, ErrorTypes.OperationNotAllowed)] = WordTypes.ClanAcceptNotAllowed,
        [(ClanMessageTypes.AcceptJoin, ErrorTypes.ClanIsFull)] = WordTypes.ClanAcceptFull,
        [(ClanMessageTypes.AcceptJoin, ErrorTypes.PlayerHasClan)] = WordTypes.ClanAcceptPlayerHasClan,
        [(ClanMessageTypes.DenyJoin, ErrorTypes.InvalidOperation)] = WordTypes.ClanAcceptInvalidOp,
        [(ClanMessageTypes.DenyJoin, ErrorTypes.OperationNotAllowed)] = WordTypes.ClanAcceptNotAllowed,
        [(ClanMessageTypes.DenyJoin, ErrorTypes.ClanIsFull)] = WordTypes.ClanAcceptFull,
        [(ClanMessageTypes.DenyJoin, ErrorTypes.PlayerHasClan)] = WordTypes.ClanAcceptPlayerHasClan,
        [(ClanMessageTypes.Leave, ErrorTypes.InvalidOperation)] = WordTypes.ClanLeaveInvalid,
        [(ClanMessageTypes.Promote, ErrorTypes.InvalidOperation)] = WordTypes.ClanPromoteInvalid,
        [(ClanMessageTypes.Promote, ErrorTypes.OperationNotAllowed)] = WordTypes.ClanPromoteNotAllowed,
        [(ClanMessageTypes.Promote, ErrorTypes.MemberPromoteCoolDown)] = WordTypes.MemberPromoteCoolDown,
        [(ClanMessageTypes.Promote, ErrorTypes.MemberDemoteCoolDown)] = WordTypes.MemberDemoteCoolDown,
        [(ClanMessageTypes.Demote, ErrorTypes.InvalidOperation)] = WordTypes.ClanPromoteInvalid,
        [(ClanMessageTypes.Demote, ErrorTypes.OperationNotAllowed)] = WordTypes.ClanPromoteNotAllowed,
        [(ClanMessageTypes.Demote, ErrorTypes.MemberPromoteCoolDown)] = WordTypes.MemberPromoteCoolDown,
        [(ClanMessageTypes.Demote, ErrorTypes.MemberDemoteCoolDown)] = WordTypes.MemberDemoteCoolDown,
        [(ClanMessageTypes.Chat, ErrorTypes.InvalidOperation)] = WordTypes.ClanChatInvalid,
        [(ClanMessageTypes.Chat, ErrorTypes.OperationNotAllowed)] = WordTypes.ClanChatMaxCharacters,
        [(ClanMessageTypes.CardRequest, ErrorTypes.InvalidOperation)] = WordTypes.ClanCardRequestInvalid,
        [(ClanMessageTypes.CardDonation, ErrorTypes.InvalidOperation)] = WordTypes.ClanCardDonationInvalid,
        [(ClanMessageTypes.CardDonation, ErrorTypes.CardRequestIsFull)] = WordTypes.ClanCardDonationFull,
        [(ClanMessageTypes.CardDonation, ErrorTypes.DonationLimitExceeded)] = WordTypes.ClanCardDonationLimitExceeded,
        [(ClanMessageTypes.CardDonation, ErrorTypes.CardDonationCoolDown)] = WordTypes.ClanDonationCoolDown,
        [(ClanMessageTypes.BroadcastMessage, ErrorTypes.OperationNotAllowed)] = WordTypes.InboxBroadcastErrorOperationNotAllowed,
        [(ClanMessageTypes.BroadcastMessage, ErrorTypes.BroadcastMessageCooldown)] = WordTypes.InboxBroadcastErrorCooldown,
        [(ClanMessageTypes.BroadcastMessage, ErrorTypes.MessageTextExceeded)] = WordTypes.InboxBroadcastErrorMessageTextExceeded,
        [(ClanMessageTypes.BroadcastMessage, ErrorTypes.MessageTitleExceeded)] = WordTypes.InboxBroadcastErrorMessageTitleExceeded,
        [(ClanMessageTypes.Invite, ErrorTypes.OperationNotAllowed)] = WordTypes.InviteErrorOperationNotAllowed,
        [(ClanMessageTypes.Invite, ErrorTypes.PlayerHasClan)] = WordTypes.InviteErrorPlayerHasClan,
        [(ClanMessageTypes.Invite, ErrorTypes.PlayerDoesNotExist)] = WordTypes.InviteErrorPlayerDoesNotExist,
        [(ClanMessageTypes.Invite, ErrorTypes.PlayerAlreadyInClan)] = WordTypes.InviteErrorPlayerAlreadyInClan,
        [(ClanMessageTypes.Invite, ErrorTypes.PlayerAlreadyInvited)] = WordTypes.InviteErrorPlayerAlreadyInvited,
        [(ClanMessageTypes.Invite, ErrorTypes.InvitesFull)] = WordTypes.InviteErrorInvitesFull,
        [(ClanMessageTypes.ClaimSeasonPassReward, ErrorTypes.InvalidOperation)] = WordTypes.ClanGiftInvalid,
    };

    /// <summary>Whether the player is told this when a clan refuses such a request.</summary>
    public static bool IsRefusal(ClanMessageTypes request, WordTypes told) =>
        refusals.Any(refusal => refusal.Key.Item1 == request && refusal.Value == told);

    public void CreateClan(ClanData clanData)
    {
        var name = clanData.Name;
        if (!Const.ValidateAndTrimName(ref name))
        {
            Log.Error($"[CreateClan] Invalid Name: {clanData.Name}");
            return;
        }

        Send(new DataMessage { Type = DataMessageTypes.ClanCreate, ClanMessage = new ClanServiceMessage { ClanData = clanData } });
    }

    public void SearchClans(ClanSearch searchParameters)
    {
        searchParameters.ArenalLevel = ProfileData.ArenaLevel;
        Send(new DataMessage { Type = DataMessageTypes.ClanSearch, ClanSearch = searchParameters });
    }

    public void ShowClanProfile(Guid clanId)
    {
        wantedClan = clanId;
        MessageManager.SendMessage(MessageTypes.LoadingClanProfile);
        SendClanMessage(new ClanServiceMessage { Type = ClanMessageTypes.ClanProfile, ClanId = clanId });
    }

    public void EditClan(ClanData clanData) =>
        SendClanMessage(new ClanServiceMessage { Type = ClanMessageTypes.ClanEdit, ClanData = clanData });

    public void RequestJoinClan(Guid clanId, string message) =>
        SendClanMessage(new ClanServiceMessage { Type = ClanMessageTypes.RequestJoin, ClanId = clanId, Text = message });

    public void AcceptJoinClan(Guid playerId) =>
        SendClanMessage(new ClanServiceMessage { Type = ClanMessageTypes.AcceptJoin, TargetMember = playerId });

    public void DenyJoinClan(Guid playerId) =>
        SendClanMessage(new ClanServiceMessage { Type = ClanMessageTypes.DenyJoin, TargetMember = playerId });

    public void LeaveClan() => SendClanMessage(new ClanServiceMessage { Type = ClanMessageTypes.Leave });

    public void ClanPromoteMemeber(GuidMessage playerId) =>
        SendClanMessage(new ClanServiceMessage { Type = ClanMessageTypes.Promote, TargetMember = playerId });

    public void ClanDemoteMember(GuidMessage playerId) =>
        SendClanMessage(new ClanServiceMessage { Type = ClanMessageTypes.Demote, TargetMember = playerId });

    // An expulsion travels as a demotion with a text.
    public void ClanExpellMember(GuidMessage playerId, string message) =>
        SendClanMessage(new ClanServiceMessage { Type = ClanMessageTypes.Demote, TargetMember = playerId, Text = message });

    public void ClanInviteMember(GuidMessage playerId, string message) =>
        SendClanMessage(new ClanServiceMessage { Type = ClanMessageTypes.Invite, TargetMember = playerId, Text = message });

    public void SendChat(Chat chat)
    {
        SendClanMessage(new ClanServiceMessage { Type = ClanMessageTypes.Chat, Chat = chat });
        MessageManager.SendMessage(MessageTypes.SendChat);
    }

    public void ClanRequestCard(int cardType)
    {
        if (!CardData.TryGet(cardType, out var card) || !GameLogic.CanRequestCard(PlayerData, ProfileData, cardType, card.RarityType, Date))
            return;

        SendClanMessage(new ClanServiceMessage
        {
            Type = ClanMessageTypes.CardRequest,
            CardRequest = new ClanCardRequest { CardType = cardType },
        });
    }

    public void ClanDonateCard(GuidMessage requestPlayer, int cardType)
    {
        if (!GameLogic.CanDonateCard(ProfileData, cardType))
            return;

        SendClanMessage(new ClanServiceMessage
        {
            Type = ClanMessageTypes.CardDonation,
            TargetMember = requestPlayer,
            CardDonation = new ClanCardDonation { CardType = cardType },
        });
    }

    public void SendClanBroadcastMessage(string title, string text) => SendClanMessage(new ClanServiceMessage
    {
        Type = ClanMessageTypes.BroadcastMessage,
        InboxMessage = new InboxMessage
        {
            Type = InboxMessage.Types.InboxMessageTypes.Clan,
            Clan = new ClanMessage { Title = title, Text = text },
        },
    });

    public void ClaimClanSeasonPassReward(Guid seasonPlayerId) =>
        SendClanMessage(new ClanServiceMessage { Type = ClanMessageTypes.ClaimSeasonPassReward, TargetMember = seasonPlayerId });

    private void SendClanMessage(ClanServiceMessage clanMessage) =>
        Send(new DataMessage { Type = DataMessageTypes.Clan, ClanMessage = clanMessage });

    private void OnClanMessage(DataMessage message)
    {
        var clan = message.ClanMessage;
        if (!ValidateClanMessage(clan))
            return;

        switch (clan.Type)
        {
            case ClanMessageTypes.ClanProfile:
                var isOwn = ClanData?.ClanId is { } own && own.Equals(clan.ClanData?.ClanId);
                if (isOwn)
                    JoinClan(clan.ClanData!);
                if (clan.ClanData is not { } shown || shown.ClanId == wantedClan)
                    MessageManager.SendMessage(MessageTypes.ShowClanProfile, clan.ClanData);
                // It is newer than what the login has told.
                if (isOwn)
                    MessageManager.SendMessage(MessageTypes.RefreshClan);
                break;

            case ClanMessageTypes.ClanEdit:
                OwnClan.EditProfile(clan.ClanData);
                ProfileData.ClanIcon = OwnClan.Icon;
                MessageManager.SendMessage(MessageTypes.RefreshClan);
                break;

            case ClanMessageTypes.RequestJoin when ClanData == null:
            case ClanMessageTypes.Invite:
                MessageManager.SendMessage(MessageTypes.ClanLetterSent, clan);
                break;

            case ClanMessageTypes.RequestJoin:
            case ClanMessageTypes.Chat:
            case ClanMessageTypes.SeasonPassReward:
                if (ClanData != null)
                    MessageManager.SendMessage(MessageTypes.Chat, clan);
                break;

            case ClanMessageTypes.AcceptJoin:
            case ClanMessageTypes.DenyJoin:
                if (!OwnClan.TryGetMemberProfile(clan.PlayerId, out var judge))
                    return;
                MessageManager.SendMessage(MessageTypes.ResponseJoinRequest, clan);
                WriteChatLine(clan, clan.ProfileData, judge);
                break;

            case ClanMessageTypes.Leave:
            case ClanMessageTypes.Expelled:
                OnMemberLeft(clan);
                break;

            case ClanMessageTypes.Promote:
            case ClanMessageTypes.Demote:
                UpdateOwnRank(clan);
                if (OwnClan.TryGetMember(clan.TargetMember, out var member))
                    member.Profile = clan.ProfileData;
                if (!OwnClan.TryGetMemberProfile(clan.PlayerId, out var promoter))
                    return;
                MessageManager.SendMessage(MessageTypes.RefreshClan);
                WriteChatLine(clan, clan.ProfileData, promoter);
                break;

            case ClanMessageTypes.Join:
                OnMemberJoined(message);
                break;

            case ClanMessageTypes.NewOwner:
                if (!OwnClan.TryGetMember(clan.PlayerId, out var owner))
                    return;
                owner.Profile = clan.ProfileData;
                UpdateOwnRank(clan);
                MessageManager.SendMessage(MessageTypes.RefreshClan);
                WriteChatLine(clan, clan.ProfileData, owner.Profile);
                break;

            case ClanMessageTypes.PlayerState:
                OwnClan.UpdateMember(clan.ProfileData, clan.PlayerState);
                OwnClan.UpdateOnlineMembers();
                MessageManager.SendMessage(MessageTypes.RefreshClan);
                break;

            case ClanMessageTypes.CardRequest:
                if (ClanData != null)
                    MessageManager.SendMessage(MessageTypes.Chat, clan);
                if (message.PlayerData != null && IsOwn(message.PlayerData.PlayerId))
                    UpdateData(message);
                break;

            case ClanMessageTypes.CardDonation:
                OwnClan.CountDonation(clan.PlayerId, clan.CardDonation.CardType);
                MessageManager.SendMessage(MessageTypes.ClanDonation, clan);
                MessageManager.SendMessage(MessageTypes.RefreshClan);
                break;

            case ClanMessageTypes.RemoveRequestJoin:
                MessageManager.SendMessage(MessageTypes.ResponseJoinRequest, clan);
                break;

            case ClanMessageTypes.FriendlyMatch:
                MessageManager.SendMessage(MessageTypes.OnFriendlyMatchRequest, clan);
                break;

            case ClanMessageTypes.BroadcastMessage:
                OwnClan.LastBroadcastMessage = clan.ClanData.LastBroadcastMessage;
                MessageManager.SendMessage(MessageTypes.OnReciveClanBroadcastMessange, clan);
                break;

            case ClanMessageTypes.ClaimSeasonPassReward:
                MessageManager.SendMessage(MessageTypes.ClanGiftTaken, clan);
                UpdateData(message);
                break;

            default:
                Log.Error($"[NetworkGameService] [OnClanMessage] Unexpected message error Message Type: {NameOf(ClanServiceMessage.Descriptor, (int)clan.Type)}");
                break;
        }
    }

    private ClanData OwnClan => ClanData ?? throw new InvalidOperationException("A message about the own clan came to a player without one.");

    /// <summary>False after a refusal, which the player is told in words where there are some.</summary>
    private static bool ValidateClanMessage(ClanServiceMessage clan)
    {
        var error = clan.Error?.ErrorCode ?? ErrorTypes.Success;
        if (error == ErrorTypes.Success)
            return true;

        Log.Error($"[ValidateClanMessage] clanMessage.Error: {error}");
        if (error == ErrorTypes.ClanDoesNotExist)
            ShowError(WordTypes.ClanDoesNotExist);
        if (refusals.TryGetValue((clan.Type, error), out var word))
            ShowError(word);

        // In both cases, something on the screen waits for an answer.
        if (clan.Type == ClanMessageTypes.ClanProfile && error == ErrorTypes.ClanDoesNotExist)
            MessageManager.SendMessage(MessageTypes.ShowClanProfile);
        if (clan.Type is ClanMessageTypes.AcceptJoin or ClanMessageTypes.DenyJoin && error == ErrorTypes.ClanIsFull)
            MessageManager.SendMessage(MessageTypes.ResponseJoinRequest, clan);
        return false;
    }

    private static void ShowError(WordTypes word) =>
        MessageManager.SendMessage(MessageTypes.ShowError, new WordMessageData { wordType = word });

    private bool IsOwn(GuidMessage? playerId) => playerId == PlayerData.PlayerId.Guid;

    private void JoinClan(ClanData clanData)
    {
        clanData.UpdateOnlineMembers();
        ClanData = clanData;
    }

    private void UpdateOwnRank(ClanServiceMessage clan)
    {
        if (!IsOwn(clan.TargetMember))
            return;

        ProfileData.ClanMemberType = clan.ProfileData.ClanMemberType;
        MessageManager.SendMessage(MessageTypes.PlayerUpdatedClanMemberType);
    }

    private void OnMemberJoined(DataMessage message)
    {
        var clan = message.ClanMessage;
        if (IsOwn(clan.TargetMember))
        {
            JoinClan(clan.ClanData);
            ProfileData = message.ProfileData;
            MessageManager.SendMessage(MessageTypes.UpdateData);
            MessageManager.SendMessage(MessageTypes.RefreshSocial);
            MessageManager.SendMessage(MessageTypes.FullChat, clan.ClanEvents);
            return;
        }

        OwnClan.AddMember(clan.ProfileData);
        MessageManager.SendMessage(MessageTypes.RefreshClan);
        WriteChatLine(clan, clan.ProfileData, clan.ProfileData);
    }

    private void OnMemberLeft(ClanServiceMessage clan)
    {
        if (IsOwn(clan.TargetMember))
        {
            OnLeaveClan();
            return;
        }

        if (!OwnClan.TryGetMemberProfile(clan.TargetMember, out var target))
            return;

        RemoveMemberFromClan(target);
        if (clan.Type == ClanMessageTypes.Leave)
            WriteChatLine(clan, target, target);
        else if (OwnClan.TryGetMemberProfile(clan.PlayerId, out var actor))
            WriteChatLine(clan, target, actor);
    }

    private void OnLeaveClan()
    {
        ProfileData.LeaveClan();
        // A screen may still show the clan.
        ClanData?.RemoveMember(PlayerData.PlayerId);
        ClanData = null;
        MessageManager.SendMessage(MessageTypes.UpdateData);
        MessageManager.SendMessage(MessageTypes.OnMenuBlockStateChange, BoolMessage.falseMessage);
        MessageManager.SendMessage(MessageTypes.RefreshSocial);
        MessageManager.SendMessage(MessageTypes.RefreshClan);
    }

    private void RemoveMemberFromClan(ProfileData profileData)
    {
        OwnClan.RemoveMember(profileData.PlayerId);
        OwnClan.UpdateOnlineMembers();
        MessageManager.SendMessage(MessageTypes.ClanPlayerLeft, profileData);
        MessageManager.SendMessage(MessageTypes.RefreshClan);
    }

    /// <summary>The clan's chat tells what its members did.</summary>
    private void WriteChatLine(ClanServiceMessage clan, ProfileData subject, ProfileData actor)
    {
        if (ClanLogic.GenerateChat(clan, subject, actor, Date, out var line))
            MessageManager.SendMessage(MessageTypes.Chat, new ClanServiceMessage { Type = ClanMessageTypes.Chat, Chat = line });
    }
}
