using Simulation.Maps;
using Simulation.Utils;

namespace Simulation.Units.Modules.Movement;

/// <summary>Leads a unit from cell to cell, and straight at its target where no cells are left.</summary>
internal sealed class Path(Map map, Unit unit)
{
    // Closer than this to the next cell counts as there.
    private const int NearlyThereSquared = 99;

    // The cells ahead, the next one last.
    private readonly List<Vector2i> nodes = [];
    private bool hasNext;
    private Vector2i nextCell;
    private Vector2i targetCell;

    // What is left of the planned way to the next cell; pushes on the way do not change it.
    private Vector2i distance;

    public Vector2i GetMovingDirection(Vector2i target, int velocity)
    {
        CheckPath(unit.Position / Const.CELL_SIZE, target / Const.CELL_SIZE);
        if (!hasNext)
            distance = target - unit.Position;

        var step = PhysicsUtils.StepOf(distance, velocity);
        distance -= step;
        return step;
    }

    private void CheckPath(Vector2i unitCell, Vector2i newTargetCell)
    {
        if (!hasNext || targetCell != newTargetCell || map.hasChanged[unit.Team])
        {
            targetCell = newTargetCell;
            map.GetPath(nodes, unitCell, newTargetCell, unit.Team);
            Advance();
        }
        else if (unitCell == nextCell || distance.SqrMagnitude <= NearlyThereSquared)
        {
            Advance();
        }
    }

    private void Advance()
    {
        hasNext = nodes.Count > 0;
        if (!hasNext)
            return;

        nextCell = nodes[^1];
        nodes.RemoveAt(nodes.Count - 1);

        // Seen from team 1 a cell's centre lies one unit lower, as its positions are mirrored.
        ref readonly var cell = ref map[nextCell.x, nextCell.y];
        var centre = Const.CELL_HALFSIZE - unit.Team;
        distance = nextCell * Const.CELL_SIZE - unit.Position
            + new Vector2i(cell.xOffset + centre, cell.yOffset + centre);
    }
}
