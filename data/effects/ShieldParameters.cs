using Simulation.Display;

namespace Simulation.Effects;

public sealed partial class ShieldParameters : IDisplayInfo
{
    public const int CHARGES_MIN = 1;
    public const int CHARGES_TOWER_MIN = 0;

    public const DisplayInfoTypes AVAILABLE_INFOS = DisplayInfoTypes.Shield | DisplayInfoTypes.ShieldToTower;

    public DisplayInfoTypes GetAvaiableInfos() => AVAILABLE_INFOS;

    public List<DisplayInfo> GetInfo(
        int level,
        DisplayInfoTypes showDisplayInfo,
        int spawnDeep,
        bool inArea,
        DamageAndHealPerSecondsParameters? parameters)
    {
        var (index, indexNext) = DisplayInfoUtils.GetIndexLevel(level, Charges.Count);
        var charges = Charges[index];
        var chargesNext = Charges[indexNext];
        var infos = new List<DisplayInfo>();
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.Shield, charges, chargesNext);
        if (TowerChargesPercent != 100)
        {
            var toTower = charges * TowerChargesPercent / 100;
            var toTowerNext = chargesNext * TowerChargesPercent / 100;
            DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.ShieldToTower, toTower, toTowerNext);
        }

        return infos;
    }
}
