using Engine;
using OrvClient;
using OrvClient.UI;

namespace Client.Tests.UI;

public class GalleryTests
{
    public static TheoryData<string> Pages => [.. UIPages.All.Select(static page => page.Name)];

    /// <summary>Builds every template with made-up data and plays with it.</summary>
    [Theory]
    [MemberData(nameof(Pages))]
    public void Every_page_can_be_played_with(string name)
    {
        Given.Content();
        Singleton.Init();
        TestHost.Try(UIPages.All.First(page => page.Name == name));
    }
}
