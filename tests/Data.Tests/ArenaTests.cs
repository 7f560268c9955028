/*
 * Checks the arena ladder and the leagues through the stores that hold them. These are static, so
 * each test first loads what it needs, and a refused load shows as version -1 while the earlier
 * data still answers.
 */
using Google.Protobuf;
using Simulation.Arenas;

namespace Data.Tests;

public class ArenaTests
{
    [Fact]
    public void The_ladder_runs_by_level_whatever_the_order_of_the_file()
    {
        Given.Arenas(Arena(type: 7, level: 2, trophies: 3001), Arena(type: 8, level: 0), Arena(type: 9, level: 1));

        Assert.Equal([8, 9, 7], ArenaData.arenasByLevel.Select(arena => arena.Type));
        // Half of 3001, the trophies of the highest level, rounded down.
        Assert.Equal(1500, ArenaData.HalfThropies);
    }

    [Theory]
    [InlineData]
    [InlineData(1, 2)]
    [InlineData(0, 0)]
    [InlineData(0, 2)]
    public void A_ladder_with_gaps_or_repeats_leaves_the_old_one(params int[] levels)
    {
        Given.Arenas(Arena(type: 7, level: 0));

        // No levels at all, a start above 0, a level given twice and a jump from 0 to 2 are
        // refused.
        Given.Arenas([.. levels.Select((level, index) => Arena(type: index, level))]);

        Assert.Equal(-1, ArenaData.Version);
        Assert.Equal([7], ArenaData.arenasByLevel.Select(arena => arena.Type));
        Assert.True(ArenaData.TryGet(7, out _));
    }

    [Theory]
    [InlineData(3999, -1)]
    [InlineData(4000, 0)]
    [InlineData(4499, 0)]
    [InlineData(4500, 1)]
    [InlineData(7000, 2)]
    public void A_rating_belongs_to_the_last_league_that_it_reaches(int trophies, int league)
    {
        var leagues = new LeagueCollection
        {
            Version = 3,
            Data = { new[] { 4000, 4500, 5000 }.Select(threshold => new LeagueData { Trophies = threshold }) },
        };
        LeagueData.Load(leagues.ToByteArray());
        Assert.Equal(3, LeagueData.version);

        // This load fails and sets only the version back; the lookup below still uses the
        // thresholds loaded before. A rating of 4499 stays in league 0, and 3999 is below the
        // first threshold, hence -1.
        LeagueData.Load("/no such folder/");

        Assert.Equal(-1, LeagueData.version);
        Assert.Equal(league, LeagueData.GetIndexFromTrophies(trophies));
    }

    private static ArenaData Arena(int type, int level, int trophies = 0) =>
        new() { Type = type, Level = level, Trophies = trophies };
}
