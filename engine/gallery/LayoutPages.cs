namespace Engine;

internal static class LayoutPages
{
    private const string Story = "This text takes what is left and wraps when that is too little.";

    public static Node RowsAndColumns()
    {
        var row = new Row { Spacing = 12, Alignment = Alignment.MiddleLeft };
        row.Add(Sheet.Block(80, 80, Sheet.Gold), new Label(Story, 26) { Wraps = true, Grow = 1 }, Sheet.Block(120, 60, Sheet.Sky, "Open"));

        var shares = new Row { Spacing = 12 };
        foreach (var (word, grow) in new[] { ("1", 1), ("2", 2), ("1", 1) })
        {
            var block = Sheet.Block(40, 80, Sheet.Rose, word);
            block.Grow = grow;
            shares.Add(block);
        }

        var middle = new Column { Spacing = 8, Alignment = Alignment.UpperCenter };
        middle.Add(Sheet.Block(300, 50, Sheet.Sky), Sheet.Block(200, 50, Sheet.Gold), Sheet.Block(100, 50, Sheet.Rose));

        return Sheet.Of(
            ("Picture, text and button in a row", row),
            ("Shares of the room that is left", shares),
            ("A column, centred", middle));
    }

    public static Node Grids()
    {
        static SimpleGrid Grid(SimpleGrid.Alignment alignment)
        {
            var grid = new SimpleGrid { alignment = alignment, cellSize = new(140, 100), spacing = new(12, 12), countForRow = 4, contentSizeFilter = true }.Place(0, 0, 0, 0);
            for (var i = 1; i <= 6; i++)
                grid.Add(Sheet.Block(140, 100, Sheet.Sky, $"{i}"));
            return grid;
        }
        return Sheet.Of(
            ("The last row begins at the left", Grid(SimpleGrid.Alignment.Left)),
            ("Each row centred", Grid(SimpleGrid.Alignment.Center)));
    }

    public static Node Flows()
    {
        static Node Flow(Alignment alignment, bool spread = false)
        {
            var flow = new FlowLayoutGroup { SpacingX = 8, SpacingY = 8, Alignment = alignment, ExpandHorizontalSpacing = spread };
            foreach (var word in "Words and plates wrap like the words of a paragraph do".Split(' '))
                flow.Add(Sheet.Block(40 + word.Length * 18, 60, Sheet.Gold, word));
            return flow;
        }
        return Sheet.Of(
            ("From the left", Flow(Alignment.UpperLeft)),
            ("Centred", Flow(Alignment.UpperCenter)),
            ("Spread over the whole line", Flow(Alignment.UpperLeft, spread: true)));
    }
}
