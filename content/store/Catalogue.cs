using Content.Progress;
using Simulation.Ids;
using Simulation.Messages;
using Simulation.Store;
using static Simulation.Store.StoreProduct.Types;
using static Simulation.Store.StoreZone.Types;

namespace Content.Store;

/// <summary>
/// The store. No real money: everything is free, watched for, or paid with gold and gems. Screens send players
/// to zones 2, 3 and 4 by number.
/// </summary>
internal sealed class Catalogue
{
    // Products with one number share the pool from which chosen items are drawn.
    private const int CardsOfTheDay = 1;
    private const int Others = 0;

    private readonly StoreCollection store = new();

    private Catalogue()
    {
        var gifts = Zone(2, ZoneTitles.Gifts, StoreZoneFormatTypes.Standard_Free);
        Sell(gifts, 201, StoreProductFormatTypes.Standard_Free_Pink, Daily(Free()), Gems(5));
        Sell(gifts, 202, StoreProductFormatTypes.Standard_Free_LightBlue, Daily(Videos(1)), Gems(10));
        Sell(gifts, 203, StoreProductFormatTypes.Standard_Free_LightBlue, Daily(Videos(2)), Chest(ChestTypes.Silver));

        // Dearer than what the gold packs give back, or players would trade themselves rich.
        var gems = Zone(3, ZoneTitles.Gems, StoreZoneFormatTypes.Standard_Gems);
        Sell(gems, 301, StoreProductFormatTypes.Standard, new StoreProduct { Currency = CurrencyTypes.Gold, Cost = 1200 }, Gems(40));
        Sell(gems, 302, StoreProductFormatTypes.Standard, new StoreProduct { Currency = CurrencyTypes.Gold, Cost = 5600 }, Gems(200));
        Sell(gems, 303, StoreProductFormatTypes.Standard, new StoreProduct { Currency = CurrencyTypes.Gold, Cost = 26000 }, Gems(1000));

        var gold = Zone(4, ZoneTitles.Gold, StoreZoneFormatTypes.Standard_Gold);
        Sell(gold, 401, StoreProductFormatTypes.Standard_Yellow, Price(25), Gold(500));
        Sell(gold, 402, StoreProductFormatTypes.Standard_Yellow, Price(110), Gold(2500));
        Sell(gold, 403, StoreProductFormatTypes.Standard_Yellow, Price(400), Gold(10000));

        var chests = Zone(5, ZoneTitles.Chests, StoreZoneFormatTypes.Standard_Chest);
        Sell(chests, 501, StoreProductFormatTypes.Standard_Red, Price(10), Chest(ChestTypes.Silver));
        Sell(chests, 502, StoreProductFormatTypes.Standard_Red, Price(30), Chest(ChestTypes.Gold));
        Sell(chests, 503, StoreProductFormatTypes.Standard_Red, Price(90), Chest(ChestTypes.Magical));

        var cards = Zone(6, ZoneTitles.Cards, StoreZoneFormatTypes.Standard_Daily_Offers);
        Sell(cards, 601, StoreProductFormatTypes.Standard, Daily(Free(), CardsOfTheDay), Cards(RarityTypes.Normal, 5, 5));
        Sell(cards, 602, StoreProductFormatTypes.Standard, Daily(ByCards(limit: 5), CardsOfTheDay), Cards(RarityTypes.Normal, 10, 10));
        Sell(cards, 603, StoreProductFormatTypes.Standard, Daily(ByCards(limit: 5), CardsOfTheDay), Cards(RarityTypes.Rare, 3, 3));
        Sell(cards, 604, StoreProductFormatTypes.Standard, Daily(ByCards(limit: 2), CardsOfTheDay), Cards(RarityTypes.Epic, 1, 1));

        var colours = Zone(7, ZoneTitles.Colours, StoreZoneFormatTypes.Standard_Fun_Offers);
        Sell(colours, 701, StoreProductFormatTypes.Offer_Blue, Once(Price(50)), Colour(TeamColorTypes.Yellow));
        Sell(colours, 702, StoreProductFormatTypes.Offer_Blue, Once(Price(50)), Colour(TeamColorTypes.GreenLight));
        Sell(colours, 703, StoreProductFormatTypes.Offer_Blue, Once(Price(100)), Colour(TeamColorTypes.White));
        Sell(colours, 704, StoreProductFormatTypes.Offer_Blue, Once(Price(100)), Colour(TeamColorTypes.Black));

        var pass = Zone(8, ZoneTitles.SeasonPass, StoreZoneFormatTypes.Pass, RegionTypes.Pass);
        Sell(pass, 801, StoreProductFormatTypes.Season_Pass_PopUp, Price(500), new StoreItem { ContentType = ContentTypes.SeasonPass });

        var welcome = Zone(9, ZoneTitles.Welcome, StoreZoneFormatTypes.Interstitial_Special, RegionTypes.Interstitial);
        var bundle = Once(Price(50));
        bundle.Discount = "-50%";
        Sell(welcome, 901, StoreProductFormatTypes.Interstitial_Special, bundle, Gold(1500), Chest(ChestTypes.Gold));
    }

    public static StoreCollection Build() => new Catalogue().store;

    private StoreZone Zone(int type, ZoneTitles title, StoreZoneFormatTypes look, RegionTypes region = RegionTypes.Store)
    {
        var zone = new StoreZone
        {
            Type = type,
            Order = type,
            Region = region,
            ZoneFormatType = (int)look,
            TitleWord = (int)title,
        };
        store.Zones.Add(type, zone);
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

    private static StoreItem Gold(int amount) => new()
    {
        ContentType = ContentTypes.Gold,
        GoldParameters = new StoreItem.Types.GoldParameters { Amount = amount, ResourceType = (int)Rewards.GoldLook(amount) },
    };

    private static StoreItem Gems(int amount) => new()
    {
        ContentType = ContentTypes.Gems,
        GemParameters = new StoreItem.Types.GemParameters { Amount = amount, ResourceType = (int)Rewards.GemLook(amount) },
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
}
