using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Ids;
using Simulation.Messages;
using static Simulation.Store.StoreProduct.Types;
using static Simulation.Store.StoreState.Types;

namespace OrvClient.UI;

/// <summary>Names the smallest pack of the store that is enough, and leads there; or to the gifts, if that costs too much.</summary>
internal sealed class CanvasBuyGems : Shortage
{
    private StoreProductState? offered;

    public CanvasBuyGems() : this(Kit.Gold(Words.ToTheStore, Signs.Store))
    {
    }

    private CanvasBuyGems(BlockButton buttonStore) : base(Words.NotEnoughGems, Words.ThisPackIsEnough, Treasure.Gems, buttonStore)
    {
        closeOnClickOutside = false;
        buttonStore.onClick += OnClickStore;
    }

    protected override void Created() => this.Listen<IntMessage>(MessageTypes.NotEnoughGems, ShowPopUp);

    private void ShowPopUp(IntMessage need)
    {
        var missing = need.value - ServiceProvider.gameService.PlayerData.Gems;
        // Of equal packs the last one, which lies further up in the hand.
        var pack = Packs().Where(pack => pack.ItemStates[0].Amount >= missing).Reverse().MinBy(static pack => pack.ItemStates[0].Amount);
        if (pack == null)
        {
            Singleton.Instance.FloatingTextManager.Show(Words.TooFewGems, Engine.Stage.View / 2);
            return;
        }

        offered = CanPay(pack) ? pack : null;
        textMissing.Word = offered == null ? Words.GiftsBringGems : Words.ThisPackIsEnough;
        ShowAmount(offered == null ? "" : $"+{pack.ItemStates[0].Amount}");
        if (offered == null)
            hoard.Sprite = Sprite.Icon(Signs.Gift);
        else if (ConfigExtraData.TryGetResource(pack.ItemStates[0].ResourceType, out var resource))
            hoard.Sprite = resource.PictureOf(pack.ItemStates[0].Amount);
        Show();
    }

    private static IEnumerable<StoreProductState> Packs()
    {
        var store = ServiceProvider.gameService.StoreState;
        foreach (var displayer in store.Zones.FirstOrDefault(static zone => zone.Type == (int)StoreZoneTypes.Gems)?.Displayers ?? [])
        {
            if (store.Products.TryGetValue(displayer.ProductType, out var product) && product.ItemStates is [{ ContentType: ContentTypes.Gems }])
                yield return product;
        }
    }

    private static bool CanPay(StoreProductState pack) =>
        pack.Currency != CurrencyTypes.Gold || ServiceProvider.gameService.PlayerData.Gold >= pack.Cost;

    private void OnClickStore()
    {
        MessageManager.SendMessage(MessageTypes.GoToStore, new IntMessage { value = (int)(offered == null ? StoreZoneTypes.Gifts : StoreZoneTypes.Gems) });
        if (offered != null)
            MessageManager.SendMessage(MessageTypes.FocusStoreProduct, new IntMessage { value = offered.Type });
        CloseAll();
    }
}
