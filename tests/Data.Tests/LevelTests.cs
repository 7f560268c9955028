/*
 * Pins how card levels shift between stored and displayed numbers, and how a cap clamps a value.
 */
using Simulation.Cards;
using Simulation.Matches;

namespace Data.Tests;

public class LevelTests
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 3)]
    [InlineData(5, 7)]
    public void Players_see_card_levels_from_the_rarity_s_first_one(int databaseLevel, int displayLevel)
    {
        // A start of 3 shifts levels by 2, so 5 shows as 7, but 0 stays 0 in both directions.
        var rarity = new RarityData { StartingLevel = 3 };

        Assert.Equal(displayLevel, rarity.DisplayLevel(databaseLevel));
        Assert.Equal(databaseLevel, rarity.DatabaseLevel(displayLevel));
    }

    /// <summary>
    /// With min 5 above max 3, both 1 and 9 give 3.
    /// </summary>
    [Theory]
    [InlineData(1, 13, 0, 1)]
    [InlineData(1, 13, 7, 7)]
    [InlineData(1, 13, 14, 13)]
    [InlineData(5, 3, 1, 3)]
    [InlineData(5, 3, 9, 3)]
    public void A_cap_s_upper_bound_wins(int min, int max, int value, int expected) =>
        Assert.Equal(expected, new IntCap { Min = min, Max = max }.Cap(value));
}
