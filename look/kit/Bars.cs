using SkiaSharp;

namespace Look;

/// <summary>Everything that fills: progress, elixir, sliders.</summary>
public static class Bars
{
    public static void Progress(SKCanvas canvas, SKRect rect, float part, Tone tone, string? text = null)
    {
        Trough(canvas, rect);
        Filling(canvas, rect, part, tone);
        if (text != null)
            Lettering.Outlined(canvas, text, rect.MidX, rect.MidY - 1, rect.Height * 0.66f);
    }

    /// <summary>Ten parts. The part that is still filling is paler than the full ones.</summary>
    public static void Elixir(SKCanvas canvas, SKRect rect, float elixir)
    {
        Trough(canvas, rect);
        for (var i = 0; i < 10; i++)
        {
            using var well = Brush.Box(SKRect.Create(rect.Left + rect.Width * i / 10 + 4, rect.Top + 5, rect.Width / 10 - 8, rect.Height - 9), 5);
            new Brush(canvas).Fill(well, Palette.Night.Face);
        }

        var whole = MathF.Floor(elixir);
        Filling(canvas, rect, elixir / 10, Palette.Teal with { Face = Palette.Teal.Shade, Light = Palette.Teal.Face, Shade = Palette.Teal.Deep });
        Filling(canvas, rect, whole / 10, Palette.Teal);

        using var paint = new SKPaint { Color = Palette.Ink, StrokeWidth = 3 };
        for (var i = 1; i < 10; i++)
        {
            var x = rect.Left + rect.Width * i / 10;
            canvas.DrawLine(x, rect.Top, x, rect.Bottom, paint);
        }
    }

    public static void Slider(SKCanvas canvas, SKRect rect, float part)
    {
        var trough = SKRect.Create(rect.Left, rect.MidY - 12, rect.Width, 24);
        Trough(canvas, trough);
        Filling(canvas, trough, part, Palette.Gold);
        Knob(canvas, rect.Left + 24 + (rect.Width - 48) * part, rect.MidY, 26);
    }

    public static void Toggle(SKCanvas canvas, SKRect rect, bool isOn)
    {
        Trough(canvas, rect);
        Filling(canvas, rect, 1, isOn ? Palette.Green : Palette.Grey);
        Knob(canvas, isOn ? rect.Right - rect.Height / 2 : rect.Left + rect.Height / 2, rect.MidY - 1, rect.Height / 2 + 2);
    }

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
