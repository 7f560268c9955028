using System.Numerics;

namespace OrvClient.UI;

/// <summary>
/// Shows hundreds of items with the few rows that fill the view. Those that leave it on one side come back on the other
/// with another item. Items may arrive page by page: the next one is asked for shortly before the player reaches the end.
/// Rows hang from the top, or from the left in a view that lies sideways, and may differ in size.
/// </summary>
public sealed class DynamicScroll<T, TObject> where TObject : DynamicScrollObject<T>
{
    /// <summary>So many rows before the end, more items are wanted.</summary>
    private const int Ahead = 5;
    private const int Nothing = -1;

    /// <summary>Lengths that differ by less are the same.</summary>
    private const float Trace = 0.1f;

    private readonly DynamicScrollRect scrollRect;
    private readonly Pooling<TObject> objectPool;
    private readonly float spacing;
    private readonly int pageSize;
    private readonly Action<int>? onNextPage;
    private readonly List<TObject> rows = [];

    /// <summary>Where each item begins, with the gap before it, and where the last one ends.</summary>
    private readonly List<float> starts = [0];
    private IList<T> items = [];
    private int page;

    /// <summary>The room of an item that no row has shown yet: that of the first one.</summary>
    private float guess;
    private bool? wasLong;
    private Vector2 lastPosition;

    /// <summary>The list has moved, by so much.</summary>
    public Action<Vector2>? OnDragEvent;

    /// <param name="template">Makes a row.</param>
    /// <param name="spacing">Between rows, before the first and behind the last.</param>
    /// <param name="forceAmount">Rows to make at once.</param>
    /// <param name="pageSize">Items a page; 0 when all come at once.</param>
    /// <param name="onNextPage">Asks for the page with this number, which goes to AddList.</param>
    public DynamicScroll(DynamicScrollRect scrollRect, Func<TObject> template, float spacing, int forceAmount = 1, int pageSize = 0, Action<int>? onNextPage = null)
    {
        (this.scrollRect, this.spacing, this.pageSize, this.onNextPage) = (scrollRect, spacing, pageSize, onNextPage);
        objectPool = new(forceAmount, template, scrollRect.Content);
        scrollRect.PositionChanged += _ => OnScroll();
    }

    /// <summary>Those in use, from the first item shown to the last.</summary>
    public IReadOnlyList<TObject> Rows => rows;

    private bool IsSideways => scrollRect.Horizontal;

    /// <summary>Where the content moves to show later items.</summary>
    private Vector2 Onward => IsSideways ? -Vector2.UnitX : Vector2.UnitY;

    private float Length => items.Count == 0 ? 0 : starts[^1] + spacing;
    private float ViewLength => IsSideways ? scrollRect.Viewport.Width : scrollRect.Viewport.Height;
    private bool IsLong => starts[^1] > ViewLength;
    private float Hidden => IsLong ? Length - ViewLength : 0;

    /// <summary>How far the view is from the list's beginning.</summary>
    private float Scrolled
    {
        get => Vector2.Dot(scrollRect.Content.AnchoredPosition, Onward);
        set => scrollRect.Content.AnchoredPosition = Onward * value;
    }

    /// <summary>Shows other items. The list is the caller's, who may go on filling it.</summary>
    /// <param name="startIndex">The item on top; -1 keeps the present place.</param>
    public void ChangeList(IList<T> infoList, int startIndex = Nothing, bool resetContentPosition = false)
    {
        // New items for those who read on must not jerk the list.
        if (startIndex != Nothing || resetContentPosition)
            scrollRect.StopMovement();
        while (rows.Count > Math.Max(1, infoList.Count))
            Release();
        foreach (var row in rows)
            row.CurrentIndex = Nothing;

        (items, wasLong) = (infoList, null);
        page = pageSize > 0 ? (items.Count - 1) / pageSize : 0;
        Refresh();
        if (items.Count > 0)
            ScrollTo(resetContentPosition ? 0 : startIndex == Nothing ? Scrolled : starts[Math.Clamp(startIndex, 0, items.Count)]);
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

    /// <summary>Lets the player move the list, or holds it at its beginning. A list whose rows all fit does that by itself.</summary>
    public void ToggleScroll(bool active)
    {
        scrollRect.IsHeld = !active;
        if (active)
            return;
        scrollRect.StopMovement();
        Scrolled = 0;
    }

    /// <summary>False when the list has passed its end in one of these directions.</summary>
    public bool CanMove(ScrollDirection directions)
    {
        var (back, on) = IsSideways ? (ScrollDirection.RIGHT, ScrollDirection.LEFT) : (ScrollDirection.DOWN, ScrollDirection.UP);
        return !(directions.HasFlag(back) && Scrolled < -Trace) && !(directions.HasFlag(on) && Scrolled > Hidden + Trace);
    }

    private void OnScroll()
    {
        if (rows.Count > 0)
        {
            var way = scrollRect.Content.AnchoredPosition - lastPosition;
            lastPosition = scrollRect.Content.AnchoredPosition;
            OnDragEvent?.Invoke(way);
        }

        Refresh();
    }

    /// <summary>Never further than the last item reaches.</summary>
    private void ScrollTo(float place)
    {
        Scrolled = Math.Clamp(place, 0, Hidden);
        Refresh();
    }

    /// <summary>Puts the rows where they are seen and gives them their items.</summary>
    private void Refresh()
    {
        if (items.Count == 0)
        {
            while (rows.Count > 0)
                Release();
        }
        else if (rows.Count == 0)
        {
            Take();
            rows[0].UpdateScrollObject(items[0], 0);
            guess = Pitch(rows[0]);
        }

        CountItems();
        var isFilled = rows.Count == 0;
        while (!isFilled)
            isFilled = Fill();
        foreach (var row in rows)
            Place(row);
        if (IsSideways)
            scrollRect.Content.Width = Length;
        else
            scrollRect.Content.Height = Length;
        // The view may get its size after its items.
        if (IsLong != wasLong)
            ToggleScroll(IsLong);
        wasLong = IsLong;
        AskForNextPage();
    }

    /// <summary>Gives each item a place.</summary>
    private void CountItems()
    {
        while (starts.Count > items.Count + 1)
            starts.RemoveAt(starts.Count - 1);
        while (starts.Count < items.Count + 1)
            starts.Add(starts[^1] + guess);
    }

    /// <summary>Shows the items in the view. False when a row had another size than expected or one was missing: then it takes another go.</summary>
    private bool Fill()
    {
        var found = starts.BinarySearch(Scrolled);
        var first = Math.Clamp(found >= 0 ? found : ~found - 1, 0, items.Count - rows.Count);
        Turn(first - rows[0].CurrentIndex);
        for (var i = 0; i < rows.Count; i++)
        {
            if (rows[i].CurrentIndex == first + i)
                continue;
            rows[i].UpdateScrollObject(items[first + i], first + i);
            if (Measure(rows[i]))
                return false;
        }

        // The first doesn't count, because it may be almost out of the view.
        if (rows.Count == items.Count || starts[first + rows.Count] - starts[first + 1] >= ViewLength)
            return true;
        Take();
        return false;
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

    /// <summary>Gives the row's item the room that it takes. True when that moves those behind it.</summary>
    private bool Measure(TObject row)
    {
        var index = row.CurrentIndex;
        var more = Pitch(row) - (starts[index + 1] - starts[index]);
        if (Math.Abs(more) < Trace)
            return false;
        for (var i = index + 1; i < starts.Count; i++)
            starts[i] += more;
        // A row that comes in at the beginning grows outward: what the player reads stays.
        if (starts[index] < Scrolled)
        {
            scrollRect.Shift(Onward * more);
            lastPosition += Onward * more;
        }

        return true;
    }

    private float Pitch(TObject row) => (IsSideways ? row.CurrentWidth : row.CurrentHeight) + spacing;

    private void Place(TObject row)
    {
        var start = spacing + starts[row.CurrentIndex];
        row.AnchoredPosition = IsSideways
            ? row.AnchoredPosition with { X = start + row.Width * row.Pivot.X }
            : row.AnchoredPosition with { Y = -start - row.Height * (1 - row.Pivot.Y) };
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
