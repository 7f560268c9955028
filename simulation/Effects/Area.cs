using Simulation.Maps;
using Simulation.Units;
using Simulation.Utils;

namespace Simulation.Effects;

/// <summary>Applies its effects to every fitting unit around a place.</summary>
internal sealed class Area : IEffectModule
{
    public readonly int radius;

    private readonly UnitCategories ignore;
    private readonly List<Unit>[] units;
    private readonly IEffectModule[] effects;

    // One stack for all areas: an effect of this one may apply another before this one has gone through its units.
    private readonly List<Unit> selection;

    // The ids of all units ever selected, when each is hit only once.
    private readonly HashSet<int>? selectedUnits;

    public Area(AreaParameters parameters, int team, int level, Simulator simulator)
        : this(
            parameters,
            team,
            level,
            simulator,
            EffectFactory.CreateEffects(parameters.EffectDefinitions, level, team, simulator),
            parameters.DontRepeatUnits)
    {
    }

    public Area(
        AreaParameters parameters, int team, int level, Simulator simulator, IEffectModule[] effects, bool dontRepeat)
    {
        radius = parameters.Radius[level - 1];
        ignore = (UnitCategories)parameters.Ignore;
        units = parameters.Target switch
        {
            AreaParameters.Types.Teams.Ally => [simulator.units[team]],
            AreaParameters.Types.Teams.Enemy => [simulator.units[1 - team]],
            AreaParameters.Types.Teams.All => simulator.units,
            _ => throw new NotImplementedException($"Target no implementado en Area: {parameters.Target}"),
        };
        this.effects = effects;
        selection = simulator.selection;
        selectedUnits = dontRepeat ? [] : null;
    }

    public bool HasMemory => selectedUnits != null || effects.HaveMemory();

    public IStepable? Apply(IPosition target, IPosition origin)
    {
        IStepable? last = null;
        var first = selection.Count;
        SelectUnits(target, selection);
        var end = selection.Count;
        for (var i = first; i < end; i++)
            last = effects.Apply(selection[i], target) ?? last;

        selection.RemoveRange(first, end - first);
        return last;
    }

    /// <summary>Adds the units in range to a list, whatever state they are in.</summary>
    public void SelectUnits(IPosition target, List<Unit> selected)
    {
        foreach (var team in units)
        {
            foreach (var unit in team)
            {
                if ((unit.Categories & ignore) != 0 || !PhysicsUtils.IsInRange(target.Position, radius, unit))
                    continue;
                if (selectedUnits == null || selectedUnits.Add(unit.Id))
                    selected.Add(unit);
            }
        }
    }
}
