using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Leads the tint of a picture from one colour to another and back without end, in game time.</summary>
/// <param name="duration">Seconds for one way.</param>
public sealed class LerpColor(Picture image, SKColor colorA, SKColor colorB, float duration) : Node
{
    protected override void Update()
    {
        var delta = 1 - Math.Abs((float)(Stage.Time / duration % 2) - 1);
        image.Color = Brush.Mix(colorA, colorB, delta);
    }
}
