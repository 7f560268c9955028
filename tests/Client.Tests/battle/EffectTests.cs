using Look;
using OrvClient.Battles;
using Simulation.Cards;
using Simulation.Ids;

namespace Client.Tests.Battles;

/// <summary>Spells and shots look like what the simulation does.</summary>
public sealed class EffectTests : IDisposable
{
    private readonly BattleGround ground = new(static () => new SampleBattle());

    public EffectTests() => ground.Until(step: 2);

    public void Dispose() => ground.Dispose();

    [Fact]
    public void The_ground_thaws_with_those_who_stand_on_it()
    {
        Assert.True(CardData.TryGet((int)CardTypes.Freeze_Potion, out var card));
        var cold = card.EffectDefinition.DelayerParameters;
        var steps = cold.EffectDefinitions[0].AreaParameters.EffectDefinitions.First(static effect => effect.FreezeParameters != null).FreezeParameters.Duration[0];

        Assert.Equal((cold.Delay * Glide.StepSeconds, steps * Glide.StepSeconds), (Films.Chill.Seconds, Films.Freeze.Seconds));
    }
}
