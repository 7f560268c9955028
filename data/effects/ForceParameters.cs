using Simulation.Display;

namespace Simulation.Effects;

public sealed partial class ForceParameters : IDisplayInfo
{
    public const int FORCE_MIN = 1;

    public const DisplayInfoTypes AVAILABLE_INFOS = DisplayInfoTypes.Force;

    public DisplayInfoTypes GetAvaiableInfos() => AVAILABLE_INFOS;

    public List<DisplayInfo> GetInfo(
        int level,
        DisplayInfoTypes showDisplayInfo,
        int spawnDeep,
        bool inArea,
        DamageAndHealPerSecondsParameters? parameters)
    {
        var infos = new List<DisplayInfo>();
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.Force, Force);
        return infos;
    }
}
