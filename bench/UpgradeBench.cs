using System.Globalization;
using Content;
using Server;
using Server.Tests;
using Simulation;
using Simulation.Opponent;
using Simulation.Utils;

namespace Bench;

/// <summary>Whether upgrades pay: the same hand, the same trophies, and a deck that grows.</summary>
internal static class UpgradeBench
{
    private const int Players = 8;

    // How many of the deck's cards are at which level; the others are one below.
    private static readonly (int Cards, int Level)[] decks = [(8, 6), (2, 7), (4, 7), (6, 7), (8, 7), (8, 8), (8, 9), (8, 11), (8, 13)];

    /// <param name="args">The trophies, and the number of battles with each deck.</param>
    public static async Task Run(string[] args)
    {
        var trophies = args.Length > 0 ? args[0] : "1200";
        var battles = (args.Length > 1 ? int.Parse(args[1], CultureInfo.InvariantCulture) : 400) / Players;
        var root = Directory.CreateTempSubdirectory("upgrades");
        var wins = new int[decks.Length];
        var answers = Console.Out;
        Console.SetOut(TextWriter.Null);
        var servers = new List<(GameServer Server, Newcomer Player)>();
        try
        {
            // One after the other: they share the content.
            for (var i = 0; i < Players; i++)
                servers.Add(Open(root.CreateSubdirectory($"{i}").FullName, luck: i + 1));
            await Parallel.ForEachAsync(servers, async (place, _) =>
            {
                var (server, player) = place;
                await player.LoginAsync();
                server.Execute("give Robin gold 100000000");
                foreach (var card in player.Profile.CurrentDeck.Cards)
                    server.Execute($"give Robin card {card} 100000");
                for (var deck = 0; deck < decks.Length; deck++)
                {
                    foreach (var card in player.Profile.CurrentDeck.Cards.Take(decks[deck].Cards).ToArray())
                    {
                        while (player.ShownLevel(card) < decks[deck].Level)
                            await player.UpgradeAsync(card);
                    }

                    for (var battle = 0; battle < battles; battle++)
                    {
                        server.Execute($"give Robin trophies {trophies}");
                        await player.FightAsync();
                        if (player.Battles[^1].Result.result == BattleResults.Win)
                            Interlocked.Increment(ref wins[deck]);
                    }
                }
            });
        }
        finally
        {
            foreach (var (server, _) in servers)
                server.Dispose();
            root.Delete(recursive: true);
            Console.SetOut(answers);
        }

        foreach (var ((cards, level), won) in decks.Zip(wins))
            Console.WriteLine($"{cards} cards at level {level,2}: {won * 100.0 / (battles * Players):0} % of {battles * Players} battles won");
    }

    private static (GameServer Server, Newcomer Player) Open(string folder, int luck)
    {
        var clock = new HandClock(new DateTimeOffset(2026, 12, 10, 12, 0, 0, TimeSpan.Zero));
        StarterContent.Write(folder, clock.GetUtcNow().UtcDateTime);
        var server = new GameServer(new ServerOptions { Folder = folder, Time = clock, Luck = luck });
        return (server, new Newcomer(server, clock, (simulator, player) =>
            new ComputerPlayer(simulator, player, Skill.Trained, new BattleRandom(simulator.battleConfig.PlayerInfos[0].DeckSeed)).Play));
    }
}
