using Simulation.Maps;
using Simulation.Utils;
using static Simulation.Tests.Definitions;

namespace Simulation.Tests;

public class MapTests
{
    [Fact]
    public void A_wall_covers_its_last_cells_only_in_part()
    {
        var map = new Map(new MapData { SizeX = 1000, SizeY = 1000, Walls = { Area(250, 300, 549, 399) } });

        Assert.Equal(
            [(CellStates.SemiOcuppied, -45), (CellStates.Wall, 0), (CellStates.Wall, 0), (CellStates.SemiOcuppied, 45)],
            Enumerable.Range(2, 4).Select(x => (map[x, 3].state, map[x, 3].xOffset)));
        Assert.Equal((CellStates.Empty, CellStates.Empty), (map[1, 3].state, map[6, 3].state));
        Assert.All(Enumerable.Range(0, 10), x => Assert.Equal(0, map[x, 3].yOffset));
    }

    [Fact]
    public void A_building_covers_its_square_until_it_falls()
    {
        var map = Open();

        map.SetBuildingFlag(new Vector2i(850, 350), 150);
        var covered = Cells(map).Where(cell => map[cell.x, cell.y].state != CellStates.Empty).ToList();
        Assert.Equal(16, covered.Count);
        Assert.Equal(4, covered.Count(cell => !map.IsWalkable(cell.x, cell.y)));
        Assert.Equal((-45, 45), (map[7, 5].xOffset, map[7, 5].yOffset));

        map.RemoveBuildingFlag(new Vector2i(850, 350), 150);
        Assert.All(covered, cell => Assert.Equal(default, map[cell.x, cell.y]));
    }

    [Theory]
    [InlineData(0, "3,5 4,6 4,4 5,7 5,3 6,6 6,4")]
    [InlineData(1, "7,5 6,4 6,6 5,3 5,7 4,4 4,6")]
    public void Places_go_round_in_a_ring_that_misses_its_last_column(int team, string expected)
    {
        // Ring 1 is taken; each place found is taken too, so that the next one shows.
        var map = Open();
        map.SetBuildingFlag(new Vector2i(550, 550), 0);
        foreach (var (x, y) in new[] { (450, 550), (650, 550), (550, 450), (550, 650) })
            map.SetBuildingFlag(new Vector2i(x, y), 0);

        var places = new List<string>();
        for (var i = 0; i < 7; i++)
        {
            var cell = new Vector2i(5, 5);
            map.GetValidPosition(ref cell, 0, team, restricted: false, spell: false);
            places.Add($"{cell.x},{cell.y}");
            map.SetBuildingFlag(cell * 100, 0);
        }

        Assert.Equal(expected, string.Join(' ', places));
    }

    private static Map Open() => new(new MapData { SizeX = 1200, SizeY = 1200 });

    private static IEnumerable<Vector2i> Cells(Map map) =>
        from x in Enumerable.Range(0, map.sizeX) from y in Enumerable.Range(0, map.sizeY) select new Vector2i(x, y);
}
