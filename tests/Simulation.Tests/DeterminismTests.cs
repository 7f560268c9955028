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
    [InlineData(BattleContent.NormalMatch, "02d165d1eb15025b745298411494c7e0a66dac0e9bfc7436c60e6fd0bf6e0ba7")]
    [InlineData(BattleContent.BusyMatch, "ff44f1a651a4ae2f4f99a97be78eaf1c31f9cabe25a525d1478305f995e80fc2")]
    public void A_battle_is_the_same_on_every_machine(int matchType, string expected)
    {
        var battle = new RandomBattle(seed: 98, matchType);

        Assert.Equal(expected, Transcript.Hash(battle.Play(new Simulator(battle.Config), eagerness: 300)));
    }
}
