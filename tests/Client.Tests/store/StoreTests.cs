using Client.Tests.UI;
using Engine;
using OrvClient;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.UI;
using OrvClient.UI.Chest;
using Simulation.Cards;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Seasons;
using Simulation.Utils;
using static Simulation.Messages.BuyItem.Types;
using static Simulation.Store.StoreProduct.Types;
using static Simulation.Store.StoreState.Types;

namespace Client.Tests.Store;

/// <summary>The whole store with its windows, and a server that answers when the test says so.</summary>
public sealed class StoreTests : IDisposable
{
    // Products of the starter content.
    private const int Gems40 = 301;
    private const int FreeCard = 601;
    private const int GoldenChest = 203;
    private const int Yellow = 701;
    private const int Pass = 801;
    private const int Welcome = 901;
    private const int EmoteOfTheDay = 1002;
    private const int PassInStore = 1201;
    private const int Limited = 1301;

    private readonly Opened screen = Opened.With(static () =>
    {
        var menu = new Node { Name = "Screen" };
        menu.Add(new CanvasStore(), new CanvasTopMenu(), new CanvasStoreInfo(), new CanvasBuyGold(), new CanvasBuyGems(), new CanvasChest(), new CanvasContentChestsInfo());
        return menu;
    });

    public StoreTests() => screen.Send(MessageTypes.UpdateData);

    private SampleGame Game => screen.Game;
    private TestHost Host => screen.Host;

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Bought_gems_fly_to_their_counter_in_ten_icons()
    {
        GoTo(zone: 3);
        Host.Tap(View(Gems40));
        Host.Seconds(0.5f);
        Host.Tap(Host.Find<PriceButton>());
        Game.PlayerData.Gems += 40;
        Game.PlayerData.Gold -= 1200;
        Answer();

        Host.Find("385");
        HashSet<Node> icons = [];
        for (var frame = 0; frame < 90; frame++)
        {
            Host.Frames();
            icons.UnionWith(Host.Find<TranslateEffectListener>().Children.SelectMany(static effect => effect.Children));
        }

        Assert.Equal(10, icons.Count);
        Host.Seconds(1);
        Host.Find("425");
    }

    [Fact]
    public void What_others_will_see_is_admired_once_it_is_bought()
    {
        var prizes = screen.Hear<RewardMessage>(MessageTypes.ShowCollectedPrize);
        GoTo(zone: 7);
        Host.Tap(View(Yellow));
        Host.Seconds(0.5f);
        Host.Tap(Host.Find<PriceButton>());
        Assert.Empty(prizes);
        Answer();

        var prize = Assert.Single(prizes).rewardElement!;
        Assert.Equal((ContentTypes.TeamColor, (int)TeamColorTypes.Yellow), (prize.Content, prize.Type));
    }

    [Fact]
    public void A_product_is_asked_for_once_and_says_why_it_was_not_sold()
    {
        List<int> bought = [];
        foreach (var product in new[] { FreeCard, GoldenChest })
            View(product).OnAfterBuy += () => bought.Add(product);
        GoTo(zone: 6);
        Host.Tap(View(FreeCard));
        Host.Tap(View(FreeCard));
        Assert.Equal(["BuyItem"], screen.Asked);
        Host.Seconds(0.3f);
        Text(FreeCard, ".");

        Answer(response: ResponseTypes.Failed);
        Text(FreeCard, "A gift!");
        Host.Find("That didn't work. You haven't paid anything.");
        Assert.Empty(bought);

        Host.Tap(View(FreeCard));
        Answer();
        Assert.Empty(bought);
        Answer(request: 1);
        Assert.Equal([FreeCard], bought);
    }

    [Fact]
    public void What_the_server_never_answers_can_be_bought_again()
    {
        GoTo(zone: 6);
        Host.Tap(View(FreeCard));
        Host.Seconds(20.1f);
        Text(FreeCard, "A gift!");

        Host.Tap(View(FreeCard));
        Assert.Equal(["BuyItem", "BuyItem"], screen.Asked);
    }

    [Fact]
    public void A_new_season_lets_what_is_paid_arrive_first()
    {
        var reloads = 0;
        OrvClient.MessageSystem.MessageManager.AttachListener(MessageTypes.Reload, _ => reloads++);
        Host.Find<CanvasStore>().Parent!.Add(new SeasonWatch());
        GoTo(zone: 6);
        Host.Tap(View(FreeCard));
        Game.Season = new Season { SeasonNumber = SeasonData.Current.SeasonNumber + 1 };
        screen.Send(MessageTypes.UpdateData);
        Host.Seconds(3);
        Assert.Equal(0, reloads);

        Answer();
        Host.Seconds(3);
        Assert.Equal(1, reloads);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nobody_buys_something_else_than_was_asked_about(bool isStoreHere)
    {
        Change(602, static product => (product.Cycle, product.StartDisplay) = (CycleTypes.Daily, Now));
        GoTo(zone: 6);
        Host.Tap(View(602));
        Host.Seconds(0.5f);
        // The answer to an earlier purchase brings the new day's cards, before the day is announced; or another one begins the day,
        // and its cards are still to come.
        if (isStoreHere)
            Change(602, static product => product.ItemStates[0].Amount++);
        else
            Game.PlayerData.NextDayCycleTime += (uint)ConfigData.config.DayCycleSeconds;

        Host.Tap(Host.Find<CanvasStoreInfo>().Find<PriceButton>()!);

        Assert.Empty(screen.Asked);
        Host.Find("This offer has changed. You haven't paid anything.");
    }

    [Fact]
    public void Of_two_purchases_at_midnight_none_brings_what_comes_with_the_new_day()
    {
        Change(602, static product => (product.Cycle, product.StartDisplay) = (CycleTypes.Daily, Now));
        Game.PlayerData.NextDayCycleTime = Now + 5;
        GoTo(zone: 6);
        Host.Tap(View(FreeCard));
        Host.Tap(View(602));
        Host.Seconds(0.5f);
        Host.Tap(Host.Find<CanvasStoreInfo>().Find<PriceButton>()!);

        Assert.Equal(["BuyItem"], screen.Asked);
        Host.Find("This offer has changed. You haven't paid anything.");
    }

    [Fact]
    public void Missing_gold_has_no_price_while_another_purchase_is_on_its_way()
    {
        var accepted = 0;
        GoTo(zone: 6);
        Host.Tap(View(FreeCard));
        screen.Send(MessageTypes.NotEnoughGold, new GoldInsufficientMessage { gold = Game.PlayerData.Gold + 100, resulAction = _ => accepted++ });
        Host.Seconds(0.5f);

        Host.Tap("5 <sprite=1>");
        Assert.Equal(0, accepted);
        Answer();
        Host.Tap("5 <sprite=1>");
        Assert.Equal(1, accepted);
    }

    [Fact]
    public void A_free_card_turns_over_when_it_is_taken()
    {
        GoTo(zone: 6);
        Assert.Equal("A gift!", Text(FreeCard, "A gift!"));
        Host.Tap(View(FreeCard));
        Answer();
        Change(FreeCard, static product => product.BoughtAmount = 1);
        Host.Seconds(1);

        Assert.True(View(FreeCard).Find<CardDisplayer>()!.ActiveInTree);
        Assert.Equal("Yours", Text(FreeCard, "Yours"));
        var card = Game.StoreState.Products[FreeCard].ItemStates[0];
        Text(FreeCard, ConfigExtraData.NameOf(ContentTypes.Cards, card.Item)!.GetText());
        Text(FreeCard, $"x{card.Amount}");
    }

    [Theory]
    [InlineData(Yellow, 5, 7, 0, 0, "0/5", "Yours")]
    [InlineData(Yellow, 5, 2, 0, 0, "3/5", "50 <sprite=1>")]
    [InlineData(Yellow, 0, 9, 0, 0, "50 <sprite=1>", "50 <sprite=1>")]
    [InlineData(GoldenChest, 1, 0, 3, 1, "<sprite=6> Free 1/3", "<sprite=6> Free 1/3")]
    [InlineData(GoldenChest, 1, 0, 1, 0, "<sprite=6> Free", "<sprite=6> Free")]
    public void A_product_says_how_many_are_left_and_what_it_costs(int type, int most, int bought, int cost, int paid, string left, string price)
    {
        Change(type, product =>
        {
            (product.MaxAmount, product.BoughtAmount, product.Paid) = (most, bought, paid);
            if (cost > 0)
                product.Cost = cost;
        });

        Text(type, left);
        Text(type, price);
    }

    [Fact]
    public void What_comes_back_says_when_and_gets_its_price_again()
    {
        Change(Yellow, product => (product.CoolDownSeconds, product.LastOpen) = (3600, Now));
        Text(Yellow, "<sprite=7> 1h");
        // It costs again at once, if the server says so, and no clock writes over the price.
        Change(Yellow, static product => product.CoolDownSeconds = 0);
        Host.Seconds(2);
        Text(Yellow, "50 <sprite=1>");

        Change(Yellow, product => (product.CoolDownSeconds, product.LastOpen) = (3600, Now));
        Game.Later = TimeSpan.FromSeconds(3602);
        Host.Seconds(0.5f);
        Text(Yellow, "50 <sprite=1>");
    }

    [Fact]
    public void An_offer_that_has_ended_goes_and_the_stalls_below_stay()
    {
        Assert.NotNull(View(Limited));
        Game.Later = TimeSpan.FromDays(3);
        Host.Seconds(0.5f);
        Assert.Contains("GetDayCycle", screen.Asked);

        Change(Yellow, static product => product.Cost = 77);

        Assert.Throws<InvalidOperationException>(() => View(Limited));
        Text(Yellow, "77 <sprite=1>");
    }

    [Fact]
    public void Whoever_is_asked_about_an_offer_sees_what_it_holds()
    {
        screen.Send(MessageTypes.ShowStoreInfo, new StoreInfoMessage { productState = Game.StoreState.Products[Limited], isOffer = true });
        Host.Seconds(0.5f);

        var question = Host.Find<CanvasStoreInfo>();
        Assert.NotNull(question.Find<ItemDisplayCard>(static item => item.ActiveInTree));
        Assert.NotNull(question.Find<ItemDisplayPicture>(static item => item.ActiveInTree));
    }

    [Fact]
    public void Offers_that_hold_a_chest_tell_what_is_in_it()
    {
        var asked = screen.Hear<ListMessage>(MessageTypes.ShowContentChestsInfo);
        var zone = View(Limited).Parent!;
        var buttonInfo = zone.Children.OfType<BlockButton>().Single();
        Assert.False(buttonInfo.Active);

        Change(Limited, product => product.ItemStates.Add(Game.StoreState.Products[GoldenChest].ItemStates));
        Host.Tap(buttonInfo);

        Assert.Equal([Game.StoreState.Products[GoldenChest].ItemStates[0].Item], Assert.Single(asked).list);
        Assert.IsType<CanvasContentChestsInfo>(Window.Current);
    }

    [Fact]
    public void A_press_beside_a_chest_of_the_day_tells_what_is_in_it_too()
    {
        screen.Send(MessageTypes.ShowContentChestsInfo, new ListMessage { list = [(int)ChestTypes.Silver] });
        Host.Seconds(0.5f);
        Host.Tap(Host.Find<CanvasContentChestsInfo>().Find<Label>(static label => label.Text == "Silver Chest")!);

        Assert.True(Host.Find<PopUpChestInfo>().ActiveInTree);
    }

    [Fact]
    public void An_emote_plays_by_itself_without_a_sound_while_it_is_seen()
    {
        var emote = View(EmoteOfTheDay).Find<Emote>()!;
        for (var second = 0; second < 12; second++)
        {
            Host.Seconds(1);
            Assert.False(emote.IsPlaying);
        }

        GoTo((int)StoreZoneTypes.Emotes);
        Host.Until(() => emote.IsPlaying);
        Assert.True(emote.mute);

        // In the confirmation it is heard once, and then goes on in the same way.
        Host.Tap(View(EmoteOfTheDay));
        Host.Frames(2);
        emote = Host.Find<CanvasStoreInfo>().Find<Emote>()!;
        Assert.True(emote is { IsPlaying: true, mute: false });
        Host.Until(() => !emote.IsPlaying);
        Host.Until(() => emote is { IsPlaying: true, mute: true });
    }

    [Fact]
    public void The_day_turns_while_the_store_is_open()
    {
        GoTo(zone: 6);
        Host.Tap(View(602));
        Host.Seconds(0.5f);
        Assert.True(Host.Find<CanvasStoreInfo>().IsOpen);

        var tomorrow = Game.StoreState.Clone();
        var card = tomorrow.Products[602].ItemStates[0];
        card.Item = CardData.List.First(other => other.Type != card.Item).Type;
        Game.StoreState = tomorrow;
        screen.Send(MessageTypes.DayCycle);
        Host.Seconds(0.5f);

        Assert.Null(Window.Current);
        Assert.Equal(card.Item, View(602).Find<CardDisplayer>()!.Card!.Type);
    }

    [Fact]
    public void Zones_come_go_and_change_places_with_the_state()
    {
        var colours = Host.Find<StoreZoneDisplayer>(static zone => zone.Type == (int)StoreZoneTypes.Colours);
        var store = Game.StoreState.Clone();
        var zone = store.Zones.First(static zone => zone.Type == (int)StoreZoneTypes.Colours);
        store.Zones.Remove(store.Zones.First(static zone => zone.Type == (int)StoreZoneTypes.Gold));
        store.Zones.Remove(zone);
        store.Zones.Insert(0, zone);
        Game.StoreState = store;
        screen.Send(MessageTypes.StoreStateUpdate, store);

        var shown = colours.Parent!.Children.OfType<StoreZoneDisplayer>().ToArray();
        Assert.Same(colours, shown[0]);
        Assert.DoesNotContain(shown, static zone => zone.Type == (int)StoreZoneTypes.Gold);
    }

    [Fact]
    public void A_stall_without_wares_is_hidden_until_it_has_some_again()
    {
        var gold = Host.Find<StoreZoneDisplayer>(static zone => zone.Type == (int)StoreZoneTypes.Gold);
        var emptied = Game.StoreState.Clone();
        emptied.Zones.First(zone => zone.Type == gold.Type).Displayers.Clear();

        screen.Send(MessageTypes.StoreStateUpdate, emptied);
        Assert.False(gold.Active);

        screen.Send(MessageTypes.StoreStateUpdate, Game.StoreState);
        Assert.True(gold.Active);
    }

    [Fact]
    public void The_pass_is_bought_in_its_window_which_closes_then()
    {
        Game.PlayerData.Gems = 600;
        screen.Send(MessageTypes.ShowPopUpVelkinPass);
        Host.Seconds(0.5f);
        Host.Tap(View(Pass).Children.OfType<ReboundButton>().Single());
        Assert.Equal(["BuyItem"], screen.Asked);
        Answer();
        Game.ProfileData.PassSeasonNumber = SeasonData.Current.SeasonNumber;
        screen.Send(MessageTypes.UpdateData);
        Assert.Null(Window.Current);

        // After the season, the store offers the next one's before the menu is loaded anew.
        Game.Season.SeasonNumber = SeasonData.Current.SeasonNumber + 1;
        screen.Send(MessageTypes.ShowPopUpVelkinPass);
        Assert.Null(Window.Current);
    }

    [Theory]
    [InlineData(PassInStore)]
    [InlineData(Pass)]
    public void A_pass_with_further_items_asks_before_it_is_bought(int type)
    {
        Game.PlayerData.Gems = 600;
        Change(type, product => product.ItemStates.Add(Game.StoreState.Products[Gems40].ItemStates));
        if (type == Pass)
            screen.Send(MessageTypes.ShowPopUpVelkinPass);
        Host.Seconds(0.5f);

        Host.Tap(View(type).Children.OfType<ReboundButton>().Single());
        Host.Seconds(0.5f);
        Assert.Empty(screen.Asked);

        Host.Tap(Assert.IsType<CanvasStoreInfo>(Window.Current).Find<PriceButton>()!);
        Assert.Equal(["BuyItem"], screen.Asked);
    }

    [Fact]
    public void The_pass_tells_what_it_will_still_bring_to_this_player()
    {
        // Not quite half of the season is over, and five tiers are won.
        var season = SeasonData.Current;
        Game.Later = Const.SecondsToDateTime((season.StartDate / 2) + (season.EndDate / 2) - 60) - SampleGame.Now;
        Game.PlayerData.RegisterDate = 0;
        Game.Season.TotalCrowns = 5 * ConfigData.config.CrownsPerTier;
        screen.Send(MessageTypes.ShowPopUpVelkinPass);

        Host.Find("Yours at once: 6 of 30 rewards. At your pace, 11 by the end of the season.");
    }

    [Theory]
    [InlineData(false, 0, "100 x2 x1 5")]
    [InlineData(true, 3, "1100 x2 x2 5 40")]
    public void The_pass_counts_what_it_brings_and_shows_what_stands_in_for_what_is_owned(bool ownsAll, int alternatives, string amounts)
    {
        SeasonData.Current.Tiers.Clear();
        Tier(Gold(100));
        Tier(Gems(5));
        Tier(Chest(ChestTypes.Magical));
        Tier(Chest(ChestTypes.Gold));
        Tier(Chest(ChestTypes.Magical));
        Tier(Look(ContentTypes.Avatar, (int)AvatarTypes.Totem_02, Game.PlayerData.InventoryAvatars), Gems(40));
        Tier(Look(ContentTypes.Emote, (int)EmoteTypes.HealingTotem_happy, Game.PlayerData.InventoryEmotes), Chest(ChestTypes.Gold));
        Tier(Look(ContentTypes.TowerSkin, (int)TowerSkinTypes.Water, Game.PlayerData.InventoryTowerSkins), Gold(1000));
        screen.Send(MessageTypes.UpdateData);
        screen.Send(MessageTypes.ShowPopUpVelkinPass);

        foreach (var product in new[] { Pass, PassInStore })
        {
            var shown = Below(View(product).Find<ItemDisplaySeasonPass>()!).ToList();
            Assert.Equal(alternatives, shown.OfType<AlternativeSeasonResourceDisplay>().Count());
            Assert.Equal(2, shown.Count(static node => node.Name == "Look"));
            Assert.Equal(amounts, string.Join(' ', shown.OfType<Label>().Where(static label => label is not Countdown).Select(static label => label.Text)));
        }

        PotentialReward Look(ContentTypes content, int type, ICollection<int> inventory)
        {
            if (ownsAll)
                inventory.Add(type);
            return new() { Content = content, Type = type, Condition = new() { Condition = GenericCondition.Types.ConditionTypes.OwnedReward } };
        }

        static PotentialReward Gold(int amount) => new() { Content = ContentTypes.Gold, Amount = amount, ResourceType = (int)ResourceTypes.Gold_heap };
        static PotentialReward Gems(int amount) => new() { Content = ContentTypes.Gems, Amount = amount, ResourceType = (int)ResourceTypes.Gem_heap };
        static PotentialReward Chest(ChestTypes type) => new() { Content = ContentTypes.Chests, Type = (int)type };
        static void Tier(params PotentialReward[] rewards) => SeasonData.Current.Tiers.Add(new SeasonTier { PassRewards = { new RewardElement { PotentialRewards = { rewards } } } });
        static IEnumerable<Node> Below(Node node) => node.Children.Where(static child => child.Active).SelectMany(static child => Below(child).Prepend(child));
    }

    [Theory]
    // Times since it was last shown, in minutes; how often a login may bring it; logins before.
    [InlineData(31, "1", 5, true)]
    [InlineData(29, "1", 5, false)]
    [InlineData(31, "3", 5, false)]
    [InlineData(31, "3", 6, true)]
    [InlineData(31, "0", 6, false)]
    [InlineData(31, "1", 5, false, true)]
    public void Now_and_then_a_login_brings_an_offer(int minutes, string frequency, int logins, bool comes, bool hasLeftBattle = false)
    {
        Game.LeftBattleEnd = hasLeftBattle ? Game.Date.AddMinutes(1) : null;
        LogIn(minutes, frequency, logins);

        Assert.Equal(logins + 1, ServiceProvider.host.Platform.Preferences.GetInt("LoginCount"));
        Assert.Equal(comes, Window.Current is StoreRegionInterstitial);
        if (!comes)
            return;

        // What it sells closes it.
        BuyOffer();
        Answer();
        Host.Seconds(1);
        Assert.Null(Window.Current);
    }

    [Fact]
    public void A_bought_chest_opens_before_the_news_that_have_waited_for_the_offer()
    {
        var (chest, news) = (new ChestAnimController(), new CanvasExit());
        Host.Stage.Roots[0].Add(chest, news);
        LogIn(minutes: 31, frequency: "1", logins: 5);
        news.Show(exclusive: true);
        BuyOffer();

        Answer(chest: new() { Type = (int)ChestTypes.Gold, Gold = 30 });
        Host.Seconds(1);

        Assert.Same(chest, Window.Current);
        Assert.False(news.IsOpen);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_offer_that_is_put_away_stays_away_and_still_hands_over_what_it_has_sold(bool isDayOver)
    {
        var chest = new ChestAnimController();
        Host.Stage.Roots[0].Add(chest);
        LogIn(minutes: 31, frequency: "1", logins: 5);
        BuyOffer();

        if (isDayOver)
            screen.Send(MessageTypes.DayCycle);
        else
            Window.CloseAll();
        screen.Send(MessageTypes.UpdateData);
        Assert.Null(Window.Current);

        Answer(chest: new() { Type = (int)ChestTypes.Gold, Gold = 30 });
        Host.Frames(3);
        Assert.Same(chest, Window.Current);
    }

    private static uint Now => Const.DateTimeToSeconds(ServiceProvider.gameService.Date);

    private StoreProductDisplayer View(int product) => Host.Find<StoreProductDisplayer>(view => view.Type == product);

    private string Text(int product, string text) =>
        View(product).Find<Label>(label => label.ActiveInTree && label.Text.Trim() == text)?.Text ?? throw new InvalidOperationException($"{product} doesn't say \"{text}\".");

    private void LogIn(int minutes, string frequency, int logins)
    {
        var platform = ServiceProvider.host.Platform;
        platform.RemoteConfiguration.SetDefaults(new Dictionary<string, string>
        {
            ["store_interstitial_frecuency"] = frequency, ["store_interstitial_show_again"] = "30",
        });
        platform.Preferences.Set("LoginCount", logins);
        platform.Preferences.Set("InterstitialLastShown", (float)(Now - minutes * 60));
        screen.Send(MessageTypes.LoginSucceeded);
    }

    private void BuyOffer()
    {
        Host.Seconds(0.5f);
        Host.Tap(View(Welcome));
        Host.Seconds(0.5f);
        Host.Tap(Host.Find<CanvasStoreInfo>().Find<PriceButton>()!);
    }

    private void GoTo(int zone)
    {
        screen.Send(MessageTypes.GoToStore, new IntMessage { value = zone });
        Host.Seconds(0.6f);
    }

    private void Change(int type, Action<StoreProductState> change)
    {
        Game.StoreState = Game.StoreState.Clone();
        change(Game.StoreState.Products[type]);
        screen.Send(MessageTypes.UpdateData);
    }

    /// <summary>The server answers a purchase, and then tells the new state.</summary>
    private void Answer(int request = 0, ResponseTypes response = ResponseTypes.Valid, ChestContents? chest = null)
    {
        var asked = Game.Requests.Where(static request => request.Name == "BuyItem").ElementAt(request);
        screen.Send(MessageTypes.BuyItemResult, new DataMessage { BuyItem = new BuyItem { TransactionId = (int)asked.Arguments[1]!, Response = response }, ChestContents = chest });
        screen.Send(MessageTypes.UpdateData);
    }
}
