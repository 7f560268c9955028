using Simulation.Utils;

namespace Simulation.Maps;

/// <summary>The cells of a battle and what may be placed on them.</summary>
internal class Board
{
    // Column by column.
    protected readonly CellInfo[] cells;

    protected Board(int sizeX, int sizeY)
    {
        this.sizeX = sizeX;
        this.sizeY = sizeY;
        cells = new CellInfo[sizeX * sizeY];
    }

    public Board(Board original)
    {
        sizeX = original.sizeX;
        sizeY = original.sizeY;
        cells = [.. original.cells];
    }

    public int sizeX { get; }

    public int sizeY { get; }

    public ref readonly CellInfo this[int x, int y] => ref cells[x * sizeY + y];

    public bool Contains(int x, int y) => (uint)x < (uint)sizeX && (uint)y < (uint)sizeY;

    public bool IsWalkable(int x, int y) => Contains(x, y) && this[x, y].IsWalkable;

    public bool IsRestricted(int x, int y, int team) =>
        Contains(x, y) && (this[x, y].state & Restriction(team)) != 0;

    /// <summary>Whether the square of cells around (x, y) lies on the board and is free of <paramref name="filter"/>.</summary>
    public bool CanPlace(CellStates filter, int x, int y, int extraSize)
    {
        if (!Contains(x - extraSize, y - extraSize) || !Contains(x + extraSize, y + extraSize))
            return false;

        for (var column = x - extraSize; column <= x + extraSize; column++)
        {
            for (var row = y - extraSize; row <= y + extraSize; row++)
            {
                if ((this[column, row].state & filter) != 0)
                    return false;
            }
        }

        return true;
    }

    /// <summary>Moves a cell to the nearest one that a spell, or a unit this big, may be placed on.</summary>
    public void GetValidPosition(ref Vector2i cell, int extraSize, int team, bool restricted, bool spell)
    {
        var filter = CellStates.Wall;
        if (!spell)
            filter |= CellStates.Ocuppied | CellStates.SemiOcuppied;
        if (restricted)
            filter |= Restriction(team);

        if (CanPlace(filter, cell.x, cell.y, extraSize))
            return;

        for (var ring = 1; ring <= 2 * Math.Max(sizeX, sizeY); ring++)
        {
            if (SearchRing(ref cell, ring, filter, extraSize, team))
                return;
        }

        throw new InvalidOperationException("No hay una posición válida para la unidad");
    }

    protected static CellStates Restriction(int team) =>
        team == 0 ? CellStates.RestrictedTeam1 : CellStates.RestrictedTeam2;

    // A diamond around the cell, walked from the team's own end of the board. It stops one column
    // early; every machine has to, or a building would land elsewhere.
    private bool SearchRing(ref Vector2i cell, int ring, CellStates filter, int extraSize, int team)
    {
        var left = cell.x - ring >= 0 ? ring : cell.x;
        var right = cell.x + ring < sizeX ? ring : sizeX - 1 - cell.x;
        var direction = team == 0 ? 1 : -1;
        var dx = team == 0 ? -left : right;

        for (var count = left + right; count > 0; count--, dx += direction)
        {
            var dy = (ring - Math.Abs(dx)) * direction;
            var x = cell.x + dx;
            if (CanPlace(filter, x, cell.y + dy, extraSize))
            {
                cell = new Vector2i(x, cell.y + dy);
                return true;
            }

            if (CanPlace(filter, x, cell.y - dy, extraSize))
            {
                cell = new Vector2i(x, cell.y - dy);
                return true;
            }
        }

        return false;
    }
}
