using Client.Tests.UI;
using Engine;
using OrvClient.Battles;

namespace Client.Tests.Battles;

public class BattlePagesTests
{
    public static TheoryData<string> Pages => [.. BattlePages.All.Select(static page => page.Name)];

    /// <summary>Touches everything while the battle runs.</summary>
    [Theory]
    [MemberData(nameof(Pages))]
    public void Every_page_can_be_played_with(string name)
    {
        Given.Start();
        TestHost.Try(BattlePages.All.First(page => page.Name == name));
    }
}
