using System.Numerics;
using Look;
using OrvClient;
using OrvClient.Battles;
using Simulation.Units;
using Simulation.Utils;
using SkiaSharp;

namespace Client.Tests.Battles;

/// <summary>How the figures of units move.</summary>
public class FigureTests
{
    [Fact]
    public void A_slowed_blow_takes_as_long_as_its_round()
    {
        using var figure = new Figure();
        figure.Motor.ChangeAnimation(UnitSubStates.Attacking);
        figure.Motor.ChangeInterval(2);
        figure.Motor.Advance(1.1f);
        var half = figure.Picture();

        figure.Motor.Speed = 0.65f;
        figure.Motor.ChangeAnimation(UnitSubStates.Attacking);
        Assert.NotEqual(half, figure.Picture());
        figure.Motor.ChangeInterval(2);
        figure.Motor.Advance(1.1f);
        Assert.Equal(half, figure.Picture());
    }

    [Fact]
    public void A_walker_s_feet_go_on_from_where_they_are_when_the_pace_changes()
    {
        using var figure = new Figure();
        figure.Motor.ChangeAnimation(UnitSubStates.Moving);
        figure.Motor.ChangeInterval(0.6f);
        figure.Motor.Advance(9.2f);
        var before = figure.Picture();

        figure.Motor.ChangeInterval(0.64f);
        Assert.Equal(before, figure.Picture());
    }

    [Fact]
    public void A_frozen_walker_stays_in_the_middle_of_its_step()
    {
        using var ground = new BattleGround(static () => new SampleBattle(firstStep: 600));
        UnitMotor? Walker() => ground.Battle.Board.Children.OfType<UnitMotor>().FirstOrDefault(static unit => unit.State.state == UnitSubStates.Moving);
        ground.Until(() => Walker() != null);
        // Without new steps everybody arrives, and walks on the spot.
        ground.Host.Frames(20);

        var walker = Walker()!;
        var frozen = walker.State with { freezeSteps = 30 };
        walker.Step(frozen with { position = frozen.position + new Vector2i(20, 0) }, rotate: false);
        using var before = ground.Host.Picture();
        walker.Step(frozen, rotate: false);
        walker.Step(frozen, rotate: false);
        using var after = ground.Host.Picture();
        Assert.Equal(Pixels(before), Pixels(after));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    public void Whoever_is_hit_lights_up_also_in_ice(int freezeSteps)
    {
        using var ground = new BattleGround(static () => new SampleBattle(firstStep: 600));
        UnitMotor? Troop() => ground.Battle.Board.Children.OfType<UnitMotor>().FirstOrDefault();
        ground.Until(() => Troop() != null);
        ground.Host.Frames(60);

        var troop = Troop()!;
        var state = troop.State with { freezeSteps = freezeSteps, receivedDamage = false };
        troop.Step(state, rotate: false);
        using var before = ground.Host.Picture();
        troop.Step(state with { receivedDamage = true }, rotate: false);
        using var after = ground.Host.Picture();
        // The squeeze alone changes less.
        Assert.InRange(Light(after) - Light(before), 50_000, long.MaxValue);

        static long Light(SKImage image) => Pixels(image).Sum(static value => (long)value);
    }

    [Fact]
    public void Whoever_falls_has_faded_before_the_figure_is_gone()
    {
        using var ground = new BattleGround(static () => new SampleBattle(firstStep: 600));
        UnitMotor? Troop() => ground.Battle.Board.Children.OfType<UnitMotor>().FirstOrDefault();
        ground.Until(() => Troop() != null);

        var troop = Troop()!;
        _ = troop.DieAsync();
        Assert.Equal(1, troop.Opacity);
        while (troop.IsAlive)
            ground.Host.Frames();
        Assert.InRange(troop.Opacity, 0, 0.3f);
    }

    [Fact]
    public void Two_on_one_spot_are_both_seen()
    {
        using var ground = new BattleGround(static () => new SampleBattle(firstStep: 600));
        UnitMotor[] Walkers() =>
            [.. ground.Battle.Board.Children.OfType<UnitMotor>().Where(static unit => unit is { PrefabData.isFlyingUnit: false, Figure.Stays: false }).Take(2)];
        ground.Until(() => Walkers().Length == 2);
        // Without new steps everybody stays.
        ground.Host.Frames(120);

        var (one, other) = (Walkers()[0], Walkers()[1]);
        other.Step(other.State with { position = one.State.position }, rotate: false);
        ground.Host.Frames(30);
        Assert.InRange(Vector2.Distance(one.AnchoredPosition, other.AnchoredPosition), 0.5f, 1.5f);
    }

    [Theory]
    [InlineData(UnitSubStates.Spawning, true)]
    [InlineData(UnitSubStates.Moving, true)]
    [InlineData(UnitSubStates.Dead, false)]
    public void The_middle_tower_is_heard_when_it_wakes_up(UnitSubStates next, bool isHeard)
    {
        using var ground = new BattleGround(static () => new SampleBattle());
        ground.Until(step: 2);
        var tower = ground.Battle.Board.Children.OfType<TowerMotor>().First(static tower => tower.IsCentral);
        Assert.Equal(UnitSubStates.Inactive, tower.State.state);
        Singleton.Instance.SoundPlayer.MuteMusic();
        // Until all that was heard before has ended.
        ground.Host.Seconds(5);

        tower.Step(tower.State with { state = next }, rotate: false);
        var heard = new float[4096];
        ground.Host.Stage.Mixer.Mix(heard);
        Assert.Equal(isHeard, heard.Any(static sample => sample != 0));
    }

    private static byte[] Pixels(SKImage image)
    {
        using var pixels = image.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }

    private sealed class Figure : IDisposable
    {
        private readonly SpriteSheet sheet = new(Troops.Squire, scale: 1);
        private readonly TeamSheet team;

        public Figure()
        {
            team = new(sheet, SKColors.Blue);
            Motor = new(team, altitude: 0);
        }

        public AnimationMotor Motor { get; }

        public byte[] Picture()
        {
            using var surface = SKSurface.Create(new SKImageInfo(200, 200));
            using var paint = new SKPaint();
            surface.Canvas.Translate(100, 150);
            Motor.Draw(surface.Canvas, 0, paint);
            using var picture = surface.Snapshot();
            return Pixels(picture);
        }

        public void Dispose()
        {
            team.Dispose();
            sheet.Dispose();
        }
    }
}
