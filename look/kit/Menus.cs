using SkiaSharp;

namespace Look;

/// <summary>What lies in bars and shelves of wood.</summary>
public static class Menus
{
    /// <summary>A hollow in which a chest lies, or waits for one. What shines wants to be pressed.</summary>
    public static void Slot(SKCanvas canvas, SKRect rect, Tone tone, bool shines = false)
    {
        var brush = new Brush(canvas);
        using var outer = Brush.Box(rect, 22);
        using var inner = Brush.Box(new SKRect(rect.Left + 8, rect.Top + 8, rect.Right - 8, rect.Bottom - 12), 15);
        brush.SoftShadow(outer, drop: 4, blur: 3);
        brush.Shape(outer, tone, 3, 5);
        brush.Fill(inner, shines ? tone.Shade : tone.Deep);
        if (shines)
        {
            canvas.Save();
            canvas.ClipPath(inner, antialias: true);
            using var rays = Forms.Star(rect.MidX, rect.MidY - 14, 10, 130, 40, 0.15f);
            brush.Fill(rays, tone.Light.WithAlpha(120));
            canvas.Restore();
        }

        brush.Edge(inner, Palette.Ink.WithAlpha(90), 6);
    }

    /// <summary>What a card leaves behind in the hand.</summary>
    public static void Hollow(SKCanvas canvas, SKRect rect)
    {
        var brush = new Brush(canvas);
        using var hole = Brush.Box(rect, 16);
        brush.Fill(hole, Palette.Wood.Deep);
        brush.Edge(hole, Palette.Ink.WithAlpha(120), 6);
        brush.Edge(hole, Palette.Wood.Light.WithAlpha(150), -3);
    }

    /// <summary>The trough in which tabs lie.</summary>
    public static void Tabs(SKCanvas canvas, SKRect rect)
    {
        var brush = new Brush(canvas);
        using var trough = Brush.Box(rect, 20);
        brush.Outline(trough);
        brush.Fill(trough, Palette.Wood.Shade);
        brush.Edge(trough, Palette.Wood.Deep, 5);
    }

    /// <summary>The open tab, a sheet of paper.</summary>
    public static void OpenTab(SKCanvas canvas, SKRect rect)
    {
        using var sheet = Brush.Box(rect, 15);
        new Brush(canvas).Shape(sheet, Palette.Paper, 3, 6);
    }

    /// <summary>The line between two sections of a bar.</summary>
    public static void Seam(SKCanvas canvas, SKRect rect)
    {
        using var paint = new SKPaint { Color = Palette.Wood.Deep, StrokeWidth = 3 };
        canvas.DrawLine(rect.MidX, rect.Top, rect.MidX, rect.Bottom, paint);
        paint.Color = Palette.Wood.Light.WithAlpha(150);
        canvas.DrawLine(rect.MidX + 3, rect.Top, rect.MidX + 3, rect.Bottom, paint);
    }
}
