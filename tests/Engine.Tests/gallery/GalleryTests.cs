using SkiaSharp;

namespace Engine.Tests;

public class GalleryTests
{
    public static TheoryData<string> Names => [.. EnginePages.All.Select(page => page.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Each_page_shows_something_and_bears_being_played_with(string name) =>
        TestHost.Try(EnginePages.All.Single(page => page.Name == name));

    [Fact]
    public void Leads_to_a_page_and_back()
    {
        var gallery = new Gallery(EnginePages.All);
        using var host = new TestHost(gallery);

        host.Tap("Buttons");
        host.Tap("Press me");
        host.Find("Pressed 1 times");

        host.Key(Keys.Escape);
        host.Find("Text fields");
    }

    [Fact]
    public void Comes_back_from_a_scene_that_a_page_leads_to()
    {
        var gallery = new Gallery(EnginePages.All);
        using var host = new TestHost(gallery);
        host.Tap("Buttons");
        host.Stage.Load(new("Battle", static () => new Label("Elsewhere")));
        host.Frames();
        host.Find("Elsewhere");

        host.Key(Keys.Escape);
        host.Find("Text fields");
        Assert.Equal([gallery], host.Stage.Roots);
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(2, true)]
    public void Rests_when_what_moves_has_come(float seconds, bool isForever)
    {
        var runner = new Picture(SKColors.Gold).Place(0, 0, 300, 1280);
        using var host = new TestHost(runner);
        new ClipPlayer(runner).Play(new Clip(seconds).Move(x => runner.AnchoredPosition = new(x, -640), (0, 150), (seconds, 550)), loops: isForever);

        host.Rest(seconds: 5);

        Assert.InRange(host.Stage.RealTime, isForever ? 5 : seconds, isForever ? 5.5 : 4);
    }
}
