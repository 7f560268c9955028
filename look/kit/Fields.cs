using SkiaSharp;
using static System.FormattableString;

namespace Look;

/// <summary>Parts that hold words: text fields, rows, counters and badges.</summary>
public static class Fields
{
    public static void TextField(SKCanvas canvas, SKRect rect, string text, bool isPlaceholder = false, bool hasCursor = false, bool isActive = false)
    {
        var brush = new Brush(canvas);
        var size = rect.Height * 0.42f;
        using var path = Brush.Box(rect, 16);
        if (hasCursor || isActive)
        {
            using var glow = Brush.Box(SKRect.Inflate(rect, 6, 6), 21);
            brush.Fill(glow, Palette.Gold.Face);
        }

        brush.Outline(path);
        brush.Fill(path, Palette.Ivory.Light);
        brush.Edge(path, Palette.Ivory.Shade, 5);
        Lettering.Plain(canvas, text, rect.Left + 22, rect.MidY + 2, size, color: isPlaceholder ? Palette.QuietOnPaper.WithAlpha(170) : null);
        if (!hasCursor)
            return;

        using var cursor = new SKPaint { Color = Palette.Blue.Face };
        canvas.DrawRect(SKRect.Create(rect.Left + 28 + Lettering.Measure(text, size), rect.MidY - size * 0.62f, 4, size * 1.3f), cursor);
    }

    public static void Row(SKCanvas canvas, SKRect rect, Tone? tone = null)
    {
        var brush = new Brush(canvas, line: 2.5f);
        using var path = Brush.Box(rect, 16);
        brush.Shape(path, tone ?? Palette.Ivory, 3, 5);
    }

    /// <summary>An amount of something: its icon hangs over the left end, a button to get more sits in the right one.</summary>
    public static void Counter(SKCanvas canvas, SKRect rect, Action<Brush> icon, string amount, bool canAdd = true)
    {
        Bars.Trough(canvas, rect);
        var right = rect.Right - (canAdd ? rect.Height + 9 : 14);
        Lettering.Outlined(canvas, amount, right, rect.MidY - 1, 26, SKTextAlign.Right);
        Icon.Draw(canvas, icon, rect.Left + 6, rect.MidY, rect.Height + 14);
        if (!canAdd)
            return;

        Buttons.Block(canvas, SKRect.Create(rect.Right - rect.Height + 2, rect.Top - 1, rect.Height, rect.Height + 4), Buttons.Confirm);
        new Brush(canvas, line: 2).Cord(
            Invariant($"M{rect.Right - rect.Height / 2 + 2} {rect.MidY - 12} v18 m-9 -9 h18"), Palette.Ivory, 5);
    }

    public static void Badge(SKCanvas canvas, float x, float y, string text)
    {
        var width = Math.Max(36, Lettering.Measure(text, 23) + 18);
        BadgeGround(canvas, SKRect.Create(x - width / 2, y - 18, width, 36));
        Lettering.Outlined(canvas, text, x, y - 1, 23);
    }

    public static void BadgeGround(SKCanvas canvas, SKRect rect)
    {
        using var path = Brush.Box(rect, rect.Height / 2);
        new Brush(canvas).Shape(path, Palette.Red, 3, 4);
    }
}
