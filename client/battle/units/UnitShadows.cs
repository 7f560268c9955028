using Engine;
using Look;
using OrvClient.UI;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>
/// The shadows under all units, in one drawing. A ring in them tells in the thickest crowd whose troops they are.
/// </summary>
public sealed class UnitShadows : WorldNode
{
    private const float Radius = 24;
    private const float PartWidth = 72;
    private const float PartHeight = 48;

    private readonly IReadOnlyDictionary<int, IUnitMotor> units;
    private readonly AtlasRun run;

    public UnitShadows(IReadOnlyDictionary<int, IUnitMotor> units, SKColor own, SKColor other)
    {
        this.units = units;
        run = new(Texture.Bake(PartWidth * 3, PartHeight, canvas => Bake(canvas, [own, other]), Sprite.Scale));
        Scale = new(1 / UnitMotorBase.Pixel);
        Depth = 80;
    }

    protected override float Overhang => 2000;

    protected override void Draw(SKCanvas canvas, float opacity)
    {
        foreach (var (_, view) in (Dictionary<int, IUnitMotor>)units)
        {
            if (view is not UnitMotorBase { IsDead: false, Figure.Shadow: > 0 } unit)
                continue;

            // What is high above the ground has a smaller one.
            var size = unit.Figure.Shadow / Radius * (1 - Math.Min(0.5f, unit.Lift / 160));
            var place = unit.AnchoredPosition * UnitMotorBase.Pixel;
            var part = SKRect.Create(unit.Figure.Stays || unit.Figure.Still ? 0 : (1 + unit.TeamInScreen) * PartWidth, 0, PartWidth, PartHeight);
            run.Add(part, place.X - PartWidth / 2 * size, -place.Y - PartHeight / 2 * size, size);
        }

        run.Draw(canvas, opacity);
    }

    protected override void Free() => run.Dispose();

    /// <summary>A plain one for buildings, and one for the troops of each side.</summary>
    private static void Bake(SKCanvas canvas, SKColor[] teams)
    {
        using var ring = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 4 };
        for (var i = 0; i < 3; i++)
        {
            var middle = new SKPoint((i + 0.5f) * PartWidth, PartHeight / 2);
            Shadow.Draw(canvas, middle, Radius);
            if (i == 0)
                continue;
            ring.Color = teams[i - 1].WithAlpha(210);
            canvas.DrawOval(middle.X, middle.Y, Radius + 3, Radius * 0.52f + 3, ring);
        }
    }
}
