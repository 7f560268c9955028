using Desktop;
using Engine;
using Networking;
using OrvClient;
using OrvClient.Services;
using OrvClient.Services.Game;
using Simulation.Messages;
using static Simulation.Messages.DataMessage.Types;

namespace Client.Tests.App;

/// <summary>A friend's game on one network. All addresses in 127.0.0.0/8 are this machine, so it can move to any of them.</summary>
public sealed class GuestFolderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("guests").FullName;
    private readonly int port = Random.Shared.Next(20_000, 30_000);

    private string Home => Path.Combine(folder, "home");

    private string Guests => Path.Combine(Home, "guest");

    [Fact]
    public async Task A_guest_is_known_wherever_the_friends_game_has_moved()
    {
        using var server = await StartAsync();
        var guest = await SignUpAsync();
        var stranger = Stranger();

        // At its first address, at a new one, and at one where another game was before.
        Save(At("127.0.0.2"), guest);
        Assert.Equal(guest, await FindAsync("127.0.0.2"));
        Assert.Equal(guest, await FindAsync("127.0.0.3"));
        Save(At("127.0.0.4"), stranger);
        Assert.Equal(guest, await FindAsync("127.0.0.4"));

        // Nobody may take a player for his own whose secret he doesn't know.
        guest.DeviceId = Guid.NewGuid();
        Save(At("127.0.0.4"), guest);
        Assert.Null(await FindAsync("127.0.0.4"));

        // Nothing is lost meanwhile.
        Assert.Equal([guest, stranger], Directory.GetDirectories(Guests).Select(Read).OrderBy(stranger.Equals));
    }

    [Fact]
    public async Task No_folder_is_chosen_before_the_friends_game_answers()
    {
        PlayerData guest;
        using (await StartAsync())
            guest = await SignUpAsync();
        Save(At("127.0.0.2"), guest);

        Assert.Null(await FindFolderAsync("127.0.0.2"));
        Assert.Null(await FindFolderAsync("127.0.0.3"));

        using var server = await StartAsync();
        Assert.Equal(guest, await FindAsync("127.0.0.3"));
    }

    [Fact]
    public async Task A_game_that_cannot_be_asked_gets_the_folder_of_its_address()
    {
        using var server = await StartAsync("--web", $"{port + 3}");
        var stranger = Stranger();
        Save(At("127.0.0.2"), stranger);

        Assert.Equal(stranger, await FindAsync("127.0.0.2"));
        Assert.Equal(At("127.0.0.3"), await FindFolderAsync("127.0.0.3"));
    }

    [Fact]
    public async Task A_game_that_cannot_be_asked_gets_no_guest_of_another_one()
    {
        using var server = await StartAsync("--web", $"{port + 3}");
        Save(Home, Stranger());
        Assert.Equal(At("127.0.0.2"), await FindFolderAsync("127.0.0.2", isChosen: true));

        // The one of last time still does.
        var preferences = new Platform(Home).Preferences;
        preferences.Set(PreferenceKeys.Host, $"127.0.0.2:{port}");
        preferences.Save();
        Assert.Equal(Home, await FindFolderAsync("127.0.0.2", isChosen: true));
    }

    [Fact]
    public async Task A_guest_on_the_same_machine_is_known_at_whatever_ports_the_game_takes()
    {
        using var server = await ServerProcess.StartAsync(Path.Combine(folder, "friend"));
        await server.Opened;
        Save(Home, await SignUpAsync(server.Port));

        var found = await GuestFolder.FindAsync(Home, isChosen: true, new() { Server = "127.0.0.1", Port = server.Port });
        Assert.Equal(Home, found?.Folder);
    }

    [Fact]
    public async Task A_guest_plays_on_the_machine_that_has_answered()
    {
        using var server = await StartAsync();
        var found = await GuestFolder.FindAsync(Home, isChosen: false, new() { Server = "localhost", Port = port });
        Assert.Equal((At("localhost"), "127.0.0.1"), found);
    }

    [Theory]
    [InlineData("nobody", true)]
    [InlineData("this game's guest", true)]
    [InlineData("another game's guest", false)]
    [InlineData("a player at home", false)]
    public async Task A_named_folder_is_the_guests_own_unless_it_has_another_player(string inside, bool isOwn)
    {
        using var server = await StartAsync();
        if (inside == "a player at home")
            Directory.CreateDirectory(Path.Combine(Home, "server"));
        else if (inside != "nobody")
            Save(Home, inside == "this game's guest" ? await SignUpAsync() : Stranger());

        Assert.Equal(isOwn ? Home : At("127.0.0.2"), await FindFolderAsync("127.0.0.2", isChosen: true));
    }

    [Fact]
    public async Task A_player_whom_a_sign_up_has_set_aside_is_found_again()
    {
        using var server = await StartAsync();
        var (guest, later) = (await SignUpAsync(), Stranger());
        Save(At("127.0.0.2"), guest);
        GameService.SetPlayerAside(EnvironmentManager.FindData(At("127.0.0.2"), new()));
        Save(At("127.0.0.2"), later);

        Assert.Equal(guest, await FindAsync("127.0.0.2"));
        Assert.Equal([guest, later], Directory.GetDirectories(Guests).Select(Read).OrderBy(later.Equals));
    }

    [Fact]
    public async Task A_guest_in_a_named_folder_is_found_after_a_start_at_home_that_was_broken_off()
    {
        using var server = await StartAsync();
        var guest = await SignUpAsync();
        Save(Home, guest);

        GuestFolder.SetGuestAside(Home, new());
        Directory.CreateDirectory(Path.Combine(Home, "server"));

        Assert.Equal(guest, Read(Assert.IsType<string>(await FindFolderAsync("127.0.0.2", isChosen: true))));
    }

    [Fact]
    public async Task A_guest_of_an_earlier_version_is_found_where_a_player_at_home_would_be()
    {
        using var server = await StartAsync();
        var guest = await SignUpAsync();
        Save(Home, guest);

        Assert.Equal(guest, await FindAsync("127.0.0.2"));
        Assert.Equal(guest, await FindAsync("127.0.0.3"));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private static PlayerData Stranger() => new() { PlayerId = Guid.NewGuid(), DeviceId = Guid.NewGuid() };

    private static PlayerData? Read(string folder) => GameService.LoadData(EnvironmentManager.FindData(folder, new()))?.PlayerData;

    private static void Save(string folder, PlayerData player)
    {
        var path = EnvironmentManager.FindData(folder, new());
        Directory.CreateDirectory(path);
        GameService.SaveDataMessage(path, player, new());
    }

    private string At(string address) => Path.Combine(Guests, $"{address}_{port}");

    private async Task<string?> FindFolderAsync(string address, bool isChosen = false) =>
        (await GuestFolder.FindAsync(Home, isChosen, new() { Server = address, Port = port }))?.Folder;

    private async Task<PlayerData?> FindAsync(string address) => Read(Assert.IsType<string>(await FindFolderAsync(address)));

    private async Task<ServerProcess> StartAsync(params string[] options)
    {
        var server = await ServerProcess.StartAsync(Path.Combine(folder, "friend"), ["--listen", $"{port}", .. options]);
        await server.Opened;
        return server;
    }

    private async Task<PlayerData> SignUpAsync(int? gamePort = null)
    {
        var connection = new ClientConnection<DataMessage>(3000);
        Assert.True(await connection.ConnectAsync("127.0.0.1", gamePort ?? port, 5000));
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
