using Engine;
using Look;
using Simulation.States;

namespace OrvClient.Battles;

/// <summary>Is only heard.</summary>
public sealed class FXPlaySound(Sound audioClip) : WorldNode, IFXMotor
{
    public FXStepState State { get; private set; } = null!;
    public IEnumerable<Film> Shown => [];

    public void Init(FXStepState state, PositionTransformer positionTransformer, bool isOwn) => BattleManagerBase.Instance.PlaySound(audioClip);

    public void Step(FXStepState state)
    {
        State = state;
        if (state.finished)
            Destroy();
    }
}
