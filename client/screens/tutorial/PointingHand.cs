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

    /// <summary>What is to be pressed. On a wide button, the hand leaves the words free.</summary>
    public Node? Target { get; set; }

    protected override void Update()
    {
        // What lies behind a window can't be pressed now.
        var window = Window.Current;
        Visible = Target is { ActiveInTree: true } && (window == null || Target.IsUnder(window));
        if (!Visible)
            return;

        Order = window?.Order + 5 ?? Layers.Guide;
        var (size, isWide) = (Target!.Size, Target.Width > Target.Height * 2);
        Position = Target.ToView(isWide ? new(size.X - size.Y * 0.2f, size.Y * 0.12f) : size / 2);
        var part = (float)(Stage.RealTime / TapSeconds % 1);
        var press = MathF.Sin(part * MathF.PI);
        ring.Scale = new(0.45f + 0.6f * part);
        ring.Opacity = 1 - part * part;
        finger.Scale = new(1.06f - 0.1f * press);
        finger.Rotation = press * 5;
        finger.AnchoredPosition = new Vector2(114, -132) + new Vector2(-8, 8) * press;
    }
}
