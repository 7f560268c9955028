using Networking;
using Simulation.Messages;
using Simulation.Store;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;

namespace Server.Tests;

/// <summary>A client without a screen: keeps the state that it is told, and nothing else.</summary>
internal sealed class Player : IDisposable
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(20);

    private readonly ClientConnection<DataMessage> connection;

    private Player(TimeProvider time) => connection = new ClientConnection<DataMessage>(3000, time);

    public Guid Device { get; private set; }

    public Guid Id => Data.PlayerId;

    public PlayerData Data { get; private set; } = new();

    public ProfileData Profile { get; private set; } = new();

    public Season Season { get; private set; } = new();

    public StoreState Store { get; private set; } = new();

    /// <summary>The answer to the login.</summary>
    public DataMessage Welcome { get; private set; } = new();

    /// <summary>Connected, and no more.</summary>
    /// <param name="address">Under which the player finds the server.</param>
    public static async Task<Player> ConnectAsync(Place place, string address = "127.0.0.1")
    {
        var player = new Player(place.Time);
        Assert.True(await player.connection.ConnectAsync(address, place.Server.Port, 5000));
        return player;
    }

    public static async Task<Player> SignUpAsync(Place place, string name = "Robin", string address = "127.0.0.1")
    {
        var player = await ConnectAsync(place, address);
        player.Device = Guid.NewGuid();
        await player.LoginAsync(new PlayerData { PlayerId = new GuidMessage(), DeviceId = player.Device }, new ProfileData { Name = name });
        return player;
    }

    /// <summary>The same player again, on a new connection.</summary>
    public async Task<Player> ReturnAsync(Place place)
    {
        Dispose();
        var player = await ConnectAsync(place);
        player.Device = Device;
        await player.LoginAsync(new PlayerData { PlayerId = Data.PlayerId, DeviceId = Device });
        return player;
    }

    public async Task<DataMessage> LoginAsync(PlayerData identity, ProfileData? profile = null)
    {
        identity.ClientVersion = Const.CLIENT_VERSION;
        Send(new DataMessage { Type = DataMessageTypes.Login, PlayerData = identity, ProfileData = profile });
        return Welcome = await HearAsync(DataMessageTypes.Login);
    }

    public void Send(DataMessage message) => connection.Send(message);

    public async Task<DataMessage> AskAsync(DataMessage request, DataMessageTypes answer)
    {
        Send(request);
        return await HearAsync(answer);
    }

    /// <summary>The next message of the type; takes over the state of all before it.</summary>
    public async Task<DataMessage> HearAsync(DataMessageTypes type)
    {
        while (true)
        {
            if (await HearAnyAsync() is var message && message.Type == type)
                return message;
        }
    }

    public async Task<DataMessage> HearAnyAsync()
    {
        var message = await connection.ReceivedMessages.ReadAsync().AsTask().WaitAsync(patience);
        Data = message.PlayerData ?? Data;
        if (message.Type != DataMessageTypes.ProfileData)
            Profile = message.ProfileData ?? Profile;
        Season = message.Season ?? Season;
        Store = message.StoreState ?? Store;
        return message;
    }

    /// <summary>Returns when the server has ended the connection.</summary>
    public async Task HearTheEndAsync()
    {
        using var limit = new CancellationTokenSource(patience);
        await foreach (var _ in connection.ReceivedMessages.ReadAllAsync(limit.Token))
        {
        }
    }

    public void Dispose() => _ = connection.CloseAsync();
}
