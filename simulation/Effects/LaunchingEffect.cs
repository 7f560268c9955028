using Google.Protobuf.Collections;
using Simulation.Maps;

namespace Simulation.Effects;

/// <summary>An effect that sets off something which acts in later steps, with effects of its own.</summary>
internal abstract class LaunchingEffect(
    RepeatedField<EffectDefinition> effectDefinitions, int level, int team, Simulator simulator) : IEffectModule
{
    protected readonly int level = level;
    protected readonly int team = team;
    protected readonly Simulator simulator = simulator;

    public IStepable? Apply(IPosition target, IPosition origin)
    {
        // The id comes first: inner effects may need ids too.
        var id = simulator.GetNewId();
        var launched = Launch(id, target, origin, EffectFactory.CreateEffects(effectDefinitions, level, team, simulator));
        simulator.AddStepable(launched);
        return launched;
    }

    protected abstract IStepable Launch(int id, IPosition target, IPosition origin, IEffectModule[] effects);
}
