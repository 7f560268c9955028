/*
 * Splits total crowns by the configured tier size: 25 at 10 each is tier 2 with 5 left, and a size
 * of 0 yields zeros instead of a division error.
 */
using Simulation.Messages;

namespace Data.Tests;

public class SeasonProgressTests
{
    [Theory]
    [InlineData(10, 25, 2, 5)]
    [InlineData(10, 9, 0, 9)]
    [InlineData(0, 25, 0, 0)]
    public void Crowns_fill_one_tier_after_the_other(int crownsPerTier, int total, int tier, int crowns)
    {
        Given.Config(new ConfigData { CrownsPerTier = crownsPerTier });

        var season = new Season { TotalCrowns = total };

        Assert.Equal((tier, crowns), (season.CurrentTier, season.Crowns));
    }
}
