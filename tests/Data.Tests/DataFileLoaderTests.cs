/*
 * Runs the data file loader against a temporary folder, with the test playing the server. A loader
 * first reads its files from the folder, then compares them with the announced versions and asks
 * for those that differ, then takes replies until it has them all; both later calls return whether
 * it is complete. The file definitions are static and keep their versions between loaders, while
 * the folder, the requests and the progress count belong to one test.
 */
using Google.Protobuf;
using Simulation.Arenas;
using Simulation.Files;
using Simulation.Messages;
using static Simulation.Files.FileLoadDefinition;

namespace Data.Tests;

public sealed class DataFileLoaderTests : IDisposable
{
    private static readonly byte[] Damaged = [0x0A, 0xFF];
    private static readonly byte[] NewLeagues = new LeagueCollection { Version = 2 }.ToByteArray();

    /// <summary>
    /// Ends in a separator because file names are simply appended to it.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory().FullName + Path.DirectorySeparatorChar;
    /// <summary>
    /// Ids in the order they were asked for, repeats included, across the loaders of a test.
    /// </summary>
    private readonly List<int> requested = [];
    private int progress;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// With nothing on disk, even an announcement of zeros matches no file. The ids come in the
    /// order of clientFiles, which isn't sorted: 15 stands before 14.
    /// </summary>
    [Fact]
    public void A_first_start_asks_for_every_file()
    {
        var loader = Load([.. clientFiles]);

        Assert.False(loader.DataVersionReceived(new DataVersion()));

        Assert.Equal([1, 2, 3, 4, 5, 7, 8, 9, 10, 11, 12, 15, 14, 18, 20], requested);
        Assert.Equal((0, 15), (loader.LoadedFiles, loader.TotalFiles));
    }

    /// <summary>
    /// Any difference counts, not just a newer version: leagues 3 on disk gives way to the
    /// announced 2. Config matches and the store has no announced version, so these two make up the
    /// progress of 2 before any reply.
    /// </summary>
    [Fact]
    public void Asks_only_for_files_of_another_version_and_stores_them()
    {
        File.WriteAllBytes(folder + "leagues.bin", new LeagueCollection { Version = 3 }.ToByteArray());
        File.WriteAllBytes(folder + "config.bin", new ConfigData { Version = 5 }.ToByteArray());
        var loader = Load(leagueData, configData, storeData);

        Assert.False(loader.DataVersionReceived(new DataVersion { Leagues = 2, Config = 5 }));
        Assert.Equal([14], requested);
        Assert.Equal(2, progress);

        Assert.True(loader.DataFileReceived(Reply(leagueData, NewLeagues)));
        Assert.Equal(3, progress);
        Assert.Equal(NewLeagues, File.ReadAllBytes(folder + "leagues.bin"));
        // The list is exact, so it also shows that no temporary file stays behind.
        Assert.Equal(["checksums.txt", "config.bin", "leagues.bin"], Directory.GetFiles(folder).Select(Path.GetFileName).Order());
        Assert.True(Load(leagueData).DataVersionReceived(new DataVersion { Leagues = 2 }));

        // Damage that leaves the version as it was.
        File.WriteAllBytes(folder + "leagues.bin", new LeagueCollection { Version = 2, Data = { new LeagueData() } }.ToByteArray());
        // The announced version still matches here, so the loader has to notice the changed
        // content itself.
        Assert.False(Load(leagueData).DataVersionReceived(new DataVersion { Leagues = 2 }));
    }

    [Fact]
    public void A_file_counts_once_however_often_it_arrives()
    {
        var loader = Load(leagueData, configData);
        loader.DataVersionReceived(new DataVersion());

        Assert.False(loader.DataFileReceived(Reply(leagueData, NewLeagues)));
        Assert.False(loader.DataFileReceived(Reply(leagueData, NewLeagues)));
        // This loader wasn't given the cards, so the reply neither counts nor completes it.
        Assert.False(loader.DataFileReceived(Reply(cardData, [])));
        // No bytes at all are a valid protobuf message with default values, so this counts as a
        // good file.
        Assert.True(loader.DataFileReceived(Reply(configData, [])));
        // Leagues have already counted, so a damaged copy neither throws nor takes the completion
        // back.
        Assert.True(loader.DataFileReceived(Reply(leagueData, Damaged)));

        Assert.Equal(2, progress);
    }

    /// <summary>
    /// Both kinds of bad reply are covered: bytes that can't be parsed, and a ladder that parses
    /// but has level 1 without level 0. The announcement causes the first request and each of two
    /// bad replies another; the third bad reply throws instead of asking forever.
    /// </summary>
    [Fact]
    public void A_damaged_reply_leaves_the_good_file_and_is_asked_for_again()
    {
        var ladder = new ArenaCollection { Version = 1, Data = { [7] = new ArenaData { Type = 7 } } }.ToByteArray();
        var gap = new ArenaCollection { Version = 2, Data = { [7] = new ArenaData { Type = 7, Level = 1 } } }.ToByteArray();
        File.WriteAllBytes(folder + "arenas.bin", ladder);
        var loader = Load(arenaData);
        loader.DataVersionReceived(new DataVersion { Arenas = 2 });

        Assert.False(loader.DataFileReceived(Reply(arenaData, Damaged)));
        Assert.False(loader.DataFileReceived(Reply(arenaData, gap)));
        Assert.Throws<InvalidDataException>(() => loader.DataFileReceived(Reply(arenaData, Damaged)));

        Assert.Equal([7, 7, 7], requested);
        Assert.Equal(0, progress);
        Assert.Equal(ladder, File.ReadAllBytes(folder + "arenas.bin"));
        Assert.Equal(1, ArenaData.Version);
    }

    [Fact]
    public void One_bad_file_doesn_t_stop_the_others_from_loading()
    {
        // A folder in place of the file makes reading fail even though the name exists.
        Directory.CreateDirectory(folder + "arenas.bin");
        File.WriteAllBytes(folder + "config.bin", Damaged);
        File.WriteAllBytes(folder + "leagues.bin", NewLeagues);

        // The good file comes last, so it loads only if both earlier failures are passed over.
        Load(arenaData, configData, leagueData);

        Assert.Equal([-1, -1, 2], new[] { arenaData, configData, leagueData }.Select(file => file.Version));
    }

    /// <summary>
    /// Locks one file at a time. Without leagues.bin the leagues must be requested; without
    /// checksums.txt both files still load, so there is one request over both rounds. The reply has
    /// to be usable even while its file can't be replaced.
    /// </summary>
    [Fact]
    public void A_file_out_of_reach_comes_from_the_server()
    {
        var loader = Load(leagueData, configData);
        loader.DataFileReceived(Reply(leagueData, NewLeagues));
        loader.DataFileReceived(Reply(configData, new ConfigData { Version = 5 }.ToByteArray()));

        foreach (var file in new[] { "leagues.bin", "checksums.txt" })
        {
            using var other = new FileStream(folder + file, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
            loader = Load(leagueData, configData);
            Assert.Equal(5, configData.Version);
            loader.DataVersionReceived(new DataVersion { Leagues = 2, Config = 5 });
            loader.DataFileReceived(Reply(leagueData, NewLeagues));
            Assert.Equal(2, leagueData.Version);
        }

        Assert.Equal([14], requested);
    }

    [Fact]
    public void A_full_disk_keeps_nobody_from_playing()
    {
        var loader = Load(leagueData);
        loader.DataVersionReceived(new DataVersion { Leagues = 2 });

        // Nothing can be written where this is.
        Directory.CreateDirectory(folder + "leagues.bin.tmp");

        // New content is written under the .tmp name first, which the folder blocks. The loader
        // still completes, with the leagues in memory only.
        Assert.True(loader.DataFileReceived(Reply(leagueData, NewLeagues)));
        Assert.Equal(2, leagueData.Version);
    }

    /// <summary>
    /// The store has no field in the announcement, so setting its version changes nothing there and
    /// it passes as current even at -1.
    /// </summary>
    [Fact]
    public void Versions_travel_in_the_field_of_the_file_s_name()
    {
        leagueData.Load(NewLeagues);
        storeData.Load(folder);
        var announced = new DataVersion();

        leagueData.SetVersion(announced);
        storeData.SetVersion(announced);

        Assert.Equal(new DataVersion { Leagues = 2 }, announced);
        Assert.True(storeData.IsCurrentVersion(announced));
        Assert.Equal(new DataFileVersion { Name = "Store", Version = -1 }, storeData.GetDataFileVersion());
        Assert.True(TryGetById(-5, out var names));
        Assert.Same(chestNames, names);
        Assert.False(TryGetById(0, out _));
    }

    private static DataFile Reply(FileLoadDefinition file, byte[] content) =>
        new() { Id = file.Id, Content = ByteString.CopyFrom(content) };

    /// <summary>
    /// Reads the folder at once, so a test must write its files before calling this. Progress adds
    /// up over the loaders of a test.
    /// </summary>
    private DataFileLoader Load(params FileLoadDefinition[] files)
    {
        var loader = new DataFileLoader(files, requested.Add, () => progress++);
        loader.LoadFiles(folder);
        return loader;
    }
}
