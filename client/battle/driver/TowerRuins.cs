using Simulation.Maps;
using Simulation.States;

namespace OrvClient.Battles;

/// <summary>What is left of the towers. A late input can bring one back.</summary>
public sealed class TowerRuins(BattleManagerBase battle, MapData map)
{
    private readonly Dictionary<(int Team, int Index), TowerRuin> standing = [];

    public void Show(SimulationStepState state)
    {
        for (var team = 0; team < map.TeamData.Count; team++)
        {
            var towers = map.TeamData[team].TeamUnits;
            for (var i = 0; i < towers.Count; i++)
            {
                var place = towers[i].Position.ToVector2i();
                var isAlive = state.units.Any(unit => unit.team == team && unit.type == towers[i].Type && unit.position == place && !state.deadUnits.Contains(unit.id));
                if (isAlive && standing.Remove((team, i), out var ruin))
                    ruin.Destroy();
                else if (!isAlive && !standing.ContainsKey((team, i)) && battle.MakeRuin(team, towers[i].Type, place) is { } made)
                    standing.Add((team, i), made);
            }
        }
    }
}
