/*
 * Checks that a range includes both ends and refuses to be set unless the maximum is above the
 * minimum.
 */
using Simulation.Messages;

namespace Data.Tests;

public class IntRangeTests
{
    [Theory]
    [InlineData(9, false)]
    [InlineData(10, true)]
    [InlineData(20, true)]
    [InlineData(21, false)]
    public void Includes_both_ends(int value, bool expected) =>
        Assert.Equal(expected, new IntRange { Min = 10, Max = 20 }.In(value));

    [Theory]
    [InlineData(5, 6, true)]
    [InlineData(5, 5, false)]
    [InlineData(6, 5, false)]
    public void Takes_only_a_rising_range(int min, int max, bool taken)
    {
        var range = new IntRange { Min = 1, Max = 3 };

        Assert.Equal(taken, range.Set(min, max));
        // Variant is the maximum minus the minimum; a refused call leaves 1 to 3, hence 2.
        Assert.Equal(taken ? max - min : 2, range.Variant);
    }
}
