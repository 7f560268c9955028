namespace Simulation.Units.Modules.Targeting;

/// <summary>Heads straight for the nearest enemy, or else the nearest tower.</summary>
internal sealed class NoWaypoints(Unit unit, TargetingParameters parameters, Simulator simulator)
    : Targeting(unit, parameters, simulator)
{
    public override ITargetable? GetTarget() => GetNearestEnemy() ?? GetNearestTower();
}
