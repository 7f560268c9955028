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

    private IEffectModule[]? sharedEffects;

    public IStepable? Apply(IPosition target, IPosition origin)
    {
        var launched = Launch(simulator.GetNewId(), target, origin, GetEffects());
        simulator.AddStepable(launched);
        return launched;
    }

    protected abstract IStepable Launch(int id, IPosition target, IPosition origin, IEffectModule[] effects);

    // Archers shoot all the time; building their arrows' effects once is enough.
    private IEffectModule[] GetEffects()
    {
        if (sharedEffects != null)
            return sharedEffects;

        var effects = EffectFactory.CreateEffects(effectDefinitions, level, team, simulator);
        if (!effects.HaveMemory())
            sharedEffects = effects;
        return effects;
    }
}
