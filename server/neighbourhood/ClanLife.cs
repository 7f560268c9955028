using Server.Accounts;
using Server.Battles;
using Server.Clans;
using Simulation.Messages;
using static Simulation.Messages.ClanServiceMessage.Types;
using static Simulation.Messages.InboxMessage.Types;

namespace Server.Neighbourhood;

/// <summary>
/// Lets the neighbours take part in clans, by the server's clock. They use the same requests as everybody, so they
/// can't do what a player couldn't. Where no player is, nothing has to happen.
/// </summary>
internal sealed class ClanLife(
    World world, ClanBook clans, ClanHall hall, ClanRequests requests, FriendlyMatches friendlyMatches, BattleServer battles, Neighbours neighbours, Phrases talk)
{
    private const uint Minute = 60;
    private const uint Day = 24 * 60 * Minute;

    // For so long, a new player isn't invited, but may look around.
    private const uint FirstSteps = 20 * Minute;

    private const int PastTalks = 3;

    // Seconds before an application or an invitation is answered, as if somebody had read it.
    private const uint Consideration = 15;

    private readonly Dictionary<Guid, ClanRoutine> routines = [];
    private readonly Dictionary<Guid, uint> invited = [];

    /// <summary>
    /// Writes a few lines into the clans' chats, so that players who look into one find that people have talked there. As long
    /// as no player joins, they needn't be saved.
    /// </summary>
    public void Begin()
    {
        // Each clan gets other lines: a player may look into several.
        var next = world.Random.Next(Phrases.Chatter.Count);
        foreach (var clan in clans.All.Where(clan => clan.Events.Messages.Count == 0))
        {
            Account[] members = [.. clans.Members(clan)];
            if (members.Length < 2 || !members.All(member => member.IsNeighbour))
                continue;

            for (var past = PastTalks; past > 0; past--)
            {
                var topic = Phrases.Chatter[next++ % Phrases.Chatter.Count];
                var time = world.Seconds - (uint)(past * 90 * Minute) - (uint)world.Random.Next(3000);
                var speaker = world.Random.Next(members.Length);
                clan.Write(ClanRequests.Sign(new Chat { Text = talk.Say(topic.Remark), DateTime = time }, members[speaker].Profile));
                clan.Write(ClanRequests.Sign(new Chat { Text = talk.Say(topic.Reply), DateTime = time + 40 }, members[(speaker + 1) % members.Length].Profile));
            }
        }
    }

    public void Beat()
    {
        Account[] players = [.. world.Accounts.All.Where(account => !account.IsNeighbour)];
        foreach (var clan in players.Select(clans.Of).OfType<Clan>().Distinct().ToArray())
        {
            if (!routines.TryGetValue(clan.Id, out var routine))
                routines.Add(clan.Id, routine = new ClanRoutine(world, clans, hall, requests, friendlyMatches, battles, neighbours, talk, clan.Id));
            routine.Beat(clan);
        }

        AnswerApplicants(Consideration);
        AcceptInvitations(Consideration);
        foreach (var player in players)
            Invite(player);
    }

    /// <summary>Everything that would happen in the next hours, at once.</summary>
    public void Stir()
    {
        Beat();
        foreach (var routine in routines.Values)
            routine.Hurry();
        Beat();
        AnswerApplicants(0);
        AcceptInvitations(0);
    }

    private void AnswerApplicants(uint patience)
    {
        foreach (var clan in clans.All.Where(clan => clan.Events.JoinRequests.Count > 0).ToArray())
        {
            if (clans.Members(clan).FirstOrDefault() is not { IsNeighbour: true } leader)
                continue;

            foreach (var request in clan.Events.JoinRequests.Where(request => !world.IsRecent(request.DateTime, patience)).ToArray())
                requests.Handle(leader, new ClanServiceMessage { Type = ClanMessageTypes.AcceptJoin, TargetMember = request.PlayerId });
        }
    }

    private void AcceptInvitations(uint patience)
    {
        foreach (var account in world.Accounts.All.Where(account => account.IsNeighbour && account.Inbox.Messages.Count > 0).ToArray())
        {
            if (account.Inbox.Messages.FirstOrDefault(message => message.Type == InboxMessageTypes.Invite) is not { } letter
                || world.IsRecent(letter.Date, patience))
            {
                continue;
            }

            // One answer to one letter, also when the clan is full by now.
            requests.Handle(account, new ClanServiceMessage { Type = ClanMessageTypes.RequestJoin, ClanId = letter.Invite.ClanId });
            account.Inbox.Messages.Remove(letter);
            world.Accounts.Save(account);
        }
    }

    /// <summary>Now and then a clan of similar strength invites a player who has none.</summary>
    private void Invite(Account player)
    {
        if (clans.Of(player) != null || !world.Online.ContainsKey(player.Id) || world.IsRecent(player.Player.RegisterDate, FirstSteps)
            || world.IsRecent(invited.GetValueOrDefault(player.Id), Day) || player.Inbox.Messages.Any(message => message.Type == InboxMessageTypes.Invite))
        {
            return;
        }

        invited[player.Id] = world.Seconds;
        var equals = world.Accounts.All
            .Where(account => account.IsNeighbour && account.Profile.ClanMemberType == ClanMemberTypes.Owner && clans.Of(account) != null)
            .OrderBy(owner => Math.Abs(owner.Profile.Rating - player.Profile.Rating))
            .Take(5)
            .ToArray();
        requests.Handle(equals[world.Random.Next(equals.Length)], new ClanServiceMessage
        {
            Type = ClanMessageTypes.Invite,
            TargetMember = player.Player.PlayerId,
            Text = talk.Pick(Phrases.Invitations, world.Random),
        });
    }
}
