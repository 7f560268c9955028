using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Recolours a picture: turns its hues (0 to 1 is once around), scales its saturation (0.5 leaves it, 0 makes it grey)
/// and moves its brightness (0.5 leaves it).
/// </summary>
public readonly record struct ColorShift(float Hue, float Saturation, float Brightness, float Opacity = 1)
{
    public static readonly ColorShift Neutral = new(0, 0.5f, 0.5f);
    public static readonly ColorShift Grey = new(0, 0, 0.5f);

    private static readonly ConcurrentDictionary<(int, int, int), SKColorFilter> filters = new();

    /// <summary>Null when the colours stay as they are. Filters are kept: a screen uses few, again and again.</summary>
    internal SKColorFilter? Filter
    {
        get
        {
            // As fine as the colours themselves; the steps bound how many an animation can leave behind.
            var (hue, saturation, brightness) = (Step(Hue - MathF.Floor(Hue)) % 255, Step(Saturation), Step(Brightness));
            if (hue == 0 && saturation is 127 or 128 && brightness is 127 or 128)
                return null;
            if (!filters.TryGetValue((hue, saturation, brightness), out var filter))
                filters[(hue, saturation, brightness)] = filter = SKColorFilter.CreateColorMatrix(Matrix());
            return filter;
        }
    }

    /// <summary>Each value by itself, also for t below 0 or above 1.</summary>
    public static ColorShift Mix(ColorShift a, ColorShift b, float t) => new(
        a.Hue + (b.Hue - a.Hue) * t,
        a.Saturation + (b.Saturation - a.Saturation) * t,
        a.Brightness + (b.Brightness - a.Brightness) * t,
        a.Opacity + (b.Opacity - a.Opacity) * t);

    private static int Step(float value) => (int)MathF.Round(Math.Clamp(value, 0, 1) * 255);

    private float[] Matrix()
    {
        // A turn about the grey axis. Between the primary colours it makes reds too dark, so these are put right: team
        // cloth is painted in them.
        var (sin, cos) = MathF.SinCos(Hue * MathF.Tau);
        var (third, side) = ((1 - cos) / 3, sin / MathF.Sqrt(3));
        Span<float> turn =
        [
            cos + third, third - side, third + side,
            third + side, cos + third, third - side,
            third - side, third + side, cos + third,
        ];
        var pure = SKColor.FromHsv((Hue - MathF.Floor(Hue)) * 360, 100, 100);
        ReadOnlySpan<float> red = [pure.Red / 255f, pure.Green / 255f, pure.Blue / 255f];
        for (var row = 0; row < 3; row++)
        {
            var missing = red[row] - turn[row * 3];
            turn[row * 3] += missing;
            turn[row * 3 + 1] -= missing / 2;
            turn[row * 3 + 2] -= missing / 2;
        }

        var matrix = new float[20];
        for (var column = 0; column < 3; column++)
        {
            var luma = 0.299f * turn[column] + 0.587f * turn[3 + column] + 0.114f * turn[6 + column];
            for (var row = 0; row < 3; row++)
                matrix[row * 5 + column] = luma + 2 * Saturation * (turn[row * 3 + column] - luma);
        }
        for (var row = 0; row < 3; row++)
            matrix[row * 5 + 4] = 2 * Brightness - 1;
        matrix[18] = 1;
        return matrix;
    }
}
