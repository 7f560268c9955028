using Simulation.Display;
using Simulation.Effects;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Units;
using static Simulation.Effects.AreaParameters.Types;
using static Simulation.Effects.EffectDefinition.Types;

namespace Content.Battle;

/// <summary>Something that happens on the board, at every level of whatever causes it.</summary>
internal delegate EffectDefinition Effect(Levels levels);

/// <summary>
/// The words in which cards and attacks are written. Distances are hundredths of a cell, times are steps,
/// and numbers that grow are those of the first level.
/// </summary>
internal static class Effects
{
    public static Effect Damage(int damage, int towerPercent = 100) => levels => new EffectDefinition
    {
        Type = EffectModules.Damage,
        DamageParameters = new DamageParameters { Damage = { levels.Growing(damage) }, TowerDamagePercent = towerPercent },
        ShowDisplayInfo = (long)(DisplayInfoTypes.Damage | DisplayInfoTypes.DamageToTower),
    };

    public static Effect Heal(int heal) => levels => new EffectDefinition
    {
        Type = EffectModules.Heal,
        HealParameters = new HealParameters { Heal = { levels.Growing(heal) }, TowerHealPercent = 0 },
        ShowDisplayInfo = (long)DisplayInfoTypes.Heal,
    };

    public static Effect Freeze(int steps) => levels => new EffectDefinition
    {
        Type = EffectModules.Freeze,
        FreezeParameters = new FreezeParameters { Duration = { levels.Steady(steps) } },
        ShowDisplayInfo = (long)DisplayInfoTypes.FreezeDuration,
    };

    public static Effect Stun(int steps) => levels => new EffectDefinition
    {
        Type = EffectModules.Stun,
        StunParameters = new StunParameters { Duration = { levels.Steady(steps) } },
        ShowDisplayInfo = (long)DisplayInfoTypes.StunDuration,
    };

    public static Effect Slow(int steps) => levels => new EffectDefinition
    {
        Type = EffectModules.Slow,
        SlowParameters = new SlowParameters { Duration = { levels.Steady(steps) } },
        ShowDisplayInfo = (long)DisplayInfoTypes.SlowModifier,
    };

    /// <summary>Left out of what players read about a card, because something else tells it already.</summary>
    public static Effect Untold(Effect effect) => levels =>
    {
        var definition = effect(levels);
        definition.ShowDisplayInfo = (long)DisplayInfoTypes.None;
        return definition;
    };

    /// <summary>Away from where the effect comes from.</summary>
    public static Effect Push(int force) => _ => new EffectDefinition
    {
        Type = EffectModules.RadialForce,
        ForceParameters = new ForceParameters { Force = force },
    };

    /// <summary>Happens to every enemy around.</summary>
    public static Effect Area(int radius, params Effect[] inner) => Area(radius, Teams.Enemy, 0, inner);

    public static Effect Area(int radius, Teams target, UnitCategories ignore, params Effect[] inner) => levels => new EffectDefinition
    {
        Type = EffectModules.Area,
        AreaParameters = AreaParameters(levels, radius, target, ignore, inner),
        ShowDisplayInfo = (long)DisplayInfoTypes.Radius,
    };

    /// <summary>As an area, but nobody is hit twice by the same moving or repeating thing.</summary>
    public static Effect AreaOnce(int radius, UnitCategories ignore, params Effect[] inner) => levels =>
    {
        var area = Area(radius, Teams.Enemy, ignore, inner)(levels);
        area.AreaParameters.DontRepeatUnits = true;
        return area;
    };

    public static Effect Projectile(FXTypes look, int speed, int from, params Effect[] inner) => levels => new EffectDefinition
    {
        Type = EffectModules.Projectile,
        ProjectileParameters = new ProjectileParameters
        {
            FxType = (int)look,
            Velocity = speed,
            InitialDistance = from,
            EffectDefinitions = { inner.At(levels) },
        },
    };

    public static Effect Delayer(FXTypes look, int delay, params Effect[] inner) => levels => new EffectDefinition
    {
        Type = EffectModules.Delayer,
        DelayerParameters = new DelayerParameters { FxType = (int)look, Delay = delay, EffectDefinitions = { inner.At(levels) } },
    };

    public static Effect Repeater(FXTypes look, int times, int every, params Effect[] inner) => levels => new EffectDefinition
    {
        Type = EffectModules.Repeater,
        RepeaterParameters = RepeaterParameters(levels, look, times, every, inner),
        ShowDisplayInfo = (long)(DisplayInfoTypes.Duration | DisplayInfoTypes.DamageOverTime | DisplayInfoTypes.DamageOverTimeToTower),
    };

    /// <summary>What a unit does again and again as long as it lives.</summary>
    public static Effect Always(int every, int delay, params Effect[] inner) => levels => new EffectDefinition
    {
        Type = EffectModules.Repeater,
        RepeaterParameters = new RepeaterParameters
        {
            Infinite = true,
            Executions = { levels.Steady(1) },
            Interval = { levels.Steady(every) },
            Delay = delay,
            EffectDefinitions = { inner.At(levels) },
        },
        ShowDisplayInfo = (long)(DisplayInfoTypes.Interval | DisplayInfoTypes.HealPerSecond),
    };

    /// <summary>Runs ahead from where it is played and acts at every step of its way.</summary>
    public static Effect Roll(FXTypes look, int speed, int steps, params Effect[] inner) => levels => new EffectDefinition
    {
        Type = EffectModules.Translate,
        TranslateParameters = new TranslateParameters
        {
            FxType = (int)look,
            Direction = new Position { X = 1 },
            Speed = speed,
            Steps = steps,
            EffectDefinitions = { inner.At(levels) },
        },
    };

    /// <summary>Leaps from enemy to enemy, never back to the one it has just left.</summary>
    public static Effect Chain(FXTypes look, int hits, int every, int reach, params Effect[] inner) => levels => new EffectDefinition
    {
        Type = EffectModules.TargetJump,
        TargetJumpParameters = new TargetJumpParameters
        {
            Area = AreaParameters(levels, reach, Teams.Enemy, 0, []),
            Repeater = RepeaterParameters(levels, look, hits, every, []),
            Type = TargetJumpParameters.Types.SelectorType.Closer,
            EffectDefinitions = { inner.At(levels) },
        },
    };

    /// <summary>Puts units on the board, each at its place around the point of play.</summary>
    public static Effect Spawn(UnitTypes unit, int spawnTime, params (int X, int Y)[] places) => levels => new EffectDefinition
    {
        Type = EffectModules.Spawner,
        SpawnerParameters = new SpawnerParameters
        {
            Count = places.Length,
            SpawnTime = spawnTime,
            Units =
            {
                new SpawnUnits
                {
                    Type = (int)unit,
                    Levels = { levels.Own },
                    SpawnCount = places.Length,
                    UnitParameters = { places.Select(place => new SpawnUnitParameters { Position = new Position { X = place.X, Y = place.Y } }) },
                    ShowDisplayInfo = (long)(DisplayInfoTypes.Hp | DisplayInfoTypes.StepsToLive
                        | DisplayInfoTypes.SpawnCount | DisplayInfoTypes.SpawnLevel
                        | DisplayInfoTypes.ModuleMovementGroup | DisplayInfoTypes.ModuleTargetingGroup | DisplayInfoTypes.ModuleAttackGroup
                        | DisplayInfoTypes.OnDeathGroup | DisplayInfoTypes.WhileAliveGroup | DisplayInfoTypes.OnSpawnGroup),
                },
            },
        },
        ShowDisplayInfo = (long)(DisplayInfoTypes.UnitList | DisplayInfoTypes.UnitGroup),
    };

    public static IEnumerable<EffectDefinition> At(this IEnumerable<Effect> effects, Levels levels) => effects.Select(effect => effect(levels));

    private static AreaParameters AreaParameters(Levels levels, int radius, Teams target, UnitCategories ignore, Effect[] inner) => new()
    {
        Radius = { levels.Steady(radius) },
        Target = target,
        Ignore = (int)ignore,
        EffectDefinitions = { inner.At(levels) },
    };

    private static RepeaterParameters RepeaterParameters(Levels levels, FXTypes look, int times, int every, Effect[] inner) => new()
    {
        FxType = (int)look,
        Executions = { levels.Steady(times) },
        Interval = { levels.Steady(every) },
        EffectDefinitions = { inner.At(levels) },
    };
}
