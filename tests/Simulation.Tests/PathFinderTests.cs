using Simulation.Maps;
using Simulation.Utils;
using static Simulation.Tests.Definitions;

namespace Simulation.Tests;

public class PathFinderTests
{
    [Fact]
    public void Finds_the_paths_of_the_plain_search_while_buildings_come_and_go()
    {
        var map = new Map(new MapData
        {
            SizeX = 1400,
            SizeY = 1000,
            Walls = { Area(630, 0, 769, 249), Area(630, 450, 769, 799), Area(300, 400, 399, 899), Area(400, 300, 499, 399) },
        });

        ComparePaths(map);
        map.SetBuildingFlag(new Vector2i(1050, 450), 160);
        map.SetBuildingFlag(new Vector2i(150, 250), 100);
        ComparePaths(map);
        map.RemoveBuildingFlag(new Vector2i(1050, 450), 160);
        ComparePaths(map);
    }

    [Theory]
    [InlineData(0, 2, 5, 4, 5)]
    [InlineData(1, 2, 5, 4, 5)]
    [InlineData(0, 9, 9, 8, 7)]
    [InlineData(0, 6, 5, 6, 7)]
    [InlineData(1, 6, 5, 6, 3)]
    public void A_blocked_target_is_approached_from_the_near_side(int team, int x, int y, int expectedX, int expectedY)
    {
        var map = new Map(new MapData { SizeX = 1400, SizeY = 1000, Walls = { Area(500, 400, 799, 699) } });

        var cell = map.GetClosestWalkablePosition(new Vector2i(x, y), new Vector2i(6, 5), team);

        Assert.Equal(new Vector2i(expectedX, expectedY), cell);
    }

    private static void ComparePaths(Map map)
    {
        var path = new List<Vector2i>();
        var cells = (from x in Enumerable.Range(0, map.sizeX) from y in Enumerable.Range(0, map.sizeY) select new Vector2i(x, y))
            .Where(cell => map.IsWalkable(cell.x, cell.y))
            .ToList();
        foreach (var start in cells)
        {
            foreach (var target in cells)
            {
                map.GetPath(path, start, target, team: 0);
                path.Reverse();
                if (!path.SequenceEqual(PlainSearch(map, start, target)))
                    Assert.Fail($"From {start} to {target}: {string.Join(", ", path)}");
            }
        }
    }

    // A dictionary hands out the place freed last and is read from the first place to the last.
    private static List<Vector2i> PlainSearch(Board board, Vector2i start, Vector2i target)
    {
        var open = new Dictionary<Vector2i, Node> { [start] = new Node(start, 0, Estimate(start), null) };
        var closed = new HashSet<Vector2i>();
        while (open.Count > 0)
        {
            Node? best = null;
            foreach (var node in open.Values)
            {
                if (best == null || IsBetter(node, best))
                    best = node;
            }

            open.Remove(best!.Cell);
            closed.Add(best.Cell);
            if (best.Cell == target)
                return Cells(best);

            for (var dx = -1; dx <= 1; dx++)
            {
                for (var dy = -1; dy <= 1; dy++)
                    Visit(best, best.Cell + new Vector2i(dx, dy), dx != 0 && dy != 0);
            }
        }

        return [];

        void Visit(Node from, Vector2i cell, bool isDiagonal)
        {
            if (closed.Contains(cell) || !board.IsWalkable(cell.x, cell.y))
                return;
            if (isDiagonal && !(board.IsWalkable(from.Cell.x, cell.y) && board.IsWalkable(cell.x, from.Cell.y)))
                return;

            var cost = from.Cost + (isDiagonal ? 3 : 2) + (board[cell.x, cell.y].state.HasFlag(CellStates.SemiOcuppied) ? 2 : 0);
            if (!open.TryGetValue(cell, out var known) || cost < known.Cost)
                open[cell] = new Node(cell, cost, cost + Estimate(cell), from);
        }

        int Estimate(Vector2i cell)
        {
            var width = Math.Abs(target.x - cell.x);
            var height = Math.Abs(target.y - cell.y);
            return Math.Min(width, height) + 2 * Math.Max(width, height);
        }

        bool IsBetter(Node node, Node best)
        {
            if (node.FullCost != best.FullCost)
                return node.FullCost < best.FullCost;
            if (node.Cost != best.Cost)
                return node.Cost > best.Cost;

            var sideX = node.Cell.x < board.sizeX / 2 ? -1 : 1;
            var sideY = node.Cell.y < board.sizeY / 2 ? -1 : 1;
            return node.Cell.x == best.Cell.x
                ? best.Cell.y * sideY > node.Cell.y * sideY
                : best.Cell.x * sideX > node.Cell.x * sideX;
        }

        static List<Vector2i> Cells(Node last)
        {
            var cells = new List<Vector2i>();
            for (var node = last; node.Parent != null; node = node.Parent)
                cells.Insert(0, node.Cell);
            return cells;
        }
    }

    private sealed record Node(Vector2i Cell, int Cost, int FullCost, Node? Parent);
}
