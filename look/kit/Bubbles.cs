using SkiaSharp;
using static System.FormattableString;

namespace Look;

/// <summary>Parts that speak: chat, hints and short notices.</summary>
public static class Bubbles
{
    /// <summary>The ground of a player's own words.</summary>
    public static readonly Tone Own = new(0xFFFFFF, 0xCFE9FF, 0x9CC8EE, 0x5C8FC0);

    /// <summary>The ground of a good advice.</summary>
    public static readonly Tone Hint = new(0xFFFBE0, 0xFFE99A, 0xF2C860, 0xB98A30);

    /// <summary>In a talk, the tail is at the foot, on the speaker's side.</summary>
    public static void Chat(SKCanvas canvas, SKRect rect, bool isOwn) => Draw(canvas, rect, isOwn ? Own : Palette.Ivory, isOwn
        ? Invariant($"M{rect.Right - 34} {rect.Bottom - 30} L{rect.Right + 16} {rect.Bottom - 2} L{rect.Right - 4} {rect.Bottom - 44} Z")
        : Invariant($"M{rect.Left + 34} {rect.Bottom - 30} L{rect.Left - 16} {rect.Bottom - 2} L{rect.Left + 4} {rect.Bottom - 44} Z"));

    /// <summary>A bubble whose tip points at a place above or below it.</summary>
    public static void Speech(SKCanvas canvas, SKRect rect, SKPoint tip, Tone? tone = null)
    {
        var root = Math.Clamp(tip.X, rect.Left + 32, rect.Right - 32);
        var edge = tip.Y < rect.MidY ? rect.Top + 5 : rect.Bottom - 5;
        Draw(canvas, rect, tone ?? Palette.Ivory, Invariant($"M{root - 16} {edge} L{tip.X} {tip.Y} L{root + 16} {edge} Z"));
    }

    /// <summary>A bubble without a tip.</summary>
    public static void Ground(SKCanvas canvas, SKRect rect) => Draw(canvas, rect, Palette.Ivory, "");

    /// <summary>The dark ground of a short notice.</summary>
    public static void Toast(SKCanvas canvas, SKRect rect)
    {
        var brush = new Brush(canvas);
        using var path = Brush.Box(rect, rect.Height / 2);
        brush.SoftShadow(path, drop: 6, blur: 6);
        brush.Shape(path, Palette.Night, 3, 5);
    }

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

    private static void Draw(SKCanvas canvas, SKRect rect, Tone tone, string tail)
    {
        var brush = new Brush(canvas);
        using var box = Brush.Box(rect, 18);
        using var tip = Brush.Path(tail);
        using var whole = box.Op(tip, SKPathOp.Union);
        brush.SoftShadow(whole, drop: 4, blur: 3, alpha: 60);
        brush.Shape(whole, tone, 3, 4);
    }
}
