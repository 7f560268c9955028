using System.Numerics;

namespace Engine.Tests;

public class ClipTests
{
    private readonly List<string> events = [];
    private readonly Stage stage = new();
    private readonly Node node = new();

    public ClipTests() => stage.Add(node);

    [Fact]
    public void Moves_properties_between_keys_and_lets_curves_overshoot()
    {
        var clip = new Clip(2)
            .Move(value => node.Scale = value, (0, Vector2.Zero), (1, Vector2.One, Ease.Overshoot), (2, Vector2.One))
            .Switch(value => node.Visible = value, (0, false), (1, true));

        clip.Show(0.7f);
        Assert.InRange(node.Scale.X, 1.05f, 1.11f);
        Assert.False(node.Visible);

        clip.Show(1);
        Assert.Equal(Vector2.One, node.Scale);
        Assert.True(node.Visible);
    }

    [Theory]
    [InlineData(0.1f, 20)]
    [InlineData(0.7f, 3)]
    public void Raises_each_event_once_whatever_the_frame_rate(float frame, int frames)
    {
        var player = new ClipPlayer(node);
        player.Completed += _ => events.Add("end");
        player.Play(new Clip(1).At(0, () => events.Add("0")).At(0.5f, () => events.Add("0.5")).At(1, () => events.Add("1")));

        Frames(frames, frame);

        Assert.Equal(["0", "0.5", "1", "end"], events);
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void Loops_until_another_clip_takes_over()
    {
        var player = new ClipPlayer(node);
        player.Play(new Clip(1).At(0.5f, () => events.Add("beat")), loops: true);
        Frames(36, 0.1f);
        Assert.Equal(["beat", "beat", "beat", "beat"], events);

        player.Queue(new Clip(1).At(0, () => events.Add("next")));
        Frames(3, 0.1f);
        Assert.Equal(4, events.Count);
        Frames(3, 0.1f);
        Assert.Equal(["beat", "beat", "beat", "beat", "next"], events);
    }

    [Fact]
    public void An_event_may_start_the_clip_anew()
    {
        var player = new ClipPlayer(node);
        Clip? clip = null;
        clip = new Clip(1)
            .At(0.5f, () =>
            {
                events.Add("again");
                if (events.Count < 3)
                    player.Play(clip!);
            })
            .At(0.6f, () => events.Add("on"));
        player.Play(clip);

        Frames(3, 0.7f);

        Assert.Equal(["again", "again", "again", "on"], events);
    }

    private void Frames(int count, float seconds)
    {
        for (var i = 0; i < count; i++)
        {
            stage.Step(seconds);
            stage.EndFrame();
        }
    }
}
