using Engine;
using Language;
using OrvClient.UI;

namespace Client.Tests.UI;

public class TabTests
{
    [Fact]
    public void Tabs_that_begin_anew_open_the_first()
    {
        var (first, second) = (new Node(), new Node());
        var tabs = Kit.Tabs((Words.Yes, first), (Words.No, second));
        var turned = new List<int>();
        tabs.onChangeTab += turned.Add;
        using var host = Given.Stage(tabs, first, second);
        host.Tap("No");

        tabs.Initialize();
        Assert.True(host.Find<ButtonTab>().IsActive);
        Assert.Equal((true, false), (first.Active, second.Active));

        host.Tap("No");
        Assert.Equal([0, 1, 0, 1], turned);
    }
}
