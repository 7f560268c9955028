using System.Numerics;
using Engine;
using Language;
using OrvClient.UI;
using SkiaSharp;

namespace Client.Tests.UI;

public class PictureTests
{
    private readonly Sprite[] sprites = [.. Enumerable.Range(0, 9).Select(static _ => new Sprite(static (_, _) => { }))];
    private readonly ImageHSBA image = new();

    [Theory]
    [InlineData(50)]
    [InlineData(360)]
    [InlineData(670)]
    public void The_tip_of_a_note_stands_at_its_button_also_at_the_edge_or_the_note_goes(int x)
    {
        var (button, note) = (new Node().Place(x - 20, 600, 40, 40), new Hint(Words.TowersAreLooks));
        using var host = Given.Stage(button, note);
        note.Show(button);
        host.Seconds(0.5f);

        using var picture = host.Picture();
        using var pixels = picture.PeekPixels();
        Assert.NotEqual(SKColors.Black, pixels.GetPixelColor(x, 588));

        button.AnchoredPosition += new Vector2(0, 100);
        host.Frames(2);
        Assert.False(note.Active);
    }

    [Fact]
    public void A_picture_stays_in_a_window_of_another_size_until_it_is_sharp_there()
    {
        var (scale, size) = (Sprite.Scale, new Vector2(40, 60));
        using var brush = new ManualResetEventSlim(true);
        var sprite = new Sprite((_, _) => brush.Wait());
        var before = sprite.Bake(size);
        brush.Reset();
        try
        {
            Sprite.Scale = 2 * scale;

            Assert.Null(sprite.BakeAside(size));
            Assert.Same(before, sprite.FindAlike(size));

            brush.Set();
            var sharp = sprite.Bake(size);
            Assert.NotSame(before, sharp);
            Assert.Same(sharp, sprite.FindAlike(size));
        }
        finally
        {
            Sprite.Scale = scale;
            brush.Set();
        }
    }

    /// <summary>Three sprites a phase; the end is asked for after 1.3 seconds.</summary>
    [Theory]
    [InlineData(0.5f, 0.5f, 0.5f, "spawn 0 1 2 3 4 5 3 4 6 7 8 end -1")]
    [InlineData(0, 0.5f, 0.5f, "3 4 5 3 4 5 3 4 6 7 8 end -1")]
    [InlineData(0.5f, 0.5f, 0, "spawn 0 1 2 3 4 5 3 4 end -1")]
    [InlineData(0, 0, 1, "6 7 8 end -1 6 7 8 end -1")]
    public void A_sheet_appears_goes_round_and_leaves_without_the_phases_that_take_no_time(float spawn, float cycle, float end, string expected)
    {
        var seen = new List<string>();
        var sheet = new AnimSpriteSheet(image)
        {
            spawnAnim = sprites[..3],
            cycleAnim = sprites[3..6],
            endAnim = sprites[6..],
            spawnDuration = spawn,
            cycleDuration = cycle,
            endDuration = end,
            onPlaySpawnAnim = () => seen.Add("spawn"),
            onFinishEndAnim = () => seen.Add("end"),
        };
        using var host = new TestHost(sheet);

        Watch(host, frames: 80, seen);
        sheet.PlayEndAnim();
        Watch(host, frames: 80, seen);

        Assert.Equal(expected, string.Join(' ', seen));
    }

    [Fact]
    public void A_loop_gives_each_sprite_its_share_also_over_a_long_frame()
    {
        var seen = new List<string>();
        using var host = new TestHost(new ImageAnimation(image, sprites[..4], duration: 1));

        Watch(host, frames: 66, seen);
        host.Stage.Step(3.5f);

        Assert.Equal("0 1 2 3 0", string.Join(' ', seen));
        Assert.Same(sprites[2], image.Sprite);
    }

    [Theory]
    [InlineData(0.5f, 50, -45)]
    [InlineData(2, 200, -180)]
    [InlineData(3, 100, -270)]
    [InlineData(4.5f, 50, -45)]
    public void Tints_go_there_and_back_and_turns_go_on_in_game_time(float seconds, int red, float rotation)
    {
        using var host = new TestHost(new LerpColor(image, new(0, 0, 0, 0), new(200, 0, 0, 200), duration: 2), new RotateOverTime(image, speed: -90));

        host.Stage.TimeScale = 0.5f;
        host.Stage.Step((seconds - TestHost.FrameSeconds) * 2);

        Assert.Equal(red, image.Color.Red, tolerance: 1f);
        Assert.Equal(image.Color.Red, image.Color.Alpha);
        Assert.Equal(rotation, image.Rotation, 0.01);
    }

    [Theory]
    [InlineData(100, 100, 4, 4)]
    [InlineData(250, 100, 4, 2)]
    [InlineData(670, -50, 1, 0)]
    [InlineData(-50, 100, 2, 0)]
    [InlineData(720, 100, 0, 0)]
    public void Corners_are_counted_on_the_screen_or_in_a_viewport(float x, float y, int onScreen, int inViewport)
    {
        var viewport = new Node().Place(80, 80, 220, 220);
        using var host = new TestHost(viewport, image.Place(x, y, 100, 100));

        Assert.Equal((onScreen, inViewport), (image.CountCornersVisibleFrom(), image.CountCornersVisibleFrom(viewport)));
        Assert.Equal((onScreen > 0, onScreen == 4), (image.IsVisibleFrom(), image.IsFullyVisibleFrom()));
    }

    /// <summary>Notes the number of each sprite that the picture changes to; -1 is none.</summary>
    private void Watch(TestHost host, int frames, List<string> seen)
    {
        for (var i = 0; i < frames; i++)
        {
            host.Frames();
            var shown = $"{Array.IndexOf(sprites, image.Sprite)}";
            if (shown != seen.LastOrDefault())
                seen.Add(shown);
        }
    }
}
