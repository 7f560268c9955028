using Simulation.Display;

namespace Simulation.Units.Modules;

public sealed partial class TargetingDefinition
{
    public IDisplayInfo? GetIDisplayInfo()
    {
        if (TargetingParameters is null)
            Console.WriteLine($"TargetingDefinition GetDisplayInfo implemented: {ParametersCase}");
        return TargetingParameters;
    }
}
