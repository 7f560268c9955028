using Simulation.Utils;

namespace Simulation.Units;

/// <summary>
/// Slow, fast, frozen, stunned, shielded. Effects ask for it; it begins with the next status step and
/// never adds up: the longer or stronger one holds.
/// </summary>
internal sealed partial class Unit
{
    private int speedMultiplier = 100;
    private int slowStepsToApply;
    private int slowStepsRemaining;
    private int fastStepsToApply;
    private int fastStepsRemaining;
    private int freezeStepsToApply;
    private int freezeStepsRemaining;
    private bool stun;
    private int stunStepsToApply;
    private int stunStepsRemaining;
    private int shieldToApply;
    private int shieldCharges;

    public void Slow(int steps)
    {
        if (State != UnitStates.Inactive)
            slowStepsToApply = Math.Max(slowStepsToApply, steps);
    }

    public void Fast(int steps)
    {
        if (State != UnitStates.Inactive)
            fastStepsToApply = Math.Max(fastStepsToApply, steps);
    }

    public void Freeze(int steps)
    {
        if (State != UnitStates.Inactive && freezeStepsRemaining < steps && freezeStepsToApply < steps)
            freezeStepsToApply = steps;
    }

    public void Stun(int steps)
    {
        if (State is UnitStates.Inactive or UnitStates.Dead)
            return;

        stun = true;
        stunStepsToApply = Math.Max(stunStepsToApply, steps);
    }

    public void Shield(int charges) => shieldToApply = Math.Max(shieldToApply, charges);

    public void StatusStep()
    {
        StepSpeed(ref slowStepsToApply, ref slowStepsRemaining, Const.SLOW_MODIFIER);
        StepSpeed(ref fastStepsToApply, ref fastStepsRemaining, Const.FAST_MODIFIER);
        StepFreeze();
        StepStun();

        shieldCharges = Math.Max(shieldCharges, shieldToApply);
        shieldToApply = 0;
    }

    private void StepSpeed(ref int toApply, ref int remaining, int modifier)
    {
        if (toApply > 0)
        {
            if (remaining == 0)
                ChangeSpeedMultiplier(modifier);
            remaining = Math.Max(remaining, toApply);
            toApply = 0;
        }
        else if (remaining > 0 && --remaining == 0)
        {
            ChangeSpeedMultiplier(-modifier);
        }
    }

    private void StepFreeze()
    {
        if (freezeStepsToApply > 0)
        {
            freezeStepsRemaining = freezeStepsToApply;
            freezeStepsToApply = 0;
        }
        else if (freezeStepsRemaining > 0)
        {
            freezeStepsRemaining--;
        }
    }

    private void StepStun()
    {
        if (stun)
        {
            // Spawning ends early too.
            State = UnitStates.Moving;
            Attack.Stun();
            stunStepsRemaining = Math.Max(stunStepsRemaining, stunStepsToApply);
            stunStepsToApply = 0;
            stun = false;
        }
        else if (stunStepsRemaining > 0)
        {
            stunStepsRemaining--;
        }
    }

    private void ChangeSpeedMultiplier(int delta)
    {
        speedMultiplier += delta;
        Movement.SetSpeedMultiplier(speedMultiplier);
        Attack.SetSpeedMultiplier(speedMultiplier);
        whileAlive?.SetSpeedMultiplier(speedMultiplier);
    }
}
