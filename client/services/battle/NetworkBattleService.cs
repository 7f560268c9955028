using Engine;
using Networking;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Messages;
using static Simulation.Messages.BattleMessage.Types;
using static Simulation.Messages.PlayerInput.Types;

namespace OrvClient.Services.Battle;

/// <summary>
/// The link to a battle server, which comes back by itself when it is lost. It changes on the main thread only: what other
/// threads tell is posted there.
/// </summary>
public sealed class NetworkBattleService : IBattleService
{
    private const int RETRY_RECONNECT = 5;
    private const int PingPeriod = 1000;
    private const int ConnectTimeOut = 5000;
    private const int LagWithoutLink = 250;

    private static readonly TimeSpan retryPause = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan longestSearch = TimeSpan.FromMilliseconds((RETRY_RECONNECT + 1) * ConnectTimeOut);

    // Milliseconds of silence until the player is told, and until a new link is tried.
    private const int BadAfter = 5000;
    private const int LostAfter = 6000;

    private readonly MatchResponse currentMatch;
    private readonly TimeProvider time = ServiceProvider.host.Time;
    private readonly SynchronizationContext mainThread = SynchronizationContext.Current ?? new SynchronizationContext();
    private readonly Queue<BattleMessage> playerInputsQueue = new();

    private ClientConnection<BattleMessage>? clientConnection;
    private EventHandler<BattleMessage>? onReceivePlayerInputs;
    private bool tryToReconnect = true;
    private bool battleEnded;

    public NetworkBattleService(MatchResponse currentMatch, Guid playerId)
    {
        this.currentMatch = currentMatch;
        PlayerId = playerId;
        _ = ConnectAsync();
    }

    public event EventHandler<BattleMessage> OnReceivePlayerInputs
    {
        add
        {
            onReceivePlayerInputs += value;
            while (playerInputsQueue.TryDequeue(out var message))
                onReceivePlayerInputs(this, message);
        }
        remove => onReceivePlayerInputs -= value;
    }

    public Guid PlayerId { get; }

    // Null until the battle server has sent it.
    public BattleMessage BattleMessage { get; private set; } = null!;

    public DateTime BattleStart { get; private set; }

    public bool HasConnection { get; private set; }

    public int Lag => clientConnection?.Lag ?? LagWithoutLink;

    public void SendInputs(IReadOnlyList<PlayerInput> playerInputs)
    {
        // After a reconnection, the history tells own inputs by the player's id.
        foreach (var input in playerInputs)
            input.PlayerId = PlayerId;
        clientConnection?.Send(new BattleMessage { Type = BattleMessageTypes.PlayerInput, PlayerInputs = { playerInputs } });
    }

    public void SendSelectCard(int cardType) =>
        SendInputs([new PlayerInput { Type = PlayerInputTypes.SelectCard, Value = cardType }]);

    public void SendCardsAnalytics(bool win, int team)
    {
        foreach (var card in BattleMessage.BattleConfig.PlayerInfos[team].Deck)
        {
            MessageManager.SendMessage(MessageTypes.AnalyticsSendCards, new ObjectsMessage
            {
                objectValue = new Dictionary<string, object> { ["win"] = win, ["type"] = card.Type, ["level"] = card.Level },
            });
        }
    }

    /// <summary>Told by the thread that computes the battle.</summary>
    public void BattleFinished() => mainThread.Post(_ =>
    {
        tryToReconnect = false;
        battleEnded = true;
        MessageManager.SendMessage(MessageTypes.ConnectionState, BoolMessage.trueMessage);
    }, null);

    public void Disconnect()
    {
        tryToReconnect = false;
        ReleaseLink();
    }

    private async Task ConnectAsync()
    {
        try
        {
            ReleaseLink();
            // A silent server gets six attempts. A refusal comes at once, and a server that restarts is soon back.
            var begin = time.GetTimestamp();
            while (tryToReconnect && time.GetElapsedTime(begin) < longestSearch)
            {
                var pause = Task.Delay(retryPause, time);
                var link = new ClientConnection<BattleMessage>(PingPeriod, time);
                if (await link.ConnectAsync(currentMatch.IpAdress, currentMatch.Port, ConnectTimeOut))
                {
                    Connected(link);
                    return;
                }

                await pause;
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "Connecting to the battle server failed.");
        }

        if (tryToReconnect)
            MessageManager.SendMessage(MessageTypes.CannotConnectToServer);
    }

    private void Connected(ClientConnection<BattleMessage> link)
    {
        // The battle was left meanwhile.
        if (!tryToReconnect)
        {
            _ = link.CloseAsync();
            return;
        }

        // The server knows nobody before this message, so it comes before any input.
        link.Send(new BattleMessage
        {
            Type = BattleMessageTypes.PlayerInfo,
            PlayerInfo = new PlayerInfo
            {
                PlayerId = PlayerId,
                GameSessionId = currentMatch.GameSessionId,
                PlayerSessionId = currentMatch.PlayerSessionId,
            },
        });
        clientConnection = link;
        HasConnection = true;
        link.OnConnectionState += ClientConnection_OnConnectionState;
        MessageManager.SendMessage(MessageTypes.ConnectionState, BoolMessage.trueMessage);
        _ = ReceivedMessagesAsync(link);
    }

    private void ReleaseLink()
    {
        HasConnection = false;
        if (clientConnection is not { } link)
            return;

        clientConnection = null;
        link.OnConnectionState -= ClientConnection_OnConnectionState;
        _ = link.CloseAsync();
    }

    private async Task ReceivedMessagesAsync(ClientConnection<BattleMessage> link)
    {
        while (await link.ReceivedMessages.WaitToReadAsync())
        {
            while (link.ReceivedMessages.TryRead(out var message))
            {
                // The next link tells it again; after the battle was left, nobody wants to know.
                if (link != clientConnection)
                    continue;

                try
                {
                    ProcessMessage(message);
                }
                catch (Exception exception)
                {
                    Log.Exception(exception, $"The message {message.Type} can't be handled.");
                }
            }
        }

        Lost(link);
    }

    private void ProcessMessage(BattleMessage message)
    {
        switch (message.Type)
        {
            case BattleMessageTypes.BattleConfig:
            case BattleMessageTypes.ReconnectionMessage:
                BattleStart = ServiceProvider.gameService.Date;
                BattleMessage = message;
                // The history holds all inputs so far.
                playerInputsQueue.Clear();
                MessageManager.SendMessage(MessageTypes.BattleConfig);
                break;

            case BattleMessageTypes.PlayerInput:
                if (onReceivePlayerInputs == null)
                    playerInputsQueue.Enqueue(message);
                else
                    onReceivePlayerInputs(this, message);
                break;

            case BattleMessageTypes.BattleInvalid when message.PlaysElsewhere:
                // Coming back would throw the other device out.
                Disconnect();
                MessageManager.SendMessage(MessageTypes.PlaysElsewhere);
                break;

            case BattleMessageTypes.BattleInvalid:
                if (!battleEnded)
                    MessageManager.SendMessage(MessageTypes.BattleInvalid);
                break;
        }
    }

    /// <summary>Several places may notice that a link is lost. Only the first one starts a new series of attempts.</summary>
    private void Lost(ClientConnection<BattleMessage> link)
    {
        if (clientConnection != link)
            return;
        // Until there is a new link, the player knows why no card arrives.
        if (tryToReconnect)
            MessageManager.SendMessage(MessageTypes.ConnectionState, BoolMessage.falseMessage);
        _ = ConnectAsync();
    }

    // On the link's timer thread, which reuses the report.
    private void ClientConnection_OnConnectionState(object? sender, ConnectionState connectionState)
    {
        var silence = connectionState.Bad ? connectionState.ElapsedMilliseconds : 0;
        mainThread.Post(_ => ReportHealth((ClientConnection<BattleMessage>)sender!, silence), null);
    }

    private void ReportHealth(ClientConnection<BattleMessage> link, int silence)
    {
        if (!tryToReconnect || link != clientConnection)
            return;

        MessageManager.SendMessage(MessageTypes.ConnectionState, silence > BadAfter ? BoolMessage.falseMessage : BoolMessage.trueMessage);
        if (silence > LostAfter)
            Lost(link);
    }
}
