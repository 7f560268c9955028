using Simulation.Cards;
using Simulation.Inventory;
using Simulation.Messages;
using Simulation.Store;
using Simulation.Utils;
using static Simulation.Store.StoreState.Types;
using static Simulation.Store.StoreState.Types.StoreProductState.Types;
using static Simulation.Store.StoreState.Types.StoreZoneState.Types;

namespace OrvClient.UI;

/// <summary>A day in the store: everything in the catalogue is for sale, and some of it has been bought.</summary>
internal static class SampleStore
{
    public static StoreState Open()
    {
        var store = new StoreState();
        foreach (var zone in StoreData.ZoneOrderList)
        {
            var shown = new StoreZoneState { Type = zone.Type, Region = zone.Region, ZoneFormatType = zone.ZoneFormatType, TitleWord = zone.TitleWord };
            store.Zones.Add(shown);
            foreach (var displayer in zone.Displayers)
            {
                var element = displayer.DisplayerElements[0];
                if (!StoreData.TryGetProduct(element.ProductType, out var product))
                    continue;
                shown.Displayers.Add(new StoreDisplayerElementState { ProductType = element.ProductType, ProductFormatType = element.ProductFormatType });
                store.Products[product.Type] = Offer(product);
            }
        }

        if (store.Products.Count > 0)
            Buy(store);
        return store;
    }

    private static void Buy(StoreState store)
    {
        store.Products[203].Paid = 1;
        store.Products[204].LastOpen = Const.DateTimeToSeconds(SampleGame.Now.AddHours(-1));
        store.Products[602].BoughtAmount = 2;
        store.Products[703].OwnedState = GenericCondition.Types.OwnedStates.All;
        store.Products[1001].BoughtAmount = 1;
    }

    private static StoreProductState Offer(StoreProduct product)
    {
        var offer = new StoreProductState
        {
            Type = product.Type,
            Currency = product.Currency,
            Cost = product.AddCardCost ? 200 : product.Cost,
            Discount = product.Discount,
            Cycle = product.Cycle,
            MaxAmount = product.MaxAmount,
            CoolDownSeconds = product.CoolDownSeconds,
            Duration = product.Duration,
            StartDisplay = product.Duration > 0 ? Const.DateTimeToSeconds(SampleGame.Now) : 0,
        };
        foreach (var type in product.Items)
        {
            if (StoreData.TryGetItem(type, out var item))
                offer.ItemStates.Add(Content(item));
        }

        return offer;
    }

    private static StoreItemState Content(StoreItem item)
    {
        var (kind, look, amount) = item.ContentType switch
        {
            ContentTypes.Gold => (0, item.GoldParameters.ResourceType, item.GoldParameters.Amount),
            ContentTypes.Gems => (0, item.GemParameters.ResourceType, item.GemParameters.Amount),
            ContentTypes.Chests => (item.ChestParameters.Type, 0, 1),
            ContentTypes.Cards => (CardData.List.ElementAt(item.Type % CardData.List.Count).Type, 0, item.CardParameters.MaxAmount),
            ContentTypes.TeamColor => (item.TeamColorParameters.Type, 0, 1),
            ContentTypes.Avatar => (Chosen(item.AvatarParameters, item.Type, AvatarData.Store), 0, 1),
            ContentTypes.Emote => (Chosen(item.EmoteParameters, item.Type, EmoteData.Store), 0, 1),
            ContentTypes.TowerSkin => (Chosen(item.TowerSkinParameters, item.Type, TowerSkinData.Store), 0, 1),
            _ => (0, 0, 1),
        };
        return new StoreItemState { Type = item.Type, ContentType = item.ContentType, Item = kind, ResourceType = look, Amount = amount };
    }

    private static int Chosen(StoreItem.Types.InventoryParameters parameters, int item, IReadOnlyList<int> choice) =>
        parameters.Fixed || choice.Count == 0 ? parameters.Type : choice[item / 10 % choice.Count];
}
