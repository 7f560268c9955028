using Engine;
using Look;
using Simulation.States;

namespace OrvClient.Battles;

/// <summary>Several views of one effect. Each ends in its own time.</summary>
public sealed class FXTogether(params IFXMotor[] parts) : WorldNode, IFXMotor
{
    public FXStepState State { get; private set; } = null!;
    public IReadOnlyList<IFXMotor> Parts => parts;
    public IEnumerable<Film> Shown => parts.SelectMany(static part => part.Shown);

    public void Init(FXStepState state, PositionTransformer positionTransformer, bool isOwn)
    {
        foreach (var part in parts)
        {
            Parent!.Add((Node)part);
            part.Init(state, positionTransformer, isOwn);
        }
    }

    public void Step(FXStepState state)
    {
        State = state;
        foreach (var part in parts)
            part.Step(state);
        if (state.finished)
            Destroy();
    }

    /// <summary>Gone at once, with all that belongs to it.</summary>
    void IFXMotor.Destroy()
    {
        foreach (var part in parts)
            part.Destroy();
        Destroy();
    }
}
