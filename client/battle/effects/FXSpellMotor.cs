using Look;
using Simulation.States;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>A plain area, on the ground and exactly as large as the effect reaches, until it acts.</summary>
public sealed class FXSpellMotor(SKColor color) : FXBase, IFXMotor
{
    private PositionTransformer transformer = null!;
    private float radius;

    public FXStepState State { get; private set; } = null!;
    public IEnumerable<Film> Shown => [];

    public void Init(FXStepState state, PositionTransformer positionTransformer, bool isOwn)
    {
        transformer = positionTransformer;
        radius = state.radius * UnitMotorBase.Pixel / BattleManagerBase.boardDefinition.X;
    }

    public void Step(FXStepState state)
    {
        State = state;
        Ground = transformer.BoardToWorldPos(transformer.RotatePosition(state.position), 40);
        if (state.finished)
            Destroy();
    }

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        Paint.Style = SKPaintStyle.Fill;
        Paint.Color = color.WithAlpha(90);
        canvas.DrawCircle(0, 0, radius, Paint);
        Paint.Style = SKPaintStyle.Stroke;
        Paint.StrokeWidth = 4;
        Paint.Color = Brush.Mix(color, SKColors.White, 0.6f).WithAlpha(220);
        canvas.DrawCircle(0, 0, radius - 2, Paint);
    }
}
