using Server.Accounts;
using Server.Battles;
using Server.Neighbourhood;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.ClanPlayerState.Types;
using static Simulation.Messages.ClanServiceMessage.Types;
using static Simulation.Messages.DataMessage.Types;

namespace Server.Clans;

/// <summary>Where clans meet: who is there, what they are told and what they remember.</summary>
internal sealed class ClanHall(World world, ClanBook clans, Mailbox mailbox, BattleServer battles, Neighbours neighbours)
{
    /// <summary>How far the members were when their clan last heard of them.</summary>
    private readonly Dictionary<Guid, (int Trophies, int Level)> told = [];

    private static ConfigData config => ConfigData.config;

    /// <summary>The clan as its login, creation or joining brings it to a member. Null without one.</summary>
    public ClanServiceMessage? Welcome(Account account)
    {
        if (clans.Of(account) is not { } clan)
            return null;

        var data = Describe(clan, withMembers: true);
        // A login is answered before the player counts as being here.
        if (data.TryGetMemberState(account.Id, out var own) && own.State == PlayerStateTypes.Offline)
            own.State = PlayerStateTypes.Online;
        return new ClanServiceMessage { Error = new ErrorMessage(), ClanData = data, ClanEvents = EventsFor(account, clan) };
    }

    /// <param name="withMembers">False in lists, where fifty clans share a message.</param>
    /// <param name="members">Whoever describes many clans has looked for their members once.</param>
    public ClanData Describe(Clan clan, bool withMembers, IEnumerable<Account>? members = null)
    {
        var data = clan.Data.Clone();
        foreach (var member in members ?? clans.Members(clan))
        {
            data.MemberCount++;
            data.Rating += member.Profile.Rating;
            data.WeekDonations += member.WeekDonationsAt(world.Seconds);
            if (!withMembers)
                continue;

            data.Members.Add(new ClanProfileData { Profile = Seen(member), State = StateOf(member) });
        }

        data.LastDayReset = world.Seconds / (uint)config.DayCycleSeconds * (uint)config.DayCycleSeconds;
        return data;
    }

    public int CountMembers(Clan clan) => clans.Members(clan).Count();

    /// <summary>Tells the members, and lets the chat remember what it reports.</summary>
    /// <param name="subject">The player it happened to, as the profile is now.</param>
    public void Announce(Clan clan, ClanServiceMessage message, ProfileData subject, ProfileData actor)
    {
        message.PlayerId = actor.PlayerId;
        message.TargetMember = subject.PlayerId;
        Tell(clan, message);
        if (ClanLogic.GenerateChat(message, subject, actor, world.Now, out var line))
            clan.Write(line);
        clans.Save(clan);
    }

    public void Tell(Clan clan, ClanServiceMessage message, Guid except = default)
    {
        foreach (var member in clans.Members(clan))
        {
            if (member.Id != except)
                Tell(member.Id, message);
        }
    }

    public void Tell(Guid player, ClanServiceMessage message) => mailbox.Push(player, Wrap(message));

    public static DataMessage Wrap(ClanServiceMessage message)
    {
        message.Error ??= new ErrorMessage();
        return new DataMessage { Type = DataMessageTypes.Clan, ClanMessage = message };
    }

    /// <summary>
    /// Tells how a member is now: whether here or in a battle, and with what name, looks and trophies. The player hears it, too, whose own
    /// screens show the same clan.
    /// </summary>
    public void TellPresence(Account account)
    {
        if (clans.Of(account) is not { } clan)
            return;
        told[account.Id] = (account.Profile.Rating, account.Profile.Level);
        Tell(clan, new ClanServiceMessage { Type = ClanMessageTypes.PlayerState, ProfileData = Seen(account), PlayerState = StateOf(account) });
    }

    /// <summary>Trophies and levels change in many ways, also with the day, the season, and a gift to another member.</summary>
    public void TellProgress(Account account)
    {
        var now = (account.Profile.Rating, account.Profile.Level);
        if (!told.TryAdd(account.Id, now) && told[account.Id] != now)
            TellPresence(account);
    }

    /// <summary>A new season pass comes with a gift for the others.</summary>
    public void ShareSeasonPass(Account account)
    {
        if (clans.Of(account) is not { } clan)
            return;

        // This gift replaces the player's earlier one, and everybody may claim it anew.
        clan.Events.SeasonPassRewards.RemoveAll(gift => gift.PlayerId == account.Id || IsOver(gift));
        clan.Claims.RemoveAll(claim => claim.Giver == account.Id);
        clan.Events.SeasonPassRewards.Add(new SeasonPassReward
        {
            PlayerId = account.Player.PlayerId,
            PlayerName = account.Profile.Name,
            DateTime = world.Seconds,
        });
        clans.Save(clan);
        // First, so that the gift comes from somebody who is known to have the pass.
        TellPresence(account);
        foreach (var member in clans.Members(clan))
        {
            Tell(member.Id, new ClanServiceMessage
            {
                Type = ClanMessageTypes.SeasonPassReward,
                SeasonPassReward = GiftFor(member, clan, clan.Events.SeasonPassRewards[^1]),
            });
        }
    }

    /// <summary>What fellow members see of a player: neither cards nor decks.</summary>
    public ProfileData Seen(Account account)
    {
        var profile = account.Profile.Clone();
        profile.Cards.Clear();
        profile.Decks.Clear();
        profile.WeekDonations = account.WeekDonationsAt(world.Seconds);
        return profile;
    }

    /// <summary>A gift as it stands for one member.</summary>
    public SeasonPassReward GiftFor(Account account, Clan clan, SeasonPassReward gift)
    {
        var own = gift.Clone();
        own.Claimed = clan.Claims.Any(claim => claim.Giver.Equals(gift.PlayerId) && claim.Taker == account.Id);
        own.CanClaim = !own.Claimed && gift.PlayerId != account.Id
            && gift.DateTime >= account.Profile.ClanJoinDate
            && !IsOver(gift);
        return own;
    }

    private bool IsOver(SeasonPassReward gift) => !world.IsRecent(gift.DateTime, config.ClanSeasonPassRewardSeconds);

    private ClanEvents EventsFor(Account account, Clan clan)
    {
        var events = clan.Events.Clone();
        events.CardRequests.RemoveAll(request => request.CurrentAmount >= request.TotalAmount);

        // A battle that ended with a crash has no result to take its place.
        events.FriendlyMatches.RemoveAll(match => match.MatchStartedRequest is { } started && !battles.Has(started.MatchId));
        events.SeasonPassRewards.RemoveAll(IsOver);
        for (var i = 0; i < events.SeasonPassRewards.Count; i++)
            events.SeasonPassRewards[i] = GiftFor(account, clan, events.SeasonPassRewards[i]);
        return events;
    }

    private ClanPlayerState StateOf(Account account) => new()
    {
        State = battles.IsFighting(account.Id) ? PlayerStateTypes.Battle
            : world.Online.ContainsKey(account.Id) || neighbours.IsHere(account, world.Seconds) ? PlayerStateTypes.Online
            : PlayerStateTypes.Offline,
    };
}
