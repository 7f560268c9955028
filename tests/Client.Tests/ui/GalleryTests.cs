using Engine;
using OrvClient;

namespace Client.Tests.UI;

public class GalleryTests
{
    private static readonly IReadOnlyList<GalleryPage> pages = Rooms.Pages;

    public static TheoryData<string> Pages => [.. pages.Select(static page => page.Name)];

    /// <summary>Builds every template with made-up data and plays with it.</summary>
    [Theory]
    [MemberData(nameof(Pages))]
    public void Every_page_can_be_played_with(string name)
    {
        Given.Start();
        Singleton.Init();
        TestHost.Try(pages.First(page => page.Name == name));
    }
}
