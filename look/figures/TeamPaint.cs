using SkiaSharp;

namespace Look;

/// <summary>Gives the cloth layer a player's colour.</summary>
public static class TeamPaint
{
    public const float BlueHue = 215;
    public const float RedHue = 0;

    public static readonly SKColor Blue = new(0x3D, 0x86, 0xF0);
    public static readonly SKColor Red = new(0xE8, 0x40, 0x40);

    /// <summary>Turns pure reds to another hue, in degrees. White stays white and black stays black.</summary>
    public static SKPaint Paint(float hue)
    {
        var pure = SKColor.FromHsv(hue, 100, 100);
        var (red, green, blue) = (pure.Red / 255f, pure.Green / 255f, pure.Blue / 255f);
        return new SKPaint
        {
            ColorFilter = SKColorFilter.CreateColorMatrix(
            [
                red, 1 - red, 0, 0, 0,
                green, 1 - green, 0, 0, 0,
                blue, 1 - blue, 0, 0, 0,
                0, 0, 0, 1, 0,
            ]),
        };
    }
}
