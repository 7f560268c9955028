namespace Simulation.Units;

/// <summary>What a unit is seen doing.</summary>
public enum UnitSubStates
{
    Inactive = 0,
    Spawning = 1,
    Moving = 2,
    Charging = 3,
    Attacking = 4,
    SpecialProc = 5,
    Dead = 6,
}
