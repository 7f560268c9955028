using Simulation.Display;

namespace Simulation.Effects;

public sealed partial class TargetJumpParameters : IDisplayInfo
{
    public const DisplayInfoTypes AVAILABLE_INFOS =
        DisplayInfoTypes.Radius
        | DisplayInfoTypes.Duration
        | DisplayInfoTypes.Interval
        | DisplayInfoUtils.INFOS_PER_SECOND
        | DisplayInfoUtils.INFOS_OVER_TIME;

    public DisplayInfoTypes GetAvaiableInfos() => AVAILABLE_INFOS;

    public List<DisplayInfo> GetInfo(
        int level,
        DisplayInfoTypes showDisplayInfo,
        int spawnDeep,
        bool inArea,
        DamageAndHealPerSecondsParameters? parameters)
    {
        var infos = new List<DisplayInfo>();
        infos.AddRange(Area.GetInfo(level, showDisplayInfo, spawnDeep, inArea, parameters: null));
        infos.AddRange(Repeater.GetInfo(level, showDisplayInfo, spawnDeep, inArea, parameters: null));
        DisplayInfoUtils.AddEffects(infos, EffectDefinitions, level, spawnDeep, inArea, parameters);
        return infos;
    }
}
