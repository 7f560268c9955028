using Engine;
using Look;
using OrvClient.UI;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>The cells that a card takes.</summary>
public sealed class GhostSquareMotor : WorldNode
{
    private const float Rim = 10;

    private readonly float side;
    private readonly Texture square;
    private readonly SKPaint paint = new();

    /// <param name="cells">On each side.</param>
    public GhostSquareMotor(int cells, TeamColorPrefabData teamColor)
    {
        side = cells * UnitMotorBase.Pixel + Rim;
        Depth = 5000;
        square = Texture.Bake(side, side, canvas =>
        {
            canvas.Translate(side / 2, side / 2);
            Aims.Square(canvas, side - 4);
        }, Sprite.Scale, margin: 2);
        paint.ColorFilter = SKColorFilter.CreateBlendMode(Brush.Mix(SKColors.White, teamColor.customColor.rgbColor, 0.25f), SKBlendMode.Modulate);
    }

    protected override float Overhang => 200;

    protected override void Draw(SKCanvas canvas, float opacity) => square.Draw(canvas, new(-side / 2, -side / 2, side / 2, side / 2), paint);

    protected override void Free()
    {
        paint.Dispose();
        square.Dispose();
    }
}
