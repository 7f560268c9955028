using SkiaSharp;

namespace Look;

/// <summary>One paint in four strengths: the upper light, the face, the lower shade, and the deep side or border.</summary>
public sealed record Tone(SKColor Light, SKColor Face, SKColor Shade, SKColor Deep)
{
    private static readonly SKColor sun = new(0xFFFFF4D2);
    private static readonly SKColor dusk = new(0xFF35225E);

    public Tone(uint light, uint face, uint shade, uint deep)
        : this(Opaque(light), Opaque(face), Opaque(shade), Opaque(deep))
    {
    }

    /// <summary>Cloth in the player's colour: a figure has it on a layer of its own.</summary>
    public bool Team { get; private init; }

    /// <summary>Shines by itself: no shade, no dark border.</summary>
    public bool Glows { get; private init; }

    /// <summary>Smooth enough to show the sun as a small white point.</summary>
    public bool Shines { get; init; }

    /// <summary>Warm light and cool shade keep every colour in the same sunshine.</summary>
    public static Tone Matte(uint rgb) => From(rgb, light: 0.30f, shade: 0.34f);

    public static Tone Metal(uint rgb) => From(rgb, light: 0.62f, shade: 0.48f) with { Shines = true };

    public static Tone Glow(uint rgb) => From(rgb, light: 0.55f, shade: 0.05f) with { Glows = true };

    /// <summary>Pure red tones, so that a hue shift gives every team colour.</summary>
    public static Tone Cloth(byte value, byte pale) => new(
        new SKColor(255, (byte)(pale + 62), (byte)(pale + 62)),
        new SKColor(value, pale, pale),
        new SKColor((byte)(value * 0.66f), (byte)(pale * 0.45f), (byte)(pale * 0.45f)),
        new SKColor((byte)(value * 0.36f), 0, 0))
    {
        Team = true,
    };

    private static SKColor Opaque(uint rgb) => new(0xFF000000 | rgb);

    private static Tone From(uint rgb, float light, float shade)
    {
        var face = Opaque(rgb);

        // Pale things would turn grey in a full shade.
        shade *= 1.25f - 0.6f * (face.Red * 0.3f + face.Green * 0.59f + face.Blue * 0.11f) / 255;
        return new Tone(Brush.Mix(face, sun, light), face, Brush.Mix(face, dusk, shade), Brush.Mix(face, Palette.Ink, 0.72f));
    }
}
