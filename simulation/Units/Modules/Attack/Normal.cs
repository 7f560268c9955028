/*
 * Counts one step on and leaves wind-up, hit and recovery to BaseStep.
 */
namespace Simulation.Units.Modules.Attack;

internal sealed class Normal : BaseAttack
{
    private readonly int preAttackTime;
    private readonly int interval;
    private readonly int soundStep;

    public Normal(Unit unit, NormalParameters parameters, Simulator simulator)
        : base(unit, parameters, simulator)
    {
        preAttackTime = parameters.PreAttackTime;
        interval = parameters.Interval;
        soundStep = parameters.SoundStep;
        SetTimes(preAttackTime, interval, soundStep);
    }

    public override UnitStates Step(int currentStep)
    {
        stepCount++;
        return BaseStep();
    }

    /// <summary>
    /// Scaled from the parameters, so percentages replace each other: interval 20 becomes 40 at 50
    /// percent and 20 again at 100.
    /// </summary>
    public override void SetSpeedMultiplier(int percent) => ChangeTimes(preAttackTime, interval, soundStep, percent);
}
