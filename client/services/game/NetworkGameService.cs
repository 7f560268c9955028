using System.Security.Cryptography;
using Engine;
using Google.Protobuf;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;

namespace OrvClient.Services.Game;

/// <summary>
/// The player's link to the game server, from connecting to the login and on to its end. It isn't
/// connected again: the menu makes a new one.
/// </summary>
public sealed partial class NetworkGameService : GameService, IGameService
{
    private static readonly TimeSpan dayCyclePause = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan longestBattle = TimeSpan.FromMinutes(5);

    private static Preferences preferences => ServiceProvider.host.Platform.Preferences;

    // Who the player is, as the local save tells it. The device id is the account's only secret: it is
    // never logged, and a server's answer doesn't change it.
    private readonly PlayerData loginData;
    private bool googleLoggedIn;

    private readonly Arrangement<ProfileData> ownDecks;
    private readonly Arrangement<ProfileData> ownLooks;
    private readonly Arrangement<PlayerData> ownEmotes;
    private readonly Arrangement<PlayerData> ownTowers;
    private readonly OpenChanges openChanges;
    private readonly Listener afterLogin = new();
    private readonly Listener afterSignIn = new();
    private bool isDayCycleAsked, isDayCycleAnswered, isDayCycleAskedAgain;

    public NetworkGameService(string ip, int port, string path, PlayerData loginData) : base(path)
    {
        this.loginData = loginData;
        ownDecks = new(() => hasEnded ? null : ProfileData, CopyDecks, time);
        ownLooks = new(() => hasEnded ? null : ProfileData, CopyLooks, time);
        ownEmotes = new(() => hasEnded ? null : PlayerData, CopyEmotes, time);
        ownTowers = new(() => hasEnded ? null : PlayerData, CopyTowers, time);
        openChanges = new(AskForDate);
        tryToReconnect = true;
        _ = ConnectAsync(ip, port);
    }

    /// <summary>
    /// The player leaves a battle that goes on. The next login leads home instead of back into it; there, the battle button
    /// leads back.
    /// </summary>
    /// <param name="left">Until it ends; null when nobody has seen how far it has come.</param>
    public static void LeaveBattle(TimeSpan? left = null)
    {
        var game = ServiceProvider.gameService;
        var end = left == null && game.LeftBattleEnd is { } known ? known : game.Date + (left ?? longestBattle);
        preferences.Set(PreferenceKeys.LeftBattle, (int)Const.DateTimeToSeconds(end));
    }

    public override void Disconnect()
    {
        tryToReconnect = false;
        afterLogin.Stop();
        afterSignIn.Stop();
        CloseConnection();
    }

    /// <summary>Once per service, after the data files have been loaded.</summary>
    public void Login()
    {
        _ = ReceivedMessagesAsync();
        IsLoggedIn = false;
        googleLoggedIn = false;

        if (loginData.PlayerId is not { IsEmpty: false })
        {
            MessageManager.SendMessage(MessageTypes.ShowSignUp);
            return;
        }

        SendLogin(new DataMessage { PlayerData = loginData });
    }

    public void SignUp(string userName, int teamColorType, int avatarType)
    {
        googleLoggedIn = false;
        IsLoggedIn = false;

        loginData.PlayerId = new GuidMessage();
        loginData.DeviceId = new Guid(RandomNumberGenerator.GetBytes(16));
        SendLogin(new DataMessage
        {
            PlayerData = new PlayerData { PlayerId = loginData.PlayerId, DeviceId = loginData.DeviceId },
            ProfileData = new ProfileData { Name = userName, TeamColor = teamColorType, Avatar = avatarType },
        });
    }

    public void SendReferral()
    {
        if (!IsLoggedIn || !googleLoggedIn || !preferences.Has(PreferenceKeys.Referrer))
            return;

        Send(new DataMessage
        {
            Type = DataMessageTypes.Event,
            EventMessage = new EventMessage
            {
                Type = EventMessage.Types.EventMessageTypes.Referral,
                Referral = new Referral
                {
                    Type = Referral.Types.ReferralTypes.Login,
                    ReferrerShortId = preferences.GetText(PreferenceKeys.Referrer),
                    ReferredName = ProfileData.Name,
                },
            },
        });
    }

    public bool ShowReferredReminder()
    {
        if (!IsLoggedIn || googleLoggedIn || ServiceProvider.googlePlayService.Connected)
            return false;
        if (!preferences.Has(PreferenceKeys.Referrer) || preferences.Has(PreferenceKeys.ReferredReminderShown))
            return false;

        preferences.Set(PreferenceKeys.ReferredReminderShown, 0);
        return true;
    }

    protected override void AskForDate()
    {
        base.AskForDate();
        openChanges.Ask();
    }

    /// <summary>Hands over everything that the server says, until the connection has ended.</summary>
    private async Task ReceivedMessagesAsync()
    {
        var messages = clientConnection!.ReceivedMessages;
        while (await messages.WaitToReadAsync())
        {
            while (messages.TryRead(out var message))
            {
                if (hasEnded)
                    continue;

                try
                {
                    ProcessMessage(message);
                }
                catch (Exception exception)
                {
                    Log.Exception(exception, $"The message {message.Type} can't be handled.");
                    // Otherwise the player would wait for ever, for instance where a full disk can't keep a new account.
                    if (message.Type == DataMessageTypes.Login)
                        _ = clientConnection.CloseAsync();
                }
            }
        }

        OnDisconnect?.Invoke();
    }

    private void SendLogin(DataMessage message)
    {
        message.PlayerData.ClientVersion = Const.CLIENT_VERSION;
        message.PlayerData.RemoteConfig.Clear();
        foreach (var (key, value) in ServiceProvider.host.RemoteConfig)
            message.PlayerData.RemoteConfig.Add(key, value);

        message.Type = DataMessageTypes.Login;
        message.ExtraData = ByteString.CopyFrom(Const.DateTimeToBytes(Date));
        Send(message);
    }

    private void LoginResult(DataMessage message)
    {
        if (!CheckServerStatus(message.ServerStatus))
            return;

        if (message.PlayerData == null)
        {
            // The server knows no such player, who may belong to a friend's game. That finds a save that was set aside.
            TrySetPlayerAside(path);
            MessageManager.SendMessage(MessageTypes.ShowSignUp);
            return;
        }

        if (loginData.PlayerId is not { IsEmpty: false } && message.PlayerData.PlayerId is { IsEmpty: false } newId)
            CompleteSignUp(newId, message.ProfileData);

        message.PlayerData.TutorialStep = TutorialFinished;
        PlayerData = message.PlayerData;
        if (preferences.Has(PreferenceKeys.LeftBattle))
        {
            if (PlayerData.Match != null)
                LeftBattleEnd = Const.SecondsToDateTime((uint)preferences.GetInt(PreferenceKeys.LeftBattle));
            preferences.Delete(PreferenceKeys.LeftBattle);
            PlayerData.Match = null;
        }

        if (PlayerData.Match != null)
        {
            // Into the running battle first; the next login follows the return to the menu.
            MessageManager.SendMessage(MessageTypes.LoginSucceededWithMatch);
            return;
        }

        UpdateSavedDataMessage(
            path, loginData.PlayerId, loginData.DeviceId, loginData.TutorialStep, message.ProfileData.Name, message.ProfileData.ShortId);

        ProfileData = message.ProfileData;
        Season = message.Season;
        Inbox = message.Inbox;
        MatchResults = message.MatchResults;
        StoreState = message.StoreState;
        if (message.ClanMessage != null)
        {
            ClanData = message.ClanMessage.ClanData;
            ClanData.UpdateOnlineMembers();
            MessageManager.SendMessage(MessageTypes.FullChat, message.ClanMessage.ClanEvents);
        }

        IsLoggedIn = true;
        _ = WatchSleepAsync();
        CheckLevelUp();

        afterLogin.Stop();
        afterLogin.Listen(MessageTypes.LoginSucceeded, OnLoginSucceeded);
        MessageManager.SendMessage(MessageTypes.LoginSucceeded);
        MessageManager.SendMessage(MessageTypes.PostLoginSucceded);
        MessageManager.SendMessage(MessageTypes.AnalyticsLogin);
    }

    private void CompleteSignUp(GuidMessage newId, ProfileData profile)
    {
        loginData.PlayerId = newId;
        loginData.TutorialStep = TutorialFinished;
        SetPlayerAside(path);
        SaveDataMessage(
            path,
            new PlayerData { PlayerId = newId, DeviceId = loginData.DeviceId, TutorialStep = TutorialFinished },
            new ProfileData { Name = profile.Name, ShortId = profile.ShortId });
    }

    private void OnLoginSucceeded()
    {
        afterLogin.Stop();

        if (ServiceProvider.googlePlayService.Connected)
            SendGoogleLogin();
        SendReferral();
        if (ProfileData.CountryCode.Length == 0)
            _ = LookUpCountryAsync();
    }

    private async Task LookUpCountryAsync()
    {
        if (await CountryLookup.FindAsync(ServerPages.Find(ServiceProvider.host.CountryLookup, "country")) is { } countryCode)
            OnGetCountry(countryCode);
    }

    private void OnGetCountry(string countryCode)
    {
        if (!Flags.Codes.Contains(countryCode))
            return;

        ProfileData.CountryCode = countryCode;
        Send(new DataMessage
        {
            Type = DataMessageTypes.ChangeCountry,
            ProfileData = new ProfileData { CountryCode = countryCode },
        });
    }

    private void GoogleLoginResult(DataMessage message)
    {
        if (message.PlayerData == null)
        {
            ServiceProvider.googlePlayService.SignOut();
            ShowError(WordTypes.SignInRefused);
        }
        else if (message.PlayerData.PlayerId == PlayerData.PlayerId.Guid)
        {
            PlayerData.GoogleId = message.PlayerData.GoogleId;
            afterSignIn.Stop();
            afterSignIn.Listen<BoolMessage>(MessageTypes.GoogleSignInResult, OnGoogleSignIn);
            MessageManager.SendMessage(MessageTypes.GoogleSignInResult, BoolMessage.trueMessage);
            googleLoggedIn = true;
        }
        else
        {
            MessageManager.SendMessage(MessageTypes.GoogleLoginDifferentAccount, message);
        }
    }

    private void OnGoogleSignIn(BoolMessage isSignedIn)
    {
        afterSignIn.Stop();
        if (isSignedIn.value)
            SendReferral();
    }
}
