using Client.Tests.UI;
using Engine;
using OrvClient.MessageSystem.Messages;
using OrvClient.UI;
using Simulation.Ids;
using Simulation.Messages;
using static Simulation.Store.StoreState.Types;
using static Simulation.Store.StoreState.Types.StoreProductState.Types;
using static Simulation.Store.StoreState.Types.StoreZoneState.Types;

namespace Client.Tests.Store;

public class ShortageTests
{
    [Theory]
    [InlineData(1019, "1 <sprite=1>")]
    [InlineData(1020, "1 <sprite=1>")]
    [InlineData(1039, "1 <sprite=1>")]
    [InlineData(1040, "2 <sprite=1>")]
    public void Missing_gold_can_be_had_for_gems(int cost, string gems)
    {
        using var screen = Opened.With(static game =>
        {
            game.PlayerData.Gold = 1000;
            return new CanvasBuyGold();
        });
        var accepted = false;
        screen.Send(MessageTypes.NotEnoughGold, new GoldInsufficientMessage { gold = cost, resulAction = isAccepted => accepted = isAccepted });
        screen.Host.Seconds(0.5f);

        screen.Host.Tap(gems);

        Assert.True(accepted);
        Assert.Null(Window.Current);
    }

    [Theory]
    [InlineData(900, MessageTypes.UpdateData, true)]
    [InlineData(1100, MessageTypes.UpdateData, false)]
    [InlineData(1000, MessageTypes.DayCycle, false)]
    public void The_price_of_missing_gold_follows_the_player_and_goes_with_the_day(int gold, MessageTypes news, bool isStillMissing)
    {
        using var screen = Opened.With(static game =>
        {
            game.PlayerData.Gold = 1000;
            return new CanvasBuyGold();
        });
        screen.Send(MessageTypes.NotEnoughGold, new GoldInsufficientMessage { gold = 1100, resulAction = static _ => { } });
        screen.Host.Find("5 <sprite=1>");

        screen.Game.PlayerData.Gold = gold;
        screen.Send(news);

        Assert.Equal(isStillMissing, Window.Current != null);
        if (isStillMissing)
            screen.Host.Find("10 <sprite=1>");
    }

    [Fact]
    public void Without_gems_for_the_gold_it_leads_on_to_gems()
    {
        using var screen = Opened.With(static game =>
        {
            (game.PlayerData.Gold, game.PlayerData.Gems) = (0, 3);
            return new CanvasBuyGold();
        });
        var needed = screen.Hear<IntMessage>(MessageTypes.NotEnoughGems);
        screen.Send(MessageTypes.NotEnoughGold, new GoldInsufficientMessage { gold = 100, resulAction = static _ => Assert.Fail("Nobody can pay that.") });
        screen.Host.Seconds(0.5f);

        screen.Host.Tap("5 <sprite=1>");
        screen.Host.Frames();

        Assert.Equal(5, Assert.Single(needed).value);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_press_beside_it_closes_only_the_window_of_gold(bool isGold)
    {
        using var screen = Opened.With(() => isGold ? new CanvasBuyGold() : new CanvasBuyGems());
        screen.Send(MessageTypes.NotEnoughGold, new GoldInsufficientMessage { gold = screen.Game.PlayerData.Gold + 30 });
        screen.Send(MessageTypes.NotEnoughGems, new IntMessage { value = screen.Game.PlayerData.Gems + 30 });
        screen.Host.Seconds(0.5f);
        var window = Window.Current!;

        screen.Host.Tap(360, 100);

        Assert.Equal(!isGold, window.IsOpen);
    }

    [Fact]
    public void Nobody_is_asked_to_buy_gems_with_gems()
    {
        using var screen = Opened.With(static game =>
        {
            (game.PlayerData.Gold, game.PlayerData.Gems) = (245, 1000);
            var menu = new Node();
            menu.Add(new Checkout(), new CanvasBuyGold());
            return menu;
        });
        screen.Host.Find<Checkout>().OnClickBuy(screen.Game.StoreState.Products[301]);
        screen.Host.Seconds(0.5f);

        screen.Host.Find("You need 955 more");
        Assert.Throws<InvalidOperationException>(() => screen.Host.Find<PriceButton>());
    }

    // Of the starter content: 300 brings 5 gems for films, 301 brings 40 for 1200 gold, and 201 and 202 are the gifts with gems.
    [Theory]
    [InlineData(3, 0, new int[0], 300)]
    [InlineData(3, 1200, new[] { 300 }, 301)]
    [InlineData(30, 1199, new[] { 202 }, null)]
    [InlineData(30, 1199, new[] { 201, 202 }, 301)]
    public void Leads_to_what_is_left_today(int need, int gold, int[] soldOut, int? pack)
    {
        using var screen = Opened.With(game =>
        {
            (game.PlayerData.Gold, game.PlayerData.Gems) = (gold, 0);
            SellOut(game, soldOut);
            return new CanvasBuyGems();
        });
        var zones = screen.Hear<IntMessage>(MessageTypes.GoToStore);
        var pointedAt = screen.Hear<IntMessage>(MessageTypes.FocusStoreProduct);
        screen.Send(MessageTypes.NotEnoughGems, new IntMessage { value = need });
        screen.Host.Seconds(0.5f);
        screen.Host.Tap("To the store");
        screen.Host.Frames();

        Assert.Equal((int)(pack == null ? StoreZoneTypes.Gifts : StoreZoneTypes.Gems), Assert.Single(zones).value);
        Assert.Equal(pack, pointedAt.SingleOrDefault()?.value);
    }

    [Fact]
    public void The_pack_follows_the_store_and_goes_with_the_day()
    {
        using var screen = Opened.With(static game =>
        {
            (game.PlayerData.Gold, game.PlayerData.Gems) = (1200, 0);
            return new CanvasBuyGems();
        });
        screen.Send(MessageTypes.NotEnoughGems, new IntMessage { value = 3 });
        screen.Host.Find("+5");

        SellOut(screen.Game, 300);
        screen.Send(MessageTypes.UpdateData);
        screen.Host.Find("+40");

        screen.Send(MessageTypes.DayCycle);
        Assert.Null(Window.Current);
    }

    [Theory]
    [InlineData(100, new[] { 80, 500, 80 }, 3)]
    [InlineData(0, new[] { 500, 80 }, 2)]
    [InlineData(200, new[] { 80, 500 }, 2)]
    [InlineData(100, new[] { 50 }, 0)]
    public void The_smallest_pack_that_is_enough_is_named(int need, int[] packs, int chosen)
    {
        using var screen = Opened.With(game =>
        {
            game.PlayerData.Gems = 30;
            game.StoreState = new();
            var zone = new StoreZoneState { Type = 3 };
            game.StoreState.Zones.Add(zone);
            // Never chosen, because it brings something else, too.
            packs = [.. packs, 90];
            foreach (var (i, gems) in packs.Index())
            {
                var product = new StoreProductState { Type = i + 1, ItemStates = { new StoreItemState { ContentType = ContentTypes.Gems, Amount = gems, ResourceType = 3 } } };
                if (i == packs.Length - 1)
                    product.ItemStates.Add(new StoreItemState { ContentType = ContentTypes.Gold });
                zone.Displayers.Add(new StoreDisplayerElementState { ProductType = product.Type });
                game.StoreState.Products.Add(product.Type, product);
            }

            return new CanvasBuyGems();
        });
        var pointedAt = screen.Hear<IntMessage>(MessageTypes.FocusStoreProduct);

        screen.Send(MessageTypes.NotEnoughGems, new IntMessage { value = need });
        screen.Host.Seconds(0.5f);

        if (chosen == 0)
        {
            screen.Host.Find("You need more gems");
            Assert.Null(Window.Current);
            return;
        }

        screen.Host.Tap("To the store");
        screen.Host.Frames();
        Assert.Equal(chosen, Assert.Single(pointedAt).value);
        Assert.Null(Window.Current);
    }

    private static void SellOut(SampleGame game, params int[] products)
    {
        foreach (var type in products)
            game.StoreState.Products[type].BoughtAmount = game.StoreState.Products[type].MaxAmount;
    }
}
