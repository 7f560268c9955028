/*
 * Checks the static stores that hold cards, units, maps and matches after they are loaded from
 * bytes or from a folder. A good load replaces the content; a failed one only sets the version to
 * -1. The content outlives a test, so each test begins by loading what it reads.
 */
using Google.Protobuf;
using Simulation.Cards;
using Simulation.Maps;
using Simulation.Matches;
using Simulation.Units;
using Simulation.Utils;

namespace Data.Tests;

public class DefinitionStoreTests
{
    private static readonly byte[] Damaged = [0x0A, 0xFF];

    /// <summary>
    /// The types 7, 3, 5 are out of order on purpose: a sorted list would fail here.
    /// </summary>
    [Fact]
    public void Lists_definitions_in_the_order_of_the_file()
    {
        CardData.Load(Cards(version: 3, 7, 3, 5));

        Assert.Equal([7, 3, 5], CardData.List.Select(card => card.Type));
        Assert.Equal(3, CardData.Count);
        Assert.True(CardData.TryGet(3, out var card));
        Assert.Equal(3, card.Type);
        Assert.False(CardData.TryGet(4, out _));
    }

    /// <summary>
    /// Fails once on bad bytes and once on a missing folder, and neither may throw. The version
    /// alone tells of the failure, so code that reads definitions can go on with the old ones.
    /// </summary>
    [Fact]
    public void A_failed_load_keeps_the_earlier_definitions()
    {
        CardData.Load(Cards(version: 3, 7));

        CardData.Load(Damaged);
        AssertKept();
        CardData.Load("/no such folder/");
        AssertKept();

        static void AssertKept()
        {
            Assert.Equal(-1, CardData.Version);
            Assert.True(CardData.TryGet(7, out _));
            Assert.Single(CardData.List);
            Assert.Single(CardData.ListWithoutCoomingSoon);
        }
    }

    [Fact]
    public void Reads_the_file_of_its_name_in_the_data_folder()
    {
        var folder = Directory.CreateTempSubdirectory().FullName + Path.DirectorySeparatorChar;
        File.WriteAllBytes(folder + "units.bin", new UnitCollection { Version = 4, MainTowerId = 31 }.ToByteArray());

        UnitData.Load(folder);
        // The tower id stands beside the definitions in the file, and it too must survive a failed
        // load.
        UnitData.Load(Damaged);

        Assert.Equal(31, UnitData.MainTowerId);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Cards_that_are_coming_soon_stay_out_of_play()
    {
        var collection = new CardCollection
        {
            Data = { [1] = new CardData { Type = 1 }, [2] = new CardData { Type = 2, ComingSoon = true } },
        };

        CardData.Load(collection.ToByteArray());

        Assert.Equal([1], CardData.ListWithoutCoomingSoon.Select(card => card.Type));
    }

    /// <summary>
    /// The replay version is the sum of the four: 3 + 5 + 2 + 4 = 14.
    /// </summary>
    [Fact]
    public void A_replay_belongs_to_the_versions_of_what_it_was_played_with()
    {
        UnitData.Load(new UnitCollection { Version = 3 }.ToByteArray());
        CardData.Load(new CardCollection { Version = 5 }.ToByteArray());
        MapData.Load(new MapCollection { Version = 2 }.ToByteArray());
        MatchData.Load(new MatchCollection { Version = 4 }.ToByteArray());

        Assert.Equal(14, Const.CurrentReplayVersion);
    }

    /// <summary>
    /// Builds a card file in the order given. A type given twice throws, as the types are the keys
    /// of the map.
    /// </summary>
    private static byte[] Cards(int version, params int[] types)
    {
        var collection = new CardCollection { Version = version };
        foreach (var type in types)
            collection.Data.Add(type, new CardData { Type = type });
        return collection.ToByteArray();
    }
}
