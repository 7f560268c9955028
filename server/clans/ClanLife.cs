using Server.Accounts;
using Simulation.Messages;
using static Simulation.Messages.ClanServiceMessage.Types;
using static Simulation.Messages.InboxMessage.Types;

namespace Server.Clans;

/// <summary>
/// Lets the seeded players take part in their clans, when asked to. They use the same requests as everybody,
/// so they can't do what a player couldn't.
/// </summary>
internal sealed class ClanLife(World world, ClanBook clans, ClanRequests requests)
{
    private static readonly string[] lines =
    [
        "Good morning, everybody!", "Who is up for a battle?", "That last one was close.", "Well played today!",
        "I finally got a new card.", "Thanks for the cards!", "See you tomorrow.",
    ];

    public void Stir()
    {
        foreach (var clan in clans.All.ToArray())
        {
            Account[] members = [.. clans.Members(clan).Where(IsSeeded)];
            if (members.Length == 0)
                continue;

            AnswerApplicants(clan, members);
            Donate(clan, members);

            // Only where a player listens.
            if (clans.Members(clan).All(IsSeeded))
                continue;
            var speaker = Pick(members);
            Ask(speaker, new ClanServiceMessage { Type = ClanMessageTypes.Chat, Chat = new Chat { Text = Pick(lines) } });
            var wish = Pick([.. speaker.Profile.Cards.Keys]);
            Ask(speaker, new ClanServiceMessage { Type = ClanMessageTypes.CardRequest, CardRequest = new ClanCardRequest { CardType = wish } });
        }

        AcceptInvitations();
    }

    private static bool IsSeeded(Account account) => account.Devices.Count == 0;

    private void AnswerApplicants(Clan clan, Account[] members)
    {
        foreach (var applicant in clan.Events.JoinRequests.Select(request => request.PlayerId).ToArray())
            Ask(members[0], new ClanServiceMessage { Type = ClanMessageTypes.AcceptJoin, TargetMember = applicant });
    }

    private void Donate(Clan clan, Account[] members)
    {
        foreach (var request in clan.Events.CardRequests.ToArray())
        {
            foreach (var member in members)
            {
                Ask(member, new ClanServiceMessage
                {
                    Type = ClanMessageTypes.CardDonation,
                    TargetMember = request.PlayerId,
                    CardDonation = new ClanCardDonation { CardType = request.CardType },
                });
            }
        }
    }

    private void AcceptInvitations()
    {
        foreach (var account in world.Accounts.All.Where(IsSeeded).ToArray())
        {
            if (account.Inbox.Messages.FirstOrDefault(message => message.Type == InboxMessageTypes.Invite) is { } invitation)
                Ask(account, new ClanServiceMessage { Type = ClanMessageTypes.RequestJoin, ClanId = invitation.Invite.ClanId });
        }
    }

    private void Ask(Account account, ClanServiceMessage request) => requests.Handle(account, request);

    private T Pick<T>(T[] choice) => choice[world.Random.Next(choice.Length)];
}
