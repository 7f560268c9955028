using Simulation.Units;
using Simulation.Utils;

namespace Simulation.States;

/// <summary>One living unit after a step. Positions are team 0's view of the board.</summary>
public sealed record UnitStepState
{
    public int id { get; init; }
    public int team { get; init; }
    public int type { get; init; }
    public int level { get; init; }

    /// <summary>The card play that created the unit; -1 for every other origin.</summary>
    public int inputId { get; init; }

    public Vector2i position { get; init; }

    /// <summary>Where its target is, a unit or a waypoint.</summary>
    public Vector2i? targetPosition { get; init; }

    /// <summary>Where it faces, in any length.</summary>
    public Vector2i Direction { get; init; }

    public UnitSubStates state { get; init; }
    public int hpCurrent { get; init; }
    public int hpMax { get; init; }

    /// <summary>Percent.</summary>
    public int speedMultiplier { get; init; }

    /// <summary>Steps from one attack to the next.</summary>
    public int attackInterval { get; init; }

    /// <summary>Steps still to be spent frozen.</summary>
    public int freezeSteps { get; init; }

    /// <summary>Steps still to be spent stunned.</summary>
    public int stunSteps { get; init; }

    /// <summary>Hits that will do no damage.</summary>
    public int shieldCharges { get; init; }

    /// <summary>The attack is heard in this step.</summary>
    public bool playSound { get; init; }

    /// <summary>Progress of the attack's wind-up from 0 to 1; -1 outside of it.</summary>
    public float preAttack { get; init; } = -1;

    /// <summary>Lost hit points in this step.</summary>
    public bool receivedDamage { get; init; }

    public bool teleported { get; init; }

    /// <summary>Only debug views look at it; the simulation leaves it out.</summary>
    public UnitStepStateDebug? stepStateDebug { get; init; }
}

public sealed record UnitStepStateDebug(PathStepState? pathStepState);

/// <summary>Both places are map cells.</summary>
public sealed record PathStepState(Vector2i target, Vector2i nextCell, bool hasNextCell);
