using SkiaSharp;

namespace Engine;

/// <summary>Paints that every drawing uses again. One set a thread, because tests draw several stages at once.</summary>
internal static class Paints
{
    [ThreadStatic] private static SKPaint? letters;
    [ThreadStatic] private static SKPaint? picture;

    public static SKPaint Letters => letters ??= new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.StrokeAndFill,
        StrokeJoin = SKStrokeJoin.Round,
    };

    /// <summary>For images; a filter stays on until the next call.</summary>
    public static SKPaint Picture(float opacity, SKColorFilter? filter = null)
    {
        picture ??= new() { IsAntialias = true };
        picture.Color = SKColors.White.WithAlpha((byte)MathF.Round(255 * Math.Clamp(opacity, 0, 1)));
        picture.ColorFilter = filter;
        return picture;
    }
}
