/*
 * Applies its effects to the given target, then looks around the last target for another unit and
 * goes on from there. The repeater has no effects of its own and is only the clock: it tells when
 * a jump is due and when the chain has run out. The area has none either and only finds the
 * candidates, from which SelectNext takes the best. The chain also ends when no candidate is left.
 */
using Simulation.Effects;
using Simulation.Maps;
using Simulation.States;
using Simulation.Units;
using Simulation.Utils;

namespace Simulation.Stepables;

/// <summary>A chain that hits its target, then jumps from unit to unit.</summary>
internal sealed class TargetJump : TimedEffect
{
    private readonly Simulator simulator;
    private readonly Repeater repeater;
    private readonly Area area;
    private readonly TargetJumpParameters.Types.SelectorType selector;

    // The chain never comes back to it. It may come back to every later target.
    private readonly Unit? firstUnit;

    private IPosition target;
    private IPosition origin;
    private IPosition? lastTarget;
    private IStepable? lastLaunched;
    private bool stepAppliedEffects;

    public TargetJump(
        int id,
        TargetJumpParameters parameters,
        int team,
        int level,
        IPosition target,
        IPosition origin,
        IEffectModule[] effects,
        Simulator simulator)
        : base(id, parameters.Repeater.FxType, team, effects)
    {
        this.simulator = simulator;
        this.target = target;
        this.origin = origin;
        repeater = new Repeater(id, parameters.Repeater, team, level, target, origin, []);
        area = new Area(parameters.Area, team, level, simulator, [], dontRepeat: false);
        selector = parameters.Type;
        // Null switches the exclusion off, since no candidate equals it. The area itself is told
        // not to keep track of repeats.
        firstUnit = parameters.Area.DontRepeatUnits ? target.Unit : null;
    }

    public override void Step()
    {
        stepAppliedEffects = false;

        // The next jump waits until the projectile of the last one has arrived.
        if (lastLaunched is { Finished: false })
            return;

        // Not reached while something launched is still under way, so its flight does not count
        // towards the interval.
        var isDue = repeater.ExecuteStep();
        // Copied before the effects are applied: with an interval of 1 the last execution is due
        // and over in the same step, and must still hit.
        Finished = repeater.Finished;
        if (!isDue)
            return;

        // Null only before the first hit, which goes to the target from the constructor.
        if (lastTarget != null)
        {
            origin = lastTarget;
            if (SelectNext(lastTarget) is not { } next)
            {
                Stop();
                return;
            }

            target = next;
        }

        // When nothing is launched the old value stays. It is null or finished by now, so it holds
        // nothing up.
        lastLaunched = effects.Apply(target, origin) ?? lastLaunched;
        stepAppliedEffects = true;
        lastTarget = target;
    }

    public void Stop()
    {
        // Step copies Finished from the repeater, so the repeater has to end too, or another Step
        // would take the end back.
        repeater.Stop();
        Finished = true;
    }

    public override FXStepState? GetFXStepState() =>
        stepAppliedEffects || Finished
            ? Describe(target.Position, origin, target, origin.Position)
            : null;

    private Unit? SelectNext(IPosition last)
    {
        Unit? best = null;
        var candidates = simulator.selection;
        // The list is shared and may already hold entries. Those from here on belong to this call,
        // which removes them again before it returns.
        var first = candidates.Count;
        area.SelectUnits(last, candidates);
        for (var i = first; i < candidates.Count; i++)
        {
            var candidate = candidates[i];
            if (candidate == last.Unit || candidate == firstUnit)
                continue;
            if (best == null || IsBetter(candidate, best))
                best = candidate;
        }

        candidates.RemoveRange(first, candidates.Count - first);
        return best;
    }

    // Of equally good candidates the older unit is chosen.
    private bool IsBetter(Unit candidate, Unit best)
    {
        // Positive when the candidate is better: for Closer, a best at 25 and a candidate at 9
        // give 16. An unknown selector keeps the first candidate.
        var difference = selector switch
        {
            TargetJumpParameters.Types.SelectorType.Closer => DistanceSquared(best) - DistanceSquared(candidate),
            TargetJumpParameters.Types.SelectorType.Farther => DistanceSquared(candidate) - DistanceSquared(best),
            TargetJumpParameters.Types.SelectorType.MostCurrentHealth => candidate.CurrentHP - best.CurrentHP,
            TargetJumpParameters.Types.SelectorType.LeastCurrentHealth => best.CurrentHP - candidate.CurrentHP,
            _ => -1,
        };
        return difference > 0 || (difference == 0 && candidate.Id < best.Id);
    }

    /// <summary>
    /// During the selection the target is still the one last hit; Step replaces it only afterwards.
    /// </summary>
    private int DistanceSquared(Unit unit) => Vector2i.DistanceSquared(unit.Position, target.Position);
}
