using System.Diagnostics;
using Content;
using Content.Tests.Balance;
using Simulation.Files;

namespace Bench;

/// <summary>How much each card wins in the hands of computer players.</summary>
internal static class BalanceBench
{
    /// <param name="args">Nothing, or the number of battles, and then the level of all cards and towers.</param>
    public static void Run(string[] args)
    {
        var battles = args.Length > 0 ? int.Parse(args[0]) : 2000;
        var level = args.Length > 1 ? int.Parse(args[1]) : 9;
        var folder = Directory.CreateTempSubdirectory("balance").FullName;
        StarterContent.Write(folder, DateTime.UtcNow);
        foreach (var file in new[]
        {
            FileLoadDefinition.cardData, FileLoadDefinition.rarityData, FileLoadDefinition.unitData, FileLoadDefinition.mapData,
            FileLoadDefinition.matchData, FileLoadDefinition.arenaData, FileLoadDefinition.configData,
        })
        {
            file.Load($"{folder}/");
        }

        Directory.Delete(folder, recursive: true);

        var watch = Stopwatch.StartNew();
        var tournament = Tournament.Play(battles, level);
        Console.WriteLine($"{battles} battles in {watch.Elapsed.TotalSeconds:F1} s, {tournament.Steps / battles} steps each, "
            + $"{tournament.Overtimes} with overtime, {tournament.Draws} draws");
        foreach (var card in tournament.Cards)
            Console.WriteLine(card);
    }
}
