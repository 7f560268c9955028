/*
 * Checks the timing and the target rules of the attack modules on a small stage, with units whose
 * numbers come from BattleContent. Each test places units within or near attack range, steps the
 * battle and compares states and hit points with the configured intervals and damage. The stage is
 * new for each test, because xUnit creates an instance of the class per test.
 */
using Simulation.Units;
using static Simulation.Tests.BattleContent;

namespace Simulation.Tests;

public class AttackTests
{
    private readonly Stage stage = new();

    [Fact]
    public void An_accelerating_attack_hits_faster_until_its_target_changes()
    {
        var ray = stage.Place(Ray, 0, 1400, 950);
        var first = stage.Place(Dummy, 1, 1400, 850);

        // The first hit comes after the wind-up of 8. The interval of 20 then halves down to its
        // minimum of 5: 8 + 20 = 28, + 10 = 38, + 5 = 43, 48, 53.
        Assert.Equal([8, 28, 38, 43, 48, 53], AttackingStepsWithHits(ray, first, 55));

        Assert.Equal(5, stage.See(ray).attackInterval);
        var second = stage.Place(Dummy, 1, 1400, 850);
        // The second dummy already stands there, so the ray has a target to change to.
        first.Destroy();
        while (second.CurrentHP == 1000)
            stage.Step();
        Assert.Equal(20, stage.See(ray).attackInterval);
    }

    [Fact]
    public void A_stun_during_the_wind_up_costs_the_hit()
    {
        var knight = stage.Place(Knight, 0, 1400, 950);
        var dummy = stage.Place(Dummy, 1, 1400, 850);
        stage.Step(5);
        Assert.Equal(UnitSubStates.Attacking, stage.See(knight).state);

        knight.Stun(10);
        stage.Step(12);
        Assert.Equal(1000, dummy.CurrentHP);

        stage.Step(10);
        // One hit of 80 leaves 920; a second one would need another interval of 12.
        Assert.Equal(920, dummy.CurrentHP);
    }

    [Fact]
    public void A_charge_ends_in_a_hit_without_wind_up()
    {
        var ram = stage.Place(Ram, 0, 1250, 700);
        var hut = stage.Place(Hut, 1, 1250, 1150);
        while (stage.Step(inputs: []).units.Length > 0 && stage.See(ram).state != UnitSubStates.Attacking)
            Assert.Equal(600, stage.See(hut).hpMax);
        // Taken when the attack state first shows, before the step that lands the blow.
        var hp = hut.CurrentHP;

        stage.Step();

        Assert.InRange(hp - hut.CurrentHP, 220, 225);
        stage.Step(3);
        // The upper bound rules out the normal hit of 90 on top of the charge's 220.
        Assert.InRange(hp - hut.CurrentHP, 220, 235);
    }

    [Fact]
    public void A_charge_whose_last_enemy_falls_comes_to_nothing()
    {
        // Without snapshots the battle goes on after the last tower.
        var ram = stage.Place(Ram, 0, 1250, 700);
        stage.Place(Hut, 1, 1250, 1150);
        stage.Step(30);
        foreach (var enemy in stage.Simulator.units[1])
            enemy.Destroy();

        stage.Simulator.Step(null, generateState: false);
        Assert.Equal(UnitStates.Attacking, ram.State);

        stage.Simulator.Step(null, generateState: false);
        Assert.Equal((UnitStates.Moving, null), (ram.State, ram.Target));
    }

    [Fact]
    public void A_special_attack_spares_the_categories_it_ignores()
    {
        // The side tower at (2499, 400) is within the mages' range of 450, and the special attack
        // ignores towers. Six mages make it unlikely that it fails to show by chance alone.
        var mages = Enumerable.Range(0, 6).Select(i => stage.Place(Mage, 0, 2100, 200 + 20 * i)).ToList();
        var states = new HashSet<UnitSubStates>();
        for (var i = 0; i < 60; i++)
        {
            stage.Step();
            states.UnionWith(stage.State.units.Where(unit => unit.type == Mage).Select(unit => unit.state));
        }

        Assert.Contains(UnitSubStates.Attacking, states);
        Assert.DoesNotContain(UnitSubStates.SpecialProc, states);
    }

    private List<int> AttackingStepsWithHits(Unit attacker, Unit target, int steps)
    {
        var hits = new List<int>();
        // Starts at -1 so that the first step seen in the attacking state counts as 0.
        var attackingSteps = -1;
        while (attackingSteps < steps)
        {
            stage.Step();
            if (stage.See(attacker).state == UnitSubStates.Attacking)
                attackingSteps++;
            if (stage.See(target).receivedDamage)
                hits.Add(attackingSteps);
        }

        return hits;
    }
}
