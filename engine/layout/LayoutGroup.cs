using System.Numerics;

namespace Engine;

/// <summary>
/// Arranges its children, first across and then down, whenever they or its own size have changed. While it isn't enabled
/// they can be moved by hand.
/// </summary>
public abstract class LayoutGroup : Node
{
    private readonly List<Node> items = [];
    private Vector2 arrangedSize;
    private bool arranged;

    public Padding Padding { get; set => Set(ref field, value); }

    /// <summary>Where the children stand when they leave room.</summary>
    public Alignment Alignment { get; set => Set(ref field, value); }

    /// <summary>Takes the width of its content.</summary>
    public bool FitsWidth { get; set => Set(ref field, value); }

    /// <summary>Takes the height of its content: how the content of a scroll view grows.</summary>
    public bool FitsHeight { get; set => Set(ref field, value); }

    public sealed override float PreferredWidth => Padding.Width + ContentWidth(Items());

    public sealed override float PreferredHeight
    {
        get
        {
            PlaceAcross(Items());
            return Padding.Height + ContentHeight(items);
        }
    }

    internal sealed override bool FillsWidth => FitsWidth || base.FillsWidth;
    internal sealed override bool FillsHeight => FitsHeight || base.FillsHeight;

    protected float InnerWidth => Width - Padding.Width;
    protected float InnerHeight => Height - Padding.Height;

    protected abstract float ContentWidth(List<Node> items);
    protected abstract void PlaceAcross(List<Node> items);

    /// <summary>Called once all widths are settled.</summary>
    protected abstract float ContentHeight(List<Node> items);
    protected abstract void PlaceDown(List<Node> items);

    /// <summary>Changes a measure and has the children arranged anew.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        ChildrenChanged();
    }

    protected override void ChildrenChanged()
    {
        arranged = false;
        PreferredSizeChanged();
    }

    internal void ArrangeChildren(bool anyway)
    {
        // Children that were moved by hand go back once the group is enabled again.
        arranged &= Enabled && !anyway && Size == arrangedSize;
        if (arranged || !Enabled)
            return;
        if (FitsWidth)
            Fit(new(PreferredWidth, Height));
        PlaceAcross(Items());
        if (FitsHeight)
            Fit(new(Width, PreferredHeight));
        PlaceDown(items);
        arranged = true;
        arrangedSize = Size;
    }

    private List<Node> Items()
    {
        items.Clear();
        for (var i = 0; i < Children.Count; i++)
        {
            if (Children[i] is { Active: true, IgnoresLayout: false } child)
                items.Add(child);
        }

        return items;
    }
}
