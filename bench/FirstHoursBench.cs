using System.Globalization;
using Content;
using Server;
using Server.Tests;
using Simulation;
using Simulation.Messages;
using Simulation.Opponent;
using Simulation.States;
using Simulation.Utils;

namespace Bench;

/// <summary>How the game treats new players: each lives alone on a server of his own, whose clock he moves.</summary>
internal static class FirstHoursBench
{
    private const int FourthArena = 3;
    private const int BattlesThere = 40;

    // Between two battles: rewards, chests, cards, a look around.
    private const int SecondsInMenus = 30;

    private static readonly TimeSpan hour = TimeSpan.FromHours(1);

    /// <param name="args">"weak" plays for an hour, "slow" ten battles, "strong" until he knows the fourth arena; then the number of players.</param>
    /// <returns>False when an hour has shown somebody less than it promises: a chest, a better card and the second arena.</returns>
    public static async Task<bool> Run(string[] args)
    {
        var kind = args.ElementAtOrDefault(0) ?? "weak";
        var players = args.Length > 1 ? int.Parse(args[1], CultureInfo.InvariantCulture) : 10;
        var root = Directory.CreateTempSubdirectory("first-hours");
        var lives = new Newcomer[players];
        var servers = new List<GameServer>();
        var answers = Console.Out;
        Console.SetOut(TextWriter.Null);
        try
        {
            // One after the other: they share the content.
            for (var i = 0; i < players; i++)
            {
                var folder = root.CreateSubdirectory($"{i}").FullName;
                var clock = new HandClock(new DateTimeOffset(2026, 12, 10, 12, 0, 0, TimeSpan.Zero));
                StarterContent.Write(folder, clock.GetUtcNow().UtcDateTime);
                var server = new GameServer(new ServerOptions { Folder = folder, Time = clock, Luck = i + 1 });
                servers.Add(server);
                lives[i] = new Newcomer(server, clock, (simulator, player) => SitDown(kind, simulator, player));
            }

            await Parallel.ForEachAsync(lives, new ParallelOptions { MaxDegreeOfParallelism = 4 }, async (player, _) =>
            {
                await player.LoginAsync();
                await player.TidyUpAsync();
                while (!IsOver(kind, player))
                {
                    await player.FightAsync();
                    await player.TidyUpAsync();
                    player.Linger(SecondsInMenus);
                    await player.TidyUpAsync();
                }
            });
        }
        finally
        {
            foreach (var server in servers)
                server.Dispose();
            root.Delete(recursive: true);
            Console.SetOut(answers);
        }

        Console.WriteLine($"{"player",6}{"battles",9}{"wins",6}{"in a row lost",15}{"trophies",10}{"chests",8}{"upgrades",10}{"first chest",13}{"first upgrade",15}{"second arena",14}  first ten");
        foreach (var (number, player) in lives.Index())
        {
            Console.WriteLine($"{number + 1,6}{player.Battles.Count,9}{player.Battles.Count(IsWon),6}{LongestLoss(player),15}{player.Profile.Rating,10}{player.Chests,8}{player.Upgrades,10}"
                + $"{player.FirstChest,13:mm\\:ss}{player.FirstUpgrade,15:mm\\:ss}{player.SecondArena,14:h\\:mm\\:ss}  {string.Concat(player.Battles.Take(10).Select(Letter))}");
        }

        foreach (var arena in lives.SelectMany(player => player.Battles).GroupBy(battle => battle.Arena).OrderBy(arena => arena.Key))
            Console.WriteLine($"arena {arena.Key + 1}: {arena.Count(IsWon) * 100.0 / arena.Count():0} % of {arena.Count()} battles won, {arena.Count(battle => battle.Result.result == BattleResults.Draw)} drawn");
        return kind != "weak" || lives.All(player => player is { FirstChest: not null, FirstUpgrade: not null, SecondArena: not null });
    }

    private static Func<SimulationStepState, PlayerInput?> SitDown(string kind, Simulator simulator, Guid player) => kind == "slow"
        ? new SlowHand(simulator, player).Play
        : new ComputerPlayer(simulator, player, kind == "strong" ? Skill.Master : Skill.Novice, new BattleRandom(simulator.battleConfig.PlayerInfos[0].DeckSeed)).Play;

    private static bool IsOver(string kind, Newcomer player) => kind switch
    {
        "slow" => player.Battles.Count == 10,
        "strong" => player.Profile.ArenaLevel > FourthArena || player.Battles.Count(battle => battle.Arena == FourthArena) == BattlesThere,
        _ => player.Played >= hour,
    };

    private static bool IsWon((int Arena, PlayerResult Result) battle) => battle.Result.result == BattleResults.Win;

    private static char Letter((int Arena, PlayerResult Result) battle) => battle.Result.result.ToString()[0];

    private static int LongestLoss(Newcomer player)
    {
        var (longest, current) = (0, 0);
        foreach (var battle in player.Battles)
        {
            current = battle.Result.result == BattleResults.Lose ? current + 1 : 0;
            longest = Math.Max(longest, current);
        }

        return longest;
    }
}
