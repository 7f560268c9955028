using Simulation.Display;

namespace Simulation.Units.Modules;

public sealed partial class SpecialProcParameters : IDisplayInfo, IAttackParameters
{
    public const int INTERVAL_MIN = 1;
    public const int PREATTACKTIME_MIN = 1;
    public const int RADIUS_MIN = 1;
    public const int CHANCE_MIN = 1;
    public const int COOLDOWN_MIN = 0;

    public const DisplayInfoTypes AVAILABLE_INFOS =
        DisplayInfoTypes.NormalAttackGroup
        | DisplayInfoTypes.SpecialAttackGroup
        | DisplayInfoTypes.Chance
        | DisplayInfoTypes.AttackRange
        | DisplayInfoTypes.AttackSpeed
        | DisplayInfoTypes.Cooldown
        | DisplayInfoUtils.INFOS_PER_SECOND;

    public DisplayInfoTypes GetAvaiableInfos() => AVAILABLE_INFOS;

    public List<DisplayInfo> GetInfo(
        int level,
        DisplayInfoTypes showDisplayInfo,
        int spawnDeep,
        bool inArea,
        DamageAndHealPerSecondsParameters? parameters)
    {
        var attack = DisplayInfoUtils.ListAttack(this, level, showDisplayInfo, spawnDeep, inArea);

        var special = new List<DisplayInfo>();
        DisplayInfo.Add(special, showDisplayInfo, DisplayInfoTypes.Chance, ProcChance);
        DisplayInfo.Add(special, showDisplayInfo, DisplayInfoTypes.Cooldown, Cooldown);
        DisplayInfo.Add(special, showDisplayInfo, DisplayInfoTypes.AttackSpeed, SpecialInterval);
        DisplayInfoUtils.AddEffects(special, SpecialEffectDefinitionsTarget, level, spawnDeep, inArea, parameters: null);
        DisplayInfoUtils.AddEffects(special, SpecialEffectDefinitionsOrigin, level, spawnDeep, inArea, parameters: null);

        var infos = new List<DisplayInfo>();
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.NormalAttackGroup, attack);
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.SpecialAttackGroup, special);
        return infos;
    }
}
