using Simulation.Effects;
using Simulation.Maps;
using Simulation.States;

namespace Simulation.Stepables;

/// <summary>
/// Applies its effects at the start of every interval. An execution counts when its interval is over.
/// </summary>
internal sealed class Repeater(
    int id,
    RepeaterParameters parameters,
    int team,
    int level,
    IPosition target,
    IPosition origin,
    IEffectModule[] effects)
    : TimedEffect(id, parameters.FxType, team, effects)
{
    private readonly bool infinite = parameters.Infinite;
    private readonly int interval = parameters.Interval[level - 1];
    private int currentInterval = parameters.Interval[level - 1];
    private int executions = parameters.Infinite ? 0 : parameters.Executions[level - 1];
    private int stepCount = -parameters.Delay;

    public override void Step()
    {
        if (ExecuteStep())
            effects.Apply(target, origin);
    }

    /// <summary>Counts a step and tells whether the effects are due in it.</summary>
    public bool ExecuteStep()
    {
        var isDue = stepCount == 0;
        stepCount++;
        if (stepCount >= currentInterval)
        {
            stepCount = 0;
            if (!infinite && --executions <= 0)
                Finished = true;
        }

        return isDue;
    }

    public void Stop() => Finished = true;

    public void SetSpeedMultiplier(int percent)
    {
        currentInterval = interval * 100 / percent;
        stepCount = Math.Min(stepCount, currentInterval);
    }

    public override FXStepState? GetFXStepState() => Describe(target.Position, origin, target);
}
