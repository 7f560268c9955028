using Engine;
using Google.Protobuf;
using Networking;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services.DataFiles;
using OrvClient.Services.Date;
using Simulation.Messages;
using Simulation.Store;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;
using static Simulation.Messages.ServerStatus.Types;

namespace OrvClient.Services.Game;

/// <summary>
/// What the game service over the network and the tutorial's offline one share: connecting, the
/// server's date, status and data files, and the player's state as it was last told.
/// </summary>
public abstract partial class GameService
{
    /// <summary>The tutorial step of everyone who has left it behind.</summary>
    protected const int TutorialFinished = 99_999;

    private const int PingPeriod = 3000;
    private const int ConnectTimeOut = 5000;
    private const int LongestBadSpell = 15_000;

    private static readonly TimeSpan sleepPeriod = TimeSpan.FromSeconds(3);
    private static readonly TimeSpan longestDrift = TimeSpan.FromSeconds(2);

    protected readonly string path;

    protected internal ClientConnection<DataMessage>? clientConnection;

    /// <summary>While false, a bad connection isn't given up.</summary>
    protected bool tryToReconnect;

    protected int currentLevel = -1;

    protected readonly TimeProvider time = ServiceProvider.host.Time;
    private NetworkDateService? dateServices;
    private IDataFilesService? dataFilesService;
    private int transactionId;
    protected bool hasEnded;

    /// <summary>The machine has slept since the login, or its calendar was set right.</summary>
    private bool hasSlept;

    /// <param name="path">The data folder, ending in a separator.</param>
    protected GameService(string path) => this.path = path;

    public int GetTransactionId => ++transactionId;

    public DateTime Date => dateServices?.Date ?? time.GetUtcNow().UtcDateTime;

    public bool IsLoggedIn { get; protected set; }

    /// <summary>When the battle ends that the player has left and that goes on; none otherwise.</summary>
    public DateTime? LeftBattleEnd { get; protected set; }

    // Null until the first login has been answered.
    public PlayerData PlayerData { get; protected set; } = null!;
    public ProfileData ProfileData { get; protected set; } = null!;
    public Season Season { get; protected set; } = null!;
    public StoreState StoreState { get; protected set; } = null!;
    public Inbox Inbox { get; protected set; } = null!;
    public MatchResults MatchResults { get; protected set; } = null!;
    public ClanData? ClanData { get; protected set; }

    public Action? OnDisconnect { get; set; }

    public int Ping => clientConnection?.Lag ?? 0;

    public abstract void Disconnect();

    /// <summary>Brings the data files up to date, then tells <see cref="MessageTypes.DataFilesLoaded"/>.</summary>
    public async void CheckDataFiles()
    {
        try
        {
            if (dataFilesService is null)
                throw new InvalidOperationException("The server hasn't been asked for its status yet.");
            await dataFilesService.CheckDataFiles();
            if (!hasEnded)
                MessageManager.SendMessage(MessageTypes.DataFilesLoaded);
        }
        catch (Exception exception)
        {
            CannotConnect($"Data files: {exception.Message}");
        }
    }

    /// <summary>Takes over the account that the platform sign-in belongs to.</summary>
    public virtual void ChangeAccount(PlayerData newPlayerData, ProfileData newProfileData)
    {
        SaveDataMessage(
            path,
            new PlayerData { PlayerId = newPlayerData.PlayerId, DeviceId = newPlayerData.DeviceId, TutorialStep = TutorialFinished },
            newProfileData);
        ServiceProvider.userHistory?.ForgetPlayer();
        MessageManager.SendMessage(MessageTypes.AnalyticsGoogleChangeAccount);
        MessageManager.SendMessage(MessageTypes.Reload);
    }

    public virtual void GoogleLogin()
    {
        // Before the login there is no need: the login itself brings the sign-in along.
        if (IsLoggedIn)
            SendGoogleLogin();
    }

    public virtual void SendRateUsState(RateUsTypes state)
    {
        switch (state)
        {
            case RateUsTypes.EndRate when PlayerData.RateUs == (int)RateUsTypes.EndRate:
            case RateUsTypes.NoReward when PlayerData.RateUs != (int)RateUsTypes.NoReward:
                Log.Error($"[SendRateUsState] Invalid PlayerData.RateUs value: {PlayerData.RateUs}");
                return;

            case RateUsTypes.EndRate:
            case RateUsTypes.NoReward:
                PlayerData.RateUs = (int)RateUsTypes.EndRate;
                break;

            case RateUsTypes.NoRate:
                if (PlayerData.RateUs == (int)RateUsTypes.NoRate)
                    PlayerData.RateUs = (int)RateUsTypes.NoReward;
                break;

            default:
                Log.Error($"[SendRateUsState] Invalid state value: {state}");
                return;
        }

        Send(new DataMessage { Type = DataMessageTypes.RateUs, RateUs = (int)state });
    }

    /// <summary>
    /// Connects, asks for the date and checks the server's status. Whatever goes wrong on the way is told
    /// once, as <see cref="MessageTypes.CannotConnectToServer"/>.
    /// </summary>
    protected async Task ConnectAsync(string ip, int port)
    {
        try
        {
            clientConnection = new ClientConnection<DataMessage>(PingPeriod, time);
            if (!await clientConnection.ConnectAsync(ip, port, ConnectTimeOut))
            {
                CannotConnect($"No connection to {ip}:{port}.");
                return;
            }

            clientConnection.OnConnectionState += ClientConnection_OnConnectionState;
            MessageManager.SendMessage(MessageTypes.ConnectionState, BoolMessage.trueMessage);

            dateServices = new NetworkDateService(time);
            OnGetDate(await dateServices.GetDateAsync(clientConnection));
        }
        catch (Exception exception)
        {
            CannotConnect($"Connecting failed: {exception.Message}");
        }
    }

    /// <summary>Ends the connection from this side. Its last messages are ignored: a new service may have taken its place.</summary>
    protected void CloseConnection()
    {
        hasEnded = true;
        // The next home section appears before its own service does, and mustn't think that it is logged in.
        IsLoggedIn = false;
        _ = clientConnection?.CloseAsync();
    }

    protected void Send(DataMessage message) => clientConnection?.Send(message);

    /// <summary>False when the server refuses this client, which is disconnected then.</summary>
    protected bool CheckServerStatus(ServerStatus serverStatus)
    {
        var isMaintenance = serverStatus.Status == StatusTypes.Maintenance;
        if (!isMaintenance && serverStatus.ClientVersion == Const.CLIENT_VERSION)
            return true;

        // The player is told the reason, so the end of the connection needn't be told, too.
        OnDisconnect = null;
        Disconnect();
        if (isMaintenance)
            MessageManager.SendMessage(MessageTypes.ServerMaintenance, serverStatus);
        else
            MessageManager.SendMessage(MessageTypes.IncorrectVersion, new IntMessage { value = serverStatus.ClientVersion });
        return false;
    }

    /// <summary>Announces a higher level than at the last check; the first one only remembers it.</summary>
    protected void CheckLevelUp()
    {
        if (!IsLoggedIn)
            return;

        if (currentLevel != -1 && currentLevel < ProfileData.Level)
            MessageManager.SendMessage(MessageTypes.PlayerLevelUp);
        currentLevel = ProfileData.Level;
    }

    protected void SendGoogleLogin() => Send(new DataMessage
    {
        Type = DataMessageTypes.GoogleLogin,
        PlayerData = new PlayerData { GoogleId = ServiceProvider.googlePlayService.GoogleId },
        ExtraData = ByteString.CopyFrom(Const.DateTimeToBytes(Date)),
    });

    protected virtual void AskForDate() => Send(new DataMessage { Type = DataMessageTypes.Date, ClientVersion = Const.CLIENT_VERSION });

    /// <summary>An answer is late by its way, which may take seconds. A clock that still holds doesn't go by it.</summary>
    protected void TakeDate(DataMessage reply)
    {
        // After a sleep it goes by each of them: the first may be from before.
        if (hasSlept)
            dateServices?.Take(reply);
    }

    /// <summary>
    /// Asks the server for its date again after the machine has slept. The stopwatch that measures the time stands still meanwhile,
    /// so every countdown would be late by the whole night. The machine's calendar, which goes on, shows it.
    /// </summary>
    protected async Task WatchSleepAsync()
    {
        while (!hasEnded)
        {
            var (calendar, stopwatch) = (time.GetUtcNow(), time.GetTimestamp());
            await Task.Delay(sleepPeriod, time);
            if ((time.GetUtcNow() - calendar - time.GetElapsedTime(stopwatch)).Duration() > longestDrift)
            {
                hasSlept = true;
                AskForDate();
            }
        }
    }

    private void OnGetDate(DataMessage? reply)
    {
        if (hasEnded)
            return;

        if (reply == null)
        {
            CannotConnect("The server didn't tell its date.");
            return;
        }

        if (!CheckServerStatus(reply.ServerStatus))
            return;

        dataFilesService = new NetworkDataFilesService(clientConnection!, path, () => Date, time);
        MessageManager.SendMessage(MessageTypes.ServicesConnected);
    }

    private void CannotConnect(string reason)
    {
        if (hasEnded)
            return;

        Log.Warning(reason);
        CloseConnection();
        MessageManager.SendMessage(MessageTypes.CannotConnectToServer);
    }

    // On the connection's timer thread.
    private void ClientConnection_OnConnectionState(object? sender, ConnectionState connectionState)
    {
        MessageManager.SendMessage(MessageTypes.ConnectionState, connectionState.Bad ? BoolMessage.falseMessage : BoolMessage.trueMessage);

        // The loop that reads the connection then sees its end, and tells the player.
        if (tryToReconnect && connectionState.Bad && connectionState.ElapsedMilliseconds > LongestBadSpell)
            _ = clientConnection!.CloseAsync();
    }
}
