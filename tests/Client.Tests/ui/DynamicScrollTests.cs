using Engine;
using OrvClient.UI;

namespace Client.Tests.UI;

public class DynamicScrollTests
{
    private readonly DynamicScrollRect view = new DynamicScrollRect().Place(0, 0, 400, 500);
    private readonly List<int> pages = [];

    [Fact]
    public void Six_rows_show_a_hundred_items()
    {
        var list = List();
        using var host = Given.Stage(view);
        list.ChangeList(Numbers(100));
        host.Frames();
        Assert.Equal([0, 1, 2, 3, 4, 5], Shown(list));

        for (var i = 0; i < 40; i++)
            host.Wheel(view, -5);
        Assert.Equal([94, 95, 96, 97, 98, 99], Shown(list));
        Assert.Equal(6, view.Content.Children.Count);
        Assert.Equal(500 - 5, view.Viewport.Height - view.Viewport.FromView(list.Rows[^1].Corners.LowerLeft).Y, 0.1);
    }

    [Fact]
    public void Asks_for_the_next_page_when_item_45_of_50_is_seen()
    {
        var list = List(pageSize: 50);
        using var host = Given.Stage(view);
        list.ChangeList(Numbers(50));

        list.ChangeList(Numbers(50), startIndex: 39);
        host.Frames();
        Assert.Equal((44, 0), (list.Rows[^1].CurrentIndex, pages.Count));
        list.ChangeList(Numbers(50), startIndex: 40);
        host.Frames();
        Assert.Equal([1], pages);

        list.AddList(Numbers(50), newPage: 2);
        Assert.Equal(50 * 105 + 5, view.Content.Height);
        list.AddList(Numbers(50), newPage: 1);
        Assert.Equal(100 * 105 + 5, view.Content.Height);
    }

    [Fact]
    public void A_shorter_list_fills_the_view()
    {
        var list = List();
        using var host = Given.Stage(view);
        list.ChangeList(Numbers(100), startIndex: 80);

        list.ChangeList(Numbers(10));
        Assert.Equal([4, 5, 6, 7, 8, 9], Shown(list));
        list.ChangeList(Numbers(3));
        Assert.Equal([0, 1, 2], Shown(list));
        list.ChangeList([]);
        Assert.Empty(Shown(list));
    }

    [Fact]
    public void New_items_leave_the_player_where_he_reads()
    {
        var list = Kit.List(500, static () => new NumberRow(), spacing: 5, hasGround: false, pageSize: 50, nextPage: pages.Add);
        using var host = Given.Stage(list);
        list.Show(Numbers(50));
        host.Frames();
        host.Wheel(list, -1);

        list.Show(Numbers(60));
        Assert.Equal(80, list.Scroll.Content.AnchoredPosition.Y);

        list.Show(Numbers(50), from: 42);
        list.AddPage(Numbers(50), Assert.Single(pages));
        Assert.Equal(100 * 105 + 5, list.Scroll.Content.Height);
    }

    private DynamicScroll<int, NumberRow> List(int pageSize = 0) =>
        new(view, static () => new NumberRow(), spacing: 5, pageSize: pageSize, onNextPage: pages.Add);

    private static List<int> Numbers(int count) => [.. Enumerable.Range(0, count)];

    private static IEnumerable<int> Shown(DynamicScroll<int, NumberRow> list) => list.Rows.Select(static row => row.Number);

    private sealed class NumberRow : DynamicScrollObject<int>
    {
        public NumberRow() => this.High(100);

        public int Number { get; private set; }

        public override void UpdateScrollObject(int item, int index)
        {
            base.UpdateScrollObject(item, index);
            Number = item;
        }
    }
}
