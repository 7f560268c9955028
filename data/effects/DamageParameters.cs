using Simulation.Display;

namespace Simulation.Effects;

public sealed partial class DamageParameters : IDisplayInfo
{
    public const int DAMAGE_MIN = 1;
    public const int DAMAGE_TOWER_MIN = 0;

    public const DisplayInfoTypes AVAILABLE_INFOS = DisplayInfoTypes.Damage | DisplayInfoTypes.DamageToTower;

    public DisplayInfoTypes GetAvaiableInfos() => AVAILABLE_INFOS;

    public List<DisplayInfo> GetInfo(
        int level,
        DisplayInfoTypes showDisplayInfo,
        int spawnDeep,
        bool inArea,
        DamageAndHealPerSecondsParameters? parameters)
    {
        var (index, indexNext) = DisplayInfoUtils.GetIndexLevel(level, Damage.Count);
        var damage = Damage[index];
        var damageNext = Damage[indexNext];
        var infos = new List<DisplayInfo>();

        // In an area, too, the mask asks for Damage; only the row that appears is of another type.
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.Damage, damage, damageNext);
        if (inArea && infos.Count > 0)
            infos[0].type = DisplayInfoTypes.AreaDamage;

        var toTower = 0;
        var toTowerNext = 0;
        if (TowerDamagePercent is >= 0 and not 100)
        {
            toTower = damage * TowerDamagePercent / 100;
            toTowerNext = damageNext * TowerDamagePercent / 100;
            DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.DamageToTower, toTower, toTowerNext);
        }

        if (parameters is not null)
        {
            parameters.totalDamage += damage;
            parameters.totalDamageNext += damageNext;
            parameters.totalDamageToTower += toTower;
            parameters.totalDamageNextToTower += toTowerNext;
        }

        return infos;
    }
}
