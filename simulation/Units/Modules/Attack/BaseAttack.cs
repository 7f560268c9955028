using Simulation.Effects;
using Simulation.Utils;

namespace Simulation.Units.Modules.Attack;

/// <summary>
/// The cycle of every attack: wind-up, hit, recovery. Before the hit it can be broken off; after it
/// the unit sees the cycle through.
/// </summary>
internal abstract class BaseAttack(Unit unit, IAttackParameters parameters, Simulator simulator) : IAttackModule
{
    protected readonly Unit unit = unit;
    protected int stepCount;
    protected int currentPreAttackTime;

    private readonly int radius = parameters.Radius;
    private readonly IEffectModule[] effectsTarget =
        EffectFactory.CreateEffects(parameters.EffectDefinitionsTarget, unit.Level, unit.Team, simulator);
    private readonly IEffectModule[] effectsOrigin =
        EffectFactory.CreateEffects(parameters.EffectDefinitionsOrigin, unit.Level, unit.Team, simulator);

    private int currentSoundStep;

    public int Interval { get; private set; }

    public bool IsSoundStep => stepCount == currentSoundStep;

    public float PreAttackPercent =>
        stepCount > currentPreAttackTime ? -1 : (float)stepCount / currentPreAttackTime;

    public abstract UnitStates Step(int currentStep);

    public abstract void SetSpeedMultiplier(int percent);

    public bool IsInRange(ITargetable? target) =>
        target?.Unit is { } enemy && PhysicsUtils.IsInRange(unit.Position, radius, enemy);

    public virtual void Stun()
    {
        if (CanBreakOff())
            Reset();
    }

    public virtual UnitSubStates GetSubState() => UnitSubStates.Attacking;

    /// <summary>The cycle begins anew.</summary>
    protected void Reset() => stepCount = 0;

    protected UnitStates BaseStep()
    {
        if (IsInRange(unit.Target))
        {
            // The hit may change the times of its own cycle.
            if (stepCount == currentPreAttackTime)
                Attack();
            if (stepCount >= Interval)
                Reset();
            return UnitStates.Attacking;
        }

        if (!CanBreakOff())
            return UnitStates.Attacking;

        Reset();
        return UnitStates.Moving;
    }

    protected virtual void Attack() => Hit(effectsTarget, effectsOrigin);

    protected void Hit(IEffectModule[] onTarget, IEffectModule[] onUnit)
    {
        onTarget.Apply(unit.Target!, unit);
        onUnit.Apply(unit, unit);
    }

    protected void SetTimes(int preAttackTime, int interval, int soundStep)
    {
        currentPreAttackTime = preAttackTime;
        Interval = interval;
        currentSoundStep = soundStep;
    }

    protected void SetTimes(int preAttackTime, int interval, int soundStep, int percent) =>
        SetTimes(Math.Max(preAttackTime * 100 / percent, 1), interval * 100 / percent, soundStep * 100 / percent);

    /// <summary>
    /// As <see cref="SetTimes(int, int, int, int)"/>, and a wind-up that has lasted longer than the new
    /// one is over. It loses its hit: the count has passed it.
    /// </summary>
    protected void ChangeTimes(int preAttackTime, int interval, int soundStep, int percent)
    {
        var oldPreAttackTime = currentPreAttackTime;
        SetTimes(preAttackTime, interval, soundStep, percent);
        if (currentPreAttackTime < stepCount && stepCount <= oldPreAttackTime)
            stepCount = currentPreAttackTime;
    }

    private bool CanBreakOff() => stepCount <= currentPreAttackTime || stepCount >= Interval;
}
