using Engine;
using Look;
using Simulation.States;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>Small things that fly out from a place, dyed in the colour of their side.</summary>
public sealed class FXParticleMotor(Film particle) : FXBase, IFXMotor
{
    private readonly IReadOnlyList<Texture> pictures = Reels.Of(particle);
    private float time;
    private float reach;
    private float end = float.MaxValue;

    public FXStepState State { get; private set; } = null!;
    public IEnumerable<Film> Shown => [particle];

    public int count { get; init; } = 10;

    /// <summary>Seconds that each flies.</summary>
    public float duration { get; init; } = 0.5f;

    /// <summary>The part of the way, which is as long as the effect's radius, that lies behind it when it appears.</summary>
    public float begin { get; init; } = 0.3f;

    /// <summary>How high it flies in the middle of its way, in units of the view.</summary>
    public float rise { get; init; }

    /// <summary>Its upper end looks where it flies.</summary>
    public bool pointsAhead { get; init; }

    /// <summary>One after the other, as long as the effect lasts.</summary>
    public bool repeats { get; init; }

    public Sound? audioStart { get; init; }
    public Sound? audioFinish { get; init; }

    protected override float Overhang => 250;

    public void Init(FXStepState state, PositionTransformer positionTransformer, bool isOwn)
    {
        var battle = BattleManagerBase.Instance;
        var raised = GetHeightOrderVector(state, positionTransformer);
        Ground = positionTransformer.BoardToWorldPos(positionTransformer.RotatePosition(state.position), raised.Z - 0.002f);
        Lift += raised.Y * UnitMotorBase.Pixel;
        reach = state.radius * UnitMotorBase.Pixel / BattleManagerBase.boardDefinition.X;
        Paint.ColorFilter = TeamPaint.Filter((isOwn ? battle.teamColor0 : battle.teamColor1).customColor.rgbColor);
        battle.PlaySound(audioStart);
    }

    public void Step(FXStepState state)
    {
        State = state;
        if (!state.finished || end < float.MaxValue)
            return;
        end = time;
        BattleManagerBase.Instance.PlaySound(audioFinish);
    }

    protected override void Update()
    {
        time += Stage.Delta;
        if (time > (repeats ? Math.Max(end, 0) : 0) + duration && end < float.MaxValue)
            Destroy();
    }

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        for (var i = 0; i < count; i++)
        {
            var (round, part) = Age(i);
            if (round < 0)
                continue;

            // The golden section spreads them evenly without order.
            var turn = (repeats ? i * 0.618f + round * 0.27f : (float)i / count) * MathF.Tau;
            var way = reach * (begin + (1 - begin) * (1 - (1 - part) * (1 - part)));
            var (sin, cos) = MathF.SinCos(turn);
            var size = Math.Min(1, Math.Min(part * 8 + 0.4f, (1 - part) * 4)) * (i % 2 == 0 ? 1 : 0.84f);
            canvas.Save();
            canvas.Translate(cos * way, sin * way - Lift - rise * 4 * part * (1 - part));
            if (pointsAhead)
                canvas.RotateRadians(turn + MathF.PI / 2);
            canvas.Scale(size);
            var half = particle.Size / 2;
            pictures[i % pictures.Count].Draw(canvas, new(-half, -half, half, half), Paint);
            canvas.Restore();
        }
    }

    /// <summary>Which flight it is on, -1 for none, and how much of it is done.</summary>
    private (int Round, float Part) Age(int number)
    {
        var age = time / duration - (repeats ? (float)number / count : 0);
        var round = (int)MathF.Floor(age);
        var begins = time - (age - round) * duration;
        return round < 0 || begins > end || round > 0 && !repeats ? (-1, 0) : (round, age - round);
    }
}
