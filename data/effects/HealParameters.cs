using Simulation.Display;

namespace Simulation.Effects;

public sealed partial class HealParameters : IDisplayInfo
{
    public const int HEAL_MIN = 1;
    public const int HEAL_TOWER_MIN = 0;

    public const DisplayInfoTypes AVAILABLE_INFOS = DisplayInfoTypes.Heal | DisplayInfoTypes.HealToTower;

    public DisplayInfoTypes GetAvaiableInfos() => AVAILABLE_INFOS;

    public List<DisplayInfo> GetInfo(
        int level,
        DisplayInfoTypes showDisplayInfo,
        int spawnDeep,
        bool inArea,
        DamageAndHealPerSecondsParameters? parameters)
    {
        var (index, indexNext) = DisplayInfoUtils.GetIndexLevel(level, Heal.Count);
        var heal = Heal[index];
        var healNext = Heal[indexNext];
        var infos = new List<DisplayInfo>();
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.Heal, heal, healNext);

        var toTower = 0;
        var toTowerNext = 0;
        if (TowerHealPercent is >= 0 and not 100)
        {
            toTower = heal * TowerHealPercent / 100;
            toTowerNext = healNext * TowerHealPercent / 100;
            DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.HealToTower, toTower, toTowerNext);
        }

        if (parameters is not null)
        {
            parameters.totalHeal += heal;
            parameters.totalHealNext += healNext;
            parameters.totalHealToTower += toTower;
            parameters.totalHealNextToTower += toTowerNext;
        }

        return infos;
    }
}
