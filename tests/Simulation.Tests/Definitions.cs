/*
 * Builds unit, movement, attack and effect definitions in one expression each, so that test
 * content stays readable. Effects nest: Around, Shot and Repeat take further effects as arguments,
 * and Hit, Slow, Stun, Freeze and Push are the leaves. Values that are stored per level pass
 * through Each, which writes one entry for each of the levels. Every call returns new objects, so
 * callers may change the result to set what a helper leaves out.
 */
using Simulation.Effects;
using Simulation.Maps;
using Simulation.Messages;
using Simulation.Units;
using Simulation.Units.Modules;
using static Simulation.Effects.EffectDefinition.Types;

namespace Simulation.Tests;

/// <summary>Short ways to write down units and effects that are the same at every level.</summary>
internal static class Definitions
{
    /// <summary>
    /// The length of each list with one value per level; lists of different lengths would not line
    /// up.
    /// </summary>
    public const int Levels = 3;

    /// <summary>
    /// Only the hit points grow, by a tenth of the base for each level: 700 gives 700, 770 and 840.
    /// Multiplying before the integer division keeps small bases from losing the whole increase.
    /// Every troop gets a targeting radius of 600.
    /// </summary>
    public static UnitData Troop(UnitCategories categories, int hp, MovementDefinition movement, AttackDefinition attack) => new()
    {
        Categories = (int)categories,
        HpMax = { Enumerable.Range(0, Levels).Select(level => hp + hp * level / 10) },
        StepsToLive = { Each(0) },
        MovementDefinition = movement,
        TargetingDefinition = new TargetingDefinition { TargetingParameters = new TargetingParameters { Radius = 600 } },
        AttackDefinition = attack,
    };

    public static MovementDefinition Walks(int velocity, int radius) =>
        Moves(MovementDefinition.Types.MovementModules.Land, CollisionShape.Circle, velocity, radius);

    public static MovementDefinition Flies(int velocity, int radius) =>
        Moves(MovementDefinition.Types.MovementModules.Air, CollisionShape.Circle, velocity, radius);

    /// <summary>
    /// Buildings use the same parameters as walkers, with a square shape and a velocity of 1.
    /// </summary>
    public static MovementDefinition Stands(int radius) =>
        Moves(MovementDefinition.Types.MovementModules.Building, CollisionShape.Square, 1, radius);

    /// <summary>
    /// The radius doubles as the weight, so larger units are heavier as well.
    /// </summary>
    public static MovementDefinition Moves(
        MovementDefinition.Types.MovementModules type, CollisionShape shape, int velocity, int radius) => new()
        {
            Type = type,
            MovementParameters = new MovementParameters { CollisionShape = shape, Velocity = velocity, Weight = radius, Radius = radius },
        };

    /// <summary>
    /// Type is not set and keeps its protobuf default. The sound falls on the end of the wind-up.
    /// Without effects the attack runs but does nothing.
    /// </summary>
    public static AttackDefinition Attacks(int interval, int preAttackTime, int radius, params EffectDefinition[] effects) => new()
    {
        NormalParameters = new NormalParameters
        {
            Interval = interval,
            PreAttackTime = preAttackTime,
            Radius = radius,
            SoundStep = preAttackTime,
            EffectDefinitionsTarget = { effects },
        },
    };

    /// <summary>
    /// Towers take half: a hit of 60 costs them 30.
    /// </summary>
    public static EffectDefinition Hit(int damage) => new()
    {
        Type = EffectModules.Damage,
        DamageParameters = new DamageParameters { Damage = { Each(damage) }, TowerDamagePercent = 50 },
    };

    public static EffectDefinition Slow(int steps) =>
        new() { Type = EffectModules.Slow, SlowParameters = new SlowParameters { Duration = { Each(steps) } } };

    public static EffectDefinition Stun(int steps) =>
        new() { Type = EffectModules.Stun, StunParameters = new StunParameters { Duration = { Each(steps) } } };

    public static EffectDefinition Freeze(int steps) =>
        new() { Type = EffectModules.Freeze, FreezeParameters = new FreezeParameters { Duration = { Each(steps) } } };

    public static EffectDefinition Push(int force) =>
        new() { Type = EffectModules.RadialForce, ForceParameters = new ForceParameters { Force = force } };

    /// <summary>
    /// Ignore and DontRepeatUnits stay at their defaults; callers set them on AreaParameters.
    /// </summary>
    public static EffectDefinition Around(int radius, AreaParameters.Types.Teams target, params EffectDefinition[] effects) => new()
    {
        Type = EffectModules.Area,
        AreaParameters = new AreaParameters { Radius = { Each(radius) }, Target = target, EffectDefinitions = { effects } },
    };

    public static EffectDefinition Shot(int velocity, params EffectDefinition[] effects) => new()
    {
        Type = EffectModules.Projectile,
        ProjectileParameters = new ProjectileParameters
        {
            FxType = 3, Velocity = velocity, InitialDistance = 50, SnapAngles = 9, EffectDefinitions = { effects },
        },
    };

    public static EffectDefinition Repeat(int executions, int interval, int delay, params EffectDefinition[] effects) => new()
    {
        Type = EffectModules.Repeater,
        RepeaterParameters = new RepeaterParameters
        {
            FxType = 10,
            Executions = { Each(executions) },
            Interval = { Each(interval) },
            Delay = delay,
            EffectDefinitions = { effects },
        },
    };

    /// <summary>
    /// Spawns one unit per offset. Levels holds 1, 2 and 3 rather than one repeated value, so the
    /// units rise with the level of the effect. The integer division lets units appear in groups of
    /// three: offsets 0 to 2 have no delay, 3 to 5 a delay of one.
    /// </summary>
    public static EffectDefinition Spawn(int unit, params (int X, int Y)[] offsets) => new()
    {
        Type = EffectModules.Spawner,
        SpawnerParameters = new SpawnerParameters
        {
            SpawnTime = 10,
            Units =
            {
                new SpawnUnits
                {
                    Type = unit,
                    Levels = { Enumerable.Range(1, Levels) },
                    UnitParameters =
                    {
                        offsets.Select((offset, i) => new SpawnUnitParameters { Position = At(offset.X, offset.Y), Delay = i / 3 }),
                    },
                },
            },
        },
    };

    public static IntRange Range(int min, int max) => new() { Min = min, Max = max };

    public static int[] Each(int value) => [.. Enumerable.Repeat(value, Levels)];

    /// <summary>
    /// Creates a new position each time, which lets the map builder mirror one tower without moving
    /// another.
    /// </summary>
    public static Position At(int x, int y) => new() { X = x, Y = y };

    /// <summary>
    /// The corners are taken as given, so left and bottom must be the smaller values.
    /// </summary>
    public static Rectangle Area(int left, int bottom, int right, int top) => new() { Min = At(left, bottom), Max = At(right, top) };
}
