using Simulation.Maps;
using Simulation.Utils;

namespace Content.Validation;

internal static class BoardRules
{
    private const int Width = 3200;
    private const int Height = 1800;
    private const int LastMinute = 600;
    private const int FullElixir = 10;

    public static IEnumerable<string> Faults(ContentPack pack) =>
    [
        .. pack.Maps.Data.Values.SelectMany(map => Faults(map, pack).Select(fault => $"Map {map.Type}: {fault}")),
        .. MatchFaults(pack),
    ];

    private static IEnumerable<string> Faults(MapData map, ContentPack pack)
    {
        // The screen draws 32 by 18 cells.
        if (map.SizeX != Width || map.SizeY != Height)
            yield return $"measures {map.SizeX} by {map.SizeY}, not {Width} by {Height}";
        if (map.TeamData.Count != Const.TEAMS)
        {
            yield return $"has {map.TeamData.Count} teams";
            yield break;
        }

        foreach (var wall in map.Walls.Where(wall => !IsArea(wall)))
            yield return $"wall {wall} has no area";

        for (var team = 0; team < Const.TEAMS; team++)
        {
            foreach (var fault in Faults(map.TeamData[team], team, map, pack))
                yield return $"team {team} {fault}";
        }

        // Where the tutorial puts the player's first defenders.
        for (var x = 1000; x <= 1200; x += Const.CELL_SIZE)
        {
            var place = new Vector2i(x + Const.CELL_HALFSIZE, 350);
            if (map.Walls.Concat(map.TeamData[0].RestrictedZones.Select(zone => zone.Area)).Any(area => area.Contains(place)))
                yield return $"the tutorial can't place anything at {place.x}, {place.y}";
        }
    }

    private static IEnumerable<string> Faults(TeamData team, int number, MapData map, ContentPack pack)
    {
        if (team.TeamUnits.Count < 3 || team.TeamUnits[0].Type != pack.Units.MainTowerId
            || team.TeamUnits.Skip(1).Take(2).Any(unit => unit.Type != pack.Units.SecondaryTowerId))
        {
            yield return "needs its main tower first and then two side towers";
            yield break;
        }

        var main = team.TeamUnits[0];
        if (!main.StartInactive || !main.ActivatedBy.SequenceEqual([1, 2]))
            yield return "must let its main tower sleep until a side tower falls";
        if (!IsAscending(team.WaypointLineData) || !IsAscending(team.NavigationLineData))
            yield return "needs its lines in ascending order";

        // The battle screen clears zones by their index, whichever team it shows.
        var other = map.TeamData[1 - number].RestrictedZones;
        if (other.Count != team.RestrictedZones.Count)
            yield return $"has {team.RestrictedZones.Count} zones and the other team {other.Count}";

        var tower = 1;
        foreach (var zone in team.RestrictedZones)
        {
            var isLinked = zone.LinkedUnitTeam != -1 && zone.LinkedUnitIndex != -1;
            if (!IsArea(zone.Area))
                yield return $"has a zone without area: {zone}";
            if (isLinked && (zone.LinkedUnitTeam != 1 - number || zone.LinkedUnitIndex != tower++))
                yield return $"must open its zones with the other team's side towers in their order: {zone}";
            if (!isLinked && zone.LinkedUnitTeam != zone.LinkedUnitIndex)
                yield return $"must write -1 twice for a zone that never opens: {zone}";
        }
    }

    private static IEnumerable<string> MatchFaults(ContentPack pack)
    {
        for (var type = 0; type <= 3; type++)
        {
            if (!pack.Matches.Data.TryGetValue(type, out var match))
                yield return $"Match {type} is missing";
            else if (!pack.Maps.Data.ContainsKey(match.MapType))
                yield return $"Match {type} is played on map {match.MapType}, which doesn't exist";
            else if (match.TotalSteps < 1 || match.ExtraSteps < 0 || match.InitialElixirInterval < 2)
                yield return $"Match {type} has no time or no elixir";
            else if (match.ModeChanges.Count != 1 || match.ModeChanges[0].Step != match.TotalSteps - LastMinute)
                yield return $"Match {type}: the battle screen announces double elixir a minute before the end";
        }

        if (pack.Matches.Data.TryGetValue(Board.Matches.Tutorial, out var tutorial) && tutorial.InitialElixir != FullElixir)
            yield return $"Match {tutorial.Type}: the tutorial's guided plays need {FullElixir} elixir";
    }

    private static bool IsArea(Rectangle? area) =>
        area is { Min: { } min, Max: { } max } && min.X <= max.X && min.Y <= max.Y;

    private static bool IsAscending(IEnumerable<WaypointLineData> lines) =>
        lines.Zip(lines.Skip(1)).All(pair => pair.First.XPosition < pair.Second.XPosition) && lines.All(line => line.YPositions.Count > 0);
}
