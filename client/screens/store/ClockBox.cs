using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>A dark box with a clock and the time that is left.</summary>
internal class ClockBox : Node
{
    private readonly ImageHSBA clock = new(Signs.Clock) { Name = "Clock" };

    public ClockBox(Label time)
    {
        (time.Color, time.Outline, time.FitsBox) = (SKColors.White, Palette.Ink, true);
        Add(new ImageHSBA(Sprites.Trough), clock, time.Fill(left: 46, right: 10, bottom: 2));
    }

    protected override void Resized() => clock.Place(-14, -5, Height + 10, Height + 10);
}
