using System.Diagnostics;
using System.Net;
using Networking;
using Simulation.Messages;

namespace Bench;

/// <summary>What messages cost between two ends on this machine: time for one there and back, and how many pass.</summary>
internal static class ConnectionBench
{
    private const int RoundTrips = 20_000;
    private const int Messages = 200_000;

    // Below what the connection lets wait.
    private const int InFlight = 1000;

    public static async Task Run()
    {
        using var listener = new ConnectionListener<BattleMessage>(IPAddress.Loopback, 0);
        var client = new ClientConnection<BattleMessage>(3000);
        var connecting = client.ConnectAsync("127.0.0.1", listener.Port, 5000);
        var server = await listener.AcceptAsync();
        if (!await server.OpenAsync() || !await connecting)
            throw new InvalidOperationException("The two ends didn't find each other.");
        _ = Echo(server);

        // One card played, as in a battle.
        var message = new BattleMessage
        {
            Type = BattleMessage.Types.BattleMessageTypes.PlayerInput,
            PlayerInputs = { new PlayerInput { PlayerId = Guid.NewGuid(), Value = 7, InputId = 3, Position = new Position { X = 1250, Y = 950 } } },
        };
        Console.WriteLine($"payload: {message.CalculateSize()} bytes");

        await RoundTrip(client, message);
        var times = await RoundTrip(client, message);
        Array.Sort(times);
        Console.WriteLine($"round trip, median: {times[RoundTrips / 2]:0.0} µs");
        Console.WriteLine($"round trip, 99th percentile: {times[RoundTrips / 100 * 99]:0.0} µs");

        await Stream(client, message);
        var bytes = GC.GetTotalAllocatedBytes(precise: true);
        var start = Stopwatch.GetTimestamp();
        await Stream(client, message);
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        bytes = GC.GetTotalAllocatedBytes(precise: true) - bytes;

        // Each went there and back, through both ends.
        Console.WriteLine($"messages: {2 * Messages / seconds:0} a second");
        Console.WriteLine($"allocated: {bytes / (2 * Messages)} bytes a message, both ends together");
        await client.CloseAsync();
    }

    private static async Task Echo(ServerConnection<BattleMessage> server)
    {
        await foreach (var message in server.ReceivedMessages.ReadAllAsync())
            server.Send(message);
    }

    private static async Task<double[]> RoundTrip(ClientConnection<BattleMessage> client, BattleMessage message)
    {
        var times = new double[RoundTrips];
        for (var i = 0; i < RoundTrips; i++)
        {
            var start = Stopwatch.GetTimestamp();
            client.Send(message);
            await client.ReceivedMessages.ReadAsync();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
        }
        return times;
    }

    private static async Task Stream(ClientConnection<BattleMessage> client, BattleMessage message)
    {
        for (var i = 0; i < Messages + InFlight; i++)
        {
            if (i < Messages)
                client.Send(message);
            if (i >= InFlight)
                await client.ReceivedMessages.ReadAsync();
        }
    }
}
