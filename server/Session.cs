using Google.Protobuf;
using Networking;
using Server.Accounts;
using Simulation.Messages;

namespace Server;

/// <summary>One client's connection to the game server.</summary>
internal sealed class Session(
    ServerConnection<DataMessage> connection, Doorkeeper.Visit visit, World world, Requests requests, Disturbances disturbances)
{
    // A busy player sends some ten requests a second, a starting client sixteen at once.
    private const int MostRequests = 200;

    // A new client fetches some twenty files, and its player may sign in.
    private const int MostBeforeLogin = 200;

    // A connection refuses to send more at once.
    private const int LongestMessage = 69_000;

    private static readonly TimeSpan window = TimeSpan.FromSeconds(1);

    private long windowStart;
    private int received;
    private int receivedBeforeLogin;

    /// <summary>Null until the player has logged in.</summary>
    public Account? Account { get; set; }

    public Doorkeeper.Visit Visit { get; } = visit;

    /// <summary>A time stamp, while the player may be on the way into a battle and would miss the news.</summary>
    public long? NewsWaitSince { get; set; }

    /// <summary>Sends the news of all that happened while the player was away.</summary>
    public void TellNews()
    {
        NewsWaitSince = null;
        foreach (var news in Account!.Events)
            Send(Mailbox.Wrap(news));
        Send(new DataMessage { Type = DataMessage.Types.DataMessageTypes.OfflineEventSent });
    }

    public void Send(DataMessage message)
    {
        // The battle server is at the address under which this player has found the game.
        if ((message.MatchResponse ?? message.PlayerData?.Match) is { } match)
            match.IpAdress = connection.LocalAddress;
        Shorten(message);

        // Written at once: the rest of the turn may change what the message tells.
        var bytes = message.ToByteString();
        if (bytes.Length > LongestMessage)
        {
            // This may be another player's turn, so it must not fail: only the link that can't take the message ends.
            Console.WriteLine($"{message.Type} of {bytes.Length} bytes is too long to be sent.");
            Close();
            return;
        }

        world.AfterSaving(() => disturbances.Send(message.Type, bytes, connection));
    }

    public void Close() => world.AfterSaving(() => _ = connection.CloseAsync());

    public async Task RunAsync()
    {
        try
        {
            await foreach (var message in connection.ReceivedMessages.ReadAllAsync().ConfigureAwait(false))
            {
                Count();
                // Lets others in between: whoever asks faster than the server answers would keep this thread, and a dozen of them all threads.
                await Task.Yield();
                if (!await world.DoAsync(() => requests.Handle(this, message)).ConfigureAwait(false))
                    await world.DoAsync(() => requests.Refuse(this, message)).ConfigureAwait(false);
            }
        }
        catch (Exception exception)
        {
            // Whatever a client manages to send, it harms only itself.
            Console.WriteLine($"A connection ends: {exception.Message}");
        }

        await world.DoAsync(() => requests.Leave(this)).ConfigureAwait(false);
        await connection.AbandonAsync().ConfigureAwait(false);
    }

    /// <summary>Leaves out the oldest of what others have written, until the message can travel.</summary>
    private static void Shorten(DataMessage message)
    {
        if (message.CalculateSize() <= LongestMessage)
            return;

        var chat = message.ClanMessage?.ClanEvents?.Messages;
        var inbox = (message.Inbox = message.Inbox?.Clone())?.Messages;
        while (message.CalculateSize() > LongestMessage)
        {
            if (chat is { Count: > 0 })
                chat.RemoveAt(0);
            else if (inbox is { Count: > 0 })
                inbox.RemoveAt(inbox.Count - 1);
            else
                return;
        }
    }

    private void Count()
    {
        if (received == 0 || world.Time.GetElapsedTime(windowStart) > window)
        {
            windowStart = world.Time.GetTimestamp();
            received = 0;
        }

        received++;
        if (received > MostRequests)
            throw new InvalidDataException($"More than {MostRequests} requests in a second.");
        if (Account == null && ++receivedBeforeLogin > MostBeforeLogin)
            throw new InvalidDataException($"More than {MostBeforeLogin} requests without a login.");
        if (!Visit.MayAsk())
            throw new InvalidDataException("Too many requests from one address.");
    }
}
