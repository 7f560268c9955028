using Simulation.Display;
using Simulation.Effects;
using Simulation.Ids;
using Simulation.Messages;
using static Simulation.Effects.EffectDefinition.Types;

namespace Content.Battle;

/// <summary>Ways to put units on the board.</summary>
internal static class Spawns
{
    /// <summary>Each at its place around the point of play.</summary>
    public static Effect Spawn(UnitTypes unit, int spawnTime, params (int X, int Y)[] places) => SpawnInTurn(unit, spawnTime, 0, places);

    /// <summary>One after the other, so many steps apart.</summary>
    public static Effect SpawnInTurn(UnitTypes unit, int spawnTime, int apart, params (int X, int Y)[] places) => levels => new EffectDefinition
    {
        Type = EffectModules.Spawner,
        SpawnerParameters = new SpawnerParameters
        {
            Count = places.Length,
            SpawnTime = spawnTime,
            Units =
            {
                new SpawnUnits
                {
                    Type = (int)unit,
                    Levels = { levels.Own },
                    SpawnCount = places.Length,
                    UnitParameters = { places.Select((place, i) => new SpawnUnitParameters { Position = new Position { X = place.X, Y = place.Y }, Delay = i * apart }) },
                    ShowDisplayInfo = (long)(DisplayInfoTypes.Hp | DisplayInfoTypes.StepsToLive
                        | DisplayInfoTypes.SpawnCount | DisplayInfoTypes.SpawnLevel
                        | DisplayInfoTypes.ModuleMovementGroup | DisplayInfoTypes.ModuleTargetingGroup | DisplayInfoTypes.ModuleAttackGroup
                        | DisplayInfoTypes.OnReceiveDamageGroup | DisplayInfoTypes.OnDeathGroup | DisplayInfoTypes.WhileAliveGroup | DisplayInfoTypes.OnSpawnGroup),
                },
            },
        },
        ShowDisplayInfo = (long)(DisplayInfoTypes.UnitList | DisplayInfoTypes.UnitGroup),
    };

    /// <summary>Brings a unit that belongs to a common card: it has levels that a rarer card doesn't.</summary>
    public static Effect SpawnCommon(UnitTypes unit, int spawnTime, params (int X, int Y)[] places) => levels =>
    {
        var spawner = Spawn(unit, spawnTime, places)(levels);
        spawner.SpawnerParameters.Units[0].Levels.Clear();
        spawner.SpawnerParameters.Units[0].Levels.Add(levels.On(Levels.Of(RarityTypes.Normal)));
        return spawner;
    };

    /// <summary>Places are ahead of and beside the unit that spawns, wherever it looks.</summary>
    public static Effect SpawnAhead(UnitTypes unit, int spawnTime, params (int X, int Y)[] places) => levels =>
    {
        var spawn = Spawn(unit, spawnTime, places)(levels);
        spawn.SpawnerParameters.RelativeToUnitDirection = true;
        return spawn;
    };
}
