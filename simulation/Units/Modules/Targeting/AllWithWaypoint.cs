using Simulation.Maps;
using Simulation.Utils;

namespace Simulation.Units.Modules.Targeting;

/// <summary>Crosses the map's lines, its bridges for one, on the way to whatever is out of reach.</summary>
internal sealed class AllWithWaypoint(Unit unit, TargetingParameters parameters, Simulator simulator)
    : Targeting(unit, parameters, simulator)
{
    private readonly PointLines[] waypointLines = simulator.map.waypointLines[unit.Team];
    private readonly PointLines[] navigationLines = simulator.map.navigationLines[unit.Team];

    public override ITargetable? GetTarget()
    {
        if (GetNearestEnemy() is { } enemy)
            return unit.Attack.IsInRange(enemy) ? enemy : GetNextPoint(enemy, waypointLines) ?? (ITargetable)enemy;

        return GetNearestTower() is { } tower ? GetNextPoint(tower, navigationLines) ?? (ITargetable)tower : null;
    }

    /// <summary>The nearest point of the next line between the unit and its target.</summary>
    private Point? GetNextPoint(Unit target, PointLines[] lines)
    {
        var line = target.Position.x.CompareTo(unit.Position.x) switch
        {
            > 0 => NextToTheRight(lines, target.Position.x),
            < 0 => NextToTheLeft(lines, target.Position.x),
            _ => null,
        };
        if (line == null)
            return null;

        Point? nearest = null;
        var nearestDistance = int.MaxValue;
        foreach (var point in line.points)
        {
            var distance = Vector2i.DistanceSquared(unit.Position, point.Position);
            if (distance >= nearestDistance)
                continue;

            nearest = point;
            nearestDistance = distance;
        }

        return nearest;
    }

    private PointLines? NextToTheRight(PointLines[] lines, int targetX)
    {
        foreach (var line in lines)
        {
            if (line.Xposition > unit.Position.x + unit.SizeRadius)
                return line.Xposition > targetX ? null : line;
        }

        return null;
    }

    private PointLines? NextToTheLeft(PointLines[] lines, int targetX)
    {
        for (var i = lines.Length - 1; i >= 0; i--)
        {
            if (lines[i].Xposition < unit.Position.x - unit.SizeRadius)
                return lines[i].Xposition < targetX ? null : lines[i];
        }

        return null;
    }
}
