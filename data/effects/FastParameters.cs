using Simulation.Display;
using Simulation.Utils;

namespace Simulation.Effects;

public sealed partial class FastParameters : IDisplayInfo
{
    public const int DURATION_MIN = 1;

    public const DisplayInfoTypes AVAILABLE_INFOS = DisplayInfoTypes.FastDuration | DisplayInfoTypes.FastModifier;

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
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.FastDuration, Duration[index], Duration[indexNext]);
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.FastModifier, Const.FAST_MODIFIER);
        return infos;
    }
}
