using Simulation.Messages;
using Simulation.Utils;

namespace Simulation.Maps;

/// <summary>The board of one battle: its cells as they change, its lines, zones and paths.</summary>
internal sealed class Map : Board
{
    // The cells without any building and with every zone, to return to.
    private readonly CellInfo[] emptyCells;
    private readonly PathFinder pathFinder;
    private Board? copy;

    public Map(MapData data)
        : base(data.SizeX / Const.CELL_SIZE, data.SizeY / Const.CELL_SIZE)
    {
        this.data = data;
        walls = [.. data.Walls.Select(area => new Wall(area))];
        waypointLines = [.. data.TeamData.Select(team => Lines(team.WaypointLineData))];
        navigationLines = [.. data.TeamData.Select(team => Lines(team.NavigationLineData))];
        restrictedZones = [.. data.TeamData.Select((team, index) => Zones(team, index))];

        foreach (var zone in restrictedZones.SelectMany(zones => zones))
            SetFlag(zone.area, Restriction(zone.team));
        foreach (var wall in data.Walls)
            SetWallFlag(wall);

        emptyCells = [.. cells];
        pathFinder = new PathFinder(this);
    }

    public MapData data { get; }

    public Wall[] walls { get; }

    public PointLines[][] waypointLines { get; }

    public PointLines[][] navigationLines { get; }

    public MapRestrictedZone[][] restrictedZones { get; }

    /// <summary>By team: a building of the team came or went, so its units look for new paths.</summary>
    public bool[] hasChanged { get; } = new bool[Const.TEAMS];

    public void Reset()
    {
        emptyCells.CopyTo(cells, 0);
        copy = null;
        ResetChanges();
        foreach (var zones in restrictedZones)
        {
            foreach (var zone in zones)
                zone.active = true;
        }
    }

    public void ResetChanges() => Array.Clear(hasChanged);

    /// <summary>The cells as they are now, for readers on other threads.</summary>
    public Board Copy() => copy ??= new Board(this);

    public bool InputInBoard(Position position) =>
        0 <= position.X && position.X < data.SizeX && 0 <= position.Y && position.Y < data.SizeY;

    /// <summary>Covers the square around a building: its outer cells partly, those within wholly.</summary>
    public void SetBuildingFlag(Vector2i position, int radius)
    {
        GetFootprint(position, radius, out var low, out var high);
        for (var x = low.x; x <= high.x; x++)
        {
            for (var y = low.y; y <= high.y; y++)
            {
                ref var cell = ref cells[x * sizeY + y];
                var isEdge = MarkEdge(ref cell, x == low.x, x == high.x, y == low.y, y == high.y);
                cell.state |= isEdge ? CellStates.SemiOcuppied : CellStates.Ocuppied;
            }
        }

        copy = null;
    }

    /// <summary>Takes a building's cover away, and a wall's offsets under it with it; battles depend on that.</summary>
    public void RemoveBuildingFlag(Vector2i position, int radius)
    {
        GetFootprint(position, radius, out var low, out var high);
        for (var x = low.x; x <= high.x; x++)
        {
            for (var y = low.y; y <= high.y; y++)
            {
                ref var cell = ref cells[x * sizeY + y];
                cell.xOffset = 0;
                cell.yOffset = 0;
                var isEdge = x == low.x || x == high.x || y == low.y || y == high.y;
                cell.state &= isEdge ? ~CellStates.SemiOcuppied : ~CellStates.Ocuppied;
            }
        }

        copy = null;
    }

    public void RemoveRestriction(MapRestrictedZone zone)
    {
        Const.GetMinMax(zone.area, out var low, out var high, sizeX, sizeY);
        for (var x = low.x; x <= high.x; x++)
        {
            for (var y = low.y; y <= high.y; y++)
                cells[x * sizeY + y].state &= ~Restriction(zone.team);
        }

        copy = null;
    }

    /// <summary>Finds the way to a cell, or to the nearest one when it is blocked.</summary>
    /// <param name="path">Filled with the cells of the way, the last one first; empty without a way.</param>
    public void GetPath(List<Vector2i> path, Vector2i start, Vector2i target, int team) =>
        pathFinder.GetPath(path, start, GetClosestWalkablePosition(start, target, team));

    /// <summary>The walkable cell nearest to <paramref name="start"/> on the first ring around the target that has one.</summary>
    public Vector2i GetClosestWalkablePosition(Vector2i start, Vector2i target, int team)
    {
        if (IsWalkable(target.x, target.y))
            return target;

        for (var ring = 1; ring <= 2 * Math.Max(sizeX, sizeY); ring++)
        {
            var closest = new Closest(this, start, target);

            // Each team begins at its own end, so that equally near cells are chosen alike.
            var side = team == 0 ? 1 : -1;
            for (var i = -ring; i <= ring; i++)
            {
                closest.Try(i * side, ring * side);
                closest.Try(i * side, -ring * side);
            }

            for (var i = 1 - ring; i < ring; i++)
            {
                closest.Try(ring * side, i * side);
                closest.Try(-ring * side, i * side);
            }

            if (closest.Found is { } cell)
                return cell;
        }

        throw new InvalidOperationException("No hay una posición válida para la unidad");
    }

    private static PointLines[] Lines(IEnumerable<WaypointLineData> lines) => [.. lines.Select(line => new PointLines(line))];

    private MapRestrictedZone[] Zones(TeamData team, int index) =>
        [.. team.RestrictedZones.Select(zone => new MapRestrictedZone(index, zone.Area, this))];

    private void SetFlag(Rectangle area, CellStates flag)
    {
        Const.GetMinMax(area, out var low, out var high, sizeX, sizeY);
        for (var x = low.x; x <= high.x; x++)
        {
            for (var y = low.y; y <= high.y; y++)
                cells[x * sizeY + y].state |= flag;
        }
    }

    // A cell that the wall covers only in part stays walkable.
    private void SetWallFlag(Rectangle area)
    {
        Const.GetMinMax(area, out var low, out var high, sizeX, sizeY);
        var first = low * Const.CELL_SIZE;
        var last = high * Const.CELL_SIZE + Vector2i.one * (Const.CELL_SIZE - 1);
        for (var x = low.x; x <= high.x; x++)
        {
            for (var y = low.y; y <= high.y; y++)
            {
                ref var cell = ref cells[x * sizeY + y];
                var isPartial = MarkEdge(
                    ref cell,
                    x == low.x && first.x < area.Min.X,
                    x == high.x && area.Max.X < last.x,
                    y == low.y && first.y < area.Min.Y,
                    y == high.y && area.Max.Y < last.y);
                cell.state |= isPartial ? CellStates.SemiOcuppied : CellStates.Wall;
            }
        }
    }

    private static bool MarkEdge(ref CellInfo cell, bool left, bool right, bool bottom, bool top)
    {
        if (left)
            cell.xOffset = -Const.PIVOT_OFFSET;
        if (right)
            cell.xOffset = Const.PIVOT_OFFSET;
        if (bottom)
            cell.yOffset = -Const.PIVOT_OFFSET;
        if (top)
            cell.yOffset = Const.PIVOT_OFFSET;
        return left || right || bottom || top;
    }

    private void GetFootprint(Vector2i position, int radius, out Vector2i low, out Vector2i high)
    {
        var reach = new Vector2i(radius, radius);
        var area = new Rectangle { Min = Position.FromVector2i(position - reach), Max = Position.FromVector2i(position + reach) };
        Const.GetMinMax(area, out low, out high, sizeX, sizeY);
    }

    private struct Closest(Map map, Vector2i start, Vector2i target)
    {
        public Vector2i? Found { get; private set; }

        public void Try(int dx, int dy)
        {
            var cell = target + new Vector2i(dx, dy);
            if (!map.IsWalkable(cell.x, cell.y))
                return;

            if (Found is not { } best || Vector2i.DistanceSquared(start, cell) < Vector2i.DistanceSquared(start, best))
                Found = cell;
        }
    }
}
