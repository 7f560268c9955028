using Simulation.Display;

namespace Simulation.Units.Modules;

public sealed partial class MovementParameters : IDisplayInfo
{
    public const int RADIUS_MIN = 1;
    public const int VELOCITY_MIN = 1;
    public const int WEIGHT_MIN = 1;

    public const DisplayInfoTypes AVAILABLE_INFOS =
        DisplayInfoTypes.NormalMovementGroup
        | DisplayInfoTypes.MovementSpeed;

    public DisplayInfoTypes GetAvaiableInfos() => AVAILABLE_INFOS;

    public List<DisplayInfo> GetInfo(
        int level,
        DisplayInfoTypes showDisplayInfo,
        int spawnDeep,
        bool inArea,
        DamageAndHealPerSecondsParameters? parameters)
    {
        var walk = new List<DisplayInfo>();
        if (Velocity > 0)
            DisplayInfo.Add(walk, showDisplayInfo, DisplayInfoTypes.MovementSpeed, Velocity);

        var infos = new List<DisplayInfo>();
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.NormalMovementGroup, walk);
        return infos;
    }
}
