using Look;
using Simulation.States;

namespace OrvClient.Battles;

/// <summary>How the board shows one timed effect. It ends by itself after its last step.</summary>
public interface IFXMotor
{
    /// <summary>As it was drawn last.</summary>
    FXStepState State { get; }

    /// <summary>All that it may show: baked before the battle.</summary>
    IEnumerable<Film> Shown { get; }

    /// <param name="isOwn">It belongs to the player at the bottom.</param>
    void Init(FXStepState state, PositionTransformer positionTransformer, bool isOwn);

    void Step(FXStepState state);

    /// <summary>Gone at once.</summary>
    void Destroy();
}
