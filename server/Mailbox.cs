using Server.Accounts;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;

namespace Server;

/// <summary>Tells players what they didn't ask for: at once when they are here, otherwise at the next login.</summary>
internal sealed class Mailbox(World world)
{
    // For a client that never acknowledges any.
    private const int MostNews = 200;

    public void Push(Guid player, DataMessage message)
    {
        if (world.Online.TryGetValue(player, out var session))
            session.Send(message);
    }

    /// <summary>News that wait until the player has acknowledged them.</summary>
    public void Post(Account account, EventMessage news)
    {
        // The date names the event, so no two may share one.
        var last = account.Events.Count == 0 ? 0 : account.Events[^1].Date;
        news.Date = Math.Max(Const.DateTimeToMilliseconds(world.Now), last + 1);
        news.PlayerId = account.Player.PlayerId;
        // Neighbours never acknowledge any, so theirs would pile up for years.
        if (!account.IsNeighbour)
            account.Events.Add(news);
        if (account.Events.Count > MostNews)
            account.Events.RemoveAt(0);

        // The new state first: the screens that show the news read it.
        Push(account.Id, account.Update());
        Push(account.Id, Wrap(news));
        world.Accounts.Save(account);
    }

    /// <summary>A message for the inbox, which keeps the newest.</summary>
    public void Deliver(Account account, InboxMessage message)
    {
        message.Date = Const.DateTimeToMilliseconds(world.Now);
        message.PlayerId = account.Player.PlayerId;
        account.Inbox.Messages.Insert(0, message);
        while (account.Inbox.Messages.Count > Const.INBOX_AMOUNT)
            account.Inbox.Messages.RemoveAt(account.Inbox.Messages.Count - 1);

        Push(account.Id, new DataMessage { Type = DataMessageTypes.Inbox, InboxMessage = message });
        world.Accounts.Save(account);
    }

    public static DataMessage Wrap(EventMessage news) => new() { Type = DataMessageTypes.Event, EventMessage = news };
}
