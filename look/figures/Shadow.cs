using SkiaSharp;

namespace Look;

/// <summary>The soft oval under everything that stands or flies, a little to the right because the sun is on the left.</summary>
public static class Shadow
{
    public static void Draw(SKCanvas canvas, SKPoint ground, float radius)
    {
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 1.6f);
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Ink.WithAlpha(92), MaskFilter = soft };
        canvas.DrawOval(ground.X + radius * 0.12f, ground.Y + 1, radius, radius * 0.52f, paint);
    }
}
