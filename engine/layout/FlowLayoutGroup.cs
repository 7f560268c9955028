namespace Engine;

/// <summary>Wraps its children into rows, or into columns, like the words of a paragraph.</summary>
public sealed class FlowLayoutGroup : LayoutGroup
{
    public enum Axis { Horizontal = 0, Vertical = 1 }

    /// <summary>A child's measures along the lines and across them.</summary>
    private readonly record struct Item(Node Node, float Along, float Across);

    private readonly List<Item> line = [];

    public Axis startAxis { get; set => Set(ref field, value); }
    public float SpacingX { get; set => Set(ref field, value); }
    public float SpacingY { get; set => Set(ref field, value); }

    /// <summary>Spreads what a line leaves free into its gaps.</summary>
    public bool ExpandHorizontalSpacing { get; set => Set(ref field, value); }

    /// <summary>Stretches the children to fill their row, or the breadth of their column.</summary>
    public bool ChildForceExpandWidth { get; set => Set(ref field, value); }
    public bool ChildForceExpandHeight { get; set => Set(ref field, value); }

    /// <summary>Begins with the last child when the lines pile up from the far side.</summary>
    public bool invertOrder { get; set => Set(ref field, value); }

    private bool Horizontal => startAxis == Axis.Horizontal;
    private float SpacingAlong => Horizontal ? SpacingX : SpacingY;
    private float SpacingAcross => Horizontal ? SpacingY : SpacingX;
    private float AlignAlong => Horizontal ? Alignment.Left : Alignment.Above;
    private float AlignAcross => Horizontal ? Alignment.Above : Alignment.Left;
    private bool ExpandsAlong => Horizontal ? ChildForceExpandWidth : ChildForceExpandHeight;
    private bool ExpandsAcross => Horizontal ? ChildForceExpandHeight : ChildForceExpandWidth;

    protected override float ContentWidth(List<Node> items) => Horizontal ? Widest(items) : Flow(items, place: null);
    protected override float ContentHeight(List<Node> items) => Horizontal ? Flow(items, place: null) : Tallest(items);
    protected override void PlaceAcross(List<Node> items) => Flow(items, Axis.Horizontal);
    protected override void PlaceDown(List<Node> items) => Flow(items, Axis.Vertical);

    /// <summary>Breaks the children into lines and places them on one axis, or only measures. Returns the breadth of all lines.</summary>
    private float Flow(List<Node> items, Axis? place)
    {
        var length = Horizontal ? InnerWidth : InnerHeight;
        var breadth = place == null ? 0 : Flow(items, place: null);
        var (along, thickness, offset) = (0f, 0f, 0f);
        line.Clear();
        for (var i = 0; i < items.Count; i++)
        {
            var node = items[invertOrder && AlignAcross == 1 ? items.Count - 1 - i : i];
            var (width, height) = (node.WantedWidth, node.WantedHeight);
            var item = new Item(node, Math.Min(Horizontal ? width : height, length), Math.Min(Horizontal ? height : width, length));
            if (line.Count > 0 && along + item.Along > length)
            {
                PlaceLine(place, along - SpacingAlong, thickness, offset, breadth);
                offset += thickness + SpacingAcross;
                (along, thickness) = (0, 0);
                line.Clear();
            }
            line.Add(item);
            along += item.Along + SpacingAlong;
            thickness = Math.Max(thickness, item.Across);
        }
        PlaceLine(place, along - SpacingAlong, thickness, offset, breadth);
        return offset + thickness;
    }

    private void PlaceLine(Axis? place, float used, float thickness, float offset, float breadth)
    {
        if (place == null || line.Count == 0)
            return;

        var free = (Horizontal ? InnerWidth : InnerHeight) - used;
        var stretch = ExpandsAlong ? free / line.Count : 0;
        var gap = !ExpandsAlong && ExpandHorizontalSpacing && line.Count > 1 ? free / (line.Count - 1) : 0;
        var along = stretch + gap == 0 ? free * AlignAlong : 0;

        // Lines pile up from the side where they are aligned.
        var room = Horizontal ? InnerHeight : InnerWidth;
        var across = AlignAcross == 1 ? room - offset - thickness : offset + (room - breadth) * AlignAcross;
        for (var i = 0; i < line.Count; i++)
        {
            var item = line[AlignAcross == 1 ? line.Count - 1 - i : i];
            var itemThickness = ExpandsAcross ? thickness : item.Across;
            Put(item.Node, place.Value, along, item.Along + stretch, across + (thickness - itemThickness) * AlignAcross, itemThickness);
            along += item.Along + stretch + gap + SpacingAlong;
        }
    }

    private void Put(Node node, Axis place, float along, float length, float across, float thickness)
    {
        if (place == Axis.Horizontal)
            node.PutAcross(Padding.Left + (Horizontal ? along : across), Horizontal ? length : thickness);
        else
            node.PutDown(Padding.Top + (Horizontal ? across : along), Horizontal ? thickness : length);
    }

    private static float Widest(List<Node> items)
    {
        var width = 0f;
        foreach (var item in items)
            width = Math.Max(width, item.WantedWidth);
        return width;
    }

    private static float Tallest(List<Node> items)
    {
        var height = 0f;
        foreach (var item in items)
            height = Math.Max(height, item.WantedHeight);
        return height;
    }
}
