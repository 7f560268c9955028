namespace Simulation.Maps;

internal struct CellInfo
{
    private const CellStates Blocking = CellStates.Wall | CellStates.Ocuppied;

    public CellStates state;

    // Units pass a partly covered cell at its free side: this far from its centre.
    public int xOffset;
    public int yOffset;

    public readonly bool IsWalkable => (state & Blocking) == 0;
}
