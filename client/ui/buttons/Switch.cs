using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>The toggle of settings: a knob that slides through green or grey.</summary>
public sealed class Switch : ReboundToggle
{
    private const float Seconds = 0.06f;
    private const float Inset = 3;

    private static readonly Sprite on = new((canvas, rect) => Track(canvas, rect, Palette.Green));
    private static readonly Sprite off = new((canvas, rect) => Track(canvas, rect, Palette.Grey));

    private readonly ImageHSBA imageKnob = new(Sprites.Knob);
    private float place;
    private float speed;

    public Switch(bool isOn = false)
    {
        imageToggle = new();
        (spriteActive, spriteDesactive) = (on, off);
        Body.Add(imageToggle, imageKnob);
        IsOn = isOn;
        place = isOn ? 1 : 0;
        Refresh();
    }

    protected override void Update()
    {
        base.Update();
        var target = IsOn ? 1 : 0;
        if (place == target)
            return;
        place = Smooth.Damp(place, target, ref speed, Seconds, Stage.RealDelta);
        if (Math.Abs(place - target) < 0.01f)
            place = target;
        PlaceKnob();
    }

    protected override void Resized() => PlaceKnob();

    private void PlaceKnob()
    {
        var size = Height - 2 * Inset;
        imageKnob.Place(Inset + place * (Width - Height), Inset - 1, size, size);
    }

    private static void Track(SKCanvas canvas, SKRect rect, Tone tone)
    {
        var brush = new Brush(canvas);
        using var track = Brush.Box(rect, rect.Height / 2);
        brush.Outline(track);
        brush.Fill(track, tone.Face);
        brush.Edge(track, tone.Shade, 5);
    }
}
