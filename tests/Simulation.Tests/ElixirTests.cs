namespace Simulation.Tests;

public class ElixirTests
{
    [Theory]
    [InlineData(5, 27, 5)]
    [InlineData(5, 28, 6)]
    [InlineData(10, 280, 10)]
    public void Gains_a_point_every_28_steps_up_to_10(int start, int steps, int expected)
    {
        var elixir = new Elixir(start, initialInterval: 28);

        Step(elixir, steps);

        Assert.Equal(expected, elixir.Value);
    }

    [Fact]
    public void Counts_a_whole_interval_after_it_was_full()
    {
        var elixir = new Elixir(10, initialInterval: 28);
        Step(elixir, 100);
        elixir.Expend(4);

        Step(elixir, 27);
        Assert.Equal(6, elixir.Value);

        Step(elixir, 1);
        Assert.Equal(7, elixir.Value);
    }

    [Theory]
    [InlineData(4, true)]
    [InlineData(5, false)]
    public void Pays_only_with_whole_points(int cost, bool canPay)
    {
        var elixir = new Elixir(4, initialInterval: 28);

        Step(elixir, 27);

        Assert.Equal(canPay, elixir.Validate(cost));
    }

    private static void Step(Elixir elixir, int steps)
    {
        for (var i = 0; i < steps; i++)
            elixir.Step();
    }
}
