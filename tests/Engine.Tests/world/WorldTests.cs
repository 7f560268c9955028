using System.Numerics;
using SkiaSharp;

namespace Engine.Tests;

public sealed class WorldTests : IDisposable
{
    private readonly World world = new() { CameraPosition = new(1000, 500), CameraSize = 320 };
    private readonly Canvas canvas;

    public WorldTests() => canvas = new(world);

    public void Dispose() => canvas.Dispose();

    [Fact]
    public void Turns_places_on_the_screen_into_places_in_the_world_and_back()
    {
        Assert.Equal(new Vector2(1000, 500), world.FromView(new(360, 640)));
        Assert.Equal(new Vector2(1000 - 180, 500 + 320), world.FromView(new(0, 1280)));
        Assert.Equal(new Vector2(380, 640), world.ToView(new(1010, 500)));

        world.CameraSize = 640;
        Assert.Equal(new Vector2(370, 640), world.ToView(new(1010, 500)));
    }

    [Fact]
    public void What_is_deeper_lies_behind_and_equals_keep_their_order()
    {
        var (red, green, blue) = (Unit(SKColors.Red), Unit(SKColors.Lime), Unit(SKColors.Blue));
        world.Add(red, green, blue);
        Assert.Equal(SKColors.Blue, canvas.At(360, 640));

        blue.Depth = 0.1f;
        Assert.Equal(SKColors.Lime, canvas.At(360, 640));

        red.Depth = -0.1f;
        Assert.Equal(SKColors.Red, canvas.At(360, 640));
        Assert.Equal(SKColors.Red, canvas.At(341, 659));
        Assert.Equal(SKColors.Empty, canvas.At(338, 640));
    }

    private static WorldNode Unit(SKColor color)
    {
        var unit = new WorldNode { AnchoredPosition = new(1000, 500) };
        unit.Add(new Picture(Texture.Bake(20, 20, canvas => canvas.Clear(color))));
        return unit;
    }
}
