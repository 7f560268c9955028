using Simulation.Display;

namespace Simulation.Units.Modules;

public sealed partial class MovementDefinition
{
    /// <summary>Of the unit's body, however it moves.</summary>
    public int Radius => MovementParameters?.Radius ?? ChargeParameters?.Radius ?? 0;

    /// <summary>Absent when the definition lacks the parameters of its type.</summary>
    public IDisplayInfo? GetIDisplayInfo()
    {
        switch (Type)
        {
            case Types.MovementModules.Land:
            case Types.MovementModules.Building:
            case Types.MovementModules.Air:
                return MovementParameters;
            case Types.MovementModules.Charge:
                return ChargeParameters;
            default:
                Console.WriteLine($"MovementDefinition GetDisplayInfo implemented: {ParametersCase}");
                return null;
        }
    }
}
