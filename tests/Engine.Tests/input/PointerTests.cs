namespace Engine.Tests;

public sealed class PointerTests : IDisposable
{
    private class Button(string name, List<string> lines) : Node, IPointerDown, IPointerUp, IPointerExit, IPointerClick
    {
        public void OnPointerDown(PointerEvent e) => lines.Add($"{name} down");
        public void OnPointerUp(PointerEvent e) => lines.Add($"{name} up");
        public void OnPointerExit(PointerEvent e) => lines.Add($"{name} exit");
        public void OnPointerClick(PointerEvent e) => lines.Add($"{name} click on {e.Pressed!.Name}");
        public bool TakesHaste { get; init; } = true;
    }

    private sealed class Slider(string name, List<string> lines) : Node, IBeginDrag, IEndDrag
    {
        public void OnBeginDrag(PointerEvent e) => lines.Add($"{name} begin");
        public void OnDrag(PointerEvent e) => lines.Add($"{name} {e.Position.X}");
        public void OnEndDrag(PointerEvent e) => lines.Add($"{name} end");
    }

    private readonly List<string> lines = [];
    private readonly Node root = new();
    private readonly TestHost host;

    public PointerTests() => host = new(root);

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_topmost_node_wins_and_hands_the_event_to_its_nearest_ancestor_that_handles_it()
    {
        var behind = new Button("behind", lines);
        var popUp = new Button("popUp", lines);
        var panel = new Node { Name = "panel", Touchable = true }.Place(100, 100, 200, 200);
        popUp.Add(panel, new Node().Place(100, 100, 200, 200));
        root.Add(behind, popUp);

        Tap(150, 150);
        Assert.Equal(["popUp down", "popUp up", "popUp click on panel"], lines);

        lines.Clear();
        popUp.Enabled = false;
        Tap(150, 150);
        Assert.Empty(lines);

        popUp.Visible = false;
        host.Seconds(1);
        Tap(150, 150);
        Assert.Equal(["popUp exit", "behind down", "behind up", "behind click on Button"], lines);
    }

    [Fact]
    public void The_higher_layer_gets_the_click_wherever_it_stands_in_the_tree()
    {
        var window = new Node();
        window.Add(new Button("window", lines) { Order = 60 });
        root.Add(window, new Button("menu", lines));

        Tap(150, 150);

        Assert.Contains("window click on Button", lines);
        Assert.DoesNotContain("menu down", lines);
    }

    [Fact]
    public void A_press_that_leaves_the_node_does_not_click()
    {
        root.Add(new Button("a", lines).Place(0, 0, 100, 100));

        Press(50, 50);
        Move(300, 50);
        Release(300, 50);

        Assert.Equal(["a down", "a exit", "a up"], lines);
    }

    [Fact]
    public void A_drag_takes_the_press_from_the_button_where_it_began()
    {
        var slider = new Slider("slider", lines);
        slider.Add(new Button("a", lines).Place(0, 0, 100, 100));
        root.Add(slider);

        Press(50, 50);
        Move(55, 50);
        Move(70, 50);
        Release(70, 50);

        Assert.Equal(["a down", "a up", "slider begin", "slider 70", "slider end"], lines);
    }

    [Fact]
    public void Fingers_press_and_drag_on_their_own()
    {
        root.Add(new Slider("left", lines).Place(0, 0, 300, 100), new Slider("right", lines).Place(300, 0, 300, 100));

        Press(50, 50, finger: 7);
        Press(350, 50, finger: 8);
        Move(90, 50, finger: 7);
        Move(390, 50, finger: 8);
        host.Stage.Input.Pointer(7, PointerPhases.Cancel, default);
        host.Frames();
        Release(390, 50, finger: 8);

        Assert.Equal(["left begin", "left 90", "right begin", "right 390", "left end", "right end"], lines);
    }

    [Fact]
    public void What_the_machine_takes_away_is_no_click()
    {
        root.Add(new Button("a", lines).Place(0, 0, 100, 100));

        Press(50, 50, finger: 7);
        host.Stage.Input.Pointer(7, PointerPhases.Cancel, default);
        host.Frames();

        Assert.Equal(["a down", "a up", "a exit"], lines);
    }

    [Fact]
    public void A_second_finger_does_nothing_when_one_is_enough()
    {
        root.Add(new Button("a", lines).Place(0, 0, 100, 100), new Button("b", lines).Place(100, 0, 100, 100));
        host.Stage.Pointers.MultiTouch = false;

        Press(50, 50, finger: 1);
        Press(150, 50, finger: 2);
        Move(155, 50, finger: 2);
        Release(155, 50, finger: 2);
        Release(50, 50, finger: 1);

        Assert.Equal(["a down", "a up", "a click on Button", "a exit"], lines);
    }

    [Theory]
    [InlineData(115, true)]
    [InlineData(75, true)]
    [InlineData(65, false)]
    public void Small_nodes_can_have_a_touch_area_for_fingers(float x, bool clicked)
    {
        root.Add(new Button("close", lines) { TouchSize = 80 }.Place(100, 100, 20, 20));

        Tap(x, 110);

        Assert.Equal(clicked, lines.Count > 0);
    }

    [Fact]
    public void A_node_that_clips_hides_its_children_from_the_pointer_outside_of_it()
    {
        var viewport = new Node { Clips = true }.Place(0, 0, 100, 100);
        viewport.Add(new Button("row", lines).Place(0, 50, 100, 100));
        root.Add(viewport);

        Tap(50, 120);
        Assert.Empty(lines);
        Tap(50, 80);
        Assert.NotEmpty(lines);
    }

    [Fact]
    public void What_lets_the_pointer_through_leaves_it_to_what_lies_behind()
    {
        var visitor = new Node { LetsPointerThrough = true };
        visitor.Add(new Button("visitor", lines));
        root.Add(new Button("behind", lines), visitor);

        Tap(150, 150);

        Assert.Contains("behind click on Button", lines);
        Assert.DoesNotContain("visitor down", lines);
    }

    [Fact]
    public void A_tap_within_one_frame_shows_among_the_touches_for_that_frame()
    {
        host.Stage.Input.Pointer(3, PointerPhases.Down, new(10, 10));
        host.Stage.Input.Pointer(3, PointerPhases.Up, new(10, 10));
        host.Frames();
        Assert.True(host.Stage.Pointers.Touches.Single() is { Began: true, Ended: true });

        host.Frames();
        Assert.Empty(host.Stage.Pointers.Touches);
    }

    [Theory]
    [InlineData(0.1f, 1, true, false)]
    [InlineData(0.1f, 2, true, false)]
    [InlineData(0.1f, 9, true, true)]
    [InlineData(0.1f, 9, false, false)]
    [InlineData(0.5f, 1, false, true)]
    public void The_rest_of_a_double_click_spares_what_the_first_has_uncovered(float pause, int more, bool takesHaste, bool isMeant)
    {
        var window = new Closing { Order = 60 };
        root.Add(new Button("menu", lines) { TakesHaste = takesHaste }, window);

        Tap(150, 150);
        for (var i = 0; i < more; i++)
        {
            host.Seconds(pause);
            Tap(150, 150);
        }

        Assert.False(window.Active);
        Assert.Equal(isMeant, lines.Contains("menu click on Button"));
    }

    private sealed class Closing : Node, IPointerClick
    {
        public void OnPointerClick(PointerEvent e) => Active = false;
    }

    private void Tap(float x, float y)
    {
        Press(x, y);
        Release(x, y);
    }

    private void Press(float x, float y, long finger = 0) => host.Press(new(x, Stage.View.Y - y), finger);
    private void Move(float x, float y, long finger = 0) => host.Move(new(x, Stage.View.Y - y), finger);
    private void Release(float x, float y, long finger = 0) => host.Release(new(x, Stage.View.Y - y), finger);
}
