using System.Numerics;
using Engine;
using OrvClient.Battles;
using Simulation.Ids;
using Simulation.States;
using Simulation.Units;
using SkiaSharp;

namespace Client.Tests.Battles;

/// <summary>The developers' lines lie where the simulation measures.</summary>
public sealed class DrawTests
{
    private readonly DebugLines shown = new();

    [Fact]
    public void An_ellipse_is_turned_as_it_is_told_and_stays_for_its_time()
    {
        using var host = new TestHost(shown);
        Draw.Ellipse(new(10, 0, 0), forward: Vector3.UnitZ, up: Vector3.UnitX, radiusX: 1, radiusY: 2, segments: 4, SKColors.Red, duration: 1);
        Draw.Ellipse(default, 1, 2, 4, SKColors.Blue);
        Assert.Equal([new(10, -1), new(8, 0), new(10, 1), new(12, 0)], Ends(SKColors.Red));
        Assert.Equal([new(1, 0), new(0, -2), new(-1, 0), new(0, 2)], Ends(SKColors.Blue));

        host.Seconds(0.9f);
        Assert.Equal((4, 0), (Ends(SKColors.Red).Length, Ends(SKColors.Blue).Length));
        host.Seconds(0.2f);
        Assert.Empty(shown.Lines);
    }

    [Theory]
    [InlineData(0, -6.5f, -3.25f, 1)]
    [InlineData(1, 6.5f, 7.75f, -1)]
    public void A_unit_s_direction_and_path_turn_with_the_board(int team, float cellX, float cellY, float ahead)
    {
        using var ground = new BattleGround(() => new SampleBattle(team: team));
        ground.Battle.Board.Add(shown);
        Assert.True(UnitData.TryGet((int)UnitTypes.Footman, out var unit));
        var state = new UnitStepState { Direction = new(10, 0), stepStateDebug = new(new(target: new(10, 2), nextCell: default, hasNextCell: false)) };

        Draw.Unit(unit, state, ground.Battle.positionTransformer, default, default, team);
        Draw.UnitPath(state, ground.Battle.positionTransformer);

        Assert.Equal(new Vector2(0, ahead), Ends(SKColors.Lime)[^1]);
        Assert.All(Ends(SKColors.Red), end => Assert.Equal(unit.AttackDefinition.Radius / 100f, end.Length(), 0.01f));
        Assert.Equal(10, Ends(SKColors.Cyan).Count(end => Math.Abs(Vector2.Distance(new(cellX, cellY), end) - 0.3f) < 0.02f));
        Assert.Empty(Ends(SKColors.Magenta));
    }

    private Vector2[] Ends(SKColor color) =>
        [.. shown.Lines.Where(line => line.Color == color).Select(static line => new Vector2(MathF.Round(line.To.X, 2), MathF.Round(line.To.Y, 2)))];
}
