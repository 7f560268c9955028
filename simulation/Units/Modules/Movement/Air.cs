using Simulation.Utils;

namespace Simulation.Units.Modules.Movement;

/// <summary>Flies straight over everything and bumps only into others that fly.</summary>
internal sealed class Air(Unit unit, MovementParameters parameters, Simulator simulator)
    : BaseMovement(
        unit, parameters.CollisionShape, parameters.Velocity, parameters.Weight, parameters.Radius, simulator)
{
    private readonly Crowd air = simulator.air;

    public override void Move() => Plan(PhysicsUtils.StepOf(unit.Target!.Position - unit.Position, CurrentVelocity));

    // Nearly what walking units do, but rounded at another point. Battles depend on both.
    public override void ResolveCollision()
    {
        foreach (var index in air.Near(unit.NextPosition, unit.SizeRadius))
        {
            var other = air[index];
            if (other != unit && IsCollidingWith(other))
                unitCollisionForce += PushOf(other);
        }

        var force = unitCollisionForce;
        if (IsStopped(force))
        {
            unitCollisionForce = new Vector2i(
                force.x * 86 / 100 - force.y * 50 / 100,
                force.x * 50 / 100 + force.y * 86 / 100);
        }
    }

    private Vector2i PushOf(Unit other)
    {
        var way = unit.NextPosition - other.NextPosition;
        if (way == Vector2i.zero)
            return Vector2i.zero;
        if (other.CollisionShape == CollisionShape.Square)
            return AddCollisionForce(other.SizeRadius, other.NextPosition);

        var distance = PhysicsUtils.Length(way);
        var overlap = (unit.SizeRadius + other.SizeRadius - distance) * 100 / distance;
        var share = other.Weight * 100 / (other.Weight + unit.Weight);
        return way * (overlap * share) / 10000;
    }
}
