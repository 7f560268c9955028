namespace Content.Tests;

[Collection(nameof(LoadedContent))]
public sealed class StarterContentTests(LoadedContent content) : IDisposable
{
    private const int LargestMessage = 69_610;

    private readonly string folder = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Client_and_server_load_every_file()
    {
        Assert.All(content.VersionedFiles, file => Assert.True(file.Version >= 1, file.FileName));
        Assert.All(new DirectoryInfo(content.Folder).GetFiles("*", SearchOption.AllDirectories), file => Assert.InRange(file.Length, 1, LargestMessage));
    }

    [Fact]
    public void Files_are_written_again_only_when_one_is_missing_or_damaged_or_the_season_changes()
    {
        StarterContent.Write(folder, LoadedContent.Today);
        var untouched = Touched();
        StarterContent.Write(folder, LoadedContent.Today.AddDays(1));
        Assert.Equal(untouched, Touched());

        File.Delete($"{folder}/cards.bin");
        StarterContent.Write(folder, LoadedContent.Today);
        Assert.True(File.Exists($"{folder}/cards.bin"));

        var whole = File.ReadAllBytes($"{folder}/units.bin");
        File.WriteAllBytes($"{folder}/units.bin", new byte[whole.Length]);
        StarterContent.Write(folder, LoadedContent.Today);
        Assert.Equal(whole, File.ReadAllBytes($"{folder}/units.bin"));

        var (cards, season) = (File.ReadAllBytes($"{folder}/cards.bin"), File.ReadAllBytes($"{folder}/seasons.bin"));
        StarterContent.Write(folder, LoadedContent.Today.AddMonths(1));
        Assert.Equal(cards, File.ReadAllBytes($"{folder}/cards.bin"));
        Assert.NotEqual(season, File.ReadAllBytes($"{folder}/seasons.bin"));
    }

    private Dictionary<string, DateTime> Touched() =>
        new DirectoryInfo(folder).GetFiles("*", SearchOption.AllDirectories).ToDictionary(file => file.FullName, file => file.LastWriteTimeUtc);
}
