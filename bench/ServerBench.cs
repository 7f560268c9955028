using System.Diagnostics;
using Desktop;
using Networking;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Messages.ClanServiceMessage.Types;
using static Simulation.Messages.DataMessage.Types;

namespace Bench;

/// <summary>What the game server manages with the disk in the way, and whether anybody loses anything when it is killed.</summary>
internal static class ServerBench
{
    private const int Players = 8;
    private const int Crowd = 100;

    // A little below what one connection may ask in a second, and what all from one address may.
    private const int Flood = 140;
    private const int Household = 2800;

    private static readonly TimeSpan duration = TimeSpan.FromSeconds(5);

    public static async Task Run()
    {
        var folder = Directory.CreateTempSubdirectory("game-server").FullName;
        try
        {
            using var server = await ServerProcess.StartAsync(folder);
            var players = await Task.WhenAll(Enumerable.Range(0, Crowd).Select(i => Client.SignUpAsync(server.Port, $"Player {i}")));
            foreach (var (name, ask) in new (string, Func<Client, Task>)[] { ("questions", player => player.LookAsync()), ("changes", player => player.ChangeAsync()) })
            {
                await Task.WhenAll(players.Select(player => AskAsync(player, ask, TimeSpan.FromSeconds(1), Household / Crowd)));
                var times = (await Task.WhenAll(players.Select(player => AskAsync(player, ask, duration, Household / Crowd)))).SelectMany(times => times).Order().ToArray();
                Console.WriteLine($"{Crowd} players, {name}: {times.Length / duration.TotalSeconds:0} a second, median {times[times.Length / 2]:0.0} ms, slowest {times[^1]:0.0} ms");
            }

            // One plays on while the others change things as fast as they are allowed to.
            using var end = new CancellationTokenSource(duration);
            var flood = players.Skip(1).Take(Players).Select(player => player.FloodAsync(Flood, end.Token)).ToArray();
            var beside = await AskAsync(players[0], player => player.ChangeAsync(), duration, Flood);
            beside.Sort();
            await Task.WhenAll(flood);
            Console.WriteLine($"beside {Players * Flood} changes a second: median {beside[beside.Count / 2]:0.0} ms, slowest {beside[^1]:0.0} ms");
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Kills the server again and again, while eight players of one clan change themselves and talk.</summary>
    /// <returns>Whether everybody found everything that they had been told.</returns>
    public static async Task<bool> Kill(int times)
    {
        var folder = Directory.CreateTempSubdirectory("game-server").FullName;
        var (changes, lost) = (0, 0);
        try
        {
            var players = new Client[Players];
            for (var kill = 0; kill <= times; kill++)
            {
                using var server = await ServerProcess.StartAsync(folder);
                for (var i = 0; i < Players; i++)
                {
                    var before = players[i];
                    players[i] = before == null ? await Client.SignUpAsync(server.Port, $"Player {i}") : await before.ReturnAsync(server.Port);
                    if (before == null)
                        await players[i].JoinAsync(players[0]);
                    else if (players[i].Lacks(before) is { } loss)
                        Console.WriteLine($"Kill {kill}, player {i}: {loss} ({++lost})");
                }

                if (kill == times)
                    break;
                var playing = players.Select(player => player.PlayAsync()).ToArray();
                await Task.Delay(Random.Shared.Next(20, 200));
                using (var process = Process.GetProcessById(server.Id))
                    process.Kill();
                changes += (await Task.WhenAll(playing)).Sum();
            }
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }

        Console.WriteLine($"{times} kills amid {changes} changes: {lost} times somebody was behind what he had been told");
        return lost == 0;
    }

    private static async Task<List<double>> AskAsync(Client player, Func<Client, Task> ask, TimeSpan duration, int mostPerSecond)
    {
        var times = new List<double>();
        for (var begin = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(begin) < duration;)
        {
            var start = Stopwatch.GetTimestamp();
            await ask(player);
            var time = Stopwatch.GetElapsedTime(start);
            times.Add(time.TotalMilliseconds);

            // No faster than allowed.
            if (time < TimeSpan.FromSeconds(1) / mostPerSecond)
                await Task.Delay((TimeSpan.FromSeconds(1) / mostPerSecond) - time);
        }

        return times;
    }

    /// <summary>A player without a screen.</summary>
    private sealed class Client
    {
        private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

        private readonly ClientConnection<DataMessage> connection = new(3000);
        private Guid device;
        private DataMessage welcome = new();
        private int told;
        private int asked;
        private string lastTalk = "";

        private int Face => welcome.ProfileData.Avatar;

        public static async Task<Client> SignUpAsync(int port, string name)
        {
            var client = new Client { device = Guid.NewGuid() };
            await client.LoginAsync(port, new GuidMessage(), name);
            return client;
        }

        public async Task<Client> ReturnAsync(int port)
        {
            _ = connection.CloseAsync();
            var client = new Client { device = device };
            await client.LoginAsync(port, welcome.PlayerData.PlayerId, "");
            return client;
        }

        public async Task JoinAsync(Client first)
        {
            var clan = first.welcome.ClanMessage?.ClanData.ClanId;
            if (clan == null)
            {
                connection.Send(new DataMessage { Type = DataMessageTypes.ClanSearch, ClanSearch = new ClanSearch() });
                var found = await HearAsync(message => message.Type == DataMessageTypes.ClanSearch);
                clan = found.ClanSearch.ResultClans.Where(clan => clan.AccessType == ClanData.Types.AccessTypes.Public && clan.RequiredArenaLevel == 0).MinBy(clan => clan.MemberCount)!.ClanId;
            }

            connection.Send(new DataMessage { Type = DataMessageTypes.Clan, ClanMessage = new ClanServiceMessage { Type = ClanMessageTypes.RequestJoin, ClanId = clan } });
            welcome.ClanMessage = (await HearAsync(message => message.ClanMessage is { Type: ClanMessageTypes.Join, ClanEvents: not null })).ClanMessage;
        }

        public async Task LookAsync()
        {
            connection.Send(new DataMessage { Type = DataMessageTypes.ProfileData, ProfileData = new ProfileData { PlayerId = welcome.PlayerData.PlayerId } });
            await HearAsync(message => message.Type == DataMessageTypes.ProfileData);
        }

        public async Task ChangeAsync()
        {
            SendChange();
            await HearAsync(message => message.Type == DataMessageTypes.UpdateData);
        }

        public async Task FloodAsync(int perSecond, CancellationToken end)
        {
            while (!end.IsCancellationRequested)
            {
                for (var i = 0; i < perSecond / 10; i++)
                    SendChange();
                await Task.Delay(100, CancellationToken.None);
                while (connection.ReceivedMessages.TryRead(out _))
                {
                }
            }
        }

        /// <summary>Changes and talks until the server is gone, and remembers what it has confirmed.</summary>
        /// <returns>How many changes were confirmed.</returns>
        public async Task<int> PlayAsync()
        {
            var changes = 0;
            try
            {
                while (true)
                {
                    SendChange();
                    told = (await HearAsync(message => message.Type == DataMessageTypes.UpdateData)).ProfileData.Avatar;
                    var text = $"{Guid.NewGuid()}";
                    connection.Send(new DataMessage
                    {
                        Type = DataMessageTypes.Clan,
                        ClanMessage = new ClanServiceMessage { Type = ClanMessageTypes.Chat, Chat = new Chat { Text = text } },
                    });
                    await HearAsync(message => message.ClanMessage?.Chat?.Text == text);
                    lastTalk = text;
                    changes += 2;
                }
            }
            catch (Exception exception) when (exception is System.Threading.Channels.ChannelClosedException or TimeoutException)
            {
                return changes;
            }
        }

        /// <summary>What is missing now of what was confirmed before; null for nothing.</summary>
        public string? Lacks(Client before)
        {
            if (before.told != 0 && Face != before.told && Face != before.asked)
                return $"face {Face} instead of {before.told}";

            // The others may have talked on until it left the chat.
            var chat = welcome.ClanMessage.ClanEvents.Messages;
            return before.lastTalk != "" && chat.Count < ConfigData.config.ClanMaxChatMessages && chat.All(line => line.Text != before.lastTalk) ? "words in the clan" : null;
        }

        private void SendChange()
        {
            var faces = welcome.PlayerData.InventoryAvatars;
            asked = faces[(faces.IndexOf(asked) + 1) % faces.Count];
            connection.Send(new DataMessage
            {
                Type = DataMessageTypes.ChangeProfile,
                ProfileData = new ProfileData { Avatar = asked, TeamColor = welcome.ProfileData.TeamColor },
            });
        }

        private async Task LoginAsync(int port, GuidMessage id, string name)
        {
            if (!await connection.ConnectAsync("127.0.0.1", port, 5000))
                throw new InvalidOperationException("The server doesn't answer.");
            connection.Send(new DataMessage
            {
                Type = DataMessageTypes.Login,
                PlayerData = new PlayerData { PlayerId = id, DeviceId = device, ClientVersion = Const.CLIENT_VERSION },
                ProfileData = new ProfileData { Name = name },
            });
            welcome = await HearAsync(message => message.Type == DataMessageTypes.Login);
            if (welcome.PlayerData == null)
                throw new InvalidOperationException("The account is gone.");
            asked = Face;
        }

        private async Task<DataMessage> HearAsync(Func<DataMessage, bool> isIt)
        {
            while (true)
            {
                if (await connection.ReceivedMessages.ReadAsync().AsTask().WaitAsync(patience) is var message && isIt(message))
                    return message;
            }
        }
    }
}
