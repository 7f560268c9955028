using System.Numerics;

namespace Engine;

/// <summary>
/// What a node asks of the layout group it is in. Where its anchors hold a point, it keeps its own size. Where it fills
/// its parent, as new nodes do, it gets the size it prefers, or the whole breadth of a row or column.
/// </summary>
public partial class Node
{
    // The size from before a layout group stretched or squeezed the node.
    private Vector2? ownSize;

    /// <summary>Its share of the room that a row or column has left over.</summary>
    public float Grow { get; set; }

    /// <summary>Layout groups leave the node where it is.</summary>
    public bool IgnoresLayout { get; set; }

    /// <summary>The width of the content: of a text in one line, of a row with all its children.</summary>
    public virtual float PreferredWidth => FillsWidth ? 0 : OwnSize.X;

    /// <summary>The height of the content at the present width.</summary>
    public virtual float PreferredHeight => FillsHeight ? 0 : OwnSize.Y;

    /// <summary>
    /// Arranges all layout groups from here down at once, also while the node is inactive. Otherwise those that have
    /// changed are arranged before the frame is drawn.
    /// </summary>
    public void Arrange() => Arrange(all: true);

    internal void Arrange(bool all)
    {
        if (this is LayoutGroup group)
            group.ArrangeChildren(all);
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i].active)
                children[i].Arrange(all);
        }
    }

    internal virtual bool FillsWidth => anchorMin.X != anchorMax.X;
    internal virtual bool FillsHeight => anchorMin.Y != anchorMax.Y;
    internal float WantedWidth => FillsWidth ? PreferredWidth : OwnSize.X;
    internal float WantedHeight => FillsHeight ? PreferredHeight : OwnSize.Y;

    private Vector2 OwnSize => ownSize ?? Size;

    /// <summary>Puts the left and right side where a layout group wants them, whatever the anchors are.</summary>
    internal void PutAcross(float left, float width)
    {
        var parent = ParentSize.X;
        var from = left - parent * anchorMin.X;
        var to = left + width - parent * anchorMax.X;
        Put(new(to - from, sizeDelta.Y), new(from + (to - from) * pivot.X, anchoredPosition.Y));
    }

    /// <summary>The same for the upper and lower side; top counts downward.</summary>
    internal void PutDown(float top, float height)
    {
        var parent = ParentSize.Y;
        var from = parent - top - height - parent * anchorMin.Y;
        var to = parent - top - parent * anchorMax.Y;
        Put(new(sizeDelta.X, to - from), new(anchoredPosition.X, from + (to - from) * pivot.Y));
    }

    /// <summary>Takes the size of its content, without asking for another layout.</summary>
    internal void Fit(Vector2 newSize) => Put(newSize - Spread, anchoredPosition);

    private void Put(Vector2 newSizeDelta, Vector2 newPosition)
    {
        ownSize ??= Size;
        if (sizeDelta == newSizeDelta && anchoredPosition == newPosition)
            return;
        sizeDelta = newSizeDelta;
        anchoredPosition = newPosition;
        Dirty();
    }

    private void SizeChanged()
    {
        ownSize = null;
        Parent?.ChildrenChanged();
    }
}
