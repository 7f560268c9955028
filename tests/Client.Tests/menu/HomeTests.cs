using Client.Tests.UI;
using Engine;
using OrvClient;
using OrvClient.Services;
using OrvClient.UI;

namespace Client.Tests.Menus;

/// <summary>Home with a made-up player.</summary>
public class HomeTests
{
    [Fact]
    public void What_a_battle_has_brought_lands_at_home()
    {
        using var home = Opened.With(static () => new SampleHome { Won = new(Trophies: 28, Gold: 40, ChestSlot: 2) });
        home.Host.Seconds(0.3f);
        home.Host.Find("1212");
        home.Host.Find("12410");
        var chest = home.Host.Find<ShelfOfChests>().Children.OfType<ButtonSlotChest>().ElementAt(2).Find<Node>(static node => node.Name == "Chest")!;
        var falling = chest.Position.Y;

        home.Host.Seconds(4);
        home.Host.Find("1240");
        home.Host.Find("12450");
        Assert.InRange(chest.Position.Y, 0, falling - 500);
        Assert.Null(Singleton.Instance.Homecoming);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_free_gems_glitter_except_while_the_menu_is_open(bool leavesHome)
    {
        using var home = Opened.With(static () =>
        {
            ServiceProvider.host.Platform.RemoteConfiguration.SetDefaults(new Dictionary<string, string> { ["rewardvideo_enabled"] = "1" });
            return new SampleHome { HasMenu = true };
        });
        var glitter = home.Host.Find<SideButtons>().Find<Particles>()!;
        home.Host.Seconds(1);
        Assert.Equal(0, glitter.Count);

        if (leavesHome)
            home.Host.Find<CanvasBattle>().Hide();
        else
            home.Host.Tap(200, 700);
        home.Host.Seconds(1);

        Assert.NotEqual(0, glitter.Count);
    }

    [Fact]
    public void Whoever_lives_on_the_island_hops_when_touched()
    {
        using var home = Opened.With(static () => new SampleHome());
        home.Host.Frames(10);
        var figure = home.Host.Find<IslandFigure>();
        var ground = figure.Children[0].AnchoredPosition.Y;
        home.Host.Tap(figure);
        home.Host.Seconds(0.2f);
        Assert.InRange(figure.Children[0].AnchoredPosition.Y, ground + 10, ground + 40);
        home.Host.Seconds(1);
        Assert.Equal(ground, figure.Children[0].AnchoredPosition.Y);
    }

    [Theory]
    [InlineData(220, 400, true)]
    // Beside the stargazer, and in the sky.
    [InlineData(255, 490, false)]
    [InlineData(130, 350, false)]
    public void The_islands_land_leads_to_the_road(float x, float y, bool opens)
    {
        using var home = Opened.With(static () => new SampleHome());
        home.Host.Frames(10);

        home.Host.Tap(x, y);

        Assert.Equal(opens, Window.Current is CanvasTrophyRoad);
    }
}
