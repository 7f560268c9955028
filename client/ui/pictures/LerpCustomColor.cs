using Engine;

namespace OrvClient.UI;

/// <summary>Leads a picture from one shift of its colours to another.</summary>
public sealed class LerpCustomColor(ImageHSBA image)
{
    private ColorShift initialColor = ImageHSBA.COLOR_NORMAL;
    private ColorShift targetColor = ImageHSBA.COLOR_NORMAL;

    /// <summary>From 0 to 1.</summary>
    public float LerpDelta
    {
        get;
        set
        {
            field = value;
            RefreshColor();
        }
    }

    /// <summary>Shows with the next <see cref="LerpDelta"/>.</summary>
    public void Initialized(ColorShift initial, ColorShift target) => (initialColor, targetColor) = (initial, target);

    /// <summary>Hues aren't mixed: there would be others in between.</summary>
    public void RefreshColor()
    {
        if (LerpDelta == 0)
            image.Shift = initialColor;
        else if (LerpDelta > 0)
            image.Shift = ColorShift.Mix(initialColor, targetColor, Math.Min(LerpDelta, 1)) with { Hue = targetColor.Hue, Opacity = 1 };
    }
}
