using System.Collections.Immutable;
using Simulation.Messages;

namespace Simulation.States;

/// <summary>The whole battle after one step. Never changes, so any thread may read it.</summary>
/// <remarks>After the end of the battle only the step, the end itself and the inputs are told.</remarks>
public sealed record SimulationStepState(int step)
{
    /// <summary>The battle has ended, in this step or before.</summary>
    public bool finished { get; init; }

    /// <summary>Crowns by team.</summary>
    public ImmutableArray<int>? points { get; init; }

    /// <summary>The living units: team 0's, then team 1's, each the oldest first.</summary>
    public ImmutableArray<UnitStepState> units { get; init; } = [];

    public ImmutableArray<FXStepState> fxs { get; init; } = [];

    /// <summary>Ids of the units that died in this step, by damage or of age.</summary>
    public ImmutableArray<int> deadUnits { get; init; } = [];

    /// <summary>Ids of the units that an effect removed outright in this step.</summary>
    public ImmutableArray<int> destroyedUnits { get; init; } = [];

    /// <summary>The inputs accepted in this step, in the order given.</summary>
    public ImmutableArray<PlayerInput> validInputs { get; init; } = [];

    /// <summary>In the order of the configuration's players.</summary>
    public ImmutableArray<PlayerStepState>? playerStepState { get; init; }

    /// <summary>By team and zone: the zone still forbids placement.</summary>
    public ImmutableArray<ImmutableArray<bool>>? restrictedZone { get; init; }
}
