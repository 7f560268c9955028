using System.Collections.Immutable;
using Simulation.Maps;
using Simulation.Messages;
using Simulation.States;
using Simulation.Units;

namespace Simulation;

/// <summary>Gathers what a step has to tell, in lists that serve every step.</summary>
internal sealed class SnapshotBuilder
{
    private readonly ImmutableArray<UnitStepState>.Builder units = ImmutableArray.CreateBuilder<UnitStepState>();
    private readonly ImmutableArray<FXStepState>.Builder fxs = ImmutableArray.CreateBuilder<FXStepState>();
    private readonly ImmutableArray<int>.Builder deadUnits = ImmutableArray.CreateBuilder<int>();
    private readonly ImmutableArray<int>.Builder destroyedUnits = ImmutableArray.CreateBuilder<int>();
    private readonly ImmutableArray<PlayerInput>.Builder validInputs = ImmutableArray.CreateBuilder<PlayerInput>();

    public void Clear()
    {
        units.Clear();
        fxs.Clear();
        deadUnits.Clear();
        destroyedUnits.Clear();
        validInputs.Clear();
    }

    public void Add(PlayerInput input) => validInputs.Add(input);

    public void Add(Unit unit)
    {
        if (unit.State != UnitStates.Dead)
            units.Add(unit.GetStepState());
        else if (unit.Destroyed)
            destroyedUnits.Add(unit.Id);
        else
            deadUnits.Add(unit.Id);
    }

    public void Add(IStepable stepable)
    {
        if (stepable.GetFXStepState() is { } state)
            fxs.Add(state);
    }

    public SimulationStepState Build(
        int step,
        bool finished,
        ImmutableArray<int> points,
        ImmutableArray<PlayerStepState> players,
        MapRestrictedZone[][] zones) =>
        new(step)
        {
            finished = finished,
            points = points,
            units = units.ToImmutable(),
            fxs = fxs.ToImmutable(),
            deadUnits = deadUnits.ToImmutable(),
            destroyedUnits = destroyedUnits.ToImmutable(),
            validInputs = validInputs.ToImmutable(),
            playerStepState = players,
            restrictedZone = [.. zones.Select(team => ImmutableArray.CreateRange(team.Select(zone => zone.active)))],
        };

    /// <summary>After the end only inputs are left to tell.</summary>
    public SimulationStepState BuildAfterEnd(int step) =>
        new(step) { finished = true, validInputs = validInputs.ToImmutable() };
}
