using Client.Tests.UI;
using Microsoft.Extensions.Time.Testing;
using OrvClient.Battles;
using OrvClient.Services;
using OrvClient.UI;
using Simulation;
using Simulation.Messages;
using Simulation.States;

namespace Client.Tests.Battles;

/// <summary>The worker without its thread: the test decides when it works and what time it is.</summary>
public class SimulatorWorkerTests
{
    private const int TotalSteps = 2400;

    private readonly FakeTimeProvider time = new(new DateTimeOffset(2026, 5, 1, 12, 0, 0, TimeSpan.Zero));
    private readonly SampleBattle service;

    public SimulatorWorkerTests()
    {
        Given.Start();
        ServiceProvider.host = new(Given.Platform()) { Time = time };
        SampleGame.Start();
        service = new SampleBattle(firstStep: 2400);
    }

    private BattleConfig Config => service.BattleMessage.BattleConfig;

    [Theory]
    [InlineData(0, 1)]
    [InlineData(3, 1)]
    [InlineData(45, 1)]
    [InlineData(130, 1)]
    [InlineData(3, 100)]
    public void Late_inputs_lead_to_the_same_battle(int delay, int heldUp)
    {
        var inputs = service.BattleMessage.ReconnectionMessage.GetStepInputs();
        var simulator = new Simulator(Config);
        var expected = new List<SimulationStepState>();
        while (expected is [] or [.., { finished: false }])
            expected.Add(simulator.Step(inputs.GetValueOrDefault(simulator.CurrentStep + 1), generateState: true)!);

        var worker = Begin();
        var waiting = new List<BattleMessage>();
        for (var step = 0; step < expected.Count + delay + heldUp; step++)
        {
            if (inputs.TryGetValue(step - delay, out var late))
                waiting.Add(new() { Step = step - delay, PlayerInputs = { late } });
            if (step % heldUp == 0)
            {
                waiting.ForEach(worker.Receive);
                waiting.Clear();
            }

            Pass(worker);
        }

        // The pace has been adjusted by the lateness, so it may need some time to arrive.
        for (var i = 0; worker.Course.End == null && i < TotalSteps; i++)
            Pass(worker);
        Assert.Equal(expected.Select(Describe), Enumerable.Range(0, expected.Count).Select(step => Describe(worker.Course[step]!)));
        Assert.Equal((expected.Count - 1, simulator.TeamWin), (worker.Course.End!.Step, worker.Course.End.TeamWin));
    }

    [Fact]
    public void It_catches_up_with_the_time_that_the_scene_took_to_load()
    {
        time.Advance(TimeSpan.FromSeconds(3));
        var worker = Begin();

        // Without a rest while it is far behind.
        var passes = 1;
        while (worker.Pass() == TimeSpan.Zero)
            passes++;
        Assert.Equal(29, passes);
        Pass(worker);
        Pass(worker);
        Pass(worker);
        Assert.InRange(StepsOf(worker), 31, 34);
    }

    [Fact]
    public void A_pause_stops_it_and_speed_hurries_it()
    {
        var worker = Begin();
        Pass(worker, 20);
        var before = StepsOf(worker);
        Assert.InRange(before, 19, 21);

        worker.Clock.Speed = 0;
        Pass(worker, 50);
        Assert.Equal(before, StepsOf(worker));

        worker.Clock.Speed = 4;
        Pass(worker, 10);
        Assert.InRange(StepsOf(worker), before + 38, before + 42);
    }

    [Fact]
    public void Messages_that_were_held_up_together_delay_the_battle_once()
    {
        var worker = Begin();
        Pass(worker, 100);

        // All three seconds late.
        for (var step = 70; step < 80; step++)
            worker.Receive(new() { Step = step });
        Pass(worker, 40);
        Assert.InRange(StepsOf(worker), 108, 116);
    }

    [Fact]
    public void A_worker_that_was_held_up_doesn_t_run_ahead_afterwards()
    {
        var worker = Begin();
        Pass(worker, 100);
        for (var step = 0; step < 20; step++)
        {
            worker.Receive(new() { Step = 110 + step });
            time.Advance(TimeSpan.FromMilliseconds(100));
        }

        Pass(worker, 20);
        Assert.InRange(StepsOf(worker), 138, 141);
    }

    [Fact]
    public void Only_the_first_message_of_a_step_counts()
    {
        var worker = Begin();
        var player = Config.PlayerInfos[0];
        var card = new Simulator(Config).playersDictionary[player.PlayerId].cards.currentCards[0];
        BattleMessage Play(int x) => new()
        {
            Step = 60,
            PlayerInputs = { new PlayerInput { PlayerId = player.PlayerId, Value = card, Position = new Position { X = x, Y = 950 } } },
        };
        worker.Receive(Play(1050));
        worker.Receive(Play(450));
        Pass(worker, 90);

        Assert.Equal(1050, Assert.Single(worker.Course[60]!.validInputs).Position.X);
    }

    private static string Describe(SimulationStepState state) => string.Join('\n',
    [
        $"{state.step} {state.finished} {string.Join(' ', state.points!)} {string.Join(' ', state.deadUnits)} {state.validInputs.Length}",
        .. state.units, .. state.fxs, .. state.playerStepState!.Value.Select(player => $"{player.elixir} {string.Join(' ', player.cards.currentCards)}"),
    ]);

    private static int StepsOf(SimulatorWorker worker)
    {
        var steps = 0;
        while (worker.Course[steps] != null)
            steps++;
        return steps;
    }

    private SimulatorWorker Begin()
    {
        var worker = new SimulatorWorker(new Simulator(Config), service, time, TotalSteps, restartSteps: 0);
        worker.Begin();
        return worker;
    }

    private void Pass(SimulatorWorker worker, int steps = 1)
    {
        for (var i = 0; i < steps; i++)
        {
            time.Advance(TimeSpan.FromMilliseconds(100));
            for (var pass = 0; pass < 4; pass++)
                worker.Pass();
        }
    }
}
