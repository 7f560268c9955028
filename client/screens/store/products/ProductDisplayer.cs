using Engine;
using static Simulation.Store.StoreState.Types;

namespace OrvClient.UI;

/// <summary>What a product holds, only to be looked at: without its price, its stock and its time.</summary>
internal sealed class ProductDisplayer : ItemRow
{
    protected override float WidestItem => 240;

    public void Initialize(StoreProductState productState)
    {
        List<ItemDisplay> itemDisplayers = [];
        foreach (var item in productState.ItemStates)
        {
            if (ItemDisplay.Of(item, ProductShapes.Ware, isGift: false) is not { } display)
            {
                Log.Error($"[ProductDisplayer.CreateItemDisplay] Error not implemented ItemTypes: {item.ContentType}");
                continue;
            }

            display.Refresh(item, soldOut: false);
            itemDisplayers.Add(display);
        }

        Show(itemDisplayers);
    }
}
