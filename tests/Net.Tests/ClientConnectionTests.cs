using System.Net;
using Google.Protobuf;
using Microsoft.Extensions.Time.Testing;
using Networking;
using Networking.Messages;
using static Networking.Messages.NetworkMessage.Types.NetworkMessageTypes;

namespace Net.Tests;

// The envelope type itself serves as the payload: any message would do.
public class ClientConnectionTests
{
    private readonly FakeTimeProvider time = new();

    [Fact]
    public async Task Messages_are_numbered_acknowledged_and_timed()
    {
        var (client, server) = await BarePeer.ConnectAsync(time: time);
        using var _ = server;

        client.Send(new NetworkMessage { Id = 70 });
        client.Send(new NetworkMessage { Id = 71 });
        var first = await server.ReadAsync();
        Assert.Equal((Message, 1, 70), (first.Type, first.Id, NetworkMessage.Parser.ParseFrom(first.Message).Id));
        Assert.Equal(2, (await server.ReadAsync()).Id);

        // Only the oldest can be acknowledged.
        time.Advance(TimeSpan.FromMilliseconds(45.9));
        await server.WriteAsync(new NetworkMessage { Type = Ack, Id = 2 });
        await Exchange(client, server, 8);
        Assert.Equal(0, client.Lag);
        await server.WriteAsync(new NetworkMessage { Type = Ack, Id = 1 });
        await Exchange(client, server, 9);
        Assert.Equal(45, client.Lag);

        // A ping comes back as it was.
        await server.WriteAsync(new NetworkMessage { Type = Ping, Id = 5, Message = ByteString.CopyFromUtf8("?") });
        Assert.Equal(new NetworkMessage { Type = Ack, Id = 5, Message = ByteString.CopyFromUtf8("?") }, await server.ReadAsync());
    }

    [Fact]
    public async Task Payloads_leave_room_for_the_id()
    {
        var (client, server) = await BarePeer.ConnectAsync();
        using var _ = server;

        var error = Assert.Throws<ProtocolViolationException>(() => client.Send(OfSize(69_623)));
        Assert.Equal("Send Message length 69633 is larger than maximum message size (69632)", error.Message);

        client.Send(OfSize(69_622));
        Assert.Equal(69_622, (await server.ReadAsync()).Message.Length);
    }

    [Theory]
    [InlineData("other byte")]
    [InlineData("longer answer")]
    [InlineData("closed")]
    public async Task A_wrong_handshake_is_refused_at_once(string answer)
    {
        using var listener = BarePeer.Listen();
        var client = new ClientConnection<NetworkMessage>(3000, time);
        var connecting = client.ConnectAsync("127.0.0.1", BarePeer.Port(listener), 5000);
        using var socket = await listener.AcceptAsync();
        var opening = new byte[2];
        Assert.Equal(2, await socket.ReceiveAsync(opening));
        Assert.Equal(0xEA, opening[0]);

        if (answer == "closed")
            socket.Close();
        else
            await socket.SendAsync(answer == "other byte" ? [(byte)(opening[1] + 1)] : new[] { opening[1], opening[1] });

        Assert.False(await connecting.WaitAsync(BarePeer.Patience));
        Assert.False(await client.ReceivedMessages.WaitToReadAsync());
    }

    [Fact]
    public async Task A_silent_server_is_given_five_seconds()
    {
        using var listener = BarePeer.Listen();
        var connecting = new ClientConnection<NetworkMessage>(3000, time).ConnectAsync("127.0.0.1", BarePeer.Port(listener), 5000);
        using var socket = await listener.AcceptAsync();

        time.Advance(TimeSpan.FromMilliseconds(4999));
        await Task.Yield();
        Assert.False(connecting.IsCompleted);

        time.Advance(TimeSpan.FromMilliseconds(1));
        Assert.False(await connecting.WaitAsync(BarePeer.Patience));
    }

    [Theory]
    [InlineData("127.0.0.1", 1)]
    [InlineData("127.0.0.1", 70_000)]
    [InlineData("", 9000)]
    public async Task An_impossible_address_is_no_connection(string ip, int port)
    {
        Assert.False(await new ClientConnection<NetworkMessage>(3000, time).ConnectAsync(ip, port, 5000).WaitAsync(BarePeer.Patience));
    }

    [Fact]
    public async Task Pings_go_out_at_every_third_tick_and_silence_is_reported()
    {
        var (client, server) = await BarePeer.ConnectAsync(3000, time);
        using var _ = server;
        var reports = new List<string>();
        client.OnConnectionState += (_, state) => reports.Add($"{state.Bad} {state.ElapsedMilliseconds}");

        // An advance runs the tick before it returns.
        void Tick() => time.Advance(TimeSpan.FromSeconds(1));

        for (var id = 1; id <= 3; id++)
        {
            Tick();
            Tick();
            await Exchange(client, server, 100 + id);
            Tick();
            Assert.Equal(new NetworkMessage { Type = Ping, Id = id }, await server.ReadAsync());
            if (id < 3)
                await server.WriteAsync(new NetworkMessage { Type = Ack, Id = id });
        }

        // The third ping stays unanswered.
        Assert.Empty(reports);
        for (var tick = 1; tick <= 4; tick++)
            Tick();
        await server.ReadAsync();
        await server.WriteAsync(new NetworkMessage { Type = Ack, Id = 3 });
        await server.WriteAsync(new NetworkMessage { Type = Ack, Id = 4 });
        await Exchange(client, server, 200);
        Tick();
        Tick();
        Assert.Equal(["True 3000", "True 4000", "False 0"], reports);

        await client.CloseAsync();
        time.Advance(TimeSpan.FromMinutes(1));
        Assert.Equal(3, reports.Count);
    }

    [Theory]
    [InlineData(new byte[] { 255, 255, 255, 255 }, "Message length is less than zero")]
    [InlineData(new byte[] { 1, 16, 1, 0 }, "Message length 69633 is larger")]
    [InlineData(new byte[] { 2, 0, 0, 0, 8, 3 }, "Invalid message Type! 3")]
    [InlineData(new byte[] { 4, 0, 0, 0, 1, 2, 3, 4 }, "")]
    [InlineData(new byte[] { 9, 0, 0, 0, 1 }, "ended inside a message")]
    public async Task Garbage_ends_the_connection_with_a_word_in_the_log(byte[] garbage, string expected)
    {
        var log = await LogAsync(async (client, server) =>
        {
            await server.WriteAsync(new NetworkMessage { Message = new NetworkMessage { Id = 7 }.ToByteString() });
            await server.WriteAsync(garbage);
            server.Dispose();

            Assert.Equal(7, (await client.ReceivedMessages.ReadAsync()).Id);
            Assert.False(await client.ReceivedMessages.WaitToReadAsync().AsTask().WaitAsync(BarePeer.Patience));
        });

        Assert.Contains("NetworkConnection Receive Exception Receiving Data: ", log);
        Assert.Contains(expected, log);
    }

    [Fact]
    public async Task Leaving_in_the_middle_of_a_message_is_no_fault()
    {
        // Whether the link ends or is disposed of first is a matter of luck.
        for (var i = 0; i < 20; i++)
            Assert.DoesNotContain("ended inside a message", await LeaveAsync());

        static Task<string> LeaveAsync() => LogAsync(async (client, server) =>
        {
            // A whole message, and the beginning of one.
            await server.WriteAsync(4, 0, 0, 0, 26, 2, 16, 7, 9, 0, 0, 0, 1);
            Assert.Equal(7, (await client.ReceivedMessages.ReadAsync()).Id);
            await client.CloseAsync();
        });
    }

    [Fact]
    public async Task Closing_waits_a_second_for_a_peer_that_does_not_read()
    {
        var (client, server) = await BarePeer.ConnectAsync(3000, time);
        using var _ = server;
        for (var i = 0; i < 50; i++)
            client.Send(OfSize(69_000));

        var closing = client.CloseAsync();
        client.Send(new NetworkMessage());
        await Task.Delay(50);
        Assert.False(closing.IsCompleted);

        // On a busy machine, the second begins later.
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                time.Advance(TimeSpan.FromSeconds(1));
                return closing.IsCompleted;
            },
            BarePeer.Patience));
        await client.CloseAsync();
        Assert.False(await client.ReceivedMessages.WaitToReadAsync());
    }

    [Fact]
    public async Task Closing_sends_what_waits()
    {
        var (client, server) = await BarePeer.ConnectAsync();
        using var _ = server;
        for (var i = 1; i <= 100; i++)
            client.Send(OfSize(5000));
        var closing = client.CloseAsync();

        for (var i = 1; i <= 100; i++)
            Assert.Equal(i, (await server.ReadAsync()).Id);
        await closing;
    }

    /// <summary>What the console shows meanwhile.</summary>
    private static async Task<string> LogAsync(Func<ClientConnection<NetworkMessage>, BarePeer, Task> act)
    {
        var (client, server) = await BarePeer.ConnectAsync();
        using var _ = server;
        var log = new StringWriter();
        var console = Console.Out;
        Console.SetOut(TextWriter.Synchronized(log));
        try
        {
            await act(client, server);
        }
        finally
        {
            Console.SetOut(console);
        }

        return log.ToString();
    }

    /// <summary>Exact from 16 KB on, where the field takes one tag byte and three for its length.</summary>
    private static NetworkMessage OfSize(int size) => new() { Message = ByteString.CopyFrom(new byte[size - 4]) };

    /// <summary>Afterwards the client has handled everything that was written to it before.</summary>
    private static async Task Exchange(ClientConnection<NetworkMessage> client, BarePeer server, int id)
    {
        await server.WriteAsync(new NetworkMessage { Id = id });
        Assert.Equal(new NetworkMessage { Type = Ack, Id = id }, await server.ReadAsync());
        await client.ReceivedMessages.ReadAsync();
    }
}
