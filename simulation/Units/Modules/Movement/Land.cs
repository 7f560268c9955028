using Simulation.Utils;

namespace Simulation.Units.Modules.Movement;

/// <summary>Walks around walls and buildings.</summary>
internal class Land : BaseMovement
{
    private readonly Crowd ground;
    private readonly Path path;

    public Land(Unit unit, MovementParameters parameters, Simulator simulator)
        : this(
            unit, parameters.CollisionShape, parameters.Velocity, parameters.Weight, parameters.Radius, simulator)
    {
    }

    protected Land(
        Unit unit, CollisionShape collisionShape, int velocity, int weight, int radius, Simulator simulator)
        : base(unit, collisionShape, velocity, weight, radius, simulator)
    {
        ground = simulator.ground;
        path = new Path(map, unit);
    }

    public override void Move() => Plan(path.GetMovingDirection(unit.Target!.Position, CurrentVelocity));

    public override void ResolveCollision()
    {
        CollideWithUnits();
        CollideWithWalls();
    }

    private void CollideWithUnits()
    {
        foreach (var index in ground.Near(unit.NextPosition, unit.SizeRadius))
        {
            var other = ground[index];
            if (other != unit && IsCollidingWith(other))
                unitCollisionForce += PushOf(other);
        }

        var force = unitCollisionForce;
        if (IsStopped(force))
            unitCollisionForce = new Vector2i(force.x * 86 - force.y * 50, force.x * 50 + force.y * 86) / 100;
    }

    private Vector2i PushOf(Unit other)
    {
        var way = unit.NextPosition - other.NextPosition;
        if (way == Vector2i.zero)
            return Vector2i.zero;
        if (other.CollisionShape == CollisionShape.Square)
            return AddCollisionForce(other.SizeRadius, other.NextPosition);

        // A hundred times as long, so that rounding loses little. Between big bodies that needs 64 bits.
        var distance = PhysicsUtils.Length(way.x * 100L, way.y * 100L);
        var overlap = ((unit.SizeRadius + other.SizeRadius) * 100 - distance) * 100 / distance;
        if ((other.Categories & UnitCategories.Building) != 0)
            return way * overlap / 100;

        var share = other.Weight * 100 / (other.Weight + unit.Weight);
        return way * (overlap * share) / 10000;
    }

    private void CollideWithWalls()
    {
        foreach (ref readonly var wall in map.walls.AsSpan())
        {
            if (PhysicsUtils.CollidesWithRect(unit.NextPosition, unit.SizeRadius, wall))
                wallCollisionForce += AddCollisionForce(wall.halfWidth10, wall.halfHeight10, wall.center10);
        }
    }
}
