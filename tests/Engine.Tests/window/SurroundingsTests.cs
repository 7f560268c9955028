using SkiaSharp;

namespace Engine.Tests;

/// <summary>What is seen beside the view.</summary>
public class SurroundingsTests
{
    [Theory]
    [InlineData(900, 400, 337, 0)]
    [InlineData(300, 900, 0, 183)]
    public void The_scenery_goes_on_on_both_sides(int width, int height, int left, int top)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        using var surroundings = new Surroundings();
        var view = new SKRectI(left, top, width - left, height - top);

        Frame(SKColors.Green, time: 0);
        Assert.All([Seen(4, 4), Seen(width - 5, height - 5)], static color => Assert.True(color.Green > 2 * color.Red, $"{color}"));

        Frame(SKColors.Red, time: 0.1);
        Assert.True(Seen(4, 4).Green > 0);
        Frame(SKColors.Red, time: 1);
        Frame(SKColors.Red, time: 3);
        Assert.All([Seen(4, 4), Seen(width - 5, height - 5)], static color => Assert.True(color.Red > 2 * color.Green, $"{color}"));

        void Frame(SKColor color, double time)
        {
            using var paint = new SKPaint { Color = color };
            surface.Canvas.Clear(SKColors.Black);
            surface.Canvas.DrawRect(view, paint);
            surroundings.Draw(surface, view, time);
        }

        SKColor Seen(int x, int y)
        {
            using var pixels = surface.PeekPixels();
            return pixels.GetPixelColor(x, y);
        }
    }
}
