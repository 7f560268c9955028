using Simulation.Files;
using Simulation.Tutorial;

namespace Content.Tests;

public sealed class StarterContentTests : IDisposable
{
    private const int LargestMessage = 69_610;

    private static readonly DateTime today = new(2026, 12, 25, 0, 0, 0, DateTimeKind.Utc);

    private static readonly FileLoadDefinition[] clientFiles =
    [
        FileLoadDefinition.cardData, FileLoadDefinition.unitData, FileLoadDefinition.mapData, FileLoadDefinition.chestData,
        FileLoadDefinition.rarityData, FileLoadDefinition.arenaData, FileLoadDefinition.configData, FileLoadDefinition.avatarData,
        FileLoadDefinition.teamColorData, FileLoadDefinition.matchData, FileLoadDefinition.emoteData, FileLoadDefinition.trophyRoad,
        FileLoadDefinition.leagueData, FileLoadDefinition.seasonData, FileLoadDefinition.towerSkinData,
    ];

    private static readonly FileLoadDefinition[] nameFiles =
    [
        FileLoadDefinition.cardNames, FileLoadDefinition.chestNames, FileLoadDefinition.avatarNames,
        FileLoadDefinition.emoteNames, FileLoadDefinition.teamColorNames, FileLoadDefinition.towerSkinNames,
    ];

    private readonly string folder = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Client_and_server_load_every_file()
    {
        StarterContent.Write(folder, today);

        var server = $"{folder}/{StarterContent.ServerFolder}/";
        foreach (var file in clientFiles)
            file.Load($"{folder}/");
        foreach (var file in nameFiles.Append(FileLoadDefinition.storeData))
            file.Load(server);

        Assert.All(clientFiles.Append(FileLoadDefinition.storeData), file => Assert.True(file.Version >= 1, file.FileName));
        Assert.All([0, 3, 6], step => Assert.NotEmpty(BattleTutorial.Parser.ParseFrom(File.ReadAllBytes($"{folder}/{StarterContent.TutorialFolder}/{step}")).Deck));
        Assert.All(Files(), file => Assert.InRange(file.Length, 1, LargestMessage));
    }

    [Fact]
    public void A_file_is_written_again_only_when_it_is_missing_or_the_season_changes()
    {
        StarterContent.Write(folder, today);
        var untouched = Touched();
        StarterContent.Write(folder, today.AddDays(1));
        Assert.Equal(untouched, Touched());

        File.Delete($"{folder}/cards.bin");
        StarterContent.Write(folder, today);
        Assert.True(File.Exists($"{folder}/cards.bin"));

        var (cards, season) = (File.ReadAllBytes($"{folder}/cards.bin"), File.ReadAllBytes($"{folder}/seasons.bin"));
        StarterContent.Write(folder, today.AddMonths(1));
        Assert.Equal(cards, File.ReadAllBytes($"{folder}/cards.bin"));
        Assert.NotEqual(season, File.ReadAllBytes($"{folder}/seasons.bin"));
    }

    private FileInfo[] Files() => new DirectoryInfo(folder).GetFiles("*", SearchOption.AllDirectories);

    private Dictionary<string, DateTime> Touched() => Files().ToDictionary(file => file.FullName, file => file.LastWriteTimeUtc);
}
