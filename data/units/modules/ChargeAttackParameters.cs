using Simulation.Display;

namespace Simulation.Units.Modules;

public sealed partial class ChargeAttackParameters : IDisplayInfo, IAttackParameters
{
    public const int INTERVAL_MIN = 1;
    public const int PREATTACKTIME_MIN = 1;
    public const int RADIUS_MIN = 1;

    public const DisplayInfoTypes AVAILABLE_INFOS =
        DisplayInfoTypes.NormalAttackGroup
        | DisplayInfoTypes.ChargeAttackGroup
        | DisplayInfoTypes.AttackRange
        | DisplayInfoTypes.AttackSpeed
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

        var charge = new List<DisplayInfo>();
        DisplayInfoUtils.AddEffects(charge, ChargingEffectDefinitionsTarget, level, spawnDeep, inArea, parameters: null);
        DisplayInfoUtils.AddEffects(charge, ChargingEffectDefinitionsOrigin, level, spawnDeep, inArea, parameters: null);

        var infos = new List<DisplayInfo>();
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.NormalAttackGroup, attack);
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.ChargeAttackGroup, charge);
        return infos;
    }
}
