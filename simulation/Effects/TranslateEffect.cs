using Simulation.Maps;
using Simulation.Stepables;

namespace Simulation.Effects;

internal sealed class TranslateEffect(TranslateParameters parameters, int level, int team, Simulator simulator)
    : LaunchingEffect(parameters.EffectDefinitions, level, team, simulator)
{
    protected override IStepable Launch(int id, IPosition target, IPosition origin, IEffectModule[] effects) =>
        new Translate(id, parameters, team, target, origin, effects);
}
