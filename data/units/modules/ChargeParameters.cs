using Simulation.Display;

namespace Simulation.Units.Modules;

public sealed partial class ChargeParameters : IDisplayInfo
{
    public const int RADIUS_MIN = 1;
    public const int VELOCITY_MIN = 1;
    public const int WEIGHT_MIN = 1;
    public const int WALKSTEPS_MIN = 1;

    public const DisplayInfoTypes AVAILABLE_INFOS =
        DisplayInfoTypes.NormalMovementGroup
        | DisplayInfoTypes.ChargeMovementGroup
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
        DisplayInfo.Add(walk, showDisplayInfo, DisplayInfoTypes.MovementSpeed, WalkVelocity);
        var charge = new List<DisplayInfo>();
        DisplayInfo.Add(charge, showDisplayInfo, DisplayInfoTypes.MovementSpeed, ChargeVelocity);

        var infos = new List<DisplayInfo>();
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.NormalMovementGroup, walk);
        DisplayInfo.Add(infos, showDisplayInfo, DisplayInfoTypes.ChargeMovementGroup, charge);
        return infos;
    }
}
