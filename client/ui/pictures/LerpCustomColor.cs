using Engine;

namespace OrvClient.UI;

/// <summary>Leads pictures from one shift of their colours to another.</summary>
public sealed class LerpCustomColor(params ImageHSBA[] images)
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
        if (LerpDelta < 0)
            return;
        var shift = LerpDelta == 0 ? initialColor : ColorShift.Mix(initialColor, targetColor, Math.Min(LerpDelta, 1)) with { Hue = targetColor.Hue, Opacity = 1 };
        foreach (var image in images)
            image.Shift = shift;
    }
}
