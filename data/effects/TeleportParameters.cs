using Simulation.Display;

namespace Simulation.Effects;

public sealed partial class TeleportParameters : IDisplayInfo
{
    public const DisplayInfoTypes AVAILABLE_INFOS = DisplayInfoTypes.None;

    public DisplayInfoTypes GetAvaiableInfos() => AVAILABLE_INFOS;

    public List<DisplayInfo> GetInfo(
        int level,
        DisplayInfoTypes showDisplayInfo,
        int spawnDeep,
        bool inArea,
        DamageAndHealPerSecondsParameters? parameters) => [];
}
