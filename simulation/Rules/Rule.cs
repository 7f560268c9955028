using Simulation.Matches;

namespace Simulation.Rules;

internal static class Rule
{
    public static IRule FromDefinition(RuleDefinition definition) => definition.Type switch
    {
        RuleDefinition.Types.RuleTypes.LevelCap => new LevelCap(definition.LevelCapParameters),
        _ => throw new NotImplementedException($"Rule type not implemented: {definition.Type}"),
    };
}
