using Simulation.Maps;

namespace Simulation.Effects;

internal sealed class Stun(StunParameters parameters, int level) : IEffectModule
{
    private readonly int duration = parameters.Duration[level - 1];

    public IStepable? Apply(IPosition target, IPosition origin)
    {
        target.Unit?.Stun(duration);
        return null;
    }
}
