using Engine;
using SkiaSharp;

namespace OrvClient.Utils;

/// <summary>
/// Between plain colours and the hue, saturation and brightness with which pictures are recoloured. All go from 0 to 1, and
/// a pure colour has a saturation and a brightness of 0.5.
/// </summary>
public static class ColorUtils
{
    public const float lightnessHSL = 0.5f;

    // Colours up to this value take the lower half of the lightness up to lightnessHSL, the brighter ones the upper half.
    private const float DarkValue = 0.3f;
    private const float DarkLightness = lightnessHSL / 2;

    /// <summary>The plain colour that a shift stands for.</summary>
    public static SKColorF HSBtoRGB(ColorShift hsb)
    {
        var pure = FromHsv(hsb.Hue, 1, 1);
        var lit = new SKColorF(Light(pure.Red), Light(pure.Green), Light(pure.Blue)).Clamp();
        var luma = 0.299f * lit.Red + 0.587f * lit.Green + 0.114f * lit.Blue;
        return new SKColorF(Saturate(lit.Red, luma), Saturate(lit.Green, luma), Saturate(lit.Blue, luma)).Clamp();

        float Light(float channel) => channel + 2 * hsb.Brightness - 1;
        float Saturate(float channel, float grey) => float.Lerp(grey, channel, 2 * hsb.Saturation);
    }

    /// <param name="saveL">Keeps how dark the colour is. Greys always keep it.</param>
    public static void RGBtoHSL(SKColorF rgb, out float h, out float s, out float l, bool saveL)
    {
        rgb.ToHsv(out var degrees, out var saturation, out var value);
        (h, s, value) = (degrees / 360, saturation / 100 / 2, value / 100);
        if (s == 0)
            l = value;
        else if (!saveL)
            l = lightnessHSL;
        else if (value <= DarkValue)
            l = value / DarkValue * DarkLightness;
        else
            l = float.Lerp(DarkLightness, lightnessHSL, (value - DarkValue) / (1 - DarkValue));
    }

    public static SKColorF HSLtoRGB(float h, float s, float l)
    {
        if (s == 0)
            return new(l, l, l);
        var value = l <= DarkLightness ? l / DarkLightness * DarkValue : float.Lerp(DarkValue, 1, l / DarkLightness - 1);
        return FromHsv(h, 2 * s, value);
    }

    private static SKColorF FromHsv(float h, float s, float v) => SKColorF.FromHsv((h - MathF.Floor(h)) * 360, s * 100, v * 100);
}
