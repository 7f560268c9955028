using Engine;
using Look;

namespace OrvClient.UI;

/// <summary>Shadows at the ends of a scrolled view, where it goes on.</summary>
public sealed class ScrollEdges : Node
{
    private const float Depth = 28;

    private static readonly Sprite above = new((canvas, rect) => Bubbles.ScrollEdge(canvas, rect, isTop: true), margin: 0);
    private static readonly Sprite below = new((canvas, rect) => Bubbles.ScrollEdge(canvas, rect, isTop: false), margin: 0);

    private readonly ScrollView view;
    private readonly ImageHSBA upper = new(above);
    private readonly ImageHSBA lower = new(below);

    public ScrollEdges(ScrollView view)
    {
        this.view = view;
        (upper.AnchorMin, upper.AnchorMax, upper.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        (lower.AnchorMin, lower.AnchorMax, lower.Pivot) = (new(0, 0), new(1, 0), new(0.5f, 0));
        upper.SizeDelta = lower.SizeDelta = new(0, Depth);
        Add(upper, lower);
    }

    protected override void LateUpdate()
    {
        var scrolled = view.Content.AnchoredPosition.Y;
        var hidden = view.Content.Height - view.Viewport.Height;
        upper.Opacity = Math.Clamp(scrolled / Depth, 0, 1);
        lower.Opacity = Math.Clamp((hidden - scrolled) / Depth, 0, 1);
    }
}
