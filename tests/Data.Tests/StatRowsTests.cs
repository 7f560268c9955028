/*
 * Checks the rows of numbers shown for effects and units. Rows asks an effect for its display info
 * at a level, and Text flattens the answer: a plain row prints as type(value, next level's value),
 * a group as type[...] around its children. Which rows appear depends on the ShowDisplayInfo flags
 * of the effects and modules involved. Spawned units are looked up by type in static UnitData,
 * which has to be loaded first.
 */
using Google.Protobuf;
using Simulation.Display;
using Simulation.Effects;
using Simulation.Units;
using Simulation.Units.Modules;
using static Simulation.Effects.EffectDefinition.Types;

namespace Data.Tests;

public class StatRowsTests
{
    /// <summary>
    /// All 64 bits are set, so every display flag is on.
    /// </summary>
    private const long Everything = -1;

    [Fact]
    public void A_projectile_lists_what_it_does_on_arrival()
    {
        // The tower value is 40 percent of each level's damage: 40 of 100 and 44 of 110.
        var damage = Damage([100, 110], towerPercent: 40, DisplayInfoTypes.Damage | DisplayInfoTypes.DamageToTower);
        var area = new EffectDefinition
        {
            Type = EffectModules.Area,
            ShowDisplayInfo = (long)DisplayInfoTypes.Radius,
            AreaParameters = new AreaParameters { Radius = { 250, 300 }, EffectDefinitions = { damage } },
        };
        var projectile = new EffectDefinition
        {
            Type = EffectModules.Projectile,
            ProjectileParameters = new ProjectileParameters { EffectDefinitions = { area } },
        };

        // The projectile sets no flags itself, yet its nested effects still list theirs. Inside an
        // area the damage is labelled AreaDamage; on its own it is Damage.
        Assert.Equal("Radius(250, 300) AreaDamage(100, 110) DamageToTower(40, 44)", Rows(projectile, level: 1));
        // Level 2 is the last in the arrays, so the next value repeats the current one.
        Assert.Equal("Radius(300, 300) AreaDamage(110, 110) DamageToTower(44, 44)", Rows(projectile, level: 2));
        Assert.Equal("Damage(100, 110) DamageToTower(40, 44)", Rows(damage, level: 1));
    }

    /// <summary>
    /// Three executions at interval 10 last 30 steps and deal 3 * 50 = 150; ten steps make a
    /// second, hence 50 per second. An infinite repeater has no end, so Duration and DamageOverTime
    /// drop out and the total counts a single execution.
    /// </summary>
    [Theory]
    [InlineData(false, "Duration(30, 30) Interval(10, 10) Damage(50, 50) DamageOverTime(150, 150) DamagePerSecond(50, 50)", 150)]
    [InlineData(true, "Interval(10, 10) Damage(50, 50) DamagePerSecond(50, 50)", 50)]
    public void A_repeater_sums_up_its_executions(bool infinite, string expected, int total)
    {
        var repeater = new EffectDefinition
        {
            Type = EffectModules.Repeater,
            ShowDisplayInfo = Everything,
            RepeaterParameters = new RepeaterParameters
            {
                Interval = { 10 },
                Executions = { 3 },
                Infinite = infinite,
                EffectDefinitions = { Damage([50], towerPercent: 100) },
            },
        };
        // GetInfo writes its sum into this object, so it can be read only after the rows are
        // built.
        var totals = new DamageAndHealPerSecondsParameters();

        Assert.Equal(expected, Rows(repeater, level: 1, totals));
        Assert.Equal(total, totals.totalDamage);
    }

    /// <summary>
    /// An interval of 0 gives a rate of 0 instead of a division error, and no row when both
    /// intervals are 0. At 12 steps, 120 damage is exactly 100 per second, yet 99 is expected: the
    /// rounding on the way is pinned, so reordering the arithmetic can change the rows.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "")]
    [InlineData(10, 0, "DamagePerSecond(120, 0) HealPerSecond(7, 0) HealPerSecondToTower(3, 0)")]
    [InlineData(12, 12, "DamagePerSecond(99, 99) HealPerSecond(5, 5) HealPerSecondToTower(2, 2)")]
    public void Rates_survive_an_interval_of_0(int interval, int intervalNext, string expected)
    {
        var infos = new List<DisplayInfo>();
        var totals = new DamageAndHealPerSecondsParameters
        {
            totalDamage = 120,
            totalDamageNext = 120,
            totalHeal = 7,
            totalHealNext = 7,
            totalHealToTower = 3,
            totalHealNextToTower = 3,
        };

        DisplayInfoUtils.AddDamageAndHealPerSecond(infos, (DisplayInfoTypes)Everything, totals, interval, intervalNext, 0, 0);

        Assert.Equal(expected, Text(infos));
    }

    [Fact]
    public void A_spawner_lists_its_units_and_theirs_but_goes_no_deeper()
    {
        // Levels holds stored numbers: with StartingLevel 3, stored 1 and 2 show as SpawnLevel 3
        // and 4, while Hp picks 80 and 90 by the stored ones.
        var spawner = new EffectDefinition
        {
            Type = EffectModules.Spawner,
            ShowDisplayInfo = Everything,
            SpawnerParameters = new SpawnerParameters
            {
                Units = { new SpawnUnits { Type = 9, Levels = { 1, 2 }, SpawnCount = 4, ShowDisplayInfo = Everything } },
            },
        };
        // This unit spawns its own type on death. The loop closes only through the number 9, so
        // the objects stay finite and can be serialized, but the rows need a depth limit: the
        // second unit's OnDeathGroup is empty.
        var skeleton = new UnitData
        {
            Type = 9,
            StartingLevel = 3,
            HpMax = { 80, 90 },
            StepsToLive = { 0, 0 },
            MovementDefinition = new MovementDefinition
            {
                ShowDisplayInfo = Everything,
                MovementParameters = new MovementParameters { Velocity = 0 },
            },
            TargetingDefinition = new TargetingDefinition { TargetingParameters = new TargetingParameters() },
            AttackDefinition = new AttackDefinition
            {
                ShowDisplayInfo = Everything,
                NormalParameters = new NormalParameters
                {
                    Interval = 12,
                    Radius = 60,
                    EffectDefinitionsTarget = { Damage([120, 120], towerPercent: 100) },
                },
            },
            OnDeath = spawner,
        };
        UnitData.Load(new UnitCollection { Data = { [9] = skeleton } }.ToByteArray());

        // Zero Velocity and StepsToLive give no rows, while groups without rows still appear as
        // empty brackets.
        const string Unit =
            "SpawnCount(4, 4) SpawnLevel(3, 4) Hp(80, 90) ModuleMovementGroup[NormalMovementGroup[]] ModuleTargetingGroup[] "
            + "ModuleAttackGroup[NormalAttackGroup[AttackRange(60, 60) AttackSpeed(12, 12) Damage(120, 120) DamagePerSecond(99, 99)]] ";
        Assert.Equal(
            $"UnitList[UnitGroup[{Unit}OnDeathGroup[UnitList[UnitGroup[{Unit}OnDeathGroup[]]]]]]",
            Rows(spawner, level: 1));
    }

    /// <summary>
    /// A towerPercent of 100 gives no DamageToTower row even with all flags on, since towers then
    /// take the full damage.
    /// </summary>
    private static EffectDefinition Damage(
        int[] damage, int towerPercent, DisplayInfoTypes show = (DisplayInfoTypes)Everything) => new()
    {
        Type = EffectModules.Damage,
        ShowDisplayInfo = (long)show,
        DamageParameters = new DamageParameters { Damage = { damage }, TowerDamagePercent = towerPercent },
    };

    private static string Rows(EffectDefinition effect, int level, DamageAndHealPerSecondsParameters? totals = null) =>
        Text(effect.GetIDisplayInfo()!.GetInfo(
            level, (DisplayInfoTypes)effect.ShowDisplayInfo, spawnDeep: 0, inArea: false, totals));

    /// <summary>
    /// A null list marks a plain row; an empty one is a group without children and prints as [].
    /// </summary>
    private static string Text(List<DisplayInfo> infos) =>
        string.Join(' ', infos.Select(info => info.infos is null
            ? $"{info.type}({info.value}, {info.valueNext})"
            : $"{info.type}[{Text(info.infos)}]"));
}
