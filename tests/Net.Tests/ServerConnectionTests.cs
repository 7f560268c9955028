using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using Google.Protobuf;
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
            server.Send(await server.ReceivedMessages.ReadAsync().AsTask().WaitAsync(BarePeer.Patience));
        for (var i = 1; i <= 500; i++)
            Assert.Equal(i, (await client.ReceivedMessages.ReadAsync().AsTask().WaitAsync(BarePeer.Patience)).Id);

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

    [Fact]
    public async Task A_flood_that_nobody_reads_ends_the_connection_and_leaves_nothing()
    {
        // The clock stands still, and whoever waits for it mustn't hold what is over.
        var time = new FakeTimeProvider();
        using var listener = new ConnectionListener<NetworkMessage>(IPAddress.Loopback, 0, time);
        var flooded = await FloodAsync(listener);
        // Off the stack on which the flood has ended, which still knows the connection.
        await Task.Yield();
        Assert.True(SpinWait.SpinUntil(() => { GC.Collect(); return !flooded.IsAlive; }, BarePeer.Patience), "The connection is still held.");
        GC.KeepAlive(time);
    }

    [Fact]
    public async Task Whoever_takes_no_answers_is_sent_away_whatever_they_carry()
    {
        using var listener = new ConnectionListener<NetworkMessage>(IPAddress.Loopback, 0);
        using var peer = new TcpClient("127.0.0.1", listener.Port);
        var server = await GreetAsync(listener, peer);
        var stream = peer.GetStream();

        // Each with 60,000 bytes in a field that only the peer knows.
        byte[] ping = [.. new NetworkMessage { Type = NetworkMessage.Types.NetworkMessageTypes.Ping }.ToByteArray(), 0x7A, 0xE0, 0xD4, 0x03, .. new byte[60_000]];
        byte[] frame = [.. BitConverter.GetBytes(ping.Length), .. ping];
        _ = Task.Run(async () =>
        {
            for (var i = 0; i < 1000; i++)
                await stream.WriteAsync(frame);
        });
        Assert.False(await server.ReceivedMessages.WaitToReadAsync().AsTask().WaitAsync(BarePeer.Patience));
    }

    [Fact]
    public async Task The_server_keeps_little_for_a_guest_who_does_not_read()
    {
        using var listener = new ConnectionListener<NetworkMessage>(IPAddress.Loopback, 0);
        using var peer = new TcpClient { ReceiveBufferSize = 2048 };
        await peer.ConnectAsync(IPAddress.Loopback, listener.Port);
        var server = await GreetAsync(listener, peer);

        // Many times a login, yet less than a client would keep for its server.
        for (var i = 0; i < 50; i++)
            server.Send(new NetworkMessage { Message = ByteString.CopyFrom(new byte[69_000]) });
        Assert.False(await server.ReceivedMessages.WaitToReadAsync().AsTask().WaitAsync(BarePeer.Patience));
    }

    [Fact]
    public async Task Who_reads_everything_and_acknowledges_nothing_is_sent_away()
    {
        using var listener = new ConnectionListener<NetworkMessage>(IPAddress.Loopback, 0);
        using var peer = new TcpClient("127.0.0.1", listener.Port);
        var server = await GreetAsync(listener, peer);
        var stream = peer.GetStream();
        await stream.ReadExactlyAsync(new byte[1]);

        var sent = 0;
        for (var length = new byte[4]; server.Connected && sent < 20_000; sent++)
        {
            server.Send(new NetworkMessage());
            if (await stream.ReadAtLeastAsync(length, length.Length, throwOnEndOfStream: false) == length.Length)
                await stream.ReadExactlyAsync(new byte[BinaryPrimitives.ReadInt32LittleEndian(length)]);
        }

        Assert.InRange(sent, 5000, 10_000);
    }

    private static async Task<ServerConnection<NetworkMessage>> GreetAsync(ConnectionListener<NetworkMessage> listener, TcpClient peer)
    {
        var server = await listener.AcceptAsync();
        await peer.GetStream().WriteAsync(new byte[] { 0xEA, 1 });
        Assert.True(await server.OpenAsync());
        return server;
    }

    private static async Task<WeakReference> FloodAsync(ConnectionListener<NetworkMessage> listener)
    {
        using var peer = new TcpClient("127.0.0.1", listener.Port);
        var server = await listener.AcceptAsync();
        var opening = server.OpenAsync();
        var stream = peer.GetStream();
        await stream.WriteAsync(new byte[] { 0xEA, 1 });
        Assert.True(await opening);

        var talk = new NetworkMessage { Message = ByteString.CopyFrom(new byte[4000]) };
        var frame = new byte[4 + new NetworkMessage { Message = talk.ToByteString() }.CalculateSize()];
        BinaryPrimitives.WriteInt32LittleEndian(frame, frame.Length - 4);
        new NetworkMessage { Message = talk.ToByteString() }.WriteTo(frame.AsSpan(4));
        await Assert.ThrowsAsync<IOException>(async () =>
        {
            for (var i = 0; i < 3000; i++)
                await stream.WriteAsync(frame);
        });

        await server.CloseAsync();
        Assert.InRange(await server.ReceivedMessages.ReadAllAsync().CountAsync(), 1, 300);
        return new(server);
    }
}
