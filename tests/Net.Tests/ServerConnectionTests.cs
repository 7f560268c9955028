using System.Net;
using System.Net.Sockets;
using Microsoft.Extensions.Time.Testing;
using Networking;
using Networking.Messages;

namespace Net.Tests;

public class ServerConnectionTests
{
    [Fact]
    public async Task Both_ends_talk_while_others_keep_the_server_waiting()
    {
        using var listener = new ConnectionListener<NetworkMessage>(IPAddress.Loopback, 0);
        using var silent = new TcpClient("127.0.0.1", listener.Port);
        var waiting = (await listener.AcceptAsync()).OpenAsync();

        var client = new ClientConnection<NetworkMessage>(3000);
        var connecting = client.ConnectAsync("127.0.0.1", listener.Port, 5000);
        var server = await listener.AcceptAsync();
        Assert.True(await server.OpenAsync());
        Assert.True(await connecting);

        for (var i = 1; i <= 500; i++)
            client.Send(new NetworkMessage { Id = i });
        for (var i = 1; i <= 500; i++)
            server.Send(await server.ReceivedMessages.ReadAsync());
        for (var i = 1; i <= 500; i++)
            Assert.Equal(i, (await client.ReceivedMessages.ReadAsync()).Id);

        Assert.False(waiting.IsCompleted);
        await server.CloseAsync();
        Assert.False(await client.ReceivedMessages.WaitToReadAsync().AsTask().WaitAsync(BarePeer.Patience));
        Assert.False(client.Connected);
    }

    [Fact]
    public async Task A_stranger_is_not_greeted()
    {
        using var listener = new ConnectionListener<NetworkMessage>(IPAddress.Loopback, 0);
        using var stranger = new TcpClient("127.0.0.1", listener.Port);
        await stranger.GetStream().WriteAsync("GET / HTTP/1.1"u8.ToArray());

        Assert.False(await (await listener.AcceptAsync()).OpenAsync());
    }

    [Fact]
    public async Task Who_says_nothing_after_the_greeting_is_sent_away()
    {
        var time = new FakeTimeProvider();
        using var listener = new ConnectionListener<NetworkMessage>(IPAddress.Loopback, 0, time);
        using var silent = new TcpClient("127.0.0.1", listener.Port);
        await silent.GetStream().WriteAsync(new byte[] { 0xEA, 1 });
        var server = await listener.AcceptAsync();
        Assert.True(await server.OpenAsync());

        time.Advance(TimeSpan.FromMinutes(1));
        Assert.False(await server.ReceivedMessages.WaitToReadAsync().AsTask().WaitAsync(BarePeer.Patience));
    }
}
