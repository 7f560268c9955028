using System.Diagnostics;
using Content;
using Networking;
using Server;
using Server.Tests;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.DataMessage.Types;

namespace Bench;

/// <summary>What the neighbours cost the machine: to bring them up when the game starts, and for each hour that they live.</summary>
internal static class WorldBench
{
    private const int Hour = 3600;

    private static readonly TimeSpan second = TimeSpan.FromSeconds(1);

    public static async Task Run()
    {
        var folder = Directory.CreateTempSubdirectory("world-bench");
        var clock = new HandClock(DateTimeOffset.UtcNow);
        StarterContent.Write(folder.FullName, clock.GetUtcNow().UtcDateTime);
        Console.SetOut(TextWriter.Null);
        var answers = new StreamWriter(Console.OpenStandardOutput()) { AutoFlush = true };

        // The second start is that of a machine on which the code has been used before.
        for (var start = 1; start <= 2; start++)
        {
            var before = Stopwatch.GetTimestamp();
            using var trial = new GameServer(new ServerOptions { Folder = folder.FullName, Time = clock });
            answers.WriteLine($"start {start}: {Stopwatch.GetElapsedTime(before).TotalMilliseconds:0} ms");
        }

        var server = new GameServer(new ServerOptions { Folder = folder.FullName, Time = clock });
        Measure("an hour without players");

        using var timeout = new CancellationTokenSource(TimeSpan.FromMinutes(1));
        var client = new ClientConnection<DataMessage>(3000, clock);
        if (!await client.ConnectAsync("127.0.0.1", server.Port, 5000))
            throw new InvalidOperationException("The server doesn't answer.");
        client.Send(new DataMessage
        {
            Type = DataMessageTypes.Login,
            PlayerData = new PlayerData { PlayerId = new GuidMessage(), DeviceId = Guid.NewGuid(), ClientVersion = Const.CLIENT_VERSION },
            ProfileData = new ProfileData { Name = "Robin" },
        });
        await HearAsync(DataMessageTypes.Login);
        client.Send(new DataMessage { Type = DataMessageTypes.ClanSearch, ClanSearch = new ClanSearch() });
        var clan = (await HearAsync(DataMessageTypes.ClanSearch)).ClanSearch.ResultClans.First(clan => clan.AccessType == ClanData.Types.AccessTypes.Public);
        client.Send(new DataMessage
        {
            Type = DataMessageTypes.Clan,
            ClanMessage = new ClanServiceMessage { Type = ClanServiceMessage.Types.ClanMessageTypes.RequestJoin, ClanId = clan.ClanId },
        });
        await HearAsync(DataMessageTypes.Clan);
        _ = ListenAsync();
        Measure($"an hour with a player among {clan.MemberCount} members");

        _ = client.CloseAsync();
        server.Dispose();
        folder.Delete(recursive: true);

        void Measure(string what)
        {
            Live(60);
            var (time, bytes) = (Stopwatch.GetTimestamp(), GC.GetTotalAllocatedBytes());
            Live(Hour);
            answers.WriteLine($"{what}: {Stopwatch.GetElapsedTime(time).TotalMilliseconds:0} ms, {(GC.GetTotalAllocatedBytes() - bytes) >> 20} MB allocated");
        }

        void Live(int seconds)
        {
            for (var passed = 0; passed < seconds; passed++)
                clock.Advance(second);
        }

        async Task<DataMessage> HearAsync(DataMessageTypes type)
        {
            while (true)
            {
                if (await client.ReceivedMessages.ReadAsync(timeout.Token) is var message && message.Type == type)
                    return message;
            }
        }

        async Task ListenAsync()
        {
            await foreach (var _ in client.ReceivedMessages.ReadAllAsync())
            {
            }
        }
    }
}
