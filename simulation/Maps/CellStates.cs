namespace Simulation.Maps;

[Flags]
internal enum CellStates
{
    Empty = 0,
    Wall = 1,
    Ocuppied = 2,

    /// <summary>Only partly covered by a wall or building: walkable, at a price.</summary>
    SemiOcuppied = 4,

    /// <summary>Team 0 may not place restricted cards here.</summary>
    RestrictedTeam1 = 8,

    /// <summary>Team 1 may not place restricted cards here.</summary>
    RestrictedTeam2 = 16,
}
