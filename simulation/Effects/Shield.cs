using Simulation.Maps;

namespace Simulation.Effects;

/// <summary>Lets a unit ignore its next hits.</summary>
internal sealed class Shield(ShieldParameters parameters, int level) : IEffectModule
{
    private readonly int charges = parameters.Charges[level - 1];
    private readonly int towerChargesPercent = parameters.TowerChargesPercent;

    public IStepable? Apply(IPosition target, IPosition origin)
    {
        if (target.Unit is { } unit)
            unit.Shield(unit.IsTower ? charges * towerChargesPercent / 100 : charges);
        return null;
    }
}
