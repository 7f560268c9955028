using Server.Accounts;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.ClanServiceMessage.Types;
using static Simulation.Messages.ErrorMessage.Types;
using static Simulation.Messages.InboxMessage.Types;

namespace Server.Clans;

/// <summary>How players come into clans, rise, fall and are shown the door.</summary>
internal sealed partial class ClanRequests
{
    private const uint SameMoment = 60;

    private ErrorTypes RequestJoin(Account account, ClanServiceMessage request)
    {
        if (clans.Of(account) != null)
            return ErrorTypes.InvalidOperation;
        if (clans.Find(request.ClanId) is not { } clan)
            return ErrorTypes.ClanDoesNotExist;
        if (hall.CountMembers(clan) >= config.ClanMaxMembers)
            return ErrorTypes.ClanIsFull;

        // An invitation is enough: what the clan asks of others doesn't matter.
        if (FindInvitation(account, clan) is { } invitation)
        {
            account.Inbox.Messages.Remove(invitation);
            Join(account, clan);
            return ErrorTypes.Success;
        }

        if (clan.IsClosedTo(account.Id, world))
            return ErrorTypes.BlackListed;
        if (clan.Data.AccessType == ClanData.Types.AccessTypes.Private)
            return ErrorTypes.OperationNotAllowed;
        if (account.Profile.ArenaLevel < clan.Data.RequiredArenaLevel)
            return ErrorTypes.RequirementsNotMet;
        if (clan.Data.AccessType == ClanData.Types.AccessTypes.Public)
        {
            Join(account, clan);
            return ErrorTypes.Success;
        }

        if (request.Text.Length > config.ClanMaxChatMessageCharacters || clan.Events.JoinRequests.Any(open => open.PlayerId == account.Id))
            return ErrorTypes.InvalidOperation;
        if (clan.Events.JoinRequests.Count >= config.ClanMaxRequestJoin)
            return ErrorTypes.JoinRequestIsFull;

        var joinRequest = new ClanJoinRequest
        {
            PlayerId = account.Player.PlayerId,
            PlayerName = account.Profile.Name,
            PassSeasonNumber = account.Profile.PassSeasonNumber,
            DateTime = world.Seconds,
            Text = request.Text,
        };
        clan.Events.JoinRequests.Add(joinRequest);
        clans.Save(clan);
        hall.Tell(clan, new ClanServiceMessage { Type = ClanMessageTypes.RequestJoin, JoinRequest = joinRequest });
        return ErrorTypes.Success;
    }

    private ErrorTypes AnswerJoin(Account account, Clan clan, ClanServiceMessage request)
    {
        if (!ClanLogic.CanRespondJoins(account.Profile.ClanMemberType))
            return ErrorTypes.OperationNotAllowed;
        if (!clan.Events.JoinRequests.Any(open => open.PlayerId.Equals(request.TargetMember)) || world.Accounts.Find(request.TargetMember) is not { } applicant)
            return ErrorTypes.InvalidOperation;

        var accept = request.Type == ClanMessageTypes.AcceptJoin;
        if (accept && clans.Of(applicant) != null)
            return ErrorTypes.PlayerHasClan;
        if (accept && hall.CountMembers(clan) >= config.ClanMaxMembers)
            return ErrorTypes.ClanIsFull;

        ClanLogic.RemoveJoinRequests(request.TargetMember, clan.Events);
        var profile = hall.Seen(applicant);
        hall.Announce(clan, new ClanServiceMessage { Type = request.Type, ProfileData = profile }, profile, account.Profile);
        if (accept)
            Join(applicant, clan);
        else
            hall.Tell(applicant.Id, new ClanServiceMessage { Type = ClanMessageTypes.RemoveRequestJoin, TargetMember = request.TargetMember, ClanId = clan.Data.ClanId });
        return ErrorTypes.Success;
    }

    private void Join(Account account, Clan clan)
    {
        account.Profile.SetClan(clan.Data, world.Now);
        ForgetJoinRequests(account);
        world.Accounts.Save(account);

        var profile = hall.Seen(account);
        var news = new ClanServiceMessage { Type = ClanMessageTypes.Join, PlayerId = profile.PlayerId, TargetMember = profile.PlayerId, ProfileData = profile };
        hall.Tell(clan, news, except: account.Id);
        if (ClanLogic.GenerateChat(news, profile, profile, world.Now, out var line))
            clan.Write(line);
        clans.Save(clan);

        var welcome = hall.Welcome(account)!;
        welcome.Type = ClanMessageTypes.Join;
        welcome.TargetMember = profile.PlayerId;
        var message = ClanHall.Wrap(welcome);
        message.ProfileData = account.Profile;
        mailbox.Push(account.Id, message);
        // The other members' clients show every newcomer as offline at first.
        hall.TellPresence(account);
    }

    /// <summary>A player who has found a clan no longer waits for others.</summary>
    private void ForgetJoinRequests(Account account)
    {
        foreach (var clan in clans.All.Where(clan => clan.Events.JoinRequests.Any(open => open.PlayerId == account.Id)).ToArray())
        {
            ClanLogic.RemoveJoinRequests(account.Player.PlayerId, clan.Events);
            clans.Save(clan);
            hall.Tell(clan, new ClanServiceMessage { Type = ClanMessageTypes.RemoveRequestJoin, TargetMember = account.Player.PlayerId });
        }
    }

    private ErrorTypes Promote(Account account, Clan clan, Guid targetId)
    {
        if (FindMember(clan, targetId) is not { } target || target == account)
            return ErrorTypes.InvalidOperation;
        if (!ClanLogic.CanPromote(account.Profile.ClanMemberType, target.Profile.ClanMemberType, out _, out var permissions))
            return ErrorTypes.OperationNotAllowed;
        if (world.IsRecent(target.Profile.ClanLastPromote, permissions.PromoteCooldownSeconds))
            return ErrorTypes.MemberPromoteCoolDown;

        if (ClanLogic.MemberTypesIsUnique(permissions.NextRank))
        {
            ChangeRank(clan, account, PreviousRank(account.Profile.ClanMemberType), ClanMessageTypes.Demote, actor: account);
            HandOver(clan, target);
            return ErrorTypes.Success;
        }

        target.Profile.ClanLastPromote = world.Seconds;
        ChangeRank(clan, target, permissions.NextRank, ClanMessageTypes.Promote, account);
        return ErrorTypes.Success;
    }

    private ErrorTypes Demote(Account account, Clan clan, ClanServiceMessage request)
    {
        if (FindMember(clan, request.TargetMember) is not { } target || target == account)
            return ErrorTypes.InvalidOperation;
        if (!ClanLogic.CanDemote(account.Profile.ClanMemberType, target.Profile.ClanMemberType, out _, out var permissions))
            return ErrorTypes.OperationNotAllowed;

        // When two leaders demote the same member at once, the second step must not send the member away. Whoever joins has the date of a
        // demotion, too.
        var (demoted, joined) = (target.Profile.ClanLastDemote, target.Profile.ClanJoinDate);
        if (permissions.ExpelledIfDemoted && request.Text.Length == 0 && demoted != joined && world.IsRecent(demoted, SameMoment))
            return ErrorTypes.MemberDemoteCoolDown;
        if (permissions.ExpelledIfDemoted)
        {
            Expel(account, clan, target, request.Text);
            return ErrorTypes.Success;
        }

        if (world.IsRecent(target.Profile.ClanLastDemote, permissions.DemoteCooldownSeconds))
            return ErrorTypes.MemberDemoteCoolDown;
        target.Profile.ClanLastDemote = world.Seconds;
        ChangeRank(clan, target, permissions.PreviousRank, ClanMessageTypes.Demote, account);
        return ErrorTypes.Success;
    }

    private void Expel(Account account, Clan clan, Account target, string text)
    {
        clan.ForgetMember(target.Profile, world.Now);
        hall.Announce(clan, new ClanServiceMessage { Type = ClanMessageTypes.Expelled }, hall.Seen(target), account.Profile);
        target.Profile.LeaveClan();
        clan.BlackList[target.Id.ToString()] = world.Seconds;
        clans.Save(clan);
        mailbox.Deliver(target, new InboxMessage
        {
            Type = InboxMessageTypes.Expelled,
            Expelled = new ExpelledMessage { Expeller = Introduce(account), Text = Shorten(text) },
        });
    }

    private void HandOver(Clan clan, Account owner)
    {
        owner.Profile.ClanMemberType = ClanMemberTypes.Owner;
        world.Accounts.Save(owner);
        var profile = hall.Seen(owner);
        hall.Announce(clan, new ClanServiceMessage { Type = ClanMessageTypes.NewOwner, ProfileData = profile }, profile, profile);
    }

    private void ChangeRank(Clan clan, Account target, ClanMemberTypes rank, ClanMessageTypes type, Account actor)
    {
        target.Profile.ClanMemberType = rank;
        world.Accounts.Save(target);
        var profile = hall.Seen(target);
        hall.Announce(clan, new ClanServiceMessage { Type = type, ProfileData = profile }, profile, actor.Profile);
    }

    private ErrorTypes Invite(Account account, Clan clan, ClanServiceMessage request)
    {
        if (!ClanLogic.CanInvite(account.Profile.ClanMemberType))
            return ErrorTypes.OperationNotAllowed;
        if (world.Accounts.Find(request.TargetMember) is not { } target)
            return ErrorTypes.PlayerDoesNotExist;
        if (clans.Of(target) is { } other)
            return other == clan ? ErrorTypes.PlayerAlreadyInClan : ErrorTypes.PlayerHasClan;
        if (FindInvitation(target, clan) != null)
            return ErrorTypes.PlayerAlreadyInvited;
        if (world.Accounts.All.Count(invited => FindInvitation(invited, clan) != null) >= config.ClanMaxInvites)
            return ErrorTypes.InvitesFull;

        mailbox.Deliver(target, new InboxMessage
        {
            Type = InboxMessageTypes.Invite,
            Invite = new InviteMessage { Sender = Introduce(account), ClanId = clan.Data.ClanId, Text = Shorten(request.Text) },
        });
        return ErrorTypes.Success;
    }

    private InboxMessage? FindInvitation(Account account, Clan clan) => account.Inbox.Messages.FirstOrDefault(message =>
        message.Type == InboxMessageTypes.Invite
        && message.Invite.ClanId == clan.Id
        && world.IsRecent(message.Date, config.ClanInviteDurationSeconds));

    private Account? FindMember(Clan clan, Guid id) => clans.Members(clan).FirstOrDefault(member => member.Id == id);

    private static ClanMemberTypes PreviousRank(ClanMemberTypes rank) =>
        config.ClanPermissionsByType.TryGetValue((int)rank, out var permissions) ? permissions.PreviousRank : ClanMemberTypes.Normal;

    private static string Shorten(string text) =>
        text.Length <= config.ClanMaxChatMessageCharacters ? text : text[..config.ClanMaxChatMessageCharacters];
}
