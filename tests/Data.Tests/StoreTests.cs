/*
 * Checks which store entries count as persistent, what a failed load leaves behind, how zones are
 * sorted and what each product group can still offer. StoreData, AvatarData and the card data are
 * static, so a test loads what it needs before asking. Loading another store replaces the previous
 * one. Item states and products refer to items by number, and the tests include numbers that don't
 * exist.
 */
using Google.Protobuf;
using Simulation.Cards;
using Simulation.Inventory;
using Simulation.Messages;
using Simulation.Store;
using static Simulation.Store.StoreItem.Types;
using static Simulation.Store.StoreProduct.Types;
using static Simulation.Store.StoreState.Types;
using static Simulation.Store.StoreState.Types.StoreProductState.Types;

namespace Data.Tests;

public class StoreTests
{
    /// <summary>
    /// A fixed card with a single possible amount leaves nothing to choose; a range of 1 to 3, or a
    /// card that isn't fixed, does. For avatars Fixed alone separates the two cases. Gold, season
    /// pass and picker items are not persistent.
    /// </summary>
    public static TheoryData<StoreItem, bool> Items => new()
    {
        { Card(isFixed: true, min: 2, max: 2), false },
        { Card(isFixed: true, min: 1, max: 3), true },
        { Card(isFixed: false, min: 2, max: 2), true },
        { Avatar(isFixed: true, type: 5), false },
        { Avatar(isFixed: false, type: 0), true },
        { new StoreItem { ContentType = ContentTypes.Gold, GoldParameters = new GoldParameters() }, false },
        { new StoreItem { ContentType = ContentTypes.SeasonPass }, false },
        { new StoreItem { ContentType = ContentTypes.Picker }, false },
    };

    [Theory]
    [MemberData(nameof(Items))]
    public void An_item_is_persistent_when_its_content_is_chosen(StoreItem item, bool expected)
    {
        Load(new StoreCollection { Items = { [7] = item } });

        Assert.Equal(expected, item.IsPersistent);
        // The state finds its item by Type in the loaded store; type 8 is absent and counts as not
        // persistent instead of failing.
        Assert.Equal(expected, new StoreItemState { Type = 7 }.IsPersistent);
        Assert.False(new StoreItemState { Type = 8 }.IsPersistent);
    }

    [Fact]
    public void An_item_needs_the_parameters_of_its_content()
    {
        // The content is Cards but only gold parameters are set, so the getter has no card choice
        // to read and throws.
        var item = new StoreItem { ContentType = ContentTypes.Cards, GoldParameters = new GoldParameters() };
        Assert.Throws<InvalidOperationException>(() => item.IsPersistent);

        // A valid store goes in first so that the next load can show its effect: the mismatched
        // item makes the whole load fail without an exception, leaving version -1 and no items,
        // neither the old store nor half of the new one.
        Load(new StoreCollection { Version = 3 });
        Load(new StoreCollection { Items = { [1] = item }, Products = { [1] = new StoreProduct { Items = { 1 } } } });

        Assert.Equal(-1, StoreData.Version);
        Assert.Equal(0, StoreData.CountItems);
    }

    /// <summary>
    /// An amount, cool-down or duration of 1 is enough to make a product persistent, while 0 and -1
    /// both mean no limit. A video reward becomes persistent at a cost of 2 but not at 1; a gem
    /// price of 500 has no such effect.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, CurrencyTypes.Gems, 500, false)]
    [InlineData(1, 0, 0, CurrencyTypes.Gems, 500, true)]
    [InlineData(0, 1, 0, CurrencyTypes.Gems, 500, true)]
    [InlineData(0, 0, 1, CurrencyTypes.Gems, 500, true)]
    [InlineData(-1, -1, -1, CurrencyTypes.VideoReward, 1, false)]
    [InlineData(0, 0, 0, CurrencyTypes.VideoReward, 2, true)]
    public void A_product_is_persistent_when_purchases_count(
        int maxAmount, int coolDown, int duration, CurrencyTypes currency, int cost, bool expected) =>
        Assert.Equal(expected, new StoreProductState
        {
            MaxAmount = maxAmount,
            CoolDownSeconds = coolDown,
            Duration = duration,
            Currency = currency,
            Cost = cost,
        }.IsPersistent);

    [Fact]
    public void Zones_with_the_same_order_stay_as_in_the_file()
    {
        Load(new StoreCollection
        {
            Zones = { [1] = Zone(1, order: 2), [2] = Zone(2, order: 1), [3] = Zone(3, order: 1) },
        });

        // Zones 2 and 3 share order 1 and keep their file order, which needs a stable sort such as
        // OrderBy; List.Sort doesn't promise that.
        Assert.Equal([2, 3, 1], StoreData.ZoneOrderList.Select(zone => zone.Type));

        static StoreZone Zone(int type, int order) => new() { Type = type, Order = order };
    }

    [Fact]
    public void A_group_offers_what_its_products_don_t_give_anyway()
    {
        Given.Cards(
            new CardData { Type = 20, RarityType = 2 }, new CardData { Type = 21, RarityType = 2 }, new CardData { Type = 22 });
        // The types are not in numeric order, so the lists below show that loading order is kept.
        LoadSoldAvatars(9, 5, 7);
        // Group 1 spans two products whose fixed items give avatar 5 and card 20, so both are left
        // out of its offer. Avatar 7 isn't fixed and stays. Item 404 doesn't exist and is skipped,
        // and group 3 has no items, so it offers all three avatars.
        Load(new StoreCollection
        {
            Items =
            {
                [1] = Avatar(isFixed: true, type: 5),
                [2] = Card(isFixed: true, min: 1, max: 1),
                [3] = Avatar(isFixed: false, type: 7),
            },
            Products =
            {
                [1] = new StoreProduct { Group = 1, Items = { 1, 404 } },
                [2] = new StoreProduct { Group = 1, Items = { 2, 3 } },
                [3] = new StoreProduct { Group = 2, Items = { 1 } },
                [4] = new StoreProduct { Group = 3 },
            },
        });

        // A card counts by its own rarity, wherever the caller lists it.
        var cards = new Dictionary<int, List<int>> { [0] = [20, 21, 404, 22, 22] };
        var groups = StoreData.CloneAvailableGroups(cards);

        Assert.Equal([1, 2, 3], groups.Keys);
        Assert.Equal([5], StoreData.FixedAvatars);
        Assert.Equal([9, 7], groups[1].Avatars);
        // Card 404 has no card data and is dropped, while the doubled 22 stays doubled.
        Assert.Equal([21, 22, 22], groups[1].Cards[0]);
        Assert.Equal([9, 5, 7], groups[3].Avatars);

        // Listing 22 once removes both copies. The call changes only this clone, so a fresh one
        // offers 9 and 7 again.
        groups[1].Substract(new Group { Avatars = { 9 }, Cards = { [0] = [22] } });

        Assert.Equal([7], groups[1].Avatars);
        Assert.Equal([21], groups[1].Cards[0]);
        Assert.Equal([9, 7], StoreData.CloneAvailableGroups(cards)[1].Avatars);
    }

    private static StoreItem Card(bool isFixed, int min, int max) => new()
    {
        ContentType = ContentTypes.Cards,
        CardParameters = new CardParameters { Fixed = isFixed, Type = 20, MinAmount = min, MaxAmount = max },
    };

    private static StoreItem Avatar(bool isFixed, int type) => new()
    {
        ContentType = ContentTypes.Avatar,
        AvatarParameters = new InventoryParameters { Fixed = isFixed, Type = type },
    };

    private static void LoadSoldAvatars(params int[] types)
    {
        var collection = new AvatarCollection();
        foreach (var type in types)
            collection.Data.Add(type, new AvatarData { Type = type, AvailableInStore = true });

        AvatarData.Load(collection.ToByteArray());
    }

    /// <summary>
    /// Going through bytes gives StoreData its own parsed objects, apart from those the test holds.
    /// </summary>
    private static void Load(StoreCollection store) => StoreData.Load(store.ToByteArray());
}
