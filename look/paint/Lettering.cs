using SkiaSharp;

namespace Look;

/// <summary>
/// The game's one typeface, Inter Bold, written with a round pen that makes it fatter and softens its corners.
/// Plain on paper, outlined on colour. A capital letter is about 0.65 of the size high.
/// </summary>
public static class Lettering
{
    // All in parts of the size.
    private const float Em = 0.82f;
    private const float Pen = 0.05f;
    private const float Gap = 0.034f;

    private static readonly SKTypeface typeface = Fonts.Inter("Bold");

    /// <summary>White letters with a dark outline that is thicker below, for everything that stands on colour.</summary>
    public static void Outlined(
        SKCanvas canvas, string text, float x, float y, float size, SKTextAlign align = SKTextAlign.Center, SKColor? color = null)
    {
        var outline = 2.4f + size * (Pen + 0.16f);
        Write(canvas, text, x, y + size * 0.085f, size, align, Palette.Ink, outline);
        Write(canvas, text, x, y, size, align, Palette.Ink, outline);
        Write(canvas, text, x, y, size, align, color ?? Palette.White, size * Pen);
    }

    public static void Plain(
        SKCanvas canvas, string text, float x, float y, float size, SKTextAlign align = SKTextAlign.Left, SKColor? color = null) =>
        Write(canvas, text, x, y, size, align, color ?? Palette.TextOnPaper, size * Pen);

    public static float Measure(string text, float size)
    {
        using var font = Font(size);
        return font.MeasureText(text) + (text.Length - 1) * size * Gap;
    }

    /// <summary>The middle of the capital letters is at <paramref name="y"/>.</summary>
    private static void Write(SKCanvas canvas, string text, float x, float y, float size, SKTextAlign align, SKColor color, float pen)
    {
        using var font = Font(size);
        var letters = font.GetGlyphs(text);
        var places = font.GetGlyphOffsets(letters);
        for (var i = 0; i < places.Length; i++)
            places[i] += i * size * Gap;

        using var builder = new SKTextBlobBuilder();
        builder.AddHorizontalRun(letters, font, places, 0);
        using var line = builder.Build();
        if (line == null)
            return;

        using var paint = new SKPaint { IsAntialias = true, Color = color, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = pen, StrokeJoin = SKStrokeJoin.Round };
        var before = align switch { SKTextAlign.Left => 0, SKTextAlign.Center => 0.5f, _ => 1 };
        canvas.DrawText(line, x - Measure(text, size) * before, y + font.Metrics.CapHeight / 2, paint);
    }

    private static SKFont Font(float size) => new(typeface, size * Em) { Edging = SKFontEdging.Antialias, Subpixel = true, Hinting = SKFontHinting.None };
}
