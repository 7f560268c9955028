namespace Simulation.Tests;

public class DeterminismTests
{
    [Fact]
    public void Same_inputs_on_time_or_late_give_the_same_battle()
    {
        for (var seed = 0; seed < 5; seed++)
            Assert.Null(Soak.FirstDifference(seed));
    }

    /// <summary>Whoever changes a hash changes every battle: old replays would play out differently.</summary>
    [Theory]
    [InlineData(BattleContent.NormalMatch, 1, 100, "fd09afd9d3a69ac1aecd61cdae80b067c70853df0fbb349252fad942fd99168d")]
    [InlineData(BattleContent.BusyMatch, 98, 300, "ff44f1a651a4ae2f4f99a97be78eaf1c31f9cabe25a525d1478305f995e80fc2")]
    public void A_whole_battle_is_the_same_on_every_machine(int matchType, int seed, int eagerness, string expected)
    {
        var battle = new RandomBattle(seed, matchType);
        var simulator = new Simulator(battle.Config);
        var states = battle.Play(simulator, eagerness);
        Assert.Equal(2400, states.Count);
        Assert.Equal(expected, Transcript.Hash(states));

        simulator.Reset();
        Assert.Equal(expected, Transcript.Hash(Soak.Run(simulator, battle.Inputs, 2400)));
        Assert.Equal(expected, Transcript.Hash(Soak.Run(new Simulator(battle.Config), battle.Inputs, 2400)));
    }
}
