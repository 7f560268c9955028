using Engine;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>How popups open.</summary>
public sealed class PopUpSettings
{
    /// <summary>Seconds; 0 opens at once.</summary>
    public float animationDuration = 0.22f;

    /// <summary>Of the panel, relative to its normal scale.</summary>
    public float initialScale = 0.72f;

    public SKColor colorBackground = new(0x14, 0x18, 0x2E, 178);
    public Func<float, float> animationCurve = Ease.Overshoot;
}
