namespace Engine;

/// <summary>Children side by side. Texts wrap when there is too little room.</summary>
public class Row : LayoutGroup
{
    public float Spacing { get; set => Set(ref field, value); }

    protected override float ContentWidth(List<Node> items)
    {
        var width = Gaps(items);
        foreach (var item in items)
            width += item.WantedWidth;
        return width;
    }

    protected override void PlaceAcross(List<Node> items)
    {
        var (soft, grow) = (0f, 0f);
        foreach (var item in items)
        {
            soft += item.FillsWidth ? item.WantedWidth : 0;
            grow += item.Grow;
        }

        var free = InnerWidth - ContentWidth(items);
        var squeeze = free < 0 && soft > 0 ? Math.Min(-free / soft, 1) : 0;
        var x = Padding.Left + (grow > 0 || squeeze > 0 ? 0 : free * Alignment.Left);
        foreach (var item in items)
        {
            var width = item.WantedWidth;
            if (free > 0 && grow > 0)
                width += free * item.Grow / grow;
            else if (item.FillsWidth)
                width -= width * squeeze;
            item.PutAcross(x, width);
            x += width + Spacing;
        }
    }

    protected override float ContentHeight(List<Node> items)
    {
        var height = 0f;
        foreach (var item in items)
            height = Math.Max(height, item.WantedHeight);
        return height;
    }

    protected override void PlaceDown(List<Node> items)
    {
        foreach (var item in items)
        {
            var height = item.FillsHeight ? InnerHeight : item.WantedHeight;
            item.PutDown(Padding.Top + (InnerHeight - height) * Alignment.Above, height);
        }
    }

    private float Gaps(List<Node> items) => Spacing * Math.Max(items.Count - 1, 0);
}
