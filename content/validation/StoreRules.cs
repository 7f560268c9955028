using Simulation.Messages;
using Simulation.Store;
using Simulation.Utils;
using static Simulation.Store.StoreProduct.Types;
using static Simulation.Store.StoreZone.Types;

namespace Content.Validation;

internal static class StoreRules
{
    private const int FreeGems = 2;
    private const int GemPacks = 3;
    private const int GoldPacks = 4;

    public static IEnumerable<string> Faults(ContentPack pack)
    {
        var store = pack.Store;
        foreach (var zone in new[] { FreeGems, GemPacks, GoldPacks }.Where(zone => !store.Zones.ContainsKey(zone)))
            yield return $"Store zone {zone} is missing, and screens lead there";
        foreach (var region in new[] { RegionTypes.Pass, RegionTypes.Interstitial }.Where(region => store.Zones.Values.All(zone => zone.Region != region)))
            yield return $"The store has no zone for the region {region}";

        foreach (var zone in store.Zones.Values)
        {
            foreach (var element in zone.Displayers.SelectMany(displayer => displayer.DisplayerElements))
            {
                if (!store.Products.ContainsKey(element.ProductType))
                    yield return $"Store zone {zone.Type} shows product {element.ProductType}, which doesn't exist";
            }
        }

        foreach (var product in store.Products.Values)
        {
            if (product.Items.Count == 0 || product.Items.Any(item => !store.Items.ContainsKey(item)))
                yield return $"Product {product.Type} gives something that doesn't exist";
            if (product.Items.Count(item => store.Items.TryGetValue(item, out var given) && given.ContentType == ContentTypes.Chests) > 1)
                yield return $"Product {product.Type} holds more than one chest, and only one opens";
            if (product.Cost < 1 && !product.AddCardCost && product.Currency != CurrencyTypes.Free)
                yield return $"Product {product.Type} costs {product.Cost} {product.Currency}";
            // Otherwise watching would bring more than playing.
            if (product.Currency == CurrencyTypes.VideoReward && product.MaxAmount == 0 && product.CoolDownSeconds == 0)
                yield return $"Product {product.Type} is given for films without end";
        }

        // Changing gold into gems and back must bring nothing, also with the gems that each purchase brings to an inviter. An upgrade,
        // too, takes a gem for every 20 gold that are missing.
        var goldForGem = Rate(store, CurrencyTypes.Gems, item => item.GoldParameters?.Amount).Append(Const.GOLD_PER_GEM).Max();
        var gemForGold = Rate(store, CurrencyTypes.Gold, item => item.GemParameters?.Amount + item.GemParameters?.Reward).Select(gems => 1 / gems).DefaultIfEmpty(double.MaxValue).Min();
        if (gemForGold <= goldForGem)
            yield return $"The store sells a gem for {gemForGold:0.#} gold and gives {goldForGem} for it";

        foreach (var item in store.Items.Values.Where(item => !IsComplete(item, pack)))
            yield return $"Store item {item.Type} of {item.ContentType} holds {item.ParametersCase} or names what doesn't exist";
    }

    /// <summary>What repeatable products of one thing give for a coin.</summary>
    private static IEnumerable<double> Rate(StoreCollection store, CurrencyTypes currency, Func<StoreItem, int?> amount) =>
        from product in store.Products.Values
        where product.Currency == currency && product.Cost > 0 && product.MaxAmount == 0 && product.Items.Count == 1
        let given = store.Items.TryGetValue(product.Items[0], out var item) ? amount(item) : null
        where given > 0
        select (double)given.Value / product.Cost;

    private static bool IsComplete(StoreItem item, ContentPack pack) => item.ContentType switch
    {
        ContentTypes.SeasonPass => true,
        ContentTypes.Gold => item.GoldParameters?.Amount > 0,
        ContentTypes.Gems => item.GemParameters?.Amount > 0,
        ContentTypes.Chests => item.ChestParameters is { } chest && RewardRules.Exists(item.ContentType, chest.Type, pack),
        ContentTypes.Cards => item.CardParameters is { } card && card.MinAmount > 0 && (!card.Fixed || RewardRules.Exists(item.ContentType, card.Type, pack)),
        ContentTypes.Avatar => IsComplete(item, item.AvatarParameters, pack),
        ContentTypes.TeamColor => IsComplete(item, item.TeamColorParameters, pack),
        ContentTypes.Emote => IsComplete(item, item.EmoteParameters, pack),
        ContentTypes.TowerSkin => IsComplete(item, item.TowerSkinParameters, pack),
        _ => false,
    };

    private static bool IsComplete(StoreItem item, StoreItem.Types.InventoryParameters? inventory, ContentPack pack) =>
        inventory != null && (!inventory.Fixed || RewardRules.Exists(item.ContentType, inventory.Type, pack));
}
