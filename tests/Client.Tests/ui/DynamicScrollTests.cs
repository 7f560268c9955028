using System.Numerics;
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

    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void Only_a_list_that_is_longer_than_its_view_can_be_pulled(int count, bool moves)
    {
        var list = List();
        using var host = Given.Stage(view);
        list.ChangeList(Numbers(count));

        host.Drag(view, 0, 150);

        Assert.Equal(moves, view.Content.AnchoredPosition.Y != 0);
    }

    [Fact]
    public void A_list_that_is_switched_off_stays_at_its_beginning()
    {
        var list = List();
        using var host = Given.Stage(view);
        list.ChangeList(Numbers(100), startIndex: 50);

        list.ToggleScroll(false);
        host.Drag(view, 0, -150);
        host.Wheel(view, -5);
        Assert.Equal((0, 0), (view.Content.AnchoredPosition.Y, list.Rows[0].Number));

        list.ToggleScroll(true);
        host.Wheel(view, -1);
        Assert.Equal(80, view.Content.AnchoredPosition.Y);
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

    [Theory]
    [InlineData(false, 0)]
    [InlineData(false, 99)]
    [InlineData(true, 0)]
    [InlineData(true, 99)]
    public void Rows_of_different_sizes_follow_the_finger_without_a_gap_from_end_to_end(bool isSideways, int from)
    {
        var window = new DynamicScrollRect(isSideways) { MovementType = MovementType.Clamped }.Place(100, 100, 500, 500);
        var list = new DynamicScroll<int, UnevenRow>(window, static () => new(), spacing: 5);
        using var host = Given.Stage(window);
        list.ChangeList(Numbers(100), from);
        host.Frames();
        var (finger, step) = (window.Position, (isSideways ? -Vector2.UnitX : Vector2.UnitY) * (from == 0 ? 30 : -30));
        host.Press(finger);
        host.Move(finger += step);

        for (var frame = 0; frame < 500; frame++)
        {
            var watched = list.Rows[list.Rows.Count / 2];
            var before = Begin(watched);
            host.Move(finger += step);

            Assert.InRange((Begin(watched) - before) * (from == 0 ? -1 : 1), -0.1, 30.1);
            Assert.All(list.Rows.Zip(list.Rows.Skip(1)), pair => Assert.Equal(End(pair.First) + 5, Begin(pair.Second), 0.1));
            Assert.True(Begin(list.Rows[0]) < 5.1 && End(list.Rows[^1]) > 494.9);
        }

        var last = from == 0 ? list.Rows[^1] : list.Rows[0];
        Assert.Equal(99 - from, last.CurrentIndex);
        Assert.Equal(5, from == 0 ? 500 - End(last) : Begin(last), 0.1);
        Assert.InRange(window.Content.Children.Count, 5, 9);

        float Begin(Node row) => isSideways ? row.Corners.UpperLeft.X - window.Corners.UpperLeft.X : window.Corners.UpperLeft.Y - row.Corners.UpperLeft.Y;
        float End(Node row) => Begin(row) + row.Width;
    }

    [Theory]
    [InlineData(0, 150, ScrollDirection.DOWN, ScrollDirection.UP)]
    [InlineData(99, -150, ScrollDirection.UP, ScrollDirection.DOWN)]
    public void Tells_how_it_moves_and_which_end_it_has_passed(int from, float way, ScrollDirection closed, ScrollDirection open)
    {
        var list = List();
        using var host = Given.Stage(view);
        list.ChangeList(Numbers(100), from);
        host.Frames();
        var told = view.Content.AnchoredPosition;
        list.OnDragEvent += moved => told += moved;

        host.Drag(view, 0, way);
        Assert.Equal((false, true), (list.CanMove(closed), list.CanMove(open)));
        Assert.Equal(view.Content.AnchoredPosition.Y, told.Y, 0.1);

        host.Seconds(2);
        Assert.True(list.CanMove(closed | open));
    }

    private DynamicScroll<int, NumberRow> List(int pageSize = 0) =>
        new(view, static () => new NumberRow(), spacing: 5, pageSize: pageSize, onNextPage: pages.Add);

    private static List<int> Numbers(int count) => [.. Enumerable.Range(0, count)];

    private static IEnumerable<int> Shown(DynamicScroll<int, NumberRow> list) => list.Rows.Select(static row => row.Number);

    /// <summary>A square of 40 to 160.</summary>
    private sealed class UnevenRow : DynamicScrollObject<int>
    {
        public override void UpdateScrollObject(int item, int index)
        {
            base.UpdateScrollObject(item, index);
            var size = 40 + (item + 1) * 7 % 5 * 30;
            this.Place(0, 0, size, size);
        }
    }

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
