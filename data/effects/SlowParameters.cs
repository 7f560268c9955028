using Simulation.Display;
using Simulation.Utils;

namespace Simulation.Effects;

public sealed partial class SlowParameters : IDisplayInfo
{
    public const int DURATION_MIN = 1;

    public const DisplayInfoTypes AVAILABLE_INFOS = DisplayInfoTypes.SlowDuration | DisplayInfoTypes.SlowModifier;

    public DisplayInfoTypes GetAvaiableInfos() => AVAILABLE_INFOS;

    public List<DisplayInfo> GetInfo(
        int level,
        DisplayInfoTypes showDisplayInfo,
        int spawnDeep,
        bool inArea,
        DamageAndHealPerSecondsParameters? parameters)
    {
        var (index, indexNext) = DisplayInfoUtils.GetIndexLevel(level, Duration.Count);
        var infos = new List<DisplayInfo>();
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.SlowDuration, Duration[index], Duration[indexNext]);
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.SlowModifier, Const.SLOW_MODIFIER);
        return infos;
    }
}
