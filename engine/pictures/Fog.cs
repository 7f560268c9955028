using SkiaSharp;

namespace Engine;

/// <summary>Dims what lies behind it, and with the view also what goes on beside it.</summary>
public sealed class Fog(SKColor color) : Picture(color)
{
    protected override void Draw(SKCanvas canvas, float opacity)
    {
        base.Draw(canvas, opacity);
        Stage.Dim(Color.WithAlpha((byte)(Color.Alpha * opacity)));
    }
}
