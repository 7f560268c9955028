using SkiaSharp;
using static System.FormattableString;

namespace Look;

/// <summary>Parts that speak: chat, hints and short notices.</summary>
public static class Bubbles
{
    public static void Chat(SKCanvas canvas, SKRect rect, bool isOwn)
    {
        var tail = isOwn
            ? Invariant($"M{rect.Right - 34} {rect.Bottom - 30} L{rect.Right + 16} {rect.Bottom - 2} L{rect.Right - 4} {rect.Bottom - 44} Z")
            : Invariant($"M{rect.Left + 34} {rect.Bottom - 30} L{rect.Left - 16} {rect.Bottom - 2} L{rect.Left + 4} {rect.Bottom - 44} Z");
        Speech(canvas, rect, tail, isOwn ? new Tone(0xFFFFFF, 0xCFE9FF, 0x9CC8EE, 0x5C8FC0) : Palette.Ivory);
    }

    /// <summary>A hint whose tip is at (<paramref name="x"/>, <paramref name="y"/>).</summary>
    public static void Hint(SKCanvas canvas, float x, float y, string text, bool pointsUp = false)
    {
        var width = Lettering.Measure(text, 24) + 48;
        var rect = SKRect.Create(x - width / 2, pointsUp ? y + 16 : y - 72, width, 56);
        var edge = pointsUp ? rect.Top + 4 : rect.Bottom - 4;
        Speech(canvas, rect, Invariant($"M{x - 15} {edge} L{x} {y} L{x + 15} {edge} Z"), new Tone(0xFFFBE0, 0xFFE99A, 0xF2C860, 0xB98A30));
        Lettering.Plain(canvas, text, x, rect.MidY - 1, 24, SKTextAlign.Center);
    }

    /// <summary>A player's feeling on the battlefield. The tip points at the player.</summary>
    public static void Emote(SKCanvas canvas, SKPoint tip, Action<Brush> emote, bool pointsUp)
    {
        var up = pointsUp ? 1 : -1;
        var rect = SKRect.Create(tip.X - 32, pointsUp ? tip.Y + 16 : tip.Y - 122, 112, 106);
        var edge = pointsUp ? rect.Top + 6 : rect.Bottom - 6;
        Speech(canvas, rect, Invariant($"M{tip.X - 14} {edge} L{tip.X} {edge - 24 * up} L{tip.X + 20} {edge} Z"), Palette.Ivory);
        Feeling(canvas, rect, emote);
    }

    /// <summary>An emote to choose from.</summary>
    public static void Emote(SKCanvas canvas, SKRect rect, Action<Brush> emote)
    {
        Fields.Row(canvas, rect);
        Feeling(canvas, rect, emote);
    }

    private static void Feeling(SKCanvas canvas, SKRect rect, Action<Brush> emote)
    {
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(SKRect.Inflate(rect, -2, -2), 15), antialias: true);
        Icon.Draw(canvas, emote, rect.MidX, rect.MidY, rect.Height * 0.92f);
        canvas.Restore();
    }

    public static void Phrase(SKCanvas canvas, SKPoint tip, string text)
    {
        var width = Lettering.Measure(text, 26) + 44;
        var rect = SKRect.Create(tip.X - 40, tip.Y - 62, width, 48);
        Speech(canvas, rect, Invariant($"M{tip.X - 24} {rect.Bottom - 4} L{tip.X - 14} {tip.Y} L{tip.X + 6} {rect.Bottom - 4} Z"), Palette.Ivory);
        Lettering.Plain(canvas, text, rect.MidX, rect.MidY - 1, 26, SKTextAlign.Center);
    }

    public static void Toast(SKCanvas canvas, float x, float y, Action<Brush> icon, string text)
    {
        var width = Lettering.Measure(text, 26) + 118;
        var rect = SKRect.Create(x - width / 2, y - 34, width, 68);
        Pill(canvas, rect);
        Icon.Draw(canvas, icon, rect.Left + 40, y - 1, 50);
        Lettering.Outlined(canvas, text, rect.Left + 76, y - 2, 26, SKTextAlign.Left);
    }

    /// <summary>The dark ground of a toast.</summary>
    public static void Pill(SKCanvas canvas, SKRect rect)
    {
        var brush = new Brush(canvas);
        using var path = Brush.Box(rect, rect.Height / 2);
        brush.SoftShadow(path, drop: 6, blur: 6);
        brush.Shape(path, Palette.Night, 3, 5);
    }

    /// <summary>A bubble without a tip.</summary>
    public static void Ground(SKCanvas canvas, SKRect rect) => Speech(canvas, rect, "", Palette.Ivory);

    /// <summary>The shadow under the edge of a scrolled list tells that it goes on.</summary>
    public static void ScrollEdge(SKCanvas canvas, SKRect rect, bool isTop)
    {
        using var paint = new SKPaint();
        var shadow = new SKColor(0xFF6B4526);
        paint.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, isTop ? rect.Top : rect.Bottom),
            new SKPoint(0, isTop ? rect.Bottom : rect.Top),
            [shadow.WithAlpha(120), shadow.WithAlpha(35), shadow.WithAlpha(0)],
            SKShaderTileMode.Clamp);
        canvas.DrawRect(rect, paint);
    }

    private static void Speech(SKCanvas canvas, SKRect rect, string tail, Tone tone)
    {
        var brush = new Brush(canvas);
        using var box = Brush.Box(rect, 18);
        using var tip = Brush.Path(tail);
        using var whole = box.Op(tip, SKPathOp.Union);
        brush.SoftShadow(whole, drop: 4, blur: 3, alpha: 60);
        brush.Shape(whole, tone, 3, 4);
    }
}
