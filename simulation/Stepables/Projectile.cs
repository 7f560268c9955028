/*
 * Runs after the target's present place by one velocity per Step, and applies the effects in the
 * Step that finds less than that left to go.
 */
using Simulation.Effects;
using Simulation.Maps;
using Simulation.States;
using Simulation.Utils;

namespace Simulation.Stepables;

/// <summary>Follows its target and applies its effects on arrival.</summary>
internal sealed class Projectile(
    int id,
    ProjectileParameters parameters,
    int team,
    IPosition target,
    IPosition origin,
    Vector2i start,
    IEffectModule[] effects)
    : TimedEffect(id, parameters.FxType, team, effects)
{
    private readonly int velocity = parameters.Velocity;
    private readonly Vector2i start = start;
    private Vector2i position = start;

    public override void Step()
    {
        // A target that has died keeps its last position.
        var way = target.Position - position;
        var distance = PhysicsUtils.Length(way);
        // At a distance equal to the velocity the point reaches the target, but the effects wait
        // for the next step.
        if (distance >= velocity)
        {
            // Multiplied before dividing, to keep the fraction: way (30, 40), velocity 10 and
            // distance 50 give (6, 8).
            position += way * velocity / distance;
            return;
        }

        position = target.Position;
        effects.Apply(target, target);
        Finished = true;
    }

    public override FXStepState? GetFXStepState() => Describe(position, origin, target, start, target.Position);
}
