namespace Simulation.Display;

/// <summary>
/// The kinds of stat row. A definition's <c>showDisplayInfo</c> is a set of them: the rows it shows.
/// Times are battle steps, distances board units.
/// </summary>
[Flags]
public enum DisplayInfoTypes : long
{
    None = 0,

    // Rows that hold other rows.
    UnitList = 1L << 0,
    UnitGroup = 1L << 1,
    OnSpawnGroup = 1L << 2,
    OnDeathGroup = 1L << 3,
    WhileAliveGroup = 1L << 4,
    OnReceiveDamageGroup = 1L << 5,
    ModuleAttackGroup = 1L << 6,
    NormalAttackGroup = 1L << 7,
    SpecialAttackGroup = 1L << 8,
    AcceleratingAttackGroup = 1L << 9,
    ChargeAttackGroup = 1L << 10,
    ModuleMovementGroup = 1L << 11,
    NormalMovementGroup = 1L << 12,
    ChargeMovementGroup = 1L << 13,
    ModuleTargetingGroup = 1L << 14,

    // Rows that hold a value.
    SpawnTime = 1L << 15,
    SpawnLevel = 1L << 16,
    SpawnCount = 1L << 17,
    Hp = 1L << 18,
    Chance = 1L << 19,
    AttackSpeedMultiplier = 1L << 20,
    AttackMinimumInterval = 1L << 21,
    MovementSpeed = 1L << 22,
    Target = 1L << 23,
    AttackRange = 1L << 24,
    AttackSpeed = 1L << 25,
    Radius = 1L << 26,
    Duration = 1L << 27,
    AreaDamage = 1L << 28,
    Damage = 1L << 29,
    DamagePerSecond = 1L << 30,
    DamageToTower = 1L << 31,
    FreezeDuration = 1L << 32,
    StunDuration = 1L << 33,
    FastDuration = 1L << 34,
    SlowDuration = 1L << 35,
    Heal = 1L << 36,
    HealToTower = 1L << 37,
    Shield = 1L << 38,
    ShieldToTower = 1L << 39,
    Force = 1L << 40,
    Cooldown = 1L << 41,
    Interval = 1L << 42,
    HealPerSecond = 1L << 43,
    DamagePerSecondToTower = 1L << 44,
    HealPerSecondToTower = 1L << 45,
    StepsToLive = 1L << 46,
    SlowModifier = 1L << 47,
    FastModifier = 1L << 48,
    DamageOverTime = 1L << 49,
    HealOverTime = 1L << 50,
    DamageOverTimeToTower = 1L << 51,
    HealOverTimeToTower = 1L << 52,
    Attraction = 1L << 53,
}
