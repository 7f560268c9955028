namespace Engine;

/// <summary>Children one below the other.</summary>
public class Column : LayoutGroup
{
    public float Spacing { get; set => Set(ref field, value); }

    protected override float ContentWidth(List<Node> items)
    {
        var width = 0f;
        foreach (var item in items)
            width = Math.Max(width, item.WantedWidth);
        return width;
    }

    protected override void PlaceAcross(List<Node> items)
    {
        foreach (var item in items)
        {
            var width = item.FillsWidth ? InnerWidth : item.WantedWidth;
            item.PutAcross(Padding.Left + (InnerWidth - width) * Alignment.Left, width);
        }
    }

    protected override float ContentHeight(List<Node> items)
    {
        var height = Spacing * Math.Max(items.Count - 1, 0);
        foreach (var item in items)
            height += item.WantedHeight;
        return height;
    }

    protected override void PlaceDown(List<Node> items)
    {
        var grow = 0f;
        foreach (var item in items)
            grow += item.Grow;

        var free = InnerHeight - ContentHeight(items);
        var y = Padding.Top + (grow > 0 ? 0 : free * Alignment.Above);
        foreach (var item in items)
        {
            var height = item.WantedHeight + (grow > 0 ? Math.Max(free, 0) * item.Grow / grow : 0);
            item.PutDown(y, height);
            y += height + Spacing;
        }
    }
}
