using Simulation.Maps;

namespace Simulation.Effects;

internal sealed class Fast(FastParameters parameters, int level) : IEffectModule
{
    private readonly int duration = parameters.Duration[level - 1];

    public IStepable? Apply(IPosition target, IPosition origin)
    {
        target.Unit?.Fast(duration);
        return null;
    }
}
