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

    public static Effect Slow(int steps, DisplayInfoTypes told = DisplayInfoTypes.SlowDuration) => levels => new EffectDefinition
    {
        Type = EffectModules.Slow,
        SlowParameters = new SlowParameters { Duration = { levels.Steady(steps) } },
        ShowDisplayInfo = (long)told,
    };

    /// <summary>Left out of what players read about a card, because something else tells it already.</summary>
    public static Effect Untold(Effect effect) => levels =>
    {
        var definition = effect(levels);
        definition.ShowDisplayInfo = (long)DisplayInfoTypes.None;
        return definition;
    };

    public static Effect Fast(int steps) => levels => new EffectDefinition
    {
        Type = EffectModules.Fast,
        FastParameters = new FastParameters { Duration = { levels.Steady(steps) } },
        ShowDisplayInfo = (long)DisplayInfoTypes.FastModifier,
    };

    /// <summary>Swallows whole hits, however hard they are.</summary>
    public static Effect Shield(int hits) => levels => new EffectDefinition
    {
        Type = EffectModules.Shield,
        ShieldParameters = new ShieldParameters { Charges = { levels.Steady(hits) } },
        ShowDisplayInfo = (long)DisplayInfoTypes.Shield,
    };

    /// <summary>Removes the unit, whatever protects it.</summary>
    public static readonly Effect Vanish = _ => new EffectDefinition { Type = EffectModules.DestroyTarget };

    /// <summary>Towards where the effect comes from.</summary>
    public static Effect Pull(int force) => _ => new EffectDefinition
    {
        Type = EffectModules.Attraction,
        AttractionParameters = new AttractionParameters { Force = force },
        ShowDisplayInfo = (long)DisplayInfoTypes.Attraction,
    };

    /// <summary>Happens, and then not again during the pause. Not by chance, so that it is the same for both teams.</summary>
    public static Effect NotTooOften(int pause, params Effect[] inner) => levels => new EffectDefinition
    {
        Type = EffectModules.Proc,
        ProcParameters = new ProcParameters
        {
            ProcChance = { levels.Steady(100) },
            ProcCooldown = { levels.Steady(pause) },
            ProcEffectDefinitions = { inner.At(levels) },
        },
        ShowDisplayInfo = (long)(DisplayInfoTypes.Cooldown | DisplayInfoTypes.SpecialAttackGroup),
    };

    /// <summary>Begins a little beside its origin: ahead, and to the left.</summary>
    public static Effect Beside(int ahead, int left, params Effect[] inner) => levels => new EffectDefinition
    {
        Type = EffectModules.Relocate,
        RelocateParameters = new RelocateParameters
        {
            RelativeToDirection = true,
            Position = new Position { X = ahead, Y = left },
            EffectDefinitions = { inner.At(levels) },
        },
    };

    /// <summary>Runs from the attacker through its target and on.</summary>
    public static Effect Beam(FXTypes look, int speed, int steps, params Effect[] inner) => levels => new EffectDefinition
    {
        Type = EffectModules.Translate,
        TranslateParameters = new TranslateParameters
        {
            FxType = (int)look,
            UseTargetDiction = true,
            Speed = speed,
            Steps = steps,
            EffectDefinitions = { inner.At(levels) },
        },
    };

    /// <summary>Teleports the unit so far ahead, seen from its own side.</summary>
    public static Effect Blink(int ahead) => _ => new EffectDefinition
    {
        Type = EffectModules.Teleport,
        TeleportParameters = new TeleportParameters { Move = new Position { X = ahead } },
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
