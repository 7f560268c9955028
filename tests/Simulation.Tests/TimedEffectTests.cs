using Simulation.Effects;
using Simulation.Maps;
using Simulation.Stepables;
using Simulation.Utils;
using static Simulation.Tests.BattleContent;
using static Simulation.Tests.Definitions;

namespace Simulation.Tests;

public class TimedEffectTests
{
    private readonly MapPosition target = new(new Vector2i(250, 0));
    private readonly MapPosition origin = new(Vector2i.zero);
    private readonly Log log = new();

    [Fact]
    public void A_delayer_fires_once_after_its_delay() =>
        AssertFires(new Delayer(0, new DelayerParameters { Delay = 3 }, 0, target, origin, [log]), finishedIn: 4, 4);

    [Fact]
    public void A_repeater_fires_at_the_start_of_every_interval_and_ends_with_the_last()
    {
        var parameters = new RepeaterParameters { Interval = { 10 }, Executions = { 3 } };

        AssertFires(new Repeater(0, parameters, 0, 1, target, origin, [log]), finishedIn: 30, 1, 11, 21);
    }

    [Fact]
    public void A_projectile_arrives_when_less_than_a_step_is_left() =>
        AssertFires(
            new Projectile(0, new ProjectileParameters { Velocity = 100 }, 0, target, origin, origin.Position, [log]),
            finishedIn: 3,
            3);

    [Fact]
    public void A_moving_point_fires_where_it_starts_and_after_every_move()
    {
        var parameters = new TranslateParameters { Direction = At(0, 1), Speed = 50, Steps = 4 };

        AssertFires(new Translate(0, parameters, 1, target, origin, [log]), finishedIn: 5, 1, 2, 3, 4, 5);

        Assert.Equal([0, -50, -100, -150, -200], log.Places.Select(place => place.y));
    }

    [Fact]
    public void A_chain_jumps_on_to_others_and_never_back_to_its_first_target()
    {
        var stage = new Stage();
        var dummies = Enumerable.Range(0, 3).Select(i => stage.Place(Dummy, 1, 1100 + 120 * i, 900)).ToList();
        stage.Step();
        var parameters = new TargetJumpParameters
        {
            Area = new AreaParameters { Radius = { 100 }, Target = AreaParameters.Types.Teams.Enemy, DontRepeatUnits = true },
            Repeater = new RepeaterParameters { Interval = { 1 }, Executions = { 5 } },
        };

        var chain = new TargetJump(0, parameters, 0, 1, dummies[0], origin, [log], stage.Simulator);
        AssertFires(chain, finishedIn: 5, 1, 2, 3, 4, 5);

        Assert.Equal(new[] { 0, 1, 2, 1, 2 }.Select(i => dummies[i].Position), log.Places);
    }

    private void AssertFires(IStepable stepable, int finishedIn, params int[] expected)
    {
        var steps = new List<int>();
        for (var step = 1; !stepable.Finished; step++)
        {
            Assert.True(step <= finishedIn);
            var count = log.Places.Count;
            stepable.Step();
            if (log.Places.Count > count)
                steps.Add(step);
            Assert.Equal(step == finishedIn, stepable.Finished);
        }

        Assert.Equal(expected, steps);
    }

    private sealed class Log : IEffectModule
    {
        public List<Vector2i> Places { get; } = [];

        public IStepable? Apply(IPosition target, IPosition origin)
        {
            Places.Add(target.Position);
            return null;
        }
    }
}
