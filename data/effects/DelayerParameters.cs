using Simulation.Display;

namespace Simulation.Effects;

public sealed partial class DelayerParameters : IDisplayInfo
{
    public const int DELAY_MIN = 0;

    public const DisplayInfoTypes AVAILABLE_INFOS = DisplayInfoTypes.None;

    public DisplayInfoTypes GetAvaiableInfos() => AVAILABLE_INFOS;

    public List<DisplayInfo> GetInfo(
        int level,
        DisplayInfoTypes showDisplayInfo,
        int spawnDeep,
        bool inArea,
        DamageAndHealPerSecondsParameters? parameters)
    {
        var infos = new List<DisplayInfo>();
        DisplayInfoUtils.AddEffects(infos, EffectDefinitions, level, spawnDeep, inArea, parameters);
        return infos;
    }
}
