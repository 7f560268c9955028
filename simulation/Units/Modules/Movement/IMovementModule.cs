using Simulation.Utils;

namespace Simulation.Units.Modules.Movement;

/// <summary>How a unit moves and what its body is like.</summary>
internal interface IMovementModule
{
    CollisionShape CollisionShape { get; }

    int Weight { get; }

    /// <summary>Half the side of a square.</summary>
    int Radius { get; }

    /// <summary>The last planned step.</summary>
    Vector2i MovingDirection { get; }

    /// <summary>Plans this step's way.</summary>
    void Move();

    /// <summary>Gathers the pushes of everything that the unit would overlap.</summary>
    void ResolveCollision();

    void AddExternalForce(Vector2i force);

    /// <summary>Moves the unit by a distance, in its team's view, with the next commit.</summary>
    void Teleport(Vector2i move);

    /// <returns>Where the unit is now.</returns>
    Vector2i Commit();

    void SetSpeedMultiplier(int percent);

    UnitSubStates GetSubState();
}
