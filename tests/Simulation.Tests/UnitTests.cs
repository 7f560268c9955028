using Simulation.Effects;
using Simulation.Utils;
using static Simulation.Tests.BattleContent;

namespace Simulation.Tests;

public class UnitTests
{
    private readonly Stage stage = new();

    [Fact]
    public void Spells_do_less_to_towers_and_nobody_gets_healthier_than_healthy()
    {
        stage.Step();
        var (tower, dummy) = (stage.Simulator.units[1][1], stage.Place(Dummy, 1, 1300, 900));
        var (whole, healthy) = (tower.CurrentHP, dummy.CurrentHP);
        foreach (var unit in new[] { tower, dummy })
            new Damage(new DamageParameters { Damage = { 100 }, TowerDamagePercent = 40 }, level: 1).Apply(unit, unit);
        Assert.Equal((whole - 40, healthy - 100), (tower.CurrentHP, dummy.CurrentHP));

        foreach (var unit in new[] { tower, dummy })
            new Heal(new HealParameters { Heal = { 150 }, TowerHealPercent = 20 }, level: 1).Apply(unit, unit);
        Assert.Equal((whole - 10, healthy), (tower.CurrentHP, dummy.CurrentHP));
    }

    [Fact]
    public void Ageing_costs_hit_points_whose_rest_a_hit_takes_along()
    {
        var mayfly = stage.Place(Mayfly, 0, 1300, 900);
        stage.Step(2);

        mayfly.ModifyHP(-10);

        Assert.Equal(956, mayfly.CurrentHP);
        Assert.Contains(mayfly.Id, stage.Step(29).deadUnits);
    }

    [Fact]
    public void Slows_extend_each_other_and_never_add_up()
    {
        var knight = stage.Place(Knight, 0, 1300, 900);
        stage.Step(5);
        Assert.Equal((100, 12), (stage.See(knight).speedMultiplier, stage.See(knight).attackInterval));

        knight.Slow(30);
        knight.Slow(20);
        stage.Step(10);
        knight.Slow(30);
        stage.Step(30);
        Assert.Equal((65, 18), (stage.See(knight).speedMultiplier, stage.See(knight).attackInterval));

        stage.Step();
        Assert.Equal((100, 12), (stage.See(knight).speedMultiplier, stage.See(knight).attackInterval));
    }

    [Theory]
    [InlineData(20, 29)]
    [InlineData(40, 40)]
    public void Only_a_longer_freeze_replaces_the_present_one(int next, int expected)
    {
        var knight = stage.Place(Knight, 0, 1300, 900);
        stage.Step(2);
        knight.Freeze(30);
        stage.Step();
        var position = knight.Position;

        knight.Freeze(next);
        stage.Step();

        Assert.Equal(expected, stage.See(knight).freezeSteps);
        Assert.Equal(position, knight.Position);
    }

    [Fact]
    public void A_shield_swallows_whole_hits()
    {
        var dummy = stage.Place(Dummy, 0, 1300, 900);
        dummy.Shield(2);
        dummy.Shield(1);
        stage.Step();

        dummy.ModifyHP(-900);
        dummy.ModifyHP(-1);
        stage.Step();
        Assert.Equal((1000, 0, false), (dummy.CurrentHP, stage.See(dummy).shieldCharges, stage.See(dummy).receivedDamage));

        dummy.ModifyHP(-1);
        stage.Step();
        Assert.Equal((999, true), (dummy.CurrentHP, stage.See(dummy).receivedDamage));
    }

    [Fact]
    public void Units_that_hurt_each_other_whenever_they_are_hurt_come_to_an_end()
    {
        var cacti = Enumerable.Range(0, 4).Select(i => stage.Place(Cactus, i % 2, 1300, 850 + 30 * i)).ToList();
        stage.Step();

        cacti[0].ModifyHP(-1);
        Assert.All(cacti, cactus => Assert.InRange(cactus.CurrentHP, 0, 999));

        // The next hit starts a chain of its own.
        var hp = cacti[3].CurrentHP;
        cacti[0].ModifyHP(-1);
        Assert.True(cacti[3].CurrentHP < hp);
    }

    [Fact]
    public void A_building_moves_to_the_nearest_free_cells()
    {
        stage.Place(Hut, 0, 1250, 930);
        var second = stage.Place(Hut, 0, 1250, 930);
        stage.Step();

        Assert.NotEqual(new Vector2i(1250, 930), second.Position);
        Assert.Equal(new Vector2i(50, 30), second.Position % 100);
    }

    [Fact]
    public void A_unit_without_any_target_stands_still()
    {
        // Without snapshots the battle goes on after the last tower.
        var knight = stage.Place(Knight, 0, 1300, 900);
        stage.Step();
        foreach (var tower in stage.Simulator.units[1])
            tower.Destroy();
        stage.Simulator.Step(null, generateState: false);
        var position = knight.Position;

        for (var i = 0; i < 5; i++)
            stage.Simulator.Step(null, generateState: false);

        Assert.Null(knight.Target);
        Assert.Equal(position, knight.Position);
    }

    [Fact]
    public void A_teleport_is_made_in_the_team_s_own_view_and_told_once()
    {
        var knight = stage.Place(Knight, 1, 1300, 900);
        stage.Step();
        var position = knight.Position;

        knight.Movement.Teleport(new Vector2i(0, 300));
        stage.Step();

        Assert.InRange(position.y - knight.Position.y, 290, 310);
        Assert.True(stage.See(knight).teleported);
        stage.Step();
        Assert.False(stage.See(knight).teleported);
    }

    [Theory]
    [InlineData(100)]
    [InlineData(1000)]
    public void A_push_is_as_strong_at_any_distance(int distance)
    {
        var knight = stage.Place(Knight, 0, 1300, 900);
        stage.Step();
        var push = new Effects.RadialForce(100);
        knight.Freeze(10);

        push.Apply(knight, new Maps.MapPosition(new Vector2i(1300, 900 - distance)));
        stage.Step();

        Assert.Equal(new Vector2i(1300, 1000), knight.Position);
    }

    [Fact]
    public void Units_make_room_for_each_other()
    {
        var knights = new[] { stage.Place(Knight, 0, 1300, 890), stage.Place(Knight, 0, 1300, 910) };
        var dragon = stage.Place(Dragon, 0, 1300, 900);
        foreach (var knight in knights)
            knight.Freeze(100);
        dragon.Freeze(100);

        stage.Step(40);

        Assert.InRange((knights[0].Position - knights[1].Position).Magnitude, 95, 110);
        Assert.Equal(new Vector2i(1300, 900), dragon.Position);
    }
}
