using Simulation.States;

namespace Simulation;

/// <summary>Something that an effect set off and that acts in later steps.</summary>
internal interface IStepable
{
    bool Finished { get; }

    void Step();

    /// <summary>What there is to draw, if anything.</summary>
    FXStepState? GetFXStepState();
}
