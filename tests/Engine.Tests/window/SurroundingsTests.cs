using SkiaSharp;

namespace Engine.Tests;

/// <summary>What is seen beside the view.</summary>
public class SurroundingsTests
{
    [Theory]
    [InlineData(900, 400, 337, 0)]
    [InlineData(919, 411, 343, 0)]
    [InlineData(300, 900, 0, 183)]
    [InlineData(900, 2, 400, 0)]
    public void The_scenery_goes_on_on_both_sides_and_leaves_the_view_alone(int width, int height, int left, int top)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        using var surroundings = new Surroundings();
        var (time, fog) = (0.0, SKColors.Transparent);

        Assert.True(Comes(static (canvas, _) => canvas.DrawColor(SKColors.Green), static color => color.Green > 2 * color.Red));
        Assert.True(Comes(static (canvas, _) => canvas.DrawColor(SKColors.Red), static color => color.Red > 2 * color.Green));
        Assert.Equal(SKColors.Blue, Seen(width / 2, height / 2));

        // A fog over the view lies over them, too.
        fog = SKColors.Black;
        Assert.True(Comes(static (canvas, _) => canvas.DrawColor(SKColors.Red), static color => color == SKColors.Black));
        Assert.Equal(SKColors.Blue, Seen(width / 2, height / 2));

        // It goes with its scene, but the scenery doesn't flare up before the next one is there.
        fog = SKColors.Transparent;
        Frame(static (canvas, _) => canvas.DrawColor(SKColors.Green));
        Assert.Equal(SKColors.Black, Seen(0, 0));

        // Another thread paints it.
        bool Comes(Action<SKCanvas, SKRect> scenery, Func<SKColor, bool> isIt) => SpinWait.SpinUntil(() =>
        {
            Frame(scenery);
            return isIt(Seen(0, 0)) && isIt(Seen(width - 1, height - 1));
        }, TimeSpan.FromSeconds(60));

        void Frame(Action<SKCanvas, SKRect> scenery)
        {
            surface.Canvas.Clear(SKColors.Blue);
            surroundings.Draw(surface.Canvas, new(width, height), new(left, top, width - left, height - top), scenery, fog, time++);
        }

        SKColor Seen(int x, int y)
        {
            using var pixels = surface.PeekPixels();
            return pixels.GetPixelColor(x, y);
        }
    }

    [Fact]
    public void The_sky_doesnt_shine_beside_a_view_that_filled_its_window()
    {
        using var surface = SKSurface.Create(new SKImageInfo(900, 400));
        using var surroundings = new Surroundings();

        Frame(new(0, 0, 900, 400));
        Frame(new(337, 0, 563, 400));

        using var pixels = surface.PeekPixels();
        Assert.NotEqual(SKColors.Blue, pixels.GetPixelColor(0, 0));
        Assert.Equal(SKColors.Blue, pixels.GetPixelColor(450, 200));

        void Frame(SKRectI view)
        {
            surface.Canvas.Clear(SKColors.Blue);
            surroundings.Draw(surface.Canvas, new(900, 400), view, static (canvas, _) => canvas.DrawColor(SKColors.Green), SKColors.Transparent, time: 9);
        }
    }
}
