using System.Numerics;

namespace Engine.Tests;

public class LayoutTests
{
    /// <summary>Like a text: asks for an area, whatever its width.</summary>
    private sealed class Words(float length) : Node
    {
        public float Length
        {
            get;
            set
            {
                field = value;
                PreferredSizeChanged();
            }
        } = length;

        public override float PreferredWidth => Length;
        public override float PreferredHeight => 10 * MathF.Ceiling(Length / Width);
    }

    private readonly Stage stage = new();

    [Fact]
    public void A_row_keeps_sizes_wraps_texts_and_gives_the_rest_to_those_that_grow()
    {
        var icon = Box(50, 50);
        var text = new Words(100) { Grow = 1 };
        var row = new Row { Padding = new(10), Spacing = 5, Alignment = Alignment.MiddleLeft };
        row.Add(icon, text, Box(20, 20));
        Show(row.Place(0, 0, 300, 100));

        Assert.Equal(["10 25 50x50", "65 10 200x80", "270 40 20x20"], Places(row));

        row.Width = 150;
        text.Grow = 0;
        Assert.Equal(["10 25 50x50", "65 10 50x80", "120 40 20x20"], Places(row));
    }

    [Fact]
    public void A_column_fits_its_content_and_follows_every_change_of_it()
    {
        var text = new Words(300);
        var column = new Column { Spacing = 5, FitsHeight = true, Alignment = Alignment.UpperCenter };
        var button = Box(40, 30);
        column.Add(text, button);
        Show(column.Place(0, 0, 100, 0));
        Assert.Equal(["0 0 100x30", "30 35 40x30"], Places(column));
        Assert.Equal(65, column.Height);

        text.Length = 100;
        button.Height = 50;
        column.Add(Box(100, 10));
        Assert.Equal(["0 0 100x10", "30 15 40x50", "0 70 100x10"], Places(column));

        button.Active = false;
        Assert.Equal(["0 0 100x10", "30 15 40x50", "0 15 100x10"], Places(column));
        Assert.Equal(25, column.Height);
    }

    [Fact]
    public void Groups_in_groups_settle_in_one_frame()
    {
        var text = new Words(200);
        var row = new Row();
        row.Add(Box(20, 20), text);
        var column = new Column { FitsHeight = true };
        column.Add(row, Box(100, 10));
        Show(column.Place(0, 0, 120, 0));

        Assert.Equal(["0 0 120x20", "0 20 100x10"], Places(column));
        text.Length = 400;
        Assert.Equal(["0 0 120x40", "0 40 100x10"], Places(column));
    }

    [Fact]
    public void A_group_that_is_off_lets_its_children_move_by_hand()
    {
        var column = new Column();
        column.Add(Box(10, 10), Box(10, 10));
        Show(column.Place(0, 0, 100, 100));
        Assert.Equal(["0 0 10x10", "0 10 10x10"], Places(column));

        column.Enabled = false;
        column.Children[1].AnchoredPosition += new Vector2(30, 0);
        Assert.Equal(["0 0 10x10", "30 10 10x10"], Places(column));

        column.Enabled = true;
        Assert.Equal(["0 0 10x10", "0 10 10x10"], Places(column));
    }

    [Theory]
    [InlineData(SimpleGrid.Alignment.Left, 50)]
    [InlineData(SimpleGrid.Alignment.Center, 160)]
    public void A_grid_cuts_its_children_into_rows(SimpleGrid.Alignment alignment, float middleOfLast)
    {
        var grid = new SimpleGrid
        {
            alignment = alignment,
            cellSize = new(100, 50),
            spacing = new(10, 5),
            countForRow = 3,
            contentSizeFilter = true,
        };
        for (var i = 0; i < 7; i++)
            grid.Add(Box(100, 50));
        Show(grid);

        Assert.Equal(new Vector2(320, 160), grid.Size);
        Assert.Equal("220 55 100x50", Places(grid)[5]);
        Assert.Equal($"{middleOfLast - 50} 110 100x50", Places(grid)[6]);
    }

    [Theory]
    [InlineData(Alignment.UpperLeft, false, "0 0 40x10|50 0 40x20|0 25 100x10")]
    [InlineData(Alignment.MiddleCenter, false, "5 37.5 40x10|55 32.5 40x20|0 57.5 100x10")]
    [InlineData(Alignment.UpperRight, true, "0 0 40x10|60 0 40x20|0 25 100x10")]
    [InlineData(Alignment.LowerLeft, false, "50 90 40x10|0 80 40x20|0 65 100x10")]
    public void A_flow_wraps_into_lines(Alignment alignment, bool spread, string places)
    {
        var flow = new FlowLayoutGroup { Alignment = alignment, SpacingX = 10, SpacingY = 5, ExpandHorizontalSpacing = spread };
        flow.Add(Box(40, 10), Box(40, 20), Box(150, 10));
        Show(flow.Place(0, 0, 100, 100));

        Assert.Equal(places.Split('|'), Places(flow));
    }

    private void Show(Node node)
    {
        var root = new Node();
        root.Add(node);
        stage.Add(root);
    }

    private static Node Box(float width, float height) => new Node().Place(0, 0, width, height);

    /// <summary>Each child's distance from the left and upper side, and its size.</summary>
    private string[] Places(Node group)
    {
        stage.Step(1 / 60f);
        stage.EndFrame();
        var corner = group.Corners.UpperLeft;
        return [.. group.Children.Select(child =>
            $"{child.Corners.UpperLeft.X - corner.X} {corner.Y - child.Corners.UpperLeft.Y} {child.Width}x{child.Height}")];
    }
}
