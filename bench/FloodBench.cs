using System.Buffers.Binary;
using System.Diagnostics;
using System.Net.Sockets;
using Content;
using Google.Protobuf;
using Networking.Messages;
using Server;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;

namespace Bench;

/// <summary>What the game server still holds after strangers have sent as much as they could, and left.</summary>
internal static class FloodBench
{
    private const int Strangers = 20;
    private const int Requests = 3000;
    private const int RequestSize = 4000;

    public static async Task Run()
    {
        var folder = Directory.CreateTempSubdirectory("game-flood");
        StarterContent.Write(folder.FullName, DateTime.UtcNow);
        using (var server = new GameServer(new ServerOptions { Folder = folder.FullName }))
        {
            // What only the start needed is gone by then.
            await Task.Delay(TimeSpan.FromSeconds(3));
            GC.Collect();
            Tell("before the flood");

            var flood = Flood();
            await Task.WhenAll(Enumerable.Range(0, Strangers).Select(_ => Task.Run(() => SendAsync(server.Port, flood))));
            var end = Stopwatch.GetTimestamp();
            foreach (var second in new[] { 0, 1, 2, 5, 10, 15, 30, 60, 70 })
            {
                if (TimeSpan.FromSeconds(second) - Stopwatch.GetElapsedTime(end) is var left && left > TimeSpan.Zero)
                    await Task.Delay(left);
                Tell($"{second} s after it");
            }
        }

        folder.Delete(recursive: true);
    }

    /// <summary>All that one connection sends: a greeting, a sign-up, and then requests.</summary>
    private static byte[] Flood()
    {
        var signUp = new DataMessage
        {
            Type = DataMessageTypes.Login,
            PlayerData = new PlayerData { DeviceId = Guid.NewGuid(), ClientVersion = Const.CLIENT_VERSION },
            ProfileData = new ProfileData { Name = "Stranger" },
        };
        var request = new DataMessage { Type = DataMessageTypes.ChangeName, ProfileData = new ProfileData { Name = new string('x', RequestSize) } };
        var frame = Frame(request);
        return [0xEA, 1, .. Frame(signUp), .. Enumerable.Repeat(frame, Requests).SelectMany(static frame => frame)];
    }

    private static byte[] Frame(DataMessage request)
    {
        var body = new NetworkMessage { Id = 1, Message = request.ToByteString() }.ToByteArray();
        var frame = new byte[sizeof(int) + body.Length];
        BinaryPrimitives.WriteInt32LittleEndian(frame, body.Length);
        body.CopyTo(frame, sizeof(int));
        return frame;
    }

    private static async Task SendAsync(int port, byte[] bytes)
    {
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        await socket.ConnectAsync("127.0.0.1", port);
        try
        {
            for (var rest = bytes.AsMemory(); rest.Length > 0;)
                rest = rest[await socket.SendAsync(rest)..];
        }
        catch (SocketException)
        {
            // The server has closed the connection, as it should.
        }
    }

    private static void Tell(string when) => Console.WriteLine($"{GC.GetTotalMemory(false) >> 20,6} MB of heap, {Environment.WorkingSet >> 20,4} MB in all: {when}");
}
