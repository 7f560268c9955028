/*
 * Checks what a failed load leaves of the static config, and how a rating finds its zone.
 */
using Simulation.Messages;

namespace Data.Tests;

public class ConfigTests
{
    [Fact]
    public void Reads_as_empty_with_version_minus_1_once_a_load_has_failed()
    {
        Given.Config(new ConfigData { Version = 2, ClanMaxMembers = 50, TierUnlockPattern = { 1, 2, 3 } });
        Assert.Equal(50, ConfigData.config.ClanMaxMembers);
        Assert.Equal(6, ConfigData.UnlockPatternTotal);

        // The bytes break off inside a length, so parsing fails. An empty config takes over, yet
        // the pattern total stays at 1 + 2 + 3 = 6.
        ConfigData.Load([0x0A, 0xFF]);

        Assert.Equal(-1, ConfigData.config.Version);
        Assert.Equal(0, ConfigData.config.ClanMaxMembers);
        Assert.Equal(6, ConfigData.UnlockPatternTotal);
    }

    /// <summary>
    /// Both ends belong to a zone, so 100 lies in both zones and the earlier one wins; 101 is left
    /// to the second, and 201 to none.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(100, 1)]
    [InlineData(101, 2)]
    public void The_first_zone_that_holds_a_rating_counts(int rating, int zone)
    {
        var config = new RatingConfig { Zones = { Zone(0, 100, win: 1), Zone(100, 200, win: 2) } };

        Assert.Equal(zone, config.GetZone(rating).Win.Max);
        Assert.Equal("rating", Assert.Throws<ArgumentOutOfRangeException>(() => config.GetZone(201)).ParamName);
    }

    [Fact]
    public void A_zone_without_a_range_has_an_empty_one()
    {
        var zone = RatingZone.Parser.ParseFrom(new byte[0]);

        Assert.Equal(new IntRange(), zone.Lose);
    }

    private static RatingZone Zone(int min, int max, int win) =>
        new() { Rating = new IntRange { Min = min, Max = max }, Win = new IntRange { Max = win } };
}
