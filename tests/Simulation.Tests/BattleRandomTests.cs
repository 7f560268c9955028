/*
 * Pins the random numbers of battles to fixed sequences, so that a change to the generator shows
 * up as a failing test.
 */
namespace Simulation.Tests;

public class BattleRandomTests
{
    [Fact]
    public void Draws_the_same_numbers_from_the_same_seed()
    {
        var random = new BattleRandom(0);

        Assert.Equal([1559595546, 1755192844, 1649316166], [random.Draw(), random.Draw(), random.Draw()]);
    }

    [Theory]
    [InlineData(0, new[] { 72, 81, 76, 55, 20, 55, 90, 44, 97, 27 })]
    [InlineData(1, new[] { 24, 11, 46, 77, 65 })]
    public void Draws_below_a_hundred(int seed, int[] expected)
    {
        var random = new BattleRandom(seed);
        var sameRandom = new BattleRandom(seed);

        // Each draw moves the state on, so comparing the two overloads takes two generators with
        // the same seed.
        Assert.Equal(expected, expected.Select(_ => random.Next(100)));
        Assert.Equal(expected, expected.Select(_ => sameRandom.Next(0, 100)));
    }

    [Fact]
    public void Takes_any_seed_and_range()
    {
        var random = new BattleRandom(int.MinValue);

        // The width of this range doesn't fit into an int, and the upper bound is exclusive.
        for (var i = 0; i < 1000; i++)
            Assert.InRange(random.Next(int.MinValue, int.MaxValue), int.MinValue, int.MaxValue - 1);
    }
}
