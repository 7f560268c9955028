using System.Net;
using System.Net.Sockets;
using Google.Protobuf;
using Networking;
using Server.Storage;
using Simulation.Messages;
using static Simulation.Messages.DataMessage.Types;

namespace Server.Tests;

public sealed class AbuseTests : IDisposable
{
    private readonly Place place = new();

    public static TheoryData<DataMessage> Nonsense =>
    [
        new DataMessage { Type = DataMessageTypes.ChestSlot },
        new DataMessage { Type = DataMessageTypes.Clan },
        new DataMessage { Type = DataMessageTypes.TrophyRoadRequest },
        new DataMessage { Type = DataMessageTypes.MatchStartedRequest },
        new DataMessage { Type = (DataMessageTypes)16 },
        new DataMessage { Type = DataMessageTypes.ProfileData, ProfileData = new ProfileData { PlayerId = new GuidMessage { GuidBytes = ByteString.CopyFrom(1, 2, 3) } } },
    ];

    public void Dispose() => place.Dispose();

    [Theory]
    [MemberData(nameof(Nonsense))]
    public async Task Nonsense_ends_only_the_connection_that_sent_it(DataMessage nonsense)
    {
        using var player = await Player.SignUpAsync(place);
        using var vandal = await Player.SignUpAsync(place, "Vandal");
        vandal.Send(nonsense);
        await vandal.HearTheEndAsync();
        await player.AskAsync(new DataMessage { Type = DataMessageTypes.DayCycle }, DataMessageTypes.DayCycle);
        using var again = await vandal.ReturnAsync(place);
        Assert.Equal(vandal.Profile.Name, again.Profile.Name);
    }

    [Fact]
    public async Task Floods_and_requests_before_the_login_end_the_connection()
    {
        using var player = await Player.SignUpAsync(place);
        using var flood = await Player.SignUpAsync(place, "Flood");
        for (var i = 0; i < 1000; i++)
            flood.Send(new DataMessage { Type = DataMessageTypes.DayCycle });
        await flood.HearTheEndAsync();

        using var stranger = await Player.ConnectAsync(place);
        stranger.Send(new DataMessage { Type = DataMessageTypes.DayCycle });
        await stranger.HearTheEndAsync();
        await player.AskAsync(new DataMessage { Type = DataMessageTypes.DayCycle }, DataMessageTypes.DayCycle);
    }

    [Theory]
    [InlineData(new byte[] { 0x47, 0x45 })]
    [InlineData(new byte[] { 0xEA, 0x01, 0xFF, 0xFF, 0xFF, 0x7F, 0x00 })]
    [InlineData(new byte[] { 0xEA, 0x01, 0x04, 0x00, 0x00, 0x00, 0xFF, 0xFF, 0xFF, 0xFF })]
    public async Task Bytes_that_are_no_protocol_end_the_connection(byte[] garbage)
    {
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        await socket.ConnectAsync(IPAddress.Loopback, place.Server.Port);
        await socket.SendAsync(garbage);
        var buffer = new byte[64];
        while (await ReceiveAsync(socket, buffer) > 0)
        {
        }

        using var player = await Player.SignUpAsync(place);
    }

    [Fact]
    public async Task What_a_client_makes_the_server_keep_has_an_end()
    {
        using var player = await Player.SignUpAsync(place);
        using var again = await Player.ConnectAsync(place);
        var settings = Enumerable.Range(0, 1000).Select(static i => $"{i}").Prepend(new string('x', 10_000)).ToDictionary(static name => name, static _ => 1);
        await again.LoginAsync(new PlayerData { PlayerId = player.Data.PlayerId, DeviceId = player.Device, RemoteConfig = { settings } });
        Assert.InRange(again.Data.RemoteConfig.Keys.Sum(static name => name.Length), 10, 1000);

        // It never acknowledges its news.
        for (var i = 0; i < 150; i++)
            place.Server.Execute("give Robin friends");
        using var last = await player.ReturnAsync(place);
        var news = 0;
        while ((await last.HearAnyAsync()).Type == DataMessageTypes.Event)
            news++;
        Assert.InRange(news, 100, 200);

        var account = new Accounts.Account();
        for (var i = 0; i < 1000; i++)
            account.Admit(player.Device);
        Assert.InRange(account.Devices.Count, 10, 100);
    }

    /// <summary>It is another player who has caused it.</summary>
    [Fact]
    public async Task A_message_that_is_too_long_for_its_receiver_fails_no_turn()
    {
        using var vault = new Vault(Directory.CreateDirectory(Path.Combine(place.Folder, "other")).FullName, place.Time);
        using var world = new World(place.Time, luck: 1, vault, new Accounts.AccountBook(vault, []));
        using var listener = new ConnectionListener<DataMessage>(IPAddress.Loopback, 0);
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        await socket.ConnectAsync(IPAddress.Loopback, listener.Port);
        var session = new Session(await listener.AcceptAsync(), new Doorkeeper(place.Time).Admit(IPAddress.Loopback)!, world, requests: null!, new Disturbances(place.Time));

        Assert.True(world.Do(() => session.Send(new DataMessage { ProfileData = new ProfileData { Name = new string('x', 70_000) } })));
        Assert.Equal(0, await ReceiveAsync(socket, new byte[64]));
    }

    [Fact]
    public async Task Whoever_asks_without_a_pause_keeps_no_thread_to_himself()
    {
        using var vault = new Vault(Directory.CreateDirectory(Path.Combine(place.Folder, "other")).FullName, place.Time);
        using var world = new World(place.Time, luck: 1, vault, new Accounts.AccountBook(vault, []));
        using var listener = new ConnectionListener<DataMessage>(IPAddress.Loopback, 0);
        var guest = new ClientConnection<DataMessage>(3000);
        var connecting = guest.ConnectAsync("127.0.0.1", listener.Port, 5000);
        var connection = await listener.AcceptAsync();
        Assert.True(await connection.OpenAsync() && await connecting);
        guest.Send(new DataMessage());
        await connection.ReceivedMessages.WaitToReadAsync();

        var session = new Session(connection, new Doorkeeper(place.Time).Admit(IPAddress.Loopback)!, world, requests: null!, new Disturbances(place.Time));
        // In this turn the request could be handled at once. But the session lets go of the thread first.
        Assert.True(world.Do(() => Assert.False(session.RunAsync().IsCompleted)));
        await guest.CloseAsync();
    }

    [Fact]
    public async Task Long_talk_keeps_nobody_out()
    {
        using var player = await Player.SignUpAsync(place);
        place.Edit(player.Id, account =>
        {
            for (var i = 0; i < 30; i++)
                account.Inbox.Messages.Add(new InboxMessage { Type = InboxMessage.Types.InboxMessageTypes.Clan, Clan = new ClanMessage { Title = $"{i}", Text = new string('\u4E00', 2000) } });
        });
        using var again = await player.ReturnAsync(place);
        Assert.Equal("0", again.Welcome.Inbox.Messages[0].Clan.Title);
        Assert.InRange(again.Welcome.Inbox.Messages.Count, 5, 29);
    }

    private static async Task<int> ReceiveAsync(Socket socket, byte[] buffer)
    {
        try
        {
            return await socket.ReceiveAsync(buffer).WaitAsync(TimeSpan.FromSeconds(20));
        }
        catch (SocketException)
        {
            return 0;
        }
    }
}
