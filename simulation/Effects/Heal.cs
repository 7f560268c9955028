using Simulation.Maps;

namespace Simulation.Effects;

internal sealed class Heal(HealParameters parameters, int level) : IEffectModule
{
    private readonly int heal = parameters.Heal[level - 1];
    private readonly int towerHealPercent = parameters.TowerHealPercent;

    public IStepable? Apply(IPosition target, IPosition origin)
    {
        if (target.Unit is { } unit)
            unit.ModifyHP(unit.IsTower ? heal * towerHealPercent / 100 : heal);
        return null;
    }
}
