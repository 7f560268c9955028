/*
 * Keeps the effects and the end flag for its subclasses, which decide in Step when to apply the
 * effects and when to set Finished. Their GetFXStepState passes the present places to Describe,
 * which adds the rest. Since Finished is read at that moment, a state taken after the last Step
 * tells the end.
 */
using Simulation.Effects;
using Simulation.Maps;
using Simulation.States;
using Simulation.Utils;

namespace Simulation.Stepables;

/// <summary>What delayers, projectiles and the like share: effects to apply, and a way to be seen.</summary>
internal abstract class TimedEffect(int id, int fxType, int team, IEffectModule[] effects) : IStepable
{
    protected readonly IEffectModule[] effects = effects;

    public bool Finished { get; protected set; }

    public abstract void Step();

    public abstract FXStepState? GetFXStepState();

    /// <summary>Nothing for effects that are not drawn.</summary>
    protected FXStepState? Describe(
        Vector2i position,
        IPosition origin,
        IPosition target,
        Vector2i originPosition = default,
        Vector2i targetPosition = default)
    {
        if (fxType == 0)
            return null;

        // Only the first effect is asked for a radius: an area further back, or no effects, gives
        // 0.
        return new FXStepState
        {
            id = id,
            fxType = fxType,
            radius = effects.Length > 0 && effects[0] is Area area ? area.radius : 0,
            team = team,
            position = position,
            originPosition = originPosition,
            originId = origin.UnitId,
            targetPosition = targetPosition,
            targetId = target.UnitId,
            finished = Finished,
        };
    }
}
