using Simulation.Display;
using Simulation.Ids;
using Simulation.Units;
using Simulation.Units.Modules;

namespace Content.Battle;

/// <summary>A body on the board: a troop, a building or a tower.</summary>
internal sealed record Unit(UnitTypes Type)
{
    private static readonly AttackDefinition peaceful = new()
    {
        NormalParameters = new NormalParameters { Radius = 1, Interval = 10, PreAttackTime = 1 },
    };

    public required int Health { get; init; }

    /// <summary>Steps until it falls apart by itself; 0 = never.</summary>
    public int Life { get; init; }

    public required Body Body { get; init; }

    public int Sight { get; init; } = 550;

    /// <summary>Whom it doesn't attack.</summary>
    public UnitCategories Ignores { get; init; }

    /// <summary>A peaceful unit has none.</summary>
    public Attack? Attack { get; init; }

    public Effect? OnSpawn { get; init; }

    public Effect? WhenHit { get; init; }

    public Effect? OnDeath { get; init; }

    public Effect? WhileAlive { get; init; }

    public UnitData Build(Levels levels)
    {
        var unit = new UnitData
        {
            Type = (int)Type,
            Categories = (int)Body.Categories,
            StartingLevel = levels.Starting,
            MaxLevel = levels.Count,
            HpMax = { levels.Growing(Health) },
            StepsToLive = { levels.Steady(Life) },
            MovementDefinition = Body.Movement.Clone(),
            TargetingDefinition = new TargetingDefinition
            {
                // Walkers look for the bridges; flyers go straight, and buildings go nowhere.
                Type = Body.Categories.HasFlag(UnitCategories.Land)
                    ? TargetingDefinition.Types.TargetingModules.AllWithWaypoints
                    : TargetingDefinition.Types.TargetingModules.NoWaypoints,
                TargetingParameters = new TargetingParameters { Radius = Sight, Ignore = (int)(Ignores | UnitCategories.NoTarget) },
                ShowDisplayInfo = (long)(Attack == null ? DisplayInfoTypes.None : DisplayInfoTypes.Target),
            },
            AttackDefinition = Attack == null ? peaceful.Clone() : Attack(levels),
        };
        if (OnSpawn != null)
            unit.OnSpawn = OnSpawn(levels);
        if (WhenHit != null)
            unit.OnReceiveDamage = WhenHit(levels);
        if (OnDeath != null)
            unit.OnDeath = OnDeath(levels);
        if (WhileAlive != null)
            unit.WhileAlive = WhileAlive(levels);
        return unit;
    }
}
