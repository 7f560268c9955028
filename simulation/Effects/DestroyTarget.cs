using Simulation.Maps;

namespace Simulation.Effects;

/// <summary>Removes the unit, whatever protects it.</summary>
internal sealed class DestroyTarget : IEffectModule
{
    public IStepable? Apply(IPosition target, IPosition origin)
    {
        target.Unit?.Destroy();
        return null;
    }
}
