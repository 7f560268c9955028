/*
 * Keeps its own set of base times, which shrink with each further hit on the same target and
 * return to the parameters on a new target or a stun. The unit's speed multiplier is not part of
 * them: SetSpeedMultiplier puts it on top, so both kinds of change can come in any order.
 */
namespace Simulation.Units.Modules.Attack;

/// <summary>Gets faster with every hit on the same target.</summary>
internal sealed class Accelerating : BaseAttack
{
    private readonly AcceleratingParameters parameters;

    // At the present pace, before slow-downs and speed-ups.
    private int basePreAttackTime;
    private int baseInterval;
    private int baseSoundStep;
    private int currentSpeedMultiplier = 100;
    private ITargetable? lastTarget;

    public Accelerating(Unit unit, AcceleratingParameters parameters, Simulator simulator)
        : base(unit, parameters, simulator)
    {
        this.parameters = parameters;
        // Sets the first times, so it has to follow the assignment of the parameters.
        ResetAccelerating();
    }

    public override UnitStates Step(int currentStep)
    {
        stepCount++;
        return BaseStep();
    }

    public override void SetSpeedMultiplier(int percent)
    {
        currentSpeedMultiplier = percent;
        ChangeTimes(basePreAttackTime, baseInterval, baseSoundStep, percent);
    }

    public override void Stun()
    {
        base.Stun();
        // Also in the recovery, where the base class lets the cycle run on. The last target is
        // kept, so the next hit on it speeds up again.
        ResetAccelerating();
    }

    protected override void Attack()
    {
        base.Attack();
        if (lastTarget == unit.Target)
            Accelerate();
        else
            ResetAccelerating();
        lastTarget = unit.Target;
    }

    private void Accelerate()
    {
        var speedMultiplier = parameters.SpeedMultiplier;
        // With a multiplier of 125, an interval of 20 goes to 16, then 12, and stops at the
        // minimum. Slow-downs and speed-ups come after this limit.
        baseInterval = Math.Max(baseInterval * 100 / speedMultiplier, parameters.MinInterval);
        basePreAttackTime = Math.Max(basePreAttackTime * 100 / speedMultiplier, 1);
        baseSoundStep = baseSoundStep * 100 / speedMultiplier;
        SetSpeedMultiplier(currentSpeedMultiplier);
    }

    private void ResetAccelerating()
    {
        basePreAttackTime = parameters.PreAttackTime;
        baseInterval = parameters.Interval;
        baseSoundStep = parameters.SoundStep;
        SetSpeedMultiplier(currentSpeedMultiplier);
    }
}
