using Content.Progress;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Store;
using static Simulation.Messages.GenericCondition.Types;
using static Simulation.Store.StoreProduct.Types;
using static Simulation.Store.StoreZone.Types;

namespace Content.Store;

/// <summary>
/// The store. No real money: everything is free, watched for, or paid with gold and gems.
/// </summary>
internal sealed class Catalogue
{
    // Products with one number share the pool from which chosen items are drawn.
    private const int Others = 0;
    private const int CardsOfTheDay = 1;
    private const int LooksOfTheDay = 2;

    // What is new stands first, what stays for ever last.
    private static readonly StoreZoneTypes[] street =
    [
        StoreZoneTypes.Special, StoreZoneTypes.Limited, StoreZoneTypes.Weekend, StoreZoneTypes.Cards, StoreZoneTypes.Gifts, StoreZoneTypes.Chests,
        StoreZoneTypes.Gems, StoreZoneTypes.Gold, StoreZoneTypes.Emotes, StoreZoneTypes.Colours, StoreZoneTypes.Towers,
    ];

    private const int Hour = 3600;
    private const int Day = 24 * Hour;

    private readonly StoreCollection store = new();

    private Catalogue()
    {
        SellForEveryDay();
        SellLooks();
        SellOnSomeDays();
        OfferAtLogin();
    }

    private void SellForEveryDay()
    {
        var gifts = Zone(StoreZoneTypes.Gifts, ZoneTitles.Gifts, StoreZoneFormatTypes.Standard_Free);
        Sell(gifts, 201, StoreProductFormatTypes.Standard_Free_Pink, Daily(Free()), Gems(5));
        Sell(gifts, 202, StoreProductFormatTypes.Standard_Free_LightBlue, Daily(Videos(1)), Gems(3));
        Sell(gifts, 203, StoreProductFormatTypes.Standard_Free_LightBlue, Daily(Videos(2)), Chest(ChestTypes.Silver));
        Sell(gifts, 204, StoreProductFormatTypes.Standard_Free_Pink, Every(4 * Hour, Free()), Gold(25));

        // Players without gold or gems can watch videos. Gems cost more gold than the gold packs give for them, or players would
        // trade themselves rich.
        var gems = Zone(StoreZoneTypes.Gems, ZoneTitles.Gems, StoreZoneFormatTypes.Standard_Gems);
        Sell(gems, 300, StoreProductFormatTypes.Standard, Daily(Videos(2)), Gems(5));
        Sell(gems, 301, StoreProductFormatTypes.Standard, new StoreProduct { Currency = CurrencyTypes.Gold, Cost = 1200 }, Gems(40, forInviter: 4));
        Sell(gems, 302, StoreProductFormatTypes.Standard, new StoreProduct { Currency = CurrencyTypes.Gold, Cost = 5600 }, Gems(200, forInviter: 20));
        Sell(gems, 303, StoreProductFormatTypes.Standard, new StoreProduct { Currency = CurrencyTypes.Gold, Cost = 26000 }, Gems(1000, forInviter: 30));

        var gold = Zone(StoreZoneTypes.Gold, ZoneTitles.Gold, StoreZoneFormatTypes.Standard_Gold);
        Sell(gold, 401, StoreProductFormatTypes.Standard_Yellow, Price(25), Gold(500));
        Sell(gold, 402, StoreProductFormatTypes.Standard_Yellow, Price(110), Gold(2500));
        Sell(gold, 403, StoreProductFormatTypes.Standard_Yellow, Price(400), Gold(10000));

        var chests = Zone(StoreZoneTypes.Chests, ZoneTitles.Chests, StoreZoneFormatTypes.Standard_Chest);
        Sell(chests, 501, StoreProductFormatTypes.Standard_Red, Price(10), Chest(ChestTypes.Silver));
        Sell(chests, 502, StoreProductFormatTypes.Standard_Red, Price(30), Chest(ChestTypes.Gold));
        Sell(chests, 503, StoreProductFormatTypes.Standard_Red, Price(90), Chest(ChestTypes.Magical));

        var cards = Zone(StoreZoneTypes.Cards, ZoneTitles.Cards, StoreZoneFormatTypes.Standard_Daily_Offers);
        Sell(cards, 601, StoreProductFormatTypes.Standard, Daily(Free(), CardsOfTheDay), Cards(RarityTypes.Normal, 5, 5));
        Sell(cards, 602, StoreProductFormatTypes.Standard, Daily(ByCards(limit: 5), CardsOfTheDay), Cards(RarityTypes.Normal, 10, 10));
        Sell(cards, 603, StoreProductFormatTypes.Standard, Daily(ByCards(limit: 5), CardsOfTheDay), Cards(RarityTypes.Rare, 3, 3));
        Sell(cards, 604, StoreProductFormatTypes.Standard, Daily(ByCards(limit: 2), CardsOfTheDay), Cards(RarityTypes.Epic, 1, 1));
    }

    private void SellLooks()
    {
        var colours = Zone(StoreZoneTypes.Colours, ZoneTitles.Colours, StoreZoneFormatTypes.Standard_Fun_Offers);
        Sell(colours, 701, StoreProductFormatTypes.Offer_Blue, Once(Price(50)), Colour(TeamColorTypes.Yellow));
        Sell(colours, 702, StoreProductFormatTypes.Offer_Blue, Once(Price(50)), Colour(TeamColorTypes.GreenLight));
        Sell(colours, 703, StoreProductFormatTypes.Offer_Blue, Once(Price(100)), Colour(TeamColorTypes.White));
        Sell(colours, 704, StoreProductFormatTypes.Offer_Blue, Once(Price(100)), Colour(TeamColorTypes.Black));

        // Whatever may be sold and isn't owned yet, a few of them a day.
        var emotes = Zone(StoreZoneTypes.Emotes, ZoneTitles.Emotes, StoreZoneFormatTypes.Standard_Fun_Offers);
        Sell(emotes, 1001, StoreProductFormatTypes.Offer_Violet, Daily(Price(80), LooksOfTheDay), Emote());
        Sell(emotes, 1002, StoreProductFormatTypes.Offer_Violet, Daily(Price(80), LooksOfTheDay), Emote());
        Sell(emotes, 1003, StoreProductFormatTypes.Offer_Violet, Daily(Price(60), LooksOfTheDay), Face());

        var towers = Zone(StoreZoneTypes.Towers, ZoneTitles.Towers, StoreZoneFormatTypes.Standard_Fun_Offers);
        Sell(towers, 1101, StoreProductFormatTypes.Offer_Yellow, Daily(Price(400), LooksOfTheDay), Skin());
        Sell(towers, 1102, StoreProductFormatTypes.Offer_Yellow, Daily(Price(400), LooksOfTheDay), Skin());

        var pass = Zone(StoreZoneTypes.SeasonPass, ZoneTitles.SeasonPass, StoreZoneFormatTypes.Pass, RegionTypes.Pass);
        Sell(pass, 801, StoreProductFormatTypes.Season_Pass_PopUp, Price(300), Pass());
    }

    private void SellOnSomeDays()
    {
        var special = Zone(StoreZoneTypes.Special, ZoneTitles.Special, StoreZoneFormatTypes.Standard_Special_Offers);
        Sell(special, 1201, StoreProductFormatTypes.Season_Pass_Store, When(Price(300), Not(ConditionTypes.HasSeasonPass)), Pass());
        Sell(special, 1202, StoreProductFormatTypes.Offer_Violet, On(DayOfWeek.Wednesday, Reduced("50%", Daily(Price(45)))), Chest(ChestTypes.Magical));

        // Begins with the week, or when its player comes back in the middle of it, and stays for two days.
        var limited = Zone(StoreZoneTypes.Limited, ZoneTitles.Limited, StoreZoneFormatTypes.Standard_Limited_Offers);
        Sell(limited, 1301, StoreProductFormatTypes.Offer_Yellow, For(2 * Day, Reduced("40%", Once(Price(60)))), Gold(1500), Cards(RarityTypes.Rare, 10, 10));

        var weekend = Zone(StoreZoneTypes.Weekend, ZoneTitles.Weekend, StoreZoneFormatTypes.Standard_Weekend_Offers);
        Sell(weekend, 1401, StoreProductFormatTypes.Offer_Blue, When(Reduced("30%", Daily(Price(20))), Weekend()), Chest(ChestTypes.Gold), Gold(100));
        Sell(weekend, 1402, StoreProductFormatTypes.Offer_Yellow, When(Daily(Videos(2)), Weekend()), Cards(RarityTypes.Rare, 4, 4));
    }

    /// <summary>These open by themselves. So none comes before its player has something to spend, or once it is sold out.</summary>
    private void OfferAtLogin()
    {
        var welcome = Zone(StoreZoneTypes.Welcome, ZoneTitles.Welcome, StoreZoneFormatTypes.Interstitial_Special, RegionTypes.Interstitial);
        Sell(welcome, 901, StoreProductFormatTypes.Interstitial_Special, When(Reduced("50%", Once(Price(50))), InStock(), BeyondFirstArena()), Gold(1500), Chest(ChestTypes.Gold));

        var limited = Zone(StoreZoneTypes.LimitedAtLogin, ZoneTitles.Limited, StoreZoneFormatTypes.Interstitial_Limited_Offers, RegionTypes.Interstitial);
        var start = When(Reduced("40%", Once(Price(80))), InStock());
        start.Duration = 2 * Day;
        start.GenerationCondition = Battles(15);
        Sell(limited, 1501, StoreProductFormatTypes.Interstitial_Limited_Time, start, Chest(ChestTypes.Magical), Cards(RarityTypes.Rare, 10, 10));

        var weekend = Zone(StoreZoneTypes.WeekendAtLogin, ZoneTitles.Weekend, StoreZoneFormatTypes.Interstitial_Weekend, RegionTypes.Interstitial);
        Sell(weekend, 1601, StoreProductFormatTypes.Interstitial_Weekend, When(Reduced("30%", Daily(Price(35))), InStock(), BeyondFirstArena(), Weekend()), Gold(800), Chest(ChestTypes.Silver));
    }

    public static StoreCollection Build() => new Catalogue().store;

    private StoreZone Zone(StoreZoneTypes type, ZoneTitles title, StoreZoneFormatTypes look, RegionTypes region = RegionTypes.Store)
    {
        var zone = new StoreZone
        {
            Type = (int)type,
            Order = Array.IndexOf(street, type),
            Region = region,
            ZoneFormatType = (int)look,
            TitleWord = (int)title,
        };
        store.Zones.Add(zone.Type, zone);
        return zone;
    }

    private void Sell(StoreZone zone, int type, StoreProductFormatTypes look, StoreProduct product, params StoreItem[] items)
    {
        product.Type = type;
        foreach (var item in items)
        {
            item.Type = type * 10 + product.Items.Count;
            product.Items.Add(item.Type);
            store.Items.Add(item.Type, item);
        }

        store.Products.Add(type, product);
        zone.Displayers.Add(new StoreProductDisplayer
        {
            DisplayerElements = { new StoreProductDisplayerElement { ProductType = type, ProductFormatType = (int)look } },
        });
    }

    private static StoreProduct Price(int gems) => new() { Currency = CurrencyTypes.Gems, Cost = gems };

    private static StoreProduct Free() => new() { Currency = CurrencyTypes.Free };

    private static StoreProduct Videos(int amount) => new() { Currency = CurrencyTypes.VideoReward, Cost = amount };

    /// <summary>Costs in gold what its cards are worth.</summary>
    private static StoreProduct ByCards(int limit) => new() { Currency = CurrencyTypes.Gold, AddCardCost = true, MaxAmount = limit };

    private static StoreProduct Once(StoreProduct product)
    {
        product.MaxAmount = 1;
        return product;
    }

    private static StoreProduct Daily(StoreProduct product, int group = Others)
    {
        product.Cycle = CycleTypes.Daily;
        product.Group = group;
        product.MaxAmount = Math.Max(1, product.MaxAmount);
        return product;
    }

    /// <summary>As often as the player likes, with a pause in between.</summary>
    private static StoreProduct Every(int seconds, StoreProduct product)
    {
        product.CoolDownSeconds = seconds;
        return product;
    }

    private static StoreProduct Reduced(string discount, StoreProduct product)
    {
        product.Discount = discount;
        return product;
    }

    private static StoreProduct On(DayOfWeek day, StoreProduct product)
    {
        product.DisplayFromType = DisplayFromTypes.DayOfWeek;
        product.DisplayFrom = (uint)day;
        return product;
    }

    /// <summary>On offer for this long, and anew every week.</summary>
    private static StoreProduct For(int seconds, StoreProduct product)
    {
        product.Cycle = CycleTypes.Offer;
        product.Duration = seconds;
        return product;
    }

    /// <summary>On offer only while all of it holds.</summary>
    private static StoreProduct When(StoreProduct product, params GenericCondition[] conditions)
    {
        product.AvailableCondition = new GenericCondition { Condition = ConditionTypes.And, Conditions = { conditions } };
        return product;
    }

    private static GenericCondition Not(ConditionTypes condition) => new()
    {
        Condition = ConditionTypes.Not,
        Conditions = { new GenericCondition { Condition = condition } },
    };

    private static GenericCondition InStock() => new() { Condition = ConditionTypes.HasProductStock };

    private static GenericCondition BeyondFirstArena() => new()
    {
        Condition = ConditionTypes.Arena,
        Comparator = ComparatorTypes.GreaterEqual,
        IntValue = (int)ArenaTypes.Two,
    };

    private static GenericCondition Battles(int least) => new()
    {
        Condition = ConditionTypes.Battle,
        Comparator = ComparatorTypes.GreaterEqual,
        IntValue = least,
    };

    private static GenericCondition Weekend() => new()
    {
        Condition = ConditionTypes.CurrentDate,
        Comparator = ComparatorTypes.GreaterEqual,
        DateCondition = new DateCondition { DateEvaluation = DateCondition.Types.DateEvaluationTypes.WeekEnd, DateValue = 1 },
    };

    private static StoreItem Gold(int amount) => new()
    {
        ContentType = ContentTypes.Gold,
        GoldParameters = new StoreItem.Types.GoldParameters { Amount = amount, ResourceType = (int)Rewards.GoldLook(amount) },
    };

    /// <param name="amount">For the buyer.</param>
    /// <param name="forInviter">For whoever has invited the buyer.</param>
    private static StoreItem Gems(int amount, int forInviter = 0) => new()
    {
        ContentType = ContentTypes.Gems,
        GemParameters = new StoreItem.Types.GemParameters { Amount = amount, ResourceType = (int)Rewards.GemLook(amount), Reward = forInviter },
    };

    private static StoreItem Chest(ChestTypes chest) => new()
    {
        ContentType = ContentTypes.Chests,
        ChestParameters = new StoreItem.Types.ChestParameters { Type = (int)chest },
    };

    /// <summary>A card of the rarity, chosen for the player.</summary>
    private static StoreItem Cards(RarityTypes rarity, int least, int most) => new()
    {
        ContentType = ContentTypes.Cards,
        CardParameters = new StoreItem.Types.CardParameters { Rarities = { [(int)rarity] = 100 }, MinAmount = least, MaxAmount = most },
    };

    private static StoreItem Colour(TeamColorTypes colour) => new()
    {
        ContentType = ContentTypes.TeamColor,
        TeamColorParameters = new StoreItem.Types.InventoryParameters { Fixed = true, Type = (int)colour },
    };

    private static StoreItem Emote() => new() { ContentType = ContentTypes.Emote, EmoteParameters = NotOwned() };

    private static StoreItem Face() => new() { ContentType = ContentTypes.Avatar, AvatarParameters = NotOwned() };

    private static StoreItem Skin() => new() { ContentType = ContentTypes.TowerSkin, TowerSkinParameters = NotOwned() };

    private static StoreItem Pass() => new() { ContentType = ContentTypes.SeasonPass };

    private static StoreItem.Types.InventoryParameters NotOwned() => new() { ExcludeOwned = true };
}
