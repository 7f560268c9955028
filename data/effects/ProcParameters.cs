using Simulation.Display;

namespace Simulation.Effects;

public sealed partial class ProcParameters : IDisplayInfo
{
    public const int CHANCE_MIN = 1;
    public const int COOLDOWN_MIN = 0;

    public const DisplayInfoTypes AVAILABLE_INFOS =
        DisplayInfoTypes.NormalAttackGroup
        | DisplayInfoTypes.SpecialAttackGroup
        | DisplayInfoTypes.Chance
        | DisplayInfoTypes.Cooldown;

    public DisplayInfoTypes GetAvaiableInfos() => AVAILABLE_INFOS;

    public List<DisplayInfo> GetInfo(
        int level,
        DisplayInfoTypes showDisplayInfo,
        int spawnDeep,
        bool inArea,
        DamageAndHealPerSecondsParameters? parameters)
    {
        var (index, indexNext) = DisplayInfoUtils.GetIndexLevel(level, ProcChance.Count);
        var infos = new List<DisplayInfo>();
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.Chance, ProcChance[index], ProcChance[indexNext]);
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.Cooldown, ProcCooldown[index], ProcCooldown[indexNext]);

        var normal = new List<DisplayInfo>();
        DisplayInfoUtils.AddEffects(normal, NormalEffectDefinitions, level, spawnDeep, inArea, parameters);
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.NormalAttackGroup, normal);

        var special = new List<DisplayInfo>();
        DisplayInfoUtils.AddEffects(special, ProcEffectDefinitions, level, spawnDeep, inArea, parameters);
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.SpecialAttackGroup, special);
        return infos;
    }
}
