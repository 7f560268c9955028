using Simulation.Display;

namespace Simulation.Units.Modules;

public sealed partial class TargetingParameters : IDisplayInfo
{
    public const int RADIUS_MIN = 1;

    public const DisplayInfoTypes AVAILABLE_INFOS = DisplayInfoTypes.Target;

    public DisplayInfoTypes GetAvaiableInfos() => AVAILABLE_INFOS;

    public List<DisplayInfo> GetInfo(
        int level,
        DisplayInfoTypes showDisplayInfo,
        int spawnDeep,
        bool inArea,
        DamageAndHealPerSecondsParameters? parameters)
    {
        var infos = new List<DisplayInfo>();
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.Target, Ignore);
        return infos;
    }
}
