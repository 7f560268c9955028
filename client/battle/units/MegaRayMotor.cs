using Engine;
using Look;
using Simulation.States;

namespace OrvClient.Battles;

/// <summary>Somebody whose attack takes long to aim: a tone rises until the blow, and breaks off when it doesn't come.</summary>
public sealed class MegaRayMotor : UnitMotor
{
    private const float basePitch = 1;
    private const float pitchRange = 1;

    private SoundSource? preAttackAudioSource;

    public override void Step(UnitStepState unit, bool rotate)
    {
        base.Step(unit, rotate);
        if (unit.preAttack < 0 || unit.freezeSteps > 0 || unit.stunSteps > 0 || !Singleton.Instance.SoundPlayer.SoundEnabled)
        {
            preAttackAudioSource?.Stop();
            return;
        }

        preAttackAudioSource ??= new(Stage.Mixer, Stage.Mixer.Effects) { Clip = Noises.Glass, Loops = true };
        preAttackAudioSource.Pitch = basePitch + pitchRange * unit.preAttack;
        if (!preAttackAudioSource.IsPlaying)
            preAttackAudioSource.Play();
    }

    protected override void Update()
    {
        base.Update();
        if (preAttackAudioSource != null)
            preAttackAudioSource.IsMuted = Stage.TimeScale == 0;
    }

    protected override void Death()
    {
        preAttackAudioSource?.Stop();
        base.Death();
    }

    protected override void OnFinish(bool win)
    {
        preAttackAudioSource?.Stop();
        base.OnFinish(win);
    }

    protected override void Destroyed() => preAttackAudioSource?.Stop();
}
