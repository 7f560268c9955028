using SkiaSharp;
using static System.FormattableString;

namespace Look;

/// <summary>What lies behind the picture of a card: troops stand on grass, buildings on sand, and spells glow in the night.</summary>
public sealed record CardGround(SKColor Sky, SKColor Horizon, SKColor Floor, byte Rays)
{
    public static readonly CardGround Grass = new(new(0xFF8FDCF5), new(0xFFE2F7D8), new(0xFF8CCB5E), Rays: 60);
    public static readonly CardGround Sand = new(new(0xFFFFC77A), new(0xFFFFEFC2), new(0xFFDDA860), Rays: 60);
    public static readonly CardGround Night = new(new(0xFF3B2A8C), new(0xFF9A5BD6), new(0xFF5A37AD), Rays: 26);

    public void Draw(SKCanvas canvas, SKRect rect)
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, rect.Top), new SKPoint(0, rect.Bottom), [Sky, Horizon], SKShaderTileMode.Clamp);
        canvas.DrawRect(rect, paint);
        paint.Shader = null;

        paint.Color = Palette.White.WithAlpha(Rays);
        for (var i = 0; i < 10; i++)
        {
            canvas.Save();
            canvas.Translate(rect.MidX, rect.MidY);
            canvas.RotateDegrees(i * 36 + 14);
            using var ray = Brush.Path(Invariant($"M0 0 L{-rect.Height * 0.15f} {-rect.Height} H{rect.Height * 0.15f} Z"));
            canvas.DrawPath(ray, paint);
            canvas.Restore();
        }

        paint.Color = Floor;
        canvas.DrawOval(rect.MidX, rect.Bottom + rect.Height * 0.06f, rect.Width * 0.78f, rect.Height * 0.3f, paint);
        paint.Color = Palette.Ink.WithAlpha(50);
        canvas.DrawOval(rect.MidX, rect.Bottom - rect.Height * 0.1f, rect.Width * 0.32f, rect.Height * 0.06f, paint);
    }
}
