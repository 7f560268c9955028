using Simulation.Display;

namespace Simulation.Effects;

public sealed partial class AreaParameters : IDisplayInfo
{
    public const int RADIUS_MIN = 1;

    public const DisplayInfoTypes AVAILABLE_INFOS = DisplayInfoTypes.Radius;

    public DisplayInfoTypes GetAvaiableInfos() => AVAILABLE_INFOS;

    public List<DisplayInfo> GetInfo(
        int level,
        DisplayInfoTypes showDisplayInfo,
        int spawnDeep,
        bool inArea,
        DamageAndHealPerSecondsParameters? parameters)
    {
        var (index, indexNext) = DisplayInfoUtils.GetIndexLevel(level, Radius.Count);
        var infos = new List<DisplayInfo>();
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.Radius, Radius[index], Radius[indexNext]);
        DisplayInfoUtils.AddEffects(infos, EffectDefinitions, level, spawnDeep, inArea: true, parameters);
        return infos;
    }
}
