using Simulation.Maps;
using Simulation.Utils;

namespace Simulation.Units.Modules.Movement;

/// <summary>
/// What all moving units share: they plan a place, push each other away from it, and then move there,
/// all at once.
/// </summary>
internal abstract class BaseMovement(
    Unit unit, CollisionShape collisionShape, int velocity, int weight, int radius, Simulator simulator)
    : IMovementModule
{
    protected readonly Unit unit = unit;
    protected readonly Map map = simulator.map;

    protected Vector2i unitCollisionForce;
    protected Vector2i wallCollisionForce;

    private int speedMultiplier = 100;
    private Vector2i externalForce;
    private Vector2i teleportMove;

    public CollisionShape CollisionShape { get; } = collisionShape;

    public int Weight { get; } = weight;

    public int Radius { get; } = radius;

    public Vector2i MovingDirection { get; private set; } = unit.Team == 0 ? Vector2i.right : Vector2i.left;

    protected int Velocity { get; set; } = velocity;

    protected int CurrentVelocity => speedMultiplier * Velocity / 100;

    public abstract void Move();

    public abstract void ResolveCollision();

    public void AddExternalForce(Vector2i force) => externalForce += force;

    public void Teleport(Vector2i move) => teleportMove = move;

    public Vector2i Commit()
    {
        var position = unit.NextPosition + wallCollisionForce + unitCollisionForce * 75 / 100 + externalForce;
        wallCollisionForce = Vector2i.zero;
        unitCollisionForce = unitCollisionForce * 25 / 100;
        externalForce = externalForce * 66 / 100;

        if (teleportMove != Vector2i.zero)
        {
            position += unit.Team == 0 ? teleportMove : teleportMove * -1;
            teleportMove = Vector2i.zero;
            unit.Teleported = true;
        }

        unit.NextPosition = new Vector2i(
            Math.Clamp(position.x, 0, map.data.SizeX - 1),
            Math.Clamp(position.y, 0, map.data.SizeY - 1));
        return unit.NextPosition;
    }

    public void SetSpeedMultiplier(int percent) => speedMultiplier = percent;

    public virtual UnitSubStates GetSubState() => UnitSubStates.Moving;

    protected void Plan(Vector2i step)
    {
        MovingDirection = step;
        unit.NextPosition = unit.Position + step;
    }

    protected bool IsCollidingWith(Unit other)
    {
        var way = unit.NextPosition - other.NextPosition;
        switch (other.CollisionShape)
        {
            case CollisionShape.None:
                return false;
            case CollisionShape.Circle:
                var reach = other.SizeRadius + unit.SizeRadius;
                return way.SqrMagnitude <= reach * reach;
            case CollisionShape.Square:
                return PhysicsUtils.CollidesWithRect(
                    unit.NextPosition, unit.SizeRadius, other.NextPosition, other.SizeRadius, other.SizeRadius);
            default:
                throw new NotImplementedException($"Collision type not implemented: {other.CollisionShape}");
        }
    }

    /// <summary>The push out of a square body.</summary>
    protected Vector2i AddCollisionForce(int radius, Vector2i center) =>
        AddCollisionForce(radius * 10, radius * 10, center * 10);

    /// <summary>The push out of a rectangle, given in tenths of a board unit.</summary>
    protected Vector2i AddCollisionForce(int halfWidth10, int halfHeight10, Vector2i center10)
    {
        var way = unit.NextPosition * 10 - center10;
        var radius = unit.SizeRadius * 10;
        var beyondX = Math.Abs(way.x) - halfWidth10;
        var beyondY = Math.Abs(way.y) - halfHeight10;
        if (beyondX > 0 && beyondY > 0)
        {
            var fromCorner = new Vector2i(Math.Sign(way.x) * beyondX, Math.Sign(way.y) * beyondY);
            var push = fromCorner * radius / PhysicsUtils.Length(fromCorner) - fromCorner;
            return new Vector2i(AtLeast(14 * Velocity, push.x), AtLeast(14 * Velocity, push.y)) / 10;
        }

        var depthX = radius - beyondX;
        var depthY = radius - beyondY;
        return new Vector2i(
            depthX <= depthY ? Math.Sign(way.x) * depthX : 0,
            depthY <= depthX ? Math.Sign(way.y) * depthY : 0) / 10;
    }

    /// <summary>
    /// A push straight against the way, which would stop the unit for good, is to be turned aside.
    /// </summary>
    protected bool IsStopped(Vector2i force)
    {
        if (unit.State != UnitStates.Moving || unit.Target == null)
            return false;

        var strength = PhysicsUtils.Length(force);
        if (strength == 0)
            return false;

        var way = unit.NextPosition - unit.Position;
        return (long)PhysicsUtils.Length(way) * strength <= -force.Dot(way);
    }

    // Keeps the sign; zero stays zero.
    private static int AtLeast(int least, int value) => Math.Max(least, Math.Abs(value)) * Math.Sign(value);
}
