using System.Diagnostics.CodeAnalysis;
using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Messages;
using static Simulation.Messages.ClanServiceMessage.Types;

namespace Simulation.Utils;

/// <summary>What clan members may do by their rank, and what the clan chat tells about it.</summary>
public static class ClanLogic
{
    public static bool CanPromote(
        ClanMemberTypes actor,
        ClanMemberTypes target,
        out ClanPermissions? actorPermissions,
        [NotNullWhen(true)] out ClanPermissions? targetPermissions)
    {
        targetPermissions = null;
        return TryGetPermissions(actor, out actorPermissions)
            && actorPermissions.CanPromote.Contains(target)
            && TryGetPermissions(target, out targetPermissions)
            && targetPermissions.CanBePromoted;
    }

    /// <summary>The target is expelled instead when its permissions say so.</summary>
    public static bool CanDemote(
        ClanMemberTypes actor,
        ClanMemberTypes target,
        out ClanPermissions? actorPermissions,
        [NotNullWhen(true)] out ClanPermissions? targetPermissions)
    {
        targetPermissions = null;
        return TryGetPermissions(actor, out actorPermissions)
            && actorPermissions.CanDemote.Contains(target)
            && TryGetPermissions(target, out targetPermissions);
    }

    public static bool CanRespondJoins(ClanMemberTypes clanMemberType) =>
        TryGetPermissions(clanMemberType, out var permissions) && permissions.CanRespondRequests;

    public static bool CanInvite(ClanMemberTypes clanMemberType) =>
        TryGetPermissions(clanMemberType, out var permissions) && permissions.CanInvite;

    public static bool CanSendBroadcast(ClanMemberTypes clanMemberType) =>
        TryGetPermissions(clanMemberType, out var permissions) && permissions.CanSendBroadcast;

    public static bool CanEditClanProfile(ClanMemberTypes clanMemberType) =>
        TryGetPermissions(clanMemberType, out var permissions) && permissions.CanEditProfile;

    public static bool ExpelledIfDemoted(ClanMemberTypes clanMemberType) =>
        TryGetPermissions(clanMemberType, out var permissions) && permissions.ExpelledIfDemoted;

    public static bool MemberTypesIsUnique(ClanMemberTypes clanMemberType) =>
        TryGetPermissions(clanMemberType, out var permissions) && permissions.IsUnique;

    public static void RemoveJoinRequests(GuidMessage targetMember, ClanEvents clanEvents)
    {
        for (var i = clanEvents.JoinRequests.Count - 1; i >= 0; i--)
        {
            if (targetMember.Equals(clanEvents.JoinRequests[i].PlayerId))
                clanEvents.JoinRequests.RemoveAt(i);
        }
    }

    /// <summary>The chat line that reports a clan operation, for those that are reported.</summary>
    /// <param name="targetProfile">After the operation.</param>
    public static bool GenerateChat(
        ClanServiceMessage message,
        ProfileData targetProfile,
        ProfileData actorProfile,
        DateTime now,
        [NotNullWhen(true)] out Chat? chat)
    {
        chat = null;
        // An owner who hands the clan over is demoted: the line about the new owner tells both.
        var isStepDown = message.Type == ClanMessageTypes.Demote && message.PlayerId.Equals(message.TargetMember);
        if (isStepDown || !IsReported(message.Type, targetProfile, now))
            return false;

        chat = new Chat
        {
            DateTime = Const.DateTimeToSeconds(now),
            MessageType = Chat.Types.ChatMessageTypes.Event,
            EventType = message.Type,
            TargetId = message.TargetMember,
            TargetName = targetProfile.Name,
            TargetPassSeasonNumber = targetProfile.PassSeasonNumber,
            PlayerId = message.PlayerId,
            PlayerName = actorProfile.Name,
            PassSeasonNumber = actorProfile.PassSeasonNumber,
            MemberType = targetProfile.ClanMemberType,
        };
        return true;
    }

    /// <summary>What members of an arena may ask and give of a card.</summary>
    public static bool GetArenaDonationData(
        int cardType, int arenaLevel, [NotNullWhen(true)] out ArenaDonationData? arenaDonationData)
    {
        arenaDonationData = null;
        return CardData.TryGet(cardType, out var card)
            && ArenaData.TryGetDonationData(arenaLevel, card.RarityType, out arenaDonationData);
    }

    /// <summary>A member who leaves after a very short stay takes along what he has said.</summary>
    public static bool IsForgotten(Chat chat, ProfileData gone, DateTime now) =>
        gone.PlayerId.Equals(chat.PlayerId) && chat.DateTime >= gone.ClanJoinDate && HasOnlyLookedIn(gone, now);

    private static bool HasOnlyLookedIn(ProfileData gone, DateTime now) =>
        (now - Const.SecondsToDateTime(gone.ClanJoinDate)).TotalSeconds < ConfigData.config.MinimumClanMembershipSeconds;

    private static bool IsReported(ClanMessageTypes type, ProfileData targetProfile, DateTime now)
    {
        switch (type)
        {
            case ClanMessageTypes.AcceptJoin:
            case ClanMessageTypes.DenyJoin:
            case ClanMessageTypes.Promote:
            case ClanMessageTypes.Demote:
            case ClanMessageTypes.Join:
            case ClanMessageTypes.NewOwner:
                return true;

            case ClanMessageTypes.Leave:
            case ClanMessageTypes.Expelled:
                return !HasOnlyLookedIn(targetProfile, now);

            default:
                return false;
        }
    }

    private static bool TryGetPermissions(
        ClanMemberTypes clanMemberType, [NotNullWhen(true)] out ClanPermissions? permissions) =>
        ConfigData.config.ClanPermissionsByType.TryGetValue((int)clanMemberType, out permissions);
}
