using Simulation.Utils;

namespace Simulation.Units.Modules.Movement;

/// <summary>Stands where it was built.</summary>
internal sealed class Building(Unit unit, MovementParameters parameters) : IMovementModule
{
    public CollisionShape CollisionShape { get; } = parameters.CollisionShape;

    public int Weight { get; } = parameters.Weight;

    public int Radius { get; } = parameters.Radius;

    public Vector2i MovingDirection { get; } = unit.Team == 0 ? Vector2i.right : Vector2i.left;

    public void Move()
    {
    }

    public void ResolveCollision()
    {
    }

    public void AddExternalForce(Vector2i force)
    {
    }

    public void Teleport(Vector2i move)
    {
    }

    public Vector2i Commit() => unit.NextPosition = unit.Position;

    public void SetSpeedMultiplier(int percent)
    {
    }

    public UnitSubStates GetSubState() => UnitSubStates.Moving;
}
