using Simulation.Display;

namespace Simulation.Units.Modules;

public sealed partial class AcceleratingParameters : IDisplayInfo, IAttackParameters
{
    public const int INTERVAL_MIN = 1;
    public const int PREATTACKTIME_MIN = 1;
    public const int SPEEDMULTIPLIER_MIN = 1;
    public const int MININTERVAL_MIN = 1;
    public const int RADIUS_MIN = 1;

    public const DisplayInfoTypes AVAILABLE_INFOS =
        DisplayInfoTypes.AcceleratingAttackGroup
        | DisplayInfoTypes.AttackSpeedMultiplier
        | DisplayInfoTypes.AttackMinimumInterval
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
        var attack = DisplayInfoUtils.ListAttack(
            this,
            level,
            showDisplayInfo,
            spawnDeep,
            inArea,
            (DisplayInfoTypes.AttackSpeedMultiplier, SpeedMultiplier),
            (DisplayInfoTypes.AttackMinimumInterval, MinInterval));

        var infos = new List<DisplayInfo>();
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.AcceleratingAttackGroup, attack);
        return infos;
    }
}
