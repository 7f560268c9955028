/*
 * Pins the integer arithmetic of Vector2i, where each result depends on how fractions are cut.
 */
using Simulation.Utils;

namespace Data.Tests;

public class Vector2iTests
{
    [Fact]
    public void Isqrt_is_the_largest_root_that_fits()
    {
        // 46340 squared is the largest square an int holds, so the product can't overflow. One
        // less than a square must give the root below.
        int[] roots = [0, 1, 2, 3, 99, 100, 181, 182, 4095, 4096, 46339, 46340];
        foreach (var root in roots)
        {
            Assert.Equal(root, Vector2i.Isqrt(root * root));
            if (root > 0)
                Assert.Equal(root - 1, Vector2i.Isqrt(root * root - 1));
        }

        Assert.Equal(46340, Vector2i.Isqrt(int.MaxValue));
    }

    /// <summary>
    /// The length is itself cut to an integer: (1, 1) has length 1 and becomes (100, 100), not (70,
    /// 70). For (150, -50) it is 158, giving 94 and -31.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0)]
    [InlineData(3, 4, 60, 80)]
    [InlineData(1, 1, 100, 100)]
    [InlineData(-1, -2, -50, -100)]
    [InlineData(150, -50, 94, -31)]
    public void Normalizes_to_about_100(int x, int y, int expectedX, int expectedY) =>
        Assert.Equal(new Vector2i(expectedX, expectedY), new Vector2i(x, y).Normalized100);

    [Fact]
    public void Divides_toward_zero()
    {
        Assert.Equal(new Vector2i(3, -3), new Vector2i(7, -7) / 2);
        Assert.Equal(new Vector2i(1, -1), new Vector2i(7, -7) % 2);
    }
}
