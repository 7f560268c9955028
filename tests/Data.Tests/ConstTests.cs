/*
 * Pins down the edges of the helpers in Const: time conversion around the 2017 epoch, the grid
 * cells under a rectangle, and name checks. The helpers are called with plain values, so no
 * content has to be loaded first.
 */
using Simulation.Maps;
using Simulation.Messages;
using Simulation.Utils;

namespace Data.Tests;

public class ConstTests
{
    private static readonly DateTime Epoch = new(2017, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Fractions are cut towards zero, so -0.5 gives 0. Too late a time stops at the largest uint,
    /// but an early one wraps: -1 becomes 4294967295, and -3000000000 ends as the bits of
    /// int.MinValue, 2147483648.
    /// </summary>
    [Theory]
    [InlineData(0, 0u)]
    [InlineData(1.999, 1u)]
    [InlineData(4294967295.5, 4294967295u)]
    [InlineData(5000000000, 4294967295u)]
    [InlineData(-0.5, 0u)]
    [InlineData(-1, 4294967295u)]
    [InlineData(-3000000000, 2147483648u)]
    public void Counts_whole_seconds_since_2017(double seconds, uint expected) =>
        Assert.Equal(expected, Const.DateTimeToSeconds(Epoch.AddSeconds(seconds)));

    [Fact]
    public void Times_come_back_as_the_same_dates()
    {
        var date = Epoch.AddDays(1);

        Assert.Equal(86_400_000ul, Const.DateTimeToMilliseconds(date));
        Assert.Equal(date, Const.MillisecondsToDateTime(86_400_000));
        Assert.Equal(date, Const.SecondsToDateTime(86_400));
        // One millisecond before the epoch is -1, which wraps to the largest ulong.
        Assert.Equal(ulong.MaxValue, Const.DateTimeToMilliseconds(Epoch.AddMilliseconds(-1)));
    }

    [Fact]
    public void A_clock_token_carries_the_seconds_in_its_middle()
    {
        var token = Const.DateTimeToBytes(Epoch.AddSeconds(100.7));

        Assert.Equal([100, 0, 0, 0], token[2..6]);
        Assert.Equal(Epoch.AddSeconds(100), Const.BytesToDateTime(token));
        // The seconds take up bytes 2 to 5, so five bytes are one too few.
        Assert.Throws<ArgumentException>(() => Const.BytesToDateTime(token[..5]));
    }

    /// <summary>
    /// The lower corner is raised to 0 and the upper one capped at size - 1, so 1099 ends in column
    /// 9 of 10. The upper corner isn't raised: left of the grid it gives -1, below the minimum, and
    /// the span is empty.
    /// </summary>
    [Theory]
    [InlineData(-50, 250, 1099, 399, 0, 2, 9, 2)]
    [InlineData(-150, 0, -150, 0, 0, 0, -1, 0)]
    public void Finds_the_cells_under_a_rectangle(
        int minX, int minY, int maxX, int maxY, int cellMinX, int cellMinY, int cellMaxX, int cellMaxY)
    {
        var rectangle = new Rectangle { Min = new Position { X = minX, Y = minY }, Max = new Position { X = maxX, Y = maxY } };

        Const.GetMinMax(rectangle, out var min, out var max, sizeX: 10, sizeY: 3);

        Assert.Equal(new Vector2i(cellMinX, cellMinY), min);
        Assert.Equal(new Vector2i(cellMaxX, cellMaxY), max);
    }

    /// <summary>
    /// Length is taken after trimming, and a refused name keeps its spaces. The joined emoji passes
    /// though it shows as one symbol, so symbols aren't what is counted.
    /// </summary>
    [Theory]
    [InlineData("  ab  ", null)]
    [InlineData("  abc  ", "abc")]
    [InlineData("fifteen letters", "fifteen letters")]
    [InlineData("sixteen  letters", null)]
    [InlineData("\u05d3\u05e0\u05d4 \u05db\u05d4\u05df", "\u05d3\u05e0\u05d4 \u05db\u05d4\u05df")]
    [InlineData("\U0001F469\u200D\U0001F680", "\U0001F469\u200D\U0001F680")]
    [InlineData("two\nlines", null)]
    [InlineData("\u200B\u200B\u200B", null)]
    [InlineData("\u3164\u3164\u3164", null)]
    [InlineData("\u202Enibor", null)]
    public void A_name_has_3_to_15_characters_that_others_can_read(string typed, string? expected)
    {
        var name = typed;

        Assert.Equal(expected is not null, Const.ValidateAndTrimName(ref name));
        Assert.Equal(expected ?? typed, name);
    }
}
