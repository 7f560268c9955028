using static Simulation.Tests.BattleContent;

namespace Simulation.Tests;

public class GarbageTests
{
    [Fact]
    public void Recomputing_a_fight_makes_no_garbage()
    {
        // Without the towers near: a shot is new, and new things need memory.
        var stage = new Stage();
        stage.Step();
        foreach (var tower in stage.Simulator.units.SelectMany(team => team).Where(unit => unit.Type == SideTower))
            tower.Destroy();
        for (var i = 0; i < 4; i++)
        {
            stage.Place(Knight, 0, 1300 + 50 * i, 850);
            stage.Place(Golem, 1, 1300 + 50 * i, 950);
        }

        stage.Step(20);
        // The runtime charges a thread for memory of its own now and then, but never three times running.
        Assert.Equal(0, Enumerable.Range(0, 3).Min(_ =>
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 20; i++)
                stage.Simulator.Step(null, generateState: false);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }));
        Assert.Contains(stage.Step().units, unit => unit.hpCurrent < unit.hpMax);
    }
}
