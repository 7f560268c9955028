using Engine;
using OrvClient;
using OrvClient.Services;
using OrvClient.UI;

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

    [Fact]
    public void The_made_up_player_keeps_nothing_and_complains_about_nothing()
    {
        var complaints = new List<string>();
        Given.Start();
        SampleGame.Start();
        Log.Written += Listen;

        ServiceProvider.userHistory.Save();

        Log.Written -= Listen;
        Assert.Empty(complaints);

        void Listen(Log.Levels level, string text)
        {
            if (level != Log.Levels.Info)
                complaints.Add(text);
        }
    }
}
