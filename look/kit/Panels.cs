using SkiaSharp;
using static System.FormattableString;

namespace Look;

/// <summary>The grounds that everything else stands on.</summary>
public static class Panels
{
    public const float Radius = 24;
    public const float Frame = 12;

    /// <summary>A sheet of paper, for groups inside a window or straight on the blue ground.</summary>
    public static void Paper(SKCanvas canvas, SKRect rect, float radius = Radius)
    {
        var brush = new Brush(canvas);
        using var path = Brush.Box(rect, radius);
        brush.SoftShadow(path);
        brush.Shape(path, Palette.Paper, light: 3, shade: 6);
    }

    /// <summary>A shallow tray in the paper: lists and grids lie in it.</summary>
    public static void Tray(SKCanvas canvas, SKRect rect, float radius = 18)
    {
        var brush = new Brush(canvas);
        using var path = Brush.Box(rect, radius);
        brush.Fill(path, Palette.Paper.Shade);
        brush.Edge(path, Brush.Mix(Palette.Paper.Shade, Palette.Paper.Deep, 0.45f), 4);
        brush.Edge(path, Palette.Paper.Light, -2);
    }

    /// <summary>Paper in a wooden frame.</summary>
    public static void Window(SKCanvas canvas, SKRect rect)
    {
        var brush = new Brush(canvas, line: 3.5f);
        using var frame = Brush.Box(rect, Radius + Frame);
        brush.SoftShadow(frame, drop: 10, blur: 9, alpha: 110);
        brush.Shape(frame, Palette.Wood, light: 4, shade: 8);

        var inner = SKRect.Inflate(rect, -Frame, -Frame);
        inner.Bottom -= 5;
        using var paper = Brush.Box(inner, Radius);
        brush.Outline(paper);
        brush.Face(paper, Palette.Paper, light: 0, shade: 5);
        brush.Edge(paper, Palette.Paper.Shade.WithAlpha(160), 7);
    }

    /// <summary>Cloth for a title of the given size.</summary>
    public static void Ribbon(SKCanvas canvas, float x, float y, float width, Tone tone, float size = 36)
    {
        const float tail = 34;
        var height = size + 32;
        var brush = new Brush(canvas);
        var left = x - width / 2;
        var right = x + width / 2;
        var top = y - height / 2;

        foreach (var (from, side) in new[] { (left, -1f), (right, 1f) })
        {
            var end = from + side * tail;
            var inside = from - side * 22;
            using var fold = Brush.Path(Invariant(
                $"M{inside} {top + 14} L{end} {top + 14} L{end - side * 16} {top + 14 + height / 2} L{end} {top + 14 + height} L{inside} {top + 14 + height} Z"));
            brush.Shape(fold, new Tone(tone.Face, tone.Shade, tone.Deep, tone.Deep), light: 0, shade: 4);
            using var corner = Brush.Path(Invariant(
                $"M{from} {top + height - 2} L{inside} {top + height - 2} L{inside} {top + height + 14} Z"));
            brush.Fill(corner, Palette.Ink);
        }

        using var band = Brush.Box(new SKRect(left, top, right, top + height), 10);
        brush.Shape(band, tone, light: 3, shade: 5);
        Stitches(canvas, left + 14, right - 14, top + 9, tone.Light);
        Stitches(canvas, left + 14, right - 14, top + height - 12, tone.Light);
    }

    /// <summary>The sewn edge of everything made of cloth.</summary>
    public static void Stitches(SKCanvas canvas, float left, float right, float y, SKColor color)
    {
        using var dashes = SKPathEffect.CreateDash([9, 7], 0);
        using var paint = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeWidth = 2.5f, StrokeCap = SKStrokeCap.Round, PathEffect = dashes, Color = color.WithAlpha(200),
        };
        canvas.DrawLine(left, y, right, y, paint);
    }
}
