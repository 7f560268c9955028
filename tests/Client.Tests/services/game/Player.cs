/*
 * Pairs the client's game service with a scripted server in the same process and takes them step
 * by step through the start. Connect, AskToLogIn and LogIn each go further than the one before,
 * and check and take the client's requests on the way, so that the next one read is the test's
 * own. The client is reached through a static property, so only one Player can be in use at a
 * time.
 */
using Google.Protobuf;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Services.Game;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;

namespace Client.Tests.Services.Game;

/// <summary>A game service and its server, taken to any point of the start.</summary>
internal sealed class Player : IDisposable
{
    public static readonly Guid Id = Guid.Parse("11111111-2222-3333-4444-555555555555");
    public static readonly Guid Device = Guid.Parse("66666666-7777-8888-9999-aaaaaaaaaaaa");
    public static readonly Guid Other = Guid.Parse("bbbbbbbb-cccc-dddd-eeee-ffffffffffff");

    /// <summary>
    /// Saves a known player before any service starts, so the client logs in by default. A test for
    /// a new player overwrites this save before it connects.
    /// </summary>
    public Player()
    {
        Server = new Server<DataMessage>(Services);
        Port = Server.Port;
        Services.Platform.Preferences.Set("GooglePlaySignIn", 0);
        GameService.SaveDataMessage(
            Services.Folder,
            new PlayerData { PlayerId = Id, DeviceId = Device, TutorialStep = 99999 },
            new ProfileData { Name = "Robin" });
    }

    public ServiceFixture Services { get; } = new();

    public Server<DataMessage> Server { get; }

    /// <summary>Where the client looks for the server.</summary>
    public int Port { get; set; }

    /// <summary>
    /// A new object at each call, which a test may alter without touching other replies. It carries
    /// the client's own version, so the login isn't turned away.
    /// </summary>
    public static ServerStatus Active => new() { ClientVersion = Const.CLIENT_VERSION };

    public static IGameService Game => ServiceProvider.gameService;

    public void Start() => ServiceProvider.Init(Services.Folder, "127.0.0.1", Port, tutorial: null, offline: false);

    /// <summary>
    /// The client opens with a question for the date, which this takes and checks. It then waits
    /// for Answer before it reports ServicesConnected.
    /// </summary>
    public void Connect()
    {
        Start();
        Server.Accept();
        Assert.Equal(new DataMessage { Type = DataMessageTypes.Date, ClientVersion = 61 }, Server.Next());
    }

    public void Answer(ServerStatus status) => Server.Send(new DataMessage
    {
        Type = DataMessageTypes.Date,
        Date = Const.DateTimeToMilliseconds(Services.Time.GetUtcNow().UtcDateTime),
        ServerStatus = status,
    });

    /// <summary>Up to where the server has to answer the login.</summary>
    public void AskToLogIn()
    {
        Connect();
        Answer(Active);
        Services.Until(MessageTypes.ServicesConnected);
        Game.Login();
        Assert.Equal(DataMessageTypes.Login, Server.Next().Type);
    }

    /// <summary>Logged in as a player with what the tests need: gold, gems, a card, a chest, a deck, a clan.</summary>
    public void LogIn(Action<DataMessage>? change = null)
    {
        AskToLogIn();
        var reply = LoginReply();
        change?.Invoke(reply);
        Server.Send(reply);
        Services.Until(MessageTypes.AnalyticsLogin);
        // The history asks for last season's winners after every login.
        Assert.Equal(DataMessageTypes.HistoryRanking, Server.Next().Type);
        Services.News();
    }

    /// <summary>The next request, without its clock token, whose other bytes are random.</summary>
    public DataMessage Request()
    {
        var request = Server.Next();
        request.ExtraData = ByteString.Empty;
        return request;
    }

    /// <summary>What the client tells once it has handled a message, but for the history's own news.</summary>
    public string News(DataMessage message)
    {
        Services.Heard.Clear();
        Server.Send(message);
        // Works as an end mark: messages are handled in order, so once its news is heard the
        // message before it is done with. A message that causes no news thus gives an empty string
        // instead of an endless wait.
        Server.Send(new DataMessage { Type = DataMessageTypes.OfflineEventSent });
        Services.Until(MessageTypes.OfflineEventSent);
        return string.Join(' ', Services.Heard.Select(heard => heard.Type).Where(type => type is not (MessageTypes.OfflineEventSent or MessageTypes.NotificationProfile)));
    }

    public void Dispose()
    {
        // The client stops before the server it is connected to.
        Services.Dispose();
        Server.Dispose();
    }

    /// <summary>
    /// Built anew for each call, so tests may change it freely. It differs from the save on
    /// purpose, with another device id and no tutorial step, which lets tests see what the client
    /// keeps of its own.
    /// </summary>
    public static DataMessage LoginReply() => new()
    {
        Type = DataMessageTypes.Login,
        ServerStatus = Active,
        PlayerData = new PlayerData
        {
            PlayerId = Id,
            DeviceId = Other,
            Gold = 1000,
            Gems = 100,
            Slots = { new ChestSlot { Type = 2 }, new ChestSlot { Type = 3 } },
        },
        ProfileData = new ProfileData
        {
            PlayerId = Id,
            Name = "Robin",
            ShortId = "RBN",
            CountryCode = "ES",
            Level = 3,
            Avatar = 4,
            TeamColor = 5,
            ArenaLevel = 2,
            Decks = { new Deck { Cards = { 1, 2 } } },
            Cards = { [7] = new Card { Type = 7, Level = 1, Amount = 3 } },
        },
        Season = new Season { SeasonNumber = 2, Free = new RewardState { Unlocked = 4 } },
        Inbox = new Inbox(),
        MatchResults = new MatchResults(),
        StoreState = new Simulation.Store.StoreState(),
        ClanMessage = new ClanServiceMessage
        {
            ClanData = new ClanData { Name = "Otters", Members = { Member(Id, "Robin"), Member(Other, "Kim") } },
            ClanEvents = new ClanEvents(),
        },
    };

    private static ClanProfileData Member(Guid id, string name) => new()
    {
        Profile = new ProfileData { PlayerId = id, Name = name },
        State = new ClanPlayerState(),
    };
}
