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
}
