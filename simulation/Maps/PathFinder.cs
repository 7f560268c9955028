using Simulation.Utils;

namespace Simulation.Maps;

/// <summary>
/// A* over the eight neighbours of a cell. Of equally good nodes the choice depends on the order in
/// which the open ones are looked at, so their places are part of the battle.
/// </summary>
internal sealed class PathFinder
{
    private const int StraightCost = 2;
    private const int DiagonalCost = 3;
    private const int SemiOcuppiedCost = 2;

    private const int Unseen = -2;
    private const int Closed = -1;

    // Lowest full cost first, then highest cost so far: one comparison in place of two.
    private const int KeyShift = 16;
    private const int FreeSlot = int.MaxValue;

    private readonly Board board;
    private readonly int middleX;
    private readonly int middleY;

    // By cell: its slot among the open ones, Closed or Unseen; what it costs to get there; from where.
    private readonly int[] slots;
    private readonly int[] costs;
    private readonly int[] parents;

    // By slot. A new node takes the slot freed last, or a new one behind all others.
    private readonly int[] keys;
    private readonly int[] openCells;
    private readonly int[] freeSlots;
    private int slotCount;
    private int freeCount;

    private Vector2i target;

    public PathFinder(Board board)
    {
        this.board = board;
        middleX = board.sizeX / 2;
        middleY = board.sizeY / 2;

        var size = board.sizeX * board.sizeY;
        slots = new int[size];
        costs = new int[size];
        parents = new int[size];
        keys = new int[size];
        openCells = new int[size];
        freeSlots = new int[size];
    }

    /// <param name="path">Filled with the cells after the start, the target first; empty without a way.</param>
    public void GetPath(List<Vector2i> path, Vector2i start, Vector2i target)
    {
        path.Clear();
        if (!board.IsWalkable(start.x, start.y) || !board.IsWalkable(target.x, target.y))
            return;

        this.target = target;
        Array.Fill(slots, Unseen);
        slotCount = 0;
        freeCount = 0;

        var startCell = start.x * board.sizeY + start.y;
        var targetCell = target.x * board.sizeY + target.y;
        Open(startCell, start.x, start.y, 0, startCell);
        while (slotCount > freeCount)
        {
            var current = CloseBest();
            if (current == targetCell)
            {
                for (var cell = current; cell != startCell; cell = parents[cell])
                    path.Add(CellAt(cell));
                return;
            }

            OpenNeighbours(current);
        }
    }

    private Vector2i CellAt(int cell) => new(cell / board.sizeY, cell % board.sizeY);

    private int CloseBest()
    {
        var best = 0;
        var bestKey = FreeSlot;
        for (var slot = 0; slot < slotCount; slot++)
        {
            var key = keys[slot];
            if (key > bestKey || key == FreeSlot)
                continue;

            if (key < bestKey || IsNearerToMiddle(openCells[slot], openCells[best]))
            {
                best = slot;
                bestKey = key;
            }
        }

        keys[best] = FreeSlot;
        freeSlots[freeCount++] = best;
        var cell = openCells[best];
        slots[cell] = Closed;
        return cell;
    }

    private bool IsNearerToMiddle(int cell, int best)
    {
        var c = CellAt(cell);
        var b = CellAt(best);
        if (c.x == b.x)
            return c.y < middleY ? b.y < c.y : b.y > c.y;
        return c.x < middleX ? b.x < c.x : b.x > c.x;
    }

    private void OpenNeighbours(int current)
    {
        var from = CellAt(current);
        for (var dx = -1; dx <= 1; dx++)
        {
            for (var dy = -1; dy <= 1; dy++)
            {
                var x = from.x + dx;
                var y = from.y + dy;
                if (!board.IsWalkable(x, y))
                    continue;

                var cell = x * board.sizeY + y;
                if (slots[cell] == Closed)
                    continue;

                var cost = costs[current] + StraightCost;
                if (dx != 0 && dy != 0)
                {
                    // No cutting of corners.
                    if (!board[from.x, y].IsWalkable || !board[x, from.y].IsWalkable)
                        continue;
                    cost = costs[current] + DiagonalCost;
                }

                if ((board[x, y].state & CellStates.SemiOcuppied) != 0)
                    cost += SemiOcuppiedCost;

                if (slots[cell] == Unseen || cost < costs[cell])
                    Open(cell, x, y, cost, current);
            }
        }
    }

    private void Open(int cell, int x, int y, int cost, int parent)
    {
        if (slots[cell] == Unseen)
        {
            var slot = freeCount > 0 ? freeSlots[--freeCount] : slotCount++;
            slots[cell] = slot;
            openCells[slot] = cell;
        }

        costs[cell] = cost;
        parents[cell] = parent;

        // The cheapest way over free ground.
        var width = Math.Abs(target.x - x);
        var height = Math.Abs(target.y - y);
        var fullCost = cost + Math.Min(width, height) + StraightCost * Math.Max(width, height);
        keys[slots[cell]] = (fullCost << KeyShift) - cost;
    }
}
