using Simulation.Maps;
using Simulation.Stepables;

namespace Simulation.Effects;

internal sealed class TargetJumpEffect(TargetJumpParameters parameters, int level, int team, Simulator simulator)
    : LaunchingEffect(parameters.EffectDefinitions, level, team, simulator)
{
    protected override IStepable Launch(int id, IPosition target, IPosition origin, IEffectModule[] effects) =>
        new TargetJump(id, parameters, team, level, target, origin, effects, simulator);
}
