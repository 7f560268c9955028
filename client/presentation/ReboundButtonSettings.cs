using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>How buttons give way under a finger and spring back.</summary>
public sealed class ReboundButtonSettings
{
    /// <summary>Buttons are squeezed as if their longer side were at least and at most this long.</summary>
    public float minSize = 80;
    public float maxSize = 700;

    /// <summary>How many units the longer side loses, whatever its length.</summary>
    public float pixelsToScale = 12;

    public float pressedAnimationDuration = 0.05f;
    public Func<float, float> pressedCurve = Ease.Out;

    public float releasedAnimationDuration = 0.3f;
    public Func<float, float> releasedCurve = Ease.Elastic;

    public CustomColor disabledCustomColor = new(Palette.Grey.Face, new ColorShift(0, 0.06f, 0.5f));
    public SKColor disabledColor = Palette.Grey.Face;
    public SKColor textDisableColor = new(0xE4, 0xE8, 0xF2);
}
