using System.Numerics;
using Engine;

namespace OrvClient.UI;

public static class ScrollRectExtension
{
    /// <summary>Scrolls until something is at the place where the content begins, moved by an offset.</summary>
    public static void SnapTo(this ScrollView scrollRect, Node target, Vector2 vectorOffset = default)
    {
        scrollRect.StopMovement();
        scrollRect.Content.Arrange();
        var way = scrollRect.Viewport.Corners.UpperLeft - target.Corners.UpperLeft - vectorOffset;
        var position = scrollRect.Content.AnchoredPosition;
        scrollRect.Content.AnchoredPosition = new(
            scrollRect.Horizontal ? position.X + way.X : position.X,
            scrollRect.Vertical ? position.Y + way.Y : position.Y);
    }
}
