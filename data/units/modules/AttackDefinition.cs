using Simulation.Display;

namespace Simulation.Units.Modules;

public sealed partial class AttackDefinition
{
    /// <summary>How far the unit reaches, however it attacks.</summary>
    public int Radius => NormalParameters?.Radius ?? SpecialProcParameters?.Radius ?? AcceleratingParameters?.Radius ?? ChargeAttackParameters?.Radius ?? 0;

    /// <summary>Absent when the definition lacks the parameters of its type.</summary>
    public IDisplayInfo? GetIDisplayInfo()
    {
        switch (Type)
        {
            case Types.AttackModules.Normal: return NormalParameters;
            case Types.AttackModules.SpecialProc: return SpecialProcParameters;
            case Types.AttackModules.Accelerating: return AcceleratingParameters;
            case Types.AttackModules.ChargeAttack: return ChargeAttackParameters;
            default:
                Console.WriteLine($"AttackDefinition GetDisplayInfo implemented: {ParametersCase}");
                return null;
        }
    }
}
