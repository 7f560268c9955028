using Simulation.Maps;

namespace Simulation.Effects;

/// <summary>Something that happens to a place or the unit on it.</summary>
internal interface IEffectModule
{
    /// <summary>What it did before changes what it does next, so each launch needs one of its own.</summary>
    bool HasMemory => false;

    /// <param name="origin">Where it comes from: the attacker, the centre of an area.</param>
    /// <returns>What the effect set off to act in later steps, if anything.</returns>
    IStepable? Apply(IPosition target, IPosition origin);
}
