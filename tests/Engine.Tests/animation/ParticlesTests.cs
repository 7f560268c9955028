using SkiaSharp;

namespace Engine.Tests;

public class ParticlesTests
{
    private static readonly Texture dot = Texture.Bake(10, 10, static canvas => canvas.Clear(SKColors.White));

    [Fact]
    public void A_burst_flies_and_tells_when_it_has_stopped()
    {
        var stops = 0;
        var burst = new Particles { Texture = dot, Burst = 20, Duration = 0, Lifetime = (0.4f, 0.8f) };
        burst.Stopped += () => stops++;
        using var canvas = new Canvas(burst.Place(300, 300, 0, 0));

        Frames(canvas.Stage, 3);
        Assert.Equal(20, burst.Count);
        Assert.True(canvas.Ink().Width > 30);

        Frames(canvas.Stage, 8);
        Assert.Equal(1, stops);
        Assert.Equal(SKRectI.Empty, canvas.Ink());

        burst.Play();
        Frames(canvas.Stage, 11);
        Assert.Equal(2, stops);
    }

    [Fact]
    public void A_loop_keeps_its_number_until_it_is_stopped()
    {
        var smoke = new Particles { Texture = dot, Rate = 50, Loops = true, Lifetime = 0.5f };
        using var canvas = new Canvas(smoke);
        Frames(canvas.Stage, 50);
        Assert.InRange(smoke.Count, 24, 31);

        smoke.Stop();
        Assert.True(smoke.IsPlaying);
        Frames(canvas.Stage, 7);
        Assert.False(smoke.IsPlaying);
    }

    [Fact]
    public void Takes_its_start_colour()
    {
        var still = new Particles { Texture = dot, Burst = 1, Speed = 0, StartColor = SKColors.Red, StartShift = new(1 / 3f, 0.5f, 0.5f) };
        using var canvas = new Canvas(still.Place(100, 100, 0, 0));

        Assert.Equal(SKColors.Lime, canvas.At(100, 100));
    }

    private static void Frames(Stage stage, int count)
    {
        for (var i = 0; i < count; i++)
        {
            stage.Step(0.1f);
            stage.EndFrame();
        }
    }
}
