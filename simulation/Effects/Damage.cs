using Simulation.Maps;

namespace Simulation.Effects;

internal sealed class Damage(DamageParameters parameters, int level) : IEffectModule
{
    private readonly int damage = parameters.Damage[level - 1];
    private readonly int towerDamagePercent = parameters.TowerDamagePercent;

    public IStepable? Apply(IPosition target, IPosition origin)
    {
        if (target.Unit is { } unit)
            unit.ModifyHP(unit.IsTower ? towerDamagePercent * -damage / 100 : -damage);
        return null;
    }
}
