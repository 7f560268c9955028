using SkiaSharp;

namespace Engine;

internal static class ControlPages
{
    public static Node Buttons()
    {
        var count = 0;
        Label counter = new("Not pressed yet", 30);
        var small = new SheetButton("+", () => counter.Text = $"Pressed {++count} times", Sheet.Gold).Place(0, 0, 40, 40);
        return Sheet.Of(
            ("Answers at once, and clicks when the finger lifts over it", new SheetButton("Press me", () => counter.Text = $"Pressed {++count} times").Place(0, 0, 300, 90)),
            ("Looks small, but can be touched on 80 × 80", small),
            ("Disabled: it stops the pointer and answers nothing", new SheetButton("Disabled", () => counter.Text = "This must not happen") { Enabled = false, Opacity = 0.5f }.Place(0, 0, 300, 90)),
            ("", counter));
    }

    public static Node TextFields()
    {
        Label heard = new("Nothing typed", 26) { Literal = true };
        TextField Field(string placeholder, int limit = 0)
        {
            var field = new TextField(placeholder) { Limit = limit, Padding = new(24, 8, 24, 8) };
            field.Insert(0, new Picture(Sheet.Plate).Fill());
            field.Changed += text => heard.Text = text;
            field.EditEnded += text => heard.Text = $"Left with \"{text}\"";
            return field.Place(0, 0, 600, 84);
        }
        return Sheet.Of(
            ("Letters of every script; Escape leaves", Field("Name of the clan")),
            ("Up to 15 characters", Field("Your name", limit: 15)),
            ("", heard));
    }

    public static Node ScrollViews()
    {
        ScrollView Rows(int count, MovementType type) => new ScrollView(List(count)) { MovementType = type }.Place(0, 0, 656, 300);

        var pages = new Row();
        foreach (var color in new[] { Sheet.Rose, Sheet.Sky, Sheet.Gold })
        {
            var page = new Picture(color).Place(0, 0, 500, 300);
            page.Add(new ScrollView(List(12)).Place(50, 0, 400, 300));
            pages.Add(page);
        }
        return Sheet.Of(
            ("Springs back at its end", Rows(100, MovementType.Elastic)),
            ("Stops at its end", Rows(20, MovementType.Clamped)),
            ("Lists in a view that moves sideways", new ScrollView(pages, ScrollView.Side.Left).Place(0, 0, 656, 300)));
    }

    public static Node Fingers() => new FingerPaint();

    private static Column List(int count)
    {
        var column = new Column { Spacing = 4, Padding = new(8) };
        for (var i = 1; i <= count; i++)
            column.Add(new SheetButton($"Row {i}", () => { }).Place(0, 0, 380, 70));
        return column;
    }

    /// <summary>Follows every finger, to see what the window reports.</summary>
    private sealed class FingerPaint : Node, IDrag
    {
        private readonly SKPaint paint = new() { IsAntialias = true };
        private readonly Label hint = new("Touch with several fingers", 32);

        public FingerPaint() => Add(new Picture(Sheet.Ground), hint);

        public void OnDrag(PointerEvent e)
        {
        }

        protected override void Update()
        {
            if (Stage.Pointers.Touches.Count > 0)
                hint.Text = string.Join("\n", Stage.Pointers.Touches.Select(touch => $"{touch.Id}: {touch.Position.X:0}, {touch.Position.Y:0}"));
        }

        protected override void Free() => paint.Dispose();
    }
}
