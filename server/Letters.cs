using Server.Accounts;
using Simulation.Inventory;
using Simulation.Messages;

namespace Server;

/// <summary>What the game itself writes to players.</summary>
internal sealed class Letters(Mailbox mailbox, string language)
{
    private static readonly Text sender = new("The referee", "El árbitro");

    /// <param name="text">Its paragraphs.</param>
    public void Send(Account account, Text title, params IEnumerable<Text> text) => mailbox.Deliver(account, new InboxMessage
    {
        Type = InboxMessage.Types.InboxMessageTypes.Clan,
        Clan = new ClanMessage
        {
            Sender = new PlayerDisplayInfo { Name = sender.In(language), Avatar = AvatarData.Initial.FirstOrDefault(), TeamColor = TeamColorData.Initial.FirstOrDefault() },
            Title = title.In(language),
            Text = string.Join('\n', text.Select(paragraph => paragraph.In(language))),
        },
    });
}
