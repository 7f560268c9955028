using SkiaSharp;

namespace Look;

/// <summary>Small signs over the heads of figures.</summary>
public sealed class Marks(SKCanvas canvas) : Sketch(canvas)
{
    public const float ClockRadius = 28;

    /// <summary>The colour is the team's; the pale end shows what the last blow took.</summary>
    public void HealthBar(float health, float before, SKColor team, float width = 38)
    {
        var box = new SKRect(-width / 2, -4, width / 2, 4);
        Bar(Palette.Ink, box, 4);
        box.Inflate(-1.6f, -1.6f);
        Bar(new SKColor(0x4A, 0x46, 0x62), box, 2.4f);
        Bar(SKColors.White, new SKRect(box.Left, box.Top, box.Left + box.Width * before, box.Bottom), 2.4f);
        var full = new SKRect(box.Left, box.Top, box.Left + box.Width * health, box.Bottom);
        Bar(team, full, 2.4f);
        Bar(SKColors.White.WithAlpha(95), new SKRect(full.Left + 1, full.Top + 0.6f, full.Right - 1, full.Top + 2), 0.7f);
    }

    /// <summary>A ring that fills under those who are on their way.</summary>
    public void DeployClock(float time, SKColor team)
    {
        Canvas.Scale(1, 0.56f);
        Arc(Palette.Ink.WithAlpha(150), 11, 1);
        Arc(SKColors.White.WithAlpha(110), 6, 1);
        Arc(SKColors.White, 7, time);
        Arc(team, 4, time);
    }

    private void Arc(SKColor color, float width, float part)
    {
        Paint.Style = SKPaintStyle.Stroke;
        Paint.StrokeWidth = width;
        Paint.Color = color;
        Canvas.DrawArc(new SKRect(-ClockRadius, -ClockRadius, ClockRadius, ClockRadius), -90, 360 * part, false, Paint);
    }

    private void Bar(SKColor color, SKRect box, float round)
    {
        Paint.Style = SKPaintStyle.Fill;
        Paint.Color = color;
        Canvas.DrawRoundRect(box, round, round, Paint);
    }
}
