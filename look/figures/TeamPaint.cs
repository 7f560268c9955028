using Engine;
using SkiaSharp;

namespace Look;

/// <summary>Gives cloth, crystals and frames a player's colour.</summary>
public static class TeamPaint
{
    public static readonly SKColor Blue = new(0xFF3D86F0);
    public static readonly SKColor Red = new(0xFFE84040);

    /// <summary>The colours that players choose from, in the order of their numbers.</summary>
    public static readonly IReadOnlyList<SKColor> Colors =
    [
        Blue, Red, new(0xFFFF6D14), new(0xFF9A55E8), new(0xFF0F917C), new(0xFFF6C92E), new(0xFFE9EDF6), new(0xFF4A4F66),
        new(0xFFF56BAE), new(0xFFE0A020), new(0xFF93D634),
    ];

    /// <summary>The same as shifts of red cloth: how hue, saturation and brightness change.</summary>
    public static readonly IReadOnlyList<ColorShift> Shifts =
    [
        new(0.597f, 0.49f, 0.52f), new(0.002f, 0.46f, 0.52f), new(0.052f, 0.77f, 0.54f), new(0.749f, 0.41f, 0.54f),
        new(0.475f, 0.35f, 0.36f), new(0.130f, 0.54f, 0.52f), new(0.167f, 0, 0.54f), new(0.648f, 0.07f, 0.50f),
        new(0.914f, 0.38f, 0.56f), new(0.111f, 0.52f, 0.48f), new(0.236f, 0.44f, 0.48f),
    ];

    public static SKPaint Paint(SKColor color) => new() { ColorFilter = Filter(color) };

    /// <summary>Gives red cloth exactly this colour, and its lights and shades with it.</summary>
    public static SKColorFilter Filter(SKColor color)
    {
        // Cloth is a red face over a little grey, and that grey stays.
        var (red, green, blue) = (Strength(color.Red), Strength(color.Green), Strength(color.Blue));
        return SKColorFilter.CreateColorMatrix(
        [
            red, 1 - red, 0, 0, 0,
            green, 1 - green, 0, 0, 0,
            blue, 1 - blue, 0, 0, 0,
            0, 0, 0, 1, 0,
        ]);

        static float Strength(byte value) => (value - Palette.Team.Face.Green) / (float)(Palette.Team.Face.Red - Palette.Team.Face.Green);
    }

    /// <summary>The four strengths of a team's colour, for frames and plates.</summary>
    public static Tone Tone(SKColor color) => new(
        Brush.Mix(color, SKColors.White, 0.45f), color, Brush.Mix(color, Palette.Ink, 0.26f), Brush.Mix(color, Palette.Ink, 0.6f));
}
