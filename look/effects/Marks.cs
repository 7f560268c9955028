using SkiaSharp;

namespace Look;

/// <summary>Small signs over the heads of figures.</summary>
public sealed class Marks(SKCanvas canvas) : Sketch(canvas)
{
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

    public void DeployClock(float time, SKColor team)
    {
        Disc(Palette.Ink, 0, 0, 13);
        Disc(SKColors.White, 0, 0, 10.6f);
        Paint.Style = SKPaintStyle.Fill;
        Paint.Color = team;
        Canvas.DrawArc(new SKRect(-9, -9, 9, 9), -90, 360 * time, true, Paint);
        var (x, y) = Ray(time - 0.25f, 7);
        Line(Palette.Ink, 2.6f, 0, 0, x, y);
        Disc(Palette.Ink, 0, 0, 2.2f);
    }

    private void Bar(SKColor color, SKRect box, float round)
    {
        Paint.Style = SKPaintStyle.Fill;
        Paint.Color = color;
        Canvas.DrawRoundRect(box, round, round, Paint);
    }
}
