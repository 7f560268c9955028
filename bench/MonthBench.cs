using System.Globalization;
using Simulation.Chests;
using Simulation.Utils;

namespace Bench;

/// <summary>How the game treats those who stay: several lives of five weeks or more, side by side.</summary>
internal static class MonthBench
{
    /// <param name="args">Minutes a day, the number of lives, how many days they last, and "pass" for players who save for it.</param>
    public static async Task Run(string[] args)
    {
        var minutes = args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : 10;
        var lives = new Life[args.Length > 1 ? int.Parse(args[1], CultureInfo.InvariantCulture) : 8];
        var days = args.Length > 2 && int.TryParse(args[2], CultureInfo.InvariantCulture, out var number) ? number : 35;
        var root = Directory.CreateTempSubdirectory("month");
        var answers = Console.Out;
        Console.SetOut(TextWriter.Null);
        try
        {
            for (var i = 0; i < lives.Length; i++)
                lives[i] = new Life(root.CreateSubdirectory($"{i}").FullName, luck: i + 1, isGood: i % 2 == 1, wantsPass: args.Contains("pass"));
            for (var day = 0; day < days; day++)
            {
                // One after the other: a new season is content, and they share it.
                foreach (var life in lives)
                    await life.WakeAsync(day);
                await Parallel.ForEachAsync(lives, async (life, _) => await life.SpendDayAsync(minutes));
            }
        }
        finally
        {
            foreach (var life in lives)
                life?.Dispose();
            root.Delete(recursive: true);
            Console.SetOut(answers);
        }

        Console.WriteLine($"hand     arena 5  all cards  days with news  deck  passes (gems)  {"brought by them",-34}  trophies after each week");
        foreach (var life in lives)
            Console.WriteLine(life);
        foreach (var hand in lives.GroupBy(life => life.Hand))
        {
            var arenas = hand.SelectMany(life => life.Player.Battles).GroupBy(battle => battle.Arena).OrderBy(arena => arena.Key)
                .Select(arena => $"{arena.Count(battle => battle.Result.result == BattleResults.Win) * 100.0 / arena.Count():0} % of {arena.Count()}");
            var wins = hand.SelectMany(life => life.Player.Battles).Where(battle => battle.Result.result == BattleResults.Win).ToArray();
            var empty = wins.Count(battle => battle.Result.chestType == ChestData.NONE) * 100.0 / wins.Length;
            Console.WriteLine($"{hand.Key} hand, won by arena: {string.Join(", ", arenas)}; {empty:0} % of the wins without a chest");
        }

        Console.WriteLine($"{"a day",-9}{"gold",7}{"gems",7}{"cards",7}");
        double total = days * lives.Length;
        foreach (var source in Enum.GetValues<Regular.Source>())
        {
            var earned = lives.Select(life => life.Player.Earned[source]).ToArray();
            Console.WriteLine($"{source,-9}{earned.Sum(what => what.Gold) / total,7:0}{earned.Sum(what => what.Gems) / total,7:0.0}{earned.Sum(what => what.Cards) / total,7:0.0}");
        }
    }
}
