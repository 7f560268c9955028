namespace OrvClient.UI;

/// <summary>
/// Shows hundreds of items with the few rows that fill the view. Those that leave it on one side come back on the other
/// with another item. Items may arrive page by page: the next one is asked for shortly before the player reaches the end.
/// </summary>
public sealed class DynamicScroll<T, TObject> where TObject : DynamicScrollObject<T>
{
    /// <summary>So many rows before the end, more items are wanted.</summary>
    private const int Ahead = 5;
    private const int Nothing = -1;

    private readonly DynamicScrollRect scrollRect;
    private readonly Pooling<TObject> objectPool;
    private readonly float spacing;
    private readonly int pageSize;
    private readonly Action<int>? onNextPage;
    private readonly List<TObject> rows = [];
    private IList<T> items = [];
    private int page;

    /// <param name="template">Makes a row.</param>
    /// <param name="spacing">Between rows, before the first and behind the last.</param>
    /// <param name="forceAmount">Rows to make at once.</param>
    /// <param name="pageSize">Items a page; 0 when all come at once.</param>
    /// <param name="onNextPage">Asks for the page with this number, which goes to AddList.</param>
    public DynamicScroll(DynamicScrollRect scrollRect, Func<TObject> template, float spacing, int forceAmount = 1, int pageSize = 0, Action<int>? onNextPage = null)
    {
        (this.scrollRect, this.spacing, this.pageSize, this.onNextPage) = (scrollRect, spacing, pageSize, onNextPage);
        objectPool = new(forceAmount, template, scrollRect.Content);
        scrollRect.PositionChanged += _ => Refresh();
    }

    /// <summary>Those in use, from the first item shown to the last.</summary>
    public IReadOnlyList<TObject> Rows => rows;

    private float Pitch => rows[0].Height + spacing;

    /// <summary>Shows other items. The list is the caller's, who may go on filling it.</summary>
    /// <param name="startIndex">The item on top; -1 keeps the present place.</param>
    public void ChangeList(IList<T> infoList, int startIndex = Nothing, bool resetContentPosition = false)
    {
        var place = scrollRect.Content.AnchoredPosition.Y;
        // New items for those who read on must not jerk the list.
        if (startIndex != Nothing || resetContentPosition)
            scrollRect.StopMovement();
        while (rows.Count > Math.Max(1, infoList.Count))
            Release();
        foreach (var row in rows)
            row.CurrentIndex = Nothing;

        items = infoList;
        page = pageSize > 0 ? (items.Count - 1) / pageSize : 0;
        Refresh();
        if (items.Count > 0)
            ScrollTo(resetContentPosition ? 0 : startIndex == Nothing ? place : startIndex * Pitch);
    }

    /// <summary>Appends a page that was asked for; any other is ignored.</summary>
    public void AddList(IEnumerable<T> newList, int newPage)
    {
        if (page < newPage)
            return;
        foreach (var item in newList)
            items.Add(item);
        Refresh();
    }

    /// <summary>Never further than the last item reaches.</summary>
    private void ScrollTo(float top)
    {
        var content = scrollRect.Content;
        content.AnchoredPosition = new(0, Math.Clamp(top, 0, Math.Max(0, content.Height - scrollRect.Viewport.Height)));
        Refresh();
    }

    /// <summary>Puts the rows where they are seen and gives them their items.</summary>
    private void Refresh()
    {
        if (items.Count == 0)
        {
            while (rows.Count > 0)
                Release();
            scrollRect.Content.Height = 0;
            return;
        }

        if (rows.Count == 0)
            Take();
        // One more than fit, because the first may be half out of the view.
        var count = Math.Min(items.Count, (int)MathF.Ceiling(scrollRect.Viewport.Height / Pitch) + 1);
        while (rows.Count < count)
            Take();
        scrollRect.Content.Height = items.Count * Pitch + spacing;

        var first = (int)(scrollRect.Content.AnchoredPosition.Y / Pitch);
        first = Math.Clamp(first, 0, items.Count - rows.Count);
        Turn(first - rows[0].CurrentIndex);
        for (var i = 0; i < rows.Count; i++)
        {
            if (rows[i].CurrentIndex != first + i)
                Show(rows[i], first + i);
        }

        AskForNextPage();
    }

    /// <summary>Brings the rows that have left the view to the other end. The others keep their items.</summary>
    private void Turn(int way)
    {
        if (Math.Abs(way) >= rows.Count)
            return;
        for (; way > 0; way--)
        {
            rows.Add(rows[0]);
            rows.RemoveAt(0);
        }

        for (; way < 0; way++)
        {
            rows.Insert(0, rows[^1]);
            rows.RemoveAt(rows.Count - 1);
        }
    }

    private void Show(TObject row, int index)
    {
        row.UpdateScrollObject(items[index], index);
        row.AnchoredPosition = new(row.AnchoredPosition.X, -spacing - index * Pitch - row.Height * (1 - row.Pivot.Y));
    }

    private void AskForNextPage()
    {
        // A last page with room left: there is nothing more.
        if (pageSize == 0 || items.Count < (page + 1) * pageSize || (rows[^1].CurrentIndex + Ahead) / pageSize <= page)
            return;
        page++;
        onNextPage?.Invoke(page);
    }

    private void Take()
    {
        var row = objectPool.Get()!;
        row.CurrentIndex = Nothing;
        rows.Add(row);
    }

    private void Release()
    {
        objectPool.Release(rows[^1]);
        rows.RemoveAt(rows.Count - 1);
    }
}
