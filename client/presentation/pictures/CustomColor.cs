using Engine;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>One colour for texts and plain pictures, and the same as a shift for pictures that are recoloured.</summary>
public sealed class CustomColor(SKColor? rgbColor = null, ColorShift? hsbShift = null)
{
    public readonly SKColor rgbColor = rgbColor ?? new SKColor(255, 0, 0);
    public readonly ColorShift hsbShift = hsbShift ?? ColorShift.Neutral;

    /// <summary>For the tags of texts, without the number sign.</summary>
    public string HexColor => $"{rgbColor.Red:X2}{rgbColor.Green:X2}{rgbColor.Blue:X2}";
}
