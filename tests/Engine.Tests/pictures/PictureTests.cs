using SkiaSharp;

namespace Engine.Tests;

public class PictureTests
{
    private static readonly SKColor red = new(232, 48, 48);

    /// <summary>Red on the left, blue on the right, green above both.</summary>
    private static readonly Texture flag = Texture.Bake(40, 40, static canvas =>
    {
        canvas.Clear(red);
        using var paint = new SKPaint { Color = SKColors.Blue };
        canvas.DrawRect(20, 0, 20, 40, paint);
        paint.Color = SKColors.Lime;
        canvas.DrawRect(0, 0, 40, 10, paint);
    });

    [Fact]
    public void The_grey_shift_draws_equal_red_green_and_blue()
    {
        using var canvas = new Canvas(new Picture(flag) { Shift = ColorShift.Grey }.Place(0, 0, 40, 40));
        foreach (var x in new[] { 5, 35 })
        {
            var color = canvas.At(x, 30);
            Assert.Equal(color.Red, color.Green);
            Assert.Equal(color.Red, color.Blue);
            Assert.Equal(255, color.Alpha);
        }
    }

    [Theory]
    [InlineData(0, 0.5f, 0.5f)]
    [InlineData(120, 0.5f, 0.5f)]
    [InlineData(215, 0.5f, 0.5f)]
    [InlineData(60, 0.25f, 0.6f)]
    public void A_shift_gives_team_cloth_the_colour_of_its_team(float hue, float saturation, float brightness)
    {
        var picture = new Picture(SKColors.Red) { Shift = new(hue / 360, saturation, brightness) };
        using var canvas = new Canvas(picture);

        var pure = SKColor.FromHsv(hue, 100, 100);
        var (r, g, b) = (pure.Red / 255f, pure.Green / 255f, pure.Blue / 255f);
        var luma = 0.299f * r + 0.587f * g + 0.114f * b;
        int Expected(float part) => (int)Math.Round(255 * Math.Clamp(luma + 2 * saturation * (part - luma) + 2 * brightness - 1, 0, 1));

        var color = canvas.At(5, 5);
        Assert.Equal(Expected(r), color.Red, 3d);
        Assert.Equal(Expected(g), color.Green, 3d);
        Assert.Equal(Expected(b), color.Blue, 3d);
    }

    [Theory]
    [InlineData(Fillings.FromLeft, 30, 50)]
    [InlineData(Fillings.FromRight, 70, 50)]
    [InlineData(Fillings.FromBottom, 50, 70)]
    [InlineData(Fillings.FromTop, 50, 30)]
    [InlineData(Fillings.Clockwise, 60, 20)]
    [InlineData(Fillings.Counterclockwise, 40, 20)]
    public void Fills_from_one_side(Fillings filling, int x, int y)
    {
        var picture = new Picture(red) { Filling = filling, FillAmount = 0.4f };
        using var canvas = new Canvas(picture.Place(0, 0, 100, 100));

        Assert.Equal(red, canvas.At(x, y));
        Assert.Equal(SKColors.Empty, canvas.At(100 - x, filling > Fillings.FromTop ? y : 100 - y));

        picture.FillAmount = 0;
        Assert.Equal(SKColors.Empty, canvas.At(x, y));
        picture.FillAmount = 1;
        Assert.Equal(red, canvas.At(100 - x, 100 - y));
    }

    [Fact]
    public void Flips_tints_and_keeps_its_aspect()
    {
        var picture = new Picture(flag) { FlipX = true, KeepsAspect = true };
        using var canvas = new Canvas(picture.Place(0, 0, 80, 40));

        Assert.Equal(SKColors.Empty, canvas.At(10, 30));
        Assert.Equal(SKColors.Blue, canvas.At(30, 30));
        Assert.Equal(red, canvas.At(50, 30));

        picture.FlipY = true;
        Assert.Equal(SKColors.Lime, canvas.At(30, 35));

        picture.Color = new(0, 0, 255);
        // From the third time on, it shows a copy in these colours.
        for (var i = 0; i < 5; i++)
            Assert.Equal(new SKColor(0, 0, 48), canvas.At(50, 10));
        picture.Color = new(255, 0, 0);
        Assert.Equal(new SKColor(232, 0, 0), canvas.At(50, 10));
    }

    [Fact]
    public void A_sharp_picture_lies_on_whole_pixels()
    {
        using var canvas = new Canvas(new Sharp(flag).Place(10.4f, 9.6f, 40.3f, 40));

        Assert.Equal(new SKRectI(10, 10, 50, 50), canvas.Ink());
        Assert.Equal((red, SKColors.Blue), (canvas.At(29, 40), canvas.At(30, 40)));
    }

    private sealed class Sharp(Texture texture) : Picture(texture)
    {
        protected override bool IsSharp => true;
    }

    [Fact]
    public void Gleams_only_where_it_is()
    {
        var dot = Texture.Bake(100, 40, static canvas =>
        {
            using var paint = new SKPaint { Color = red };
            canvas.DrawRect(0, 0, 60, 40, paint);
        });
        using var canvas = new Canvas(new Picture(dot) { Shine = new(0.5f, 0.6f, 1) }.Place(0, 0, 100, 40));

        Assert.Equal(red, canvas.At(5, 20));
        Assert.InRange(canvas.At(50, 20).Green, 150, 255);
        Assert.Equal(SKColors.Empty, canvas.At(65, 20));
    }

    [Fact]
    public void Nine_parts_keep_their_corners_and_the_margin_lies_outside()
    {
        // A frame 10 wide with one blue ring around it, in a sheet beside something else.
        using var surface = SKSurface.Create(new SKImageInfo(100, 44));
        surface.Canvas.Clear(SKColors.Lime);
        using var paint = new SKPaint { Color = SKColors.Blue };
        surface.Canvas.DrawRect(56, 0, 44, 44, paint);
        paint.Color = red;
        surface.Canvas.DrawRect(58, 2, 40, 40, paint);
        paint.Color = SKColors.White;
        surface.Canvas.DrawRect(68, 12, 20, 20, paint);
        var frame = new Texture(surface.Snapshot(), new SKRectI(56, 0, 100, 44), Margin: 2, Corner: 10);
        using var canvas = new Canvas(new Picture(frame).Place(10, 10, 200, 100));

        Assert.Equal(SKColors.Blue, canvas.At(9, 50));
        Assert.Equal(red, canvas.At(18, 18));
        Assert.Equal(SKColors.White, canvas.At(21, 21));
        Assert.Equal(SKColors.White, canvas.At(198, 98));
        Assert.Equal(red, canvas.At(201, 101));
    }
}
