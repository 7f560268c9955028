/*
 * Computes trophy changes for a player at 1000 against various opponents. Load puts one zone,
 * covering 0 to 5000, and three arenas into the static data that GetRatingDelta reads, so it must
 * run before each call.
 */
using Simulation.Arenas;
using Simulation.Messages;
using Simulation.Utils;

namespace Data.Tests;

public class RatingSystemTests
{
    /// <summary>
    /// A win is worth the middle of its range plus a share of the trophy gap: against 1100, 30 +
    /// 100 * 20 / 400 = 35. Against 1300 the sum of 45 is held at the maximum, 40. A draw ignores
    /// the gap.
    /// </summary>
    [Theory]
    [InlineData(1100, BattleResults.Win, 35)]
    [InlineData(1300, BattleResults.Win, 40)]
    [InlineData(800, BattleResults.Win, 20)]
    [InlineData(900, BattleResults.Lose, -15)]
    [InlineData(1200, BattleResults.Lose, -30)]
    [InlineData(800, BattleResults.Lose, -10)]
    [InlineData(1300, BattleResults.Draw, 0)]
    public void Counts_the_opponent_s_strength(int opponent, BattleResults result, int expected)
    {
        Load(factor: 400, win: (20, 40), lose: (-30, -10));

        Assert.Equal(expected, RatingSystem.GetRatingDelta(arenaLevel: 0, 1000, opponent, result));
    }

    /// <summary>
    /// Factor 300 leaves a fraction: a win of 25.33 becomes 25 and a loss of -25.33 becomes -26,
    /// where truncation toward zero would give -25.
    /// </summary>
    [Theory]
    [InlineData(BattleResults.Win, 25)]
    [InlineData(BattleResults.Lose, -26)]
    public void Rounds_down(BattleResults result, int expected)
    {
        Load(factor: 300, win: (20, 30), lose: (-30, -20));

        Assert.Equal(expected, RatingSystem.GetRatingDelta(arenaLevel: 0, 1000, 1010, result));
    }

    /// <summary>
    /// Losing to 900 would cost 15, but level 1 begins at 990, so only 10 go. Level 2 begins at
    /// 1010, above the player's 1000, so even a defeat returns 10.
    /// </summary>
    [Theory]
    [InlineData(1, -10)]
    [InlineData(2, 10)]
    public void Nobody_ends_below_the_beginning_of_their_arena(int arenaLevel, int expected)
    {
        Load(factor: 400, win: (20, 40), lose: (-30, -10));

        Assert.Equal(expected, RatingSystem.GetRatingDelta(arenaLevel, 1000, 900, BattleResults.Lose));
    }

    private static void Load(int factor, (int Min, int Max) win, (int Min, int Max) lose)
    {
        var zone = new RatingZone();
        zone.Rating.Set(0, 5000);
        zone.Win.Set(win.Min, win.Max);
        zone.Lose.Set(lose.Min, lose.Max);
        var rating = new RatingConfig { DeltaFactorWin = factor, DeltaFactorLose = factor, Zones = { zone } };
        Given.Config(new ConfigData { RatingConfig = rating });
        Given.Arenas(
            new ArenaData { Type = 1, Level = 0, Trophies = 0 },
            new ArenaData { Type = 2, Level = 1, Trophies = 990 },
            new ArenaData { Type = 3, Level = 2, Trophies = 1010 });
    }
}
