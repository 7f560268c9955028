using System.Numerics;

namespace Engine.Tests;

public sealed class ScrollViewTests : IDisposable
{
    private sealed class Button : Node, IPointerClick
    {
        public int Clicks { get; private set; }
        public void OnPointerClick(PointerEvent e) => Clicks++;
    }

    private const float RowHeight = 100;

    private readonly ScrollView view = Rows(100);
    private readonly TestHost host;

    public ScrollViewTests()
    {
        var root = new Node();
        root.Add(view.Place(0, 0, 400, 500));
        host = new(root);
    }

    private float Scrolled => view.Content.AnchoredPosition.Y;

    public void Dispose() => host.Dispose();

    [Fact]
    public void Scrolls_100_rows_with_wheel_drag_and_fling()
    {
        host.Wheel(view, -2);
        Assert.Equal(160, Scrolled);

        host.Drag(view, 0, -110, seconds: 0.5f);
        var released = Scrolled;
        Assert.InRange(released, 250, 290);

        host.Seconds(3);
        Assert.True(Scrolled > released + 50, "It moves on after a fling.");
        Assert.Equal(Vector2.Zero, view.Velocity);

        view.NormalizedPosition = new(0, 0);
        Assert.Equal(100 * RowHeight - 500, Scrolled);
        host.Wheel(view, -1);
        Assert.Equal(100 * RowHeight - 500, Scrolled);
    }

    [Fact]
    public void A_drag_takes_the_content_from_whoever_moves_it()
    {
        var (glides, shown) = (true, 0f);
        view.DragBegan += () => glides = false;
        view.LateUpdated += () => shown = Scrolled;
        host.Frames();

        view.Content.AnchoredPosition += new Vector2(0, 300);
        host.Frames();
        Assert.Equal((true, 300), (glides, shown));
        host.Drag(view, 0, -40);
        Assert.False(glides);
        Assert.InRange(shown, 301, 400);
    }

    [Fact]
    public void A_drag_that_starts_on_a_button_moves_the_view_and_clicks_nothing()
    {
        var button = host.Find<Button>();

        host.Drag(button, 0, -40);
        Assert.Equal(0, button.Clicks);
        Assert.True(Scrolled > 0);

        host.Tap(host.Find<Button>(row => row.Position.Y < 1000));
        Assert.Equal(1, view.Content.Children.Sum(row => ((Button)row).Clicks));
    }

    [Fact]
    public void A_press_that_stops_a_fling_clicks_nothing()
    {
        host.Drag(view, 0, -200);
        var flung = Scrolled;
        host.Frames(5);
        Assert.True(Scrolled > flung);

        host.Tap(200, 200);
        Assert.Equal((0, Vector2.Zero), (Clicks(), view.Velocity));
        host.Tap(200, 200);
        Assert.Equal(1, Clicks());

        int Clicks() => view.Content.Children.Sum(row => ((Button)row).Clicks);
    }

    [Theory]
    [InlineData(MovementType.Elastic, -200, -70, 0)]
    [InlineData(MovementType.Clamped, 0, 0, 0)]
    [InlineData(MovementType.Unrestricted, -200, -200, -199)]
    public void At_its_end_it_gives_way_stops_or_goes_on(MovementType type, float least, float most, float rest)
    {
        view.MovementType = type;
        view.Inertia = false;

        host.Press(new(200, 1000));
        host.Move(new(200, 980));
        host.Move(new(200, 780));
        Assert.InRange(Scrolled, least, most);

        host.Release(new(200, 780));
        host.Stage.TimeScale = 0;
        host.Seconds(1);
        Assert.InRange(Scrolled, rest - 1, rest + 1);
    }

    [Fact]
    public void Nested_views_share_a_drag_by_its_main_direction()
    {
        var inner = Rows(20);
        var pages = new Node().Place(0, 0, 800, 500);
        pages.Add(inner.Place(0, 0, 400, 500));
        var outer = new ScrollView(pages, ScrollView.Side.Left);
        view.Parent!.Add(outer.Place(0, 600, 400, 500));
        host.Frames();

        host.Drag(inner, -150, 20);
        Assert.True(outer.Content.AnchoredPosition.X < -100);
        Assert.Equal(0, inner.Content.AnchoredPosition.Y);

        var page = outer.Content.AnchoredPosition.X;
        host.Seconds(3);
        outer.NormalizedPosition = Vector2.Zero;
        host.Frames();
        host.Drag(inner, 20, -150);
        Assert.Equal(0, outer.Content.AnchoredPosition.X);
        Assert.True(inner.Content.AnchoredPosition.Y > 100);
    }

    [Fact]
    public void Short_content_rests_at_the_side_where_it_begins()
    {
        var chat = new ScrollView(Column(2), ScrollView.Side.Bottom);
        view.Parent!.Add(chat.Place(0, 600, 400, 500));
        host.Frames();
        Assert.Equal(chat.Corners.LowerLeft, chat.Content.Corners.LowerLeft);

        host.Drag(chat, 0, -200);
        host.Seconds(2);
        Assert.Equal(chat.Corners.LowerLeft, chat.Content.Corners.LowerLeft);
    }

    private static ScrollView Rows(int count) => new(Column(count));

    private static Column Column(int count)
    {
        var column = new Column();
        for (var i = 0; i < count; i++)
            column.Add(new Button().Place(0, 0, 400, RowHeight));
        return column;
    }
}
