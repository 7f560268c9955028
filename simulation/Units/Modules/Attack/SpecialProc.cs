/*
 * Decides at the start of each cycle whether the attack is special, and the choice then governs
 * its times, effects and sub-state until the next cycle starts. A special attack needs a cooldown
 * that is over, a target unit outside the ignored categories and a lucky draw. The cooldown
 * follows the battle's step number, the cycle its own count.
 */
using Simulation.Effects;

namespace Simulation.Units.Modules.Attack;

/// <summary>Now and then, by chance, turns a whole attack into a special one.</summary>
internal sealed class SpecialProc : BaseAttack
{
    private readonly SpecialProcParameters parameters;
    private readonly IEffectModule[] specialEffects;
    private readonly IEffectModule[] specialEffectsOrigin;
    private readonly BattleRandom random;

    private int currentSpeedMultiplier = 100;
    private int currentCooldown;
    private int lastStep;
    private bool isSpecial;

    public SpecialProc(Unit unit, SpecialProcParameters parameters, Simulator simulator)
        : base(unit, parameters, simulator)
    {
        this.parameters = parameters;
        specialEffects = EffectFactory.CreateEffects(
            parameters.SpecialEffectDefinitionsTarget, unit.Level, unit.Team, simulator);
        specialEffectsOrigin = EffectFactory.CreateEffects(
            parameters.SpecialEffectDefinitionsOrigin, unit.Level, unit.Team, simulator);
        // The factor keeps the coordinates apart: (3, 2) gives 2003 and (2, 3) gives 3002 before
        // the step is mixed in.
        random = new BattleRandom(simulator.CurrentStep ^ (unit.Position.x + unit.Position.y * 1000));
        SetSpeedMultiplier(currentSpeedMultiplier);
    }

    public override UnitStates Step(int currentStep)
    {
        // Runs in battle steps, also those that the unit spent walking.
        if (currentCooldown > 0)
            currentCooldown -= lastStep == 0 ? 1 : currentStep - lastStep;
        // The next call takes the difference off the cooldown: 7 between steps 40 and 47. Before
        // the first call it is 0, and one step is taken off.
        lastStep = currentStep;

        // A count of 0 means a new cycle, be it after a full one, a break-off or a stun. The
        // choice must come before BaseStep, which compares with the times it sets.
        if (stepCount++ == 0)
            SelectSpecialOrNormal();
        return BaseStep();
    }

    public override void SetSpeedMultiplier(int percent)
    {
        currentSpeedMultiplier = percent;
        if (isSpecial)
            SetTimes(parameters.SpecialPreAttackTime, parameters.SpecialInterval, parameters.SpecialSoundStep, percent);
        else
            SetTimes(parameters.PreAttackTime, parameters.Interval, parameters.SoundStep, percent);
    }

    public override UnitSubStates GetSubState() => isSpecial ? UnitSubStates.SpecialProc : UnitSubStates.Attacking;

    protected override void Attack()
    {
        if (isSpecial)
            Hit(specialEffects, specialEffectsOrigin);
        else
            base.Attack();
    }

    private void SelectSpecialOrNormal()
    {
        isSpecial = false;
        if (currentCooldown < 1
            && unit.Target?.Unit is { } enemy
            && (enemy.Categories & (UnitCategories)parameters.SpecialIgnore) == 0)
        {
            isSpecial = random.Next(0, 100) < parameters.ProcChance;
            // Runs from the choice and not from the hit, so a special attack that is broken off
            // has used it up.
            currentCooldown = isSpecial ? parameters.Cooldown : 0;
        }

        SetSpeedMultiplier(currentSpeedMultiplier);
    }
}
