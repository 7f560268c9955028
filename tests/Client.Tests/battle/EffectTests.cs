using System.Numerics;
using Look;
using OrvClient.Battles;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.States;
using Simulation.Utils;

namespace Client.Tests.Battles;

/// <summary>Spells and shots look like what the simulation does.</summary>
public sealed class EffectTests : IDisposable
{
    private readonly BattleGround ground = new(static () => new SampleBattle());

    public EffectTests() => ground.Until(step: 2);

    public void Dispose() => ground.Dispose();

    [Fact]
    public void The_ground_thaws_with_those_who_stand_on_it()
    {
        Assert.True(CardData.TryGet((int)CardTypes.Freeze_Potion, out var card));
        var cold = card.EffectDefinition.DelayerParameters;
        var steps = cold.EffectDefinitions[0].AreaParameters.EffectDefinitions.First(static effect => effect.FreezeParameters != null).FreezeParameters.Duration[0];

        Assert.Equal((cold.Delay * Glide.StepSeconds, steps * Glide.StepSeconds), (Films.Chill.Seconds, Films.Freeze.Seconds));
    }

    [Fact]
    public void A_shot_leaves_its_origin_at_once_and_points_at_whoever_runs_away()
    {
        var animator = new ProjectileAnimator(Films.Arrow);
        var shot = new ProjectileMotor(animator);
        ground.Battle.Board.Add(shot);
        var state = new FXStepState { originId = -1, targetId = -1, originPosition = new(1000, 900), position = new(1080, 900), targetPosition = new(1100, 900) };
        shot.Init(state, ground.Battle.positionTransformer, isOwn: true);
        var start = animator.AnchoredPosition;

        shot.Step(state);
        ground.Host.Frames(3);
        Assert.Equal(0.4f, Vector2.Distance(start, animator.AnchoredPosition), 0.01f);
        foreach (var (position, target) in new[] { (1160, 1200), (1240, 1250), (1250, 1250) })
        {
            shot.Step(state with { position = new Vector2i(position, 900), targetPosition = new Vector2i(target, 900) });
            Assert.Equal(0, animator.Turn, 0.01f);
        }
    }

    [Theory]
    [InlineData(0.125f, 0)]
    [InlineData(0.13f, 1)]
    [InlineData(0.375f, 2)]
    [InlineData(0.625f, 2)]
    [InlineData(0.63f, 3)]
    [InlineData(1, 3)]
    public void A_film_that_doesn_t_loop_is_spread_over_the_way_of_a_shot(float share, int picture)
    {
        var shot = new ProjectileAnimator(new Film(8, Frames: 4, Seconds: 0.1f, static (_, _) => { }));
        ground.Battle.Board.Add(shot);
        shot.Init(800, 0, 0, default);
        shot.Step(default, default, 0, share, share);
        ground.Host.Seconds(0.5f);

        Assert.Equal((true, picture), (shot.IsAlive, shot.PictureIndex));
    }

    [Theory]
    [InlineData(FXHeightPosition.Default, FXDrawOrder.Back, null, 0.1f)]
    [InlineData(FXHeightPosition.Origin, FXDrawOrder.Default, true, 0)]
    [InlineData(FXHeightPosition.Destination, FXDrawOrder.Front, false, -0.1f)]
    public void A_picture_is_lifted_to_its_unit_and_an_area_stays_where_it_hits(FXHeightPosition height, FXDrawOrder order, bool? meetsCentralTower, float deeper)
    {
        var towers = ground.Battle.Board.Children.OfType<TowerMotor>().DistinctBy(static tower => tower.IsCentral).ToDictionary(static tower => tower.IsCentral);
        var state = new FXStepState { position = new(1000, 900), originId = towers[true].State.id, targetId = towers[false].State.id };
        var place = ground.Battle.positionTransformer.BoardToWorldPos(state.position);
        var lift = meetsCentralTower is { } isCentral ? towers[isCentral].PrefabData.hitHeight : 0;

        var film = Shown(new FXAnimatedMotor(Films.Poison) { heightPosition = height, drawOrder = order });
        var particles = Shown(new FXParticleMotor(PrankFilms.Pin) { heightPosition = height, drawOrder = order });
        var area = Shown(new FXSpellMotor(default) { heightPosition = height });
        var cloud = Shown(new FXAnimatedMotor(Films.Poison) { heightPosition = height, drawnRadius = 50 });

        Assert.Equal((lift, lift, 0, Math.Min(lift, 8)), (film.Lift, particles.Lift, area.Lift, cloud.Lift));
        Assert.All([film, particles, area], view => Assert.Equal(new Vector2(place.X, place.Y), view.AnchoredPosition));
        Assert.All([film, particles], view => Assert.Equal(place.Z + deeper, view.Depth, 0.005f));

        FXBase Shown<T>(T view) where T : FXBase, IFXMotor
        {
            ground.Battle.Board.Add(view);
            view.Init(state, ground.Battle.positionTransformer, isOwn: true);
            view.Step(state);
            return view;
        }
    }

    [Fact]
    public void What_has_no_film_for_its_end_fades()
    {
        var cloud = new FXAnimatedMotor(Films.Poison);
        ground.Battle.Board.Add(cloud);
        var state = new FXStepState { position = new(1000, 900) };
        cloud.Init(state, ground.Battle.positionTransformer, isOwn: true);
        cloud.Step(state with { finished = true });
        ground.Host.Seconds(cloud.endExtraDuration / 2);
        Assert.Equal(0.5f, cloud.Opacity, 0.1f);
        ground.Host.Seconds(cloud.endExtraDuration);
        Assert.False(cloud.IsAlive);
    }

    [Fact]
    public void What_rolls_backwards_for_the_other_side_ends_like_everything_else()
    {
        var pumpkin = new FXAnimatedMotor(Films.Pumpkin, Films.HitSpark) { runReverseOnEnemyTeam = true };
        ground.Battle.Board.Add(pumpkin);
        var state = new FXStepState { position = new(1000, 900) };
        pumpkin.Init(state, ground.Battle.positionTransformer, isOwn: false);
        Assert.True(pumpkin.IsReversed);

        pumpkin.Step(state with { finished = true });
        Assert.Equal((Films.HitSpark, false), (pumpkin.Film, pumpkin.IsReversed));
    }
}
