namespace Simulation.Display;

/// <summary>The listing of an effect without figures.</summary>
public sealed class NoDisplayInfo : IDisplayInfo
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
