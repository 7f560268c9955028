using Simulation.Display;
using Simulation.Units;

namespace Simulation.Effects;

public sealed partial class SpawnUnits
{
    public const DisplayInfoTypes AVAILABLE_INFOS =
        DisplayInfoTypes.OnSpawnGroup
        | DisplayInfoTypes.OnDeathGroup
        | DisplayInfoTypes.WhileAliveGroup
        | DisplayInfoTypes.OnReceiveDamageGroup
        | DisplayInfoTypes.ModuleAttackGroup
        | DisplayInfoTypes.ModuleMovementGroup
        | DisplayInfoTypes.ModuleTargetingGroup
        | DisplayInfoTypes.SpawnLevel
        | DisplayInfoTypes.SpawnCount
        | DisplayInfoTypes.Hp
        | DisplayInfoTypes.StepsToLive;

    public DisplayInfoTypes GetAvaiableInfos() => AVAILABLE_INFOS;

    /// <summary>The rows of the unit, at levels of its own.</summary>
    public List<DisplayInfo> GetUnitInfo(int level, int nextLevel, int spawnDeep)
    {
        if (!UnitData.TryGet(Type, out var unit))
            return [];

        var infos = new List<DisplayInfo>();
        var show = (DisplayInfoTypes)ShowDisplayInfo;
        DisplayInfo.Add(infos, show, Type, DisplayInfoTypes.SpawnCount, SpawnCount);
        DisplayInfo.Add(
            infos, show, Type, DisplayInfoTypes.SpawnLevel, unit.DisplayLevel(level), unit.DisplayLevel(nextLevel));

        var (index, indexNext) = DisplayInfoUtils.GetIndexLevel(level, nextLevel);
        DisplayInfo.Add(infos, show, DisplayInfoTypes.Hp, unit.HpMax[index], unit.HpMax[indexNext]);
        var lifetime = unit.StepsToLive[index];
        if (lifetime > 0)
            DisplayInfo.Add(infos, show, DisplayInfoTypes.StepsToLive, lifetime, unit.StepsToLive[indexNext]);

        var movement = unit.MovementDefinition;
        var targeting = unit.TargetingDefinition;
        var attack = unit.AttackDefinition;
        AddGroup(DisplayInfoTypes.ModuleMovementGroup, movement.GetIDisplayInfo(), movement.ShowDisplayInfo);
        AddGroup(DisplayInfoTypes.ModuleTargetingGroup, targeting.GetIDisplayInfo(), targeting.ShowDisplayInfo);
        AddGroup(DisplayInfoTypes.ModuleAttackGroup, attack.GetIDisplayInfo(), attack.ShowDisplayInfo);
        AddEffect(DisplayInfoTypes.OnSpawnGroup, unit.OnSpawn);
        AddEffect(DisplayInfoTypes.WhileAliveGroup, unit.WhileAlive);
        AddEffect(DisplayInfoTypes.OnDeathGroup, unit.OnDeath);
        AddEffect(DisplayInfoTypes.OnReceiveDamageGroup, unit.OnReceiveDamage);
        return infos;

        void AddEffect(DisplayInfoTypes type, EffectDefinition? effect)
        {
            if (effect is not null)
                AddGroup(type, effect.GetIDisplayInfo(), effect.ShowDisplayInfo);
        }

        void AddGroup(DisplayInfoTypes type, IDisplayInfo? listing, long showRows)
        {
            var rows = listing?.GetInfo(level, (DisplayInfoTypes)showRows, spawnDeep, inArea: false, parameters: null);
            DisplayInfo.Add(infos, show, type, rows ?? []);
        }
    }
}
