using Simulation.Display;
using Simulation.Ids;
using Simulation.Units;
using Simulation.Units.Modules;
using Simulation.Utils;
using static Simulation.Effects.EffectDefinition.Types;

namespace Content.Validation;

internal static class UnitRules
{
    public static IEnumerable<string> Faults(ContentPack pack) => pack.Units.Data.SelectMany(entry =>
    {
        var name = $"Unit {entry.Key} {(UnitTypes)entry.Key}";
        return Faults(entry.Value).Select(fault => $"{name}: {fault}")
            .Concat(DefinitionRules.Faults(entry.Value, name, entry.Value.MaxLevel, pack));
    })
    .Concat(Tower(pack, (int)UnitTypes.Mage_Tower, pack.Units.MainTowerId))
    .Concat(Tower(pack, (int)UnitTypes.Crystal_Tower, pack.Units.SecondaryTowerId));

    private static IEnumerable<string> Faults(UnitData unit)
    {
        var (movement, attack) = (unit.MovementDefinition, unit.AttackDefinition);
        if (movement == null || attack == null || unit.TargetingDefinition?.TargetingParameters == null)
        {
            yield return "needs movement, targeting and attack";
            yield break;
        }

        var charges = movement.Type == MovementDefinition.Types.MovementModules.Charge;
        if (charges ? movement.ChargeParameters == null : movement.MovementParameters == null)
            yield return $"{movement.Type} movement holds {movement.ParametersCase}";
        if (attack.ParametersCase.ToString() != $"{attack.Type}Parameters")
            yield return $"{attack.Type} attack holds {attack.ParametersCase}";
        if (attack.Type == AttackDefinition.Types.AttackModules.ChargeAttack && !charges)
            yield return "ends a charge that it can't begin";
        if (unit.WhileAlive != null && unit.WhileAlive.Type != EffectModules.Repeater)
            yield return $"whileAlive is {unit.WhileAlive.Type}, not a repeater";
    }

    /// <summary>Boards and screens know the towers by number.</summary>
    private static IEnumerable<string> Tower(ContentPack pack, int type, int announced)
    {
        const int categories = (int)(UnitCategories.Building | UnitCategories.Towers);
        if (announced != type || !pack.Units.Data.TryGetValue(type, out var tower))
            yield return $"Unit {type} must be the tower, not {announced}";
        else if (tower.Categories != categories || tower.HpMax.Count != Const.PLAYER_MAX_LEVEL)
            yield return $"Unit {type}: a tower is a building for all {Const.PLAYER_MAX_LEVEL} player levels";
        else if (!ShowsDamage(tower))
            yield return $"Unit {type}: the level screen shows a tower's damage";
    }

    private static bool ShowsDamage(UnitData tower)
    {
        var rows = tower.AttackDefinition.GetIDisplayInfo()?.GetInfo(1, DisplayInfoTypes.NormalAttackGroup, 0, false, null);
        return rows != null && rows.SelectMany(row => row.infos ?? []).Any(row => row.type is DisplayInfoTypes.Damage or DisplayInfoTypes.AreaDamage);
    }
}
