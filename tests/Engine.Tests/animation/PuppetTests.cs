using SkiaSharp;

namespace Engine.Tests;

public class PuppetTests
{
    private sealed class Thumb : Puppet
    {
        private readonly Picture hand = new(Texture.Bake(10, 10, static canvas => canvas.Clear(SKColors.Orange)));

        public Thumb()
        {
            Add(hand);
            Main = new Clip(1).Move(value => hand.Rotation = value, (0, 0), (1, 90));
            Idle = new Clip(0.5f).Move(value => hand.Rotation = value, (0, 10), (0.5f, 10));
        }

        public override Clip Main { get; }
        public override Clip Idle { get; }
        public float Angle => hand.Rotation;
    }

    private readonly Thumb thumb = new();
    private readonly List<Clip> completed = [];

    public PuppetTests() => thumb.Player.Completed += completed.Add;

    [Fact]
    public void Rests_after_what_it_does_and_tells_of_both()
    {
        using var canvas = new Canvas(thumb);
        thumb.Player.Play(thumb.Main);
        thumb.Player.Queue(thumb.Idle);

        Frames(canvas.Stage, 11);
        Assert.Equal([thumb.Main], completed);
        Assert.Equal(10, thumb.Angle);

        Frames(canvas.Stage, 5);
        Assert.Equal([thumb.Main, thumb.Idle], completed);
    }

    [Fact]
    public void Stands_frozen_and_grey()
    {
        using var canvas = new Canvas(thumb.Place(0, 0, 20, 20));
        thumb.Player.Play(thumb.Idle);
        thumb.IsFrozen = thumb.IsGrey = true;
        Frames(canvas.Stage, 20);

        Assert.Empty(completed);
        Assert.Equal(10, thumb.Angle);
        var color = canvas.At(10, 10);
        Assert.True(color.Red == color.Green && color.Red == color.Blue);

        thumb.IsGrey = false;
        Assert.Equal(SKColors.Orange, canvas.At(10, 10));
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
