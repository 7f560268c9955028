using SkiaSharp;

namespace Engine.Tests;

public sealed class DrawingTests : IDisposable
{
    private sealed class Paint(SKColor color) : Node
    {
        public int Draws { get; private set; }

        protected override void Draw(SKCanvas canvas, float opacity)
        {
            Draws++;
            using var paint = new SKPaint { Color = color };
            canvas.DrawRect(0, 0, Width, Height, paint);
        }
    }

    private sealed class Faulty : Node
    {
        protected override void Draw(SKCanvas canvas, float opacity)
        {
            canvas.Save();
            canvas.ClipRect(default);
            throw new InvalidOperationException("It can't be drawn.");
        }
    }

    private readonly SKBitmap picture = new(720, 1280);
    private readonly Stage stage = new();
    private readonly Node root = new();

    public DrawingTests() => stage.Add(root);

    public void Dispose() => picture.Dispose();

    [Fact]
    public void Layers_lie_by_order_and_the_rest_by_place_in_the_tree()
    {
        var red = new Paint(SKColors.Red).Place(0, 0, 100, 100);
        var green = new Paint(SKColors.Lime).Place(0, 0, 100, 100);
        var blue = new Paint(SKColors.Blue).Place(0, 0, 100, 100);
        red.Add(green);
        root.Add(red, blue);
        Assert.Equal(SKColors.Blue, At(50, 50));

        green.Order = 1;
        Assert.Equal(SKColors.Lime, At(50, 50));

        red.Order = 2;
        Assert.Equal(SKColors.Red, At(50, 50));

        green.Order = 2;
        Assert.Equal(SKColors.Lime, At(50, 50));
    }

    [Fact]
    public void A_viewport_clips_and_leaves_out_what_is_outside_of_it()
    {
        var viewport = new Node { Clips = true }.Place(100, 100, 200, 200);
        var half = new Paint(SKColors.Red);
        var outside = new Paint(SKColors.Red);
        viewport.Add(half.Place(150, 0, 100, 100), outside.Place(0, 210, 100, 100));
        root.Add(viewport);

        Assert.Equal(SKColors.Red, At(299, 150));
        Assert.Equal(SKColors.Empty, At(301, 150));
        Assert.Equal(0, outside.Draws);
    }

    [Fact]
    public void Draws_turned_and_scaled_children_where_their_corners_are()
    {
        var child = new Paint(SKColors.Red).Place(100, 100, 100, 40);
        child.Rotation = 90;
        var parent = new Node().Place(100, 200, 300, 300);
        parent.Scale = new(2, 1);
        parent.Add(child);
        root.Add(parent);

        // The parent reaches from -50 to 550, so the child's middle is at (250, 320); it stands 80 wide and 100 high.
        Assert.Equal(SKColors.Red, At(289, 320));
        Assert.Equal(SKColors.Red, At(250, 369));
        Assert.Equal(SKColors.Empty, At(292, 320));
        Assert.Equal(SKColors.Empty, At(250, 372));
        Assert.True(child.Contains(new(289, 1280 - 320)));
    }

    [Fact]
    public void One_that_cannot_be_drawn_hides_no_other()
    {
        root.Add(new Faulty(), new Paint(SKColors.Red));

        Assert.Equal(SKColors.Red, At(50, 50));
    }

    private SKColor At(int x, int y)
    {
        using var canvas = new SKCanvas(picture);
        canvas.Clear();
        stage.Draw(canvas);
        return picture.GetPixel(x, y);
    }
}
