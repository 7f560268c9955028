using Simulation.Ids;
using Simulation.Maps;
using Simulation.Messages;

namespace Content.Board;

/// <summary>
/// A lawn with a river across it and a bridge on each lane. The second team's half is the first one's,
/// turned by half a turn to the unit, so that neither has an edge.
/// </summary>
internal static class Boards
{
    public const int Lawn = 0;

    private const int Width = 3200;
    private const int Height = 1800;

    private const int Shore = 1500;
    private const int FarShore = 1699;
    private const int Left = 350;
    private const int Right = 1450;

    public static MapCollection Build() => new()
    {
        Data =
        {
            [Lawn] = new MapData
            {
                Type = Lawn,
                SizeX = Width,
                SizeY = Height,
                Walls =
                {
                    Area(Shore, 0, FarShore, 199),
                    Area(Shore, 500, FarShore, 1299),
                    Area(Shore, 1600, FarShore, Height - 1),
                },
                TeamData = { Team(0), Team(1) },
            },
        },
    };

    private static TeamData Team(int team)
    {
        var half = new TeamData
        {
            TeamUnits =
            {
                new MapUnits { Type = (int)UnitTypes.Mage_Tower, Position = Seen(team, 300, 900), StartInactive = true, ActivatedBy = { 1, 2 } },
                new MapUnits { Type = (int)UnitTypes.Crystal_Tower, Position = Seen(team, 650, Left) },
                new MapUnits { Type = (int)UnitTypes.Crystal_Tower, Position = Seen(team, 650, Right) },
            },
            RestrictedZones =
            {
                // A fallen tower opens its half, almost up to where it stood. The other team's first tower is on
                // that team's left: seen from here, on the far right.
                Zone(team, 1, Shore, Height / 2, 2299, Height - 1),
                Zone(team, 2, Shore, 0, 2299, Height / 2 - 1),
                Zone(team, null, 2300, 0, Width - 1, Height - 1),
            },
        };

        // Both ends of the bridges, in ascending order for either team.
        foreach (var x in new[] { Shore - 50, FarShore + 50 })
        {
            var line = new WaypointLineData { XPosition = x, YPositions = { Seen(team, x, Left).Y, Seen(team, x, Right).Y }, Radius = 50 };
            half.NavigationLineData.Add(line);
            half.WaypointLineData.Add(line.Clone());
        }

        return half;
    }

    private static MapRestrictedZoneData Zone(int team, int? openedBy, int x, int y, int farX, int farY)
    {
        var (near, far) = (Seen(team, x, y), Seen(team, farX, farY));
        return new MapRestrictedZoneData
        {
            LinkedUnitTeam = openedBy == null ? -1 : 1 - team,
            LinkedUnitIndex = openedBy ?? -1,
            Area = team == 0 ? new Rectangle { Min = near, Max = far } : new Rectangle { Min = far, Max = near },
        };
    }

    private static Rectangle Area(int x, int y, int farX, int farY) => new()
    {
        Min = new Position { X = x, Y = y },
        Max = new Position { X = farX, Y = farY },
    };

    private static Position Seen(int team, int x, int y) => team == 0
        ? new Position { X = x, Y = y }
        : new Position { X = Width - 1 - x, Y = Height - 1 - y };
}
