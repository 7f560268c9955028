using Engine;
using Look;
using Simulation.States;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>A plain area, exactly as large as the effect reaches, until it acts.</summary>
public sealed class FXSpellMotor(SKColor color) : WorldNode, IFXMotor
{
    private readonly SKPaint paint = new() { IsAntialias = true, StrokeWidth = 4 };
    private PositionTransformer transformer = null!;
    private float radius;

    public FXStepState State { get; private set; } = null!;
    public IEnumerable<Film> Shown => [];

    protected override float Overhang => 400;

    public void Init(FXStepState state, PositionTransformer positionTransformer, bool isOwn)
    {
        transformer = positionTransformer;
        Scale = new(1 / UnitMotorBase.Pixel);
        radius = state.radius * UnitMotorBase.Pixel / BattleManagerBase.boardDefinition.X;
    }

    public void Step(FXStepState state)
    {
        State = state;
        var place = transformer.BoardToWorldPos(transformer.RotatePosition(state.position), 40);
        (AnchoredPosition, Depth) = (new(place.X, place.Y), place.Z);
        if (state.finished)
            Destroy();
    }

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        paint.Style = SKPaintStyle.Fill;
        paint.Color = color.WithAlpha(90);
        canvas.DrawCircle(0, 0, radius, paint);
        paint.Style = SKPaintStyle.Stroke;
        paint.Color = Brush.Mix(color, SKColors.White, 0.6f).WithAlpha(220);
        canvas.DrawCircle(0, 0, radius - 2, paint);
    }

    protected override void Free() => paint.Dispose();
}
