using Simulation.Utils;

namespace Simulation.Units.Modules.Targeting;

internal abstract class Targeting(Unit unit, TargetingParameters parameters, Simulator simulator) : ITargetingModule
{
    protected readonly Unit unit = unit;

    private readonly List<Unit> enemies = simulator.units[1 - unit.Team];
    private readonly Crowd targets = simulator.targets[1 - unit.Team];
    private readonly int radius = parameters.Radius;
    private readonly UnitCategories ignore = (UnitCategories)parameters.Ignore;
    private Unit? nearestTower;

    public abstract ITargetable? GetTarget();

    /// <summary>The nearest enemy in sight, whatever it is doing; of equally near ones the oldest.</summary>
    protected Unit? GetNearestEnemy()
    {
        Unit? nearest = null;
        var nearestDistance = int.MaxValue;
        foreach (var index in targets.Near(unit.Position, radius))
        {
            var enemy = targets[index];
            var distance = Vector2i.DistanceSquared(enemy.Position, unit.Position);
            if (distance >= nearestDistance
                || (enemy.Categories & ignore) != 0
                || !PhysicsUtils.IsInRange(unit.Position, radius, enemy))
            {
                continue;
            }

            nearest = enemy;
            nearestDistance = distance;
        }

        return nearest;
    }

    /// <summary>The nearest enemy tower at any distance. The choice holds until it falls.</summary>
    protected Unit? GetNearestTower()
    {
        if (nearestTower != null && nearestTower.State != UnitStates.Dead)
            return nearestTower;

        nearestTower = null;
        var nearestDistance = int.MaxValue;
        foreach (var enemy in enemies)
        {
            if ((enemy.Categories & UnitCategories.Towers) == 0)
                continue;

            var distance = Vector2i.DistanceSquared(enemy.Position, unit.Position);
            if (distance >= nearestDistance)
                continue;

            nearestTower = enemy;
            nearestDistance = distance;
        }

        return nearestTower;
    }
}
