/*
 * Shares the unit's charge movement and asks it in each Step whether the unit is charging. If it
 * is and there is a target, the charging effects hit without a wind-up, the charge ends and the
 * normal cycle starts from zero. In every other case the step is counted and left to BaseStep.
 */
using Simulation.Effects;
using Simulation.Units.Modules.Movement;

namespace Simulation.Units.Modules.Attack;

/// <summary>Hits at once when the unit arrives charging, and attacks normally from then on.</summary>
internal sealed class ChargeAttack : BaseAttack
{
    private readonly Charge movement;
    private readonly int preAttackTime;
    private readonly int interval;
    private readonly int soundStep;
    private readonly IEffectModule[] chargingEffectsTarget;
    private readonly IEffectModule[] chargingEffectsOrigin;

    public ChargeAttack(Unit unit, Charge movement, ChargeAttackParameters parameters, Simulator simulator)
        : base(unit, parameters, simulator)
    {
        this.movement = movement;
        preAttackTime = parameters.PreAttackTime;
        interval = parameters.Interval;
        soundStep = parameters.SoundStep;
        chargingEffectsTarget = EffectFactory.CreateEffects(
            parameters.ChargingEffectDefinitionsTarget, unit.Level, unit.Team, simulator);
        chargingEffectsOrigin = EffectFactory.CreateEffects(
            parameters.ChargingEffectDefinitionsOrigin, unit.Level, unit.Team, simulator);
        SetTimes(preAttackTime, interval, soundStep);
    }

    public override UnitStates Step(int currentStep)
    {
        // The enemy it ran at may have been the last.
        if (!movement.isCharging || unit.Target == null)
        {
            stepCount++;
            return BaseStep();
        }

        Hit(chargingEffectsTarget, chargingEffectsOrigin);
        // Without this the next step would hit with the charging effects again.
        movement.StopCharging();
        // The first normal hit then takes a full wind-up: with 5, it comes in the fifth step from
        // here if the target stays in range.
        Reset();
        return UnitStates.Attacking;
    }

    public override void SetSpeedMultiplier(int percent) => ChangeTimes(preAttackTime, interval, soundStep, percent);

    public override void Stun()
    {
        base.Stun();
        // The charge is lost even when the base class does not break off the cycle.
        movement.StopCharging();
    }
}
