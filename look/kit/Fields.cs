using SkiaSharp;

namespace Look;

/// <summary>Parts that hold words.</summary>
public static class Fields
{
    /// <summary>A white hollow to write in; it glows while somebody does.</summary>
    public static void Text(SKCanvas canvas, SKRect rect, bool isActive = false)
    {
        var brush = new Brush(canvas);
        using var path = Brush.Box(rect, 16);
        if (isActive)
        {
            using var glow = Brush.Box(SKRect.Inflate(rect, 6, 6), 21);
            brush.Fill(glow, Palette.Gold.Face);
        }

        brush.Outline(path);
        brush.Fill(path, Palette.Ivory.Light);
        brush.Edge(path, Palette.Ivory.Shade, 5);
    }

    public static void Row(SKCanvas canvas, SKRect rect, Tone? tone = null)
    {
        using var path = Brush.Box(rect, 16);
        new Brush(canvas, line: 2.5f).Shape(path, tone ?? Palette.Ivory, 3, 5);
    }

    /// <summary>The ground of a number that wants to be seen.</summary>
    public static void Badge(SKCanvas canvas, SKRect rect)
    {
        using var path = Brush.Box(rect, rect.Height / 2);
        new Brush(canvas).Shape(path, Palette.Red, 3, 4);
    }
}
