using System.Net;
using System.Net.Sockets;
using Networking;
using Simulation.Messages;
using static Simulation.Messages.DataMessage.Types;

namespace Server.Tests;

public sealed class DoorkeeperTests : IDisposable
{
    private const int Many = 250;

    private readonly Place place = new();

    public void Dispose() => place.Dispose();

    [Fact]
    public async Task An_address_that_fills_the_house_keeps_nobody_else_out()
    {
        var crowd = new List<Socket>();
        for (var i = 0; i < Many; i++)
            crowd.Add(await KnockAsync(place.Server.Port));

        foreach (var port in new[] { place.Server.Port, place.Server.WebPort, place.Server.Battles.Port })
        {
            using var late = await KnockAsync(port);
            Assert.Equal(0, await HearAsync(late));
        }

        using var player = await Player.SignUpAsync(place);

        // Whoever goes makes room.
        crowd.ForEach(static socket => socket.Dispose());
        // The server notices the closed sockets in its own time, so newcomers try again until one
        // is greeted: two bytes sent, one byte back.
        Assert.True(SpinWait.SpinUntil(() => CanComeAsync().GetAwaiter().GetResult(), TimeSpan.FromSeconds(20)));

        async Task<bool> CanComeAsync()
        {
            using var socket = await KnockAsync(place.Server.Port);
            await socket.SendAsync(new byte[] { 0xEA, 7 });
            return await HearAsync(socket) == 1;
        }
    }

    [Fact]
    public async Task Names_and_words_can_t_be_tried_for_long()
    {
        using var player = await Player.SignUpAsync(place);
        await SignInAsync(player, "right");
        using var thief = await Player.ConnectAsync(place);
        for (var i = 0; i < 30; i++)
            await SignInAsync(thief, $"wrong {i}");
        // Even the right id brings no PlayerData now, for the clock has stood still since the 30
        // wrong ones.
        Assert.Null((await SignInAsync(thief, "right")).PlayerData);

        // The household shares the address, and goes on.
        Assert.NotNull((await SignInAsync(player, "right")).PlayerData);

        place.Clock.Advance(TimeSpan.FromMinutes(2));
        using var tablet = await Player.ConnectAsync(place);
        Assert.Equal(player.Id, (Guid)(await SignInAsync(tablet, "right")).PlayerData.PlayerId);
    }

    [Fact]
    public async Task Whoever_only_asks_has_to_go()
    {
        using var stranger = await Player.ConnectAsync(place);
        // The clock moves before questions 0, 50, 100 and 150, so 200 answers come within 8
        // seconds of its time. The next question ends the connection.
        for (var i = 0; i < 200; i++)
        {
            // Never more than in a second.
            if (i % 50 == 0)
                place.Clock.Advance(TimeSpan.FromSeconds(2));
            await stranger.AskAsync(new DataMessage { Type = DataMessageTypes.Date }, DataMessageTypes.Date);
        }

        stranger.Send(new DataMessage { Type = DataMessageTypes.Date });
        await stranger.HearTheEndAsync();
    }

    [Fact]
    public async Task Hollow_messages_weigh_what_they_take_in_memory()
    {
        using var listener = new ConnectionListener<DataMessage>(IPAddress.Loopback, 0);
        var client = new ClientConnection<DataMessage>(1000);
        var connecting = client.ConnectAsync("127.0.0.1", listener.Port, 5000);
        var server = await listener.AcceptAsync();
        Assert.True(await server.OpenAsync() && await connecting);

        // 60 KB on the way, and some 3 MB here.
        client.Send(new DataMessage { Inbox = new Inbox { Messages = { Enumerable.Range(0, 30_000).Select(static _ => new InboxMessage()) } } });
        // Each empty InboxMessage takes 2 bytes on the way. False means that the channel was
        // completed with nothing to read: the message never arrived and the connection is over.
        Assert.False(await server.ReceivedMessages.WaitToReadAsync().AsTask().WaitAsync(TimeSpan.FromSeconds(20)));
    }

    private static Task<DataMessage> SignInAsync(Player player, string id) => player.AskAsync(
        new DataMessage { Type = DataMessageTypes.GoogleLogin, PlayerData = new PlayerData { GoogleId = id } }, DataMessageTypes.GoogleLogin);

    /// <summary>From another machine, as far as the server sees.</summary>
    private static async Task<Socket> KnockAsync(int port)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        socket.Bind(new IPEndPoint(IPAddress.Parse("127.0.0.3"), 0));
        await socket.ConnectAsync(IPAddress.Loopback, port);
        return socket;
    }

    private static async Task<int> HearAsync(Socket socket)
    {
        // A reset counts as 0, like an orderly close. Silence doesn't: the TimeoutException after
        // 20 seconds isn't caught and fails the test.
        try
        {
            return await socket.ReceiveAsync(new byte[8]).WaitAsync(TimeSpan.FromSeconds(20));
        }
        catch (SocketException)
        {
            return 0;
        }
    }
}
