using SkiaSharp;

namespace Look;

/// <summary>Everything that fills: progress, elixir, sliders.</summary>
public static class Bars
{
    /// <summary>Ten wells for elixir.</summary>
    public static void Wells(SKCanvas canvas, SKRect rect)
    {
        Trough(canvas, rect);
        for (var i = 0; i < 10; i++)
        {
            using var well = Brush.Box(SKRect.Create(rect.Left + rect.Width * i / 10 + 4, rect.Top + 5, rect.Width / 10 - 8, rect.Height - 9), 5);
            new Brush(canvas).Fill(well, Palette.Night.Face);
        }
    }

    /// <summary>The lines between equal parts, drawn over what fills them.</summary>
    public static void Divisions(SKCanvas canvas, SKRect rect, int parts)
    {
        using var paint = new SKPaint { Color = Palette.Ink, StrokeWidth = 3 };
        for (var i = 1; i < parts; i++)
        {
            var x = rect.Left + rect.Width * i / parts;
            canvas.DrawLine(x, rect.Top, x, rect.Bottom, paint);
        }
    }

    /// <summary>Elixir that is still on its way is paler than whole drops.</summary>
    public static readonly Tone Elixir = Palette.Teal;
    public static readonly Tone ComingElixir = Palette.Teal with { Face = Palette.Teal.Shade, Light = Palette.Teal.Face, Shade = Palette.Teal.Deep };

    public static void Trough(SKCanvas canvas, SKRect rect)
    {
        var brush = new Brush(canvas);
        using var path = Brush.Box(rect, Math.Min(14, rect.Height / 2));
        brush.Outline(path);
        brush.Fill(path, Palette.Night.Deep);
        brush.Edge(path, Palette.Ink, 4);
    }

    /// <summary>What a trough is filled with, up to a part of its width.</summary>
    public static void Filling(SKCanvas canvas, SKRect rect, float part, Tone tone)
    {
        if (part <= 0)
            return;

        var brush = new Brush(canvas);
        using var trough = Brush.Box(rect, Math.Min(14, rect.Height / 2));
        canvas.Save();
        canvas.ClipPath(trough, antialias: true);
        using var filling = Brush.Box(new SKRect(rect.Left, rect.Top, rect.Left + rect.Width * part, rect.Bottom), part < 1 ? 4 : 14);
        brush.Face(filling, tone, light: 0, shade: 4);
        using var shine = Brush.Box(
            new SKRect(rect.Left + 6, rect.Top + 4, rect.Left + rect.Width * part - 5, rect.Top + 4 + rect.Height * 0.24f), rect.Height * 0.12f);
        brush.Fill(shine, tone.Light.WithAlpha(190));
        canvas.Restore();
    }

    public static void Knob(SKCanvas canvas, float x, float y, float radius)
    {
        var brush = new Brush(canvas);
        using var knob = Brush.Circle(x, y, radius);
        using var dent = Brush.Circle(x, y, radius * 0.42f);
        brush.SoftShadow(knob, drop: 4, blur: 2);
        brush.Shape(knob, Palette.Ivory, 3, 5);
        brush.Fill(dent, Palette.Ivory.Shade);
        brush.Edge(dent, Palette.Ivory.Deep.WithAlpha(130), 2.5f);
    }
}
