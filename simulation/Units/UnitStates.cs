namespace Simulation.Units;

public enum UnitStates
{
    /// <summary>A tower that sleeps until it is hit or woken by another's fall.</summary>
    Inactive = 0,
    Spawning = 1,
    Moving = 2,
    Attacking = 3,
    Dead = 4,
}
