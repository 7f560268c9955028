using Desktop;
using Networking;
using OrvClient;
using OrvClient.Services.Game;
using Simulation.Messages;
using static Simulation.Messages.DataMessage.Types;

namespace Client.Tests.App;

/// <summary>A friend's game on one network. All addresses in 127.0.0.0/8 are this machine, so it can move to any of them.</summary>
public sealed class GuestFolderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("guests").FullName;
    private readonly int port = Random.Shared.Next(20_000, 30_000);

    private string Guests => Path.Combine(folder, "guest");

    [Fact]
    public async Task A_guest_is_known_wherever_the_friends_game_has_moved()
    {
        using var server = await ServerProcess.StartAsync(Path.Combine(folder, "server"), "--listen", $"{port}");
        await server.Opened;
        var guest = await SignUpAsync();
        var stranger = new PlayerData { PlayerId = Guid.NewGuid(), DeviceId = Guid.NewGuid() };

        // At its first address, at a new one, and at one where another game was before.
        Save("127.0.0.2", guest);
        Assert.Equal(guest, await FindAsync("127.0.0.2"));
        Assert.Equal(guest, await FindAsync("127.0.0.3"));
        Save("127.0.0.4", stranger);
        Assert.Equal(guest, await FindAsync("127.0.0.4"));

        // Nobody may take a player for his own whose secret he doesn't know.
        guest.DeviceId = Guid.NewGuid();
        Save("127.0.0.4", guest);
        Assert.Null(await FindAsync("127.0.0.4"));

        // Nothing is lost meanwhile.
        Assert.Equal([guest, stranger], Directory.GetDirectories(Guests).Select(Read).OrderBy(stranger.Equals));
    }

    [Fact]
    public async Task A_game_that_is_away_changes_nothing()
    {
        var guest = new PlayerData { PlayerId = Guid.NewGuid(), DeviceId = Guid.NewGuid() };
        Save("127.0.0.2", guest);
        Assert.Null(await FindAsync("127.0.0.3"));
        Assert.Equal(guest, await FindAsync("127.0.0.2"));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private static PlayerData? Read(string folder) => GameService.LoadData(EnvironmentManager.FindData(folder, new()))?.PlayerData;

    private async Task<PlayerData?> FindAsync(string address) => Read(await GuestFolder.FindAsync(Guests, new() { Server = address, Port = port }));

    private void Save(string address, PlayerData player)
    {
        var path = EnvironmentManager.FindData(Path.Combine(Guests, $"{address}_{port}"), new());
        Directory.CreateDirectory(path);
        GameService.SaveDataMessage(path, player, new());
    }

    private async Task<PlayerData> SignUpAsync()
    {
        var connection = new ClientConnection<DataMessage>(3000);
        Assert.True(await connection.ConnectAsync("127.0.0.1", port, 5000));
        var device = Guid.NewGuid();
        connection.Send(new DataMessage
        {
            Type = DataMessageTypes.Login,
            PlayerData = new() { PlayerId = new GuidMessage(), DeviceId = device },
            ProfileData = new() { Name = "Guest" },
        });
        await foreach (var message in connection.ReceivedMessages.ReadAllAsync(TestContext.Current.CancellationToken))
        {
            if (message.Type != DataMessageTypes.Login)
                continue;
            await connection.CloseAsync();
            return new() { PlayerId = message.PlayerData.PlayerId, DeviceId = device };
        }

        throw new InvalidOperationException("The server let nobody in.");
    }
}
