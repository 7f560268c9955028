using System.Numerics;
using Engine;
using Look;
using OrvClient.UI;
using SkiaSharp;

namespace OrvClient.Tutorial;

/// <summary>Taps on what is to be pressed; the ring grows with each tap.</summary>
public sealed class PointingHand : Node
{
    private const float TapSeconds = 0.5f;

    /// <summary>From the finger's tip to the end of the hand, on both axes.</summary>
    private static readonly Vector2 reach = new(84, 124);

    private static readonly Sprite circle = new(static (canvas, rect) =>
    {
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 10, Color = Palette.White.WithAlpha(230) };
        canvas.DrawCircle(rect.MidX, rect.MidY, rect.Width * 0.42f, paint);
    });

    private readonly ImageHSBA ring = new(circle) { Name = "Ring" };
    private readonly ImageHSBA finger = Kit.Icon(SocialSigns.Finger);

    public PointingHand()
    {
        Visible = false;
        (AnchorMin, AnchorMax, Pivot, Size) = (default, default, new(0.5f), new(160, 160));
        Add(ring.Place(0, 0, 160, 160), finger.Place(44, 62, 140, 140));
    }

    /// <summary>What is to be pressed. The hand comes from its corner, so that it hides neither picture nor words.</summary>
    public Node? Target { get; set; }

    protected override void Update()
    {
        // What lies behind a window can't be pressed now.
        var window = Window.Current;
        Visible = Target is { ActiveInTree: true } && (window == null || Target.IsUnder(window));
        if (!Visible)
            return;

        Order = window?.Order + 5 ?? Layers.Guide;
        var (size, edge) = (Target!.Size, Math.Min(Target.Width, Target.Height) * 0.22f);
        var corner = Target.ToView(new(size.X - edge, edge));
        // At the bottom of the view, only the finger's tip would be left: there the hand comes from above.
        var isLow = corner.Y < reach.Y;
        if (isLow)
            corner = Target.ToView(size - new Vector2(edge));
        Scale = new(1, isLow ? -1 : 1);
        Position = corner with { X = Math.Min(corner.X, Stage.View.X - reach.X) };
        var part = (float)(Stage.RealTime / TapSeconds % 1);
        var press = MathF.Sin(part * MathF.PI);
        ring.Scale = new(0.45f + 0.6f * part);
        ring.Opacity = 1 - part * part;
        finger.Scale = new(1.06f - 0.1f * press);
        finger.Rotation = press * 5;
        finger.AnchoredPosition = new Vector2(114, -132) + new Vector2(-8, 8) * press;
    }
}
