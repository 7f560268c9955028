/*
 * Counts the wait down by one in each Step, then applies the effects once, with the target passed
 * as origin too.
 */
using Simulation.Effects;
using Simulation.Maps;
using Simulation.States;

namespace Simulation.Stepables;

/// <summary>Applies its effects once, after a wait.</summary>
internal sealed class Delayer(
    int id, DelayerParameters parameters, int team, IPosition target, IPosition origin, IEffectModule[] effects)
    : TimedEffect(id, parameters.FxType, team, effects)
{
    private int stepsLeft = parameters.Delay;

    public override void Step()
    {
        // A delay of 3 lets three calls pass and applies on the fourth; 0 applies on the first.
        if (stepsLeft-- > 0)
            return;

        effects.Apply(target, target);
        Finished = true;
    }

    public override FXStepState? GetFXStepState() => Describe(target.Position, origin, target);
}
