using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Ids;
using Simulation.Messages;
using static Simulation.Store.StoreProduct.Types;
using static Simulation.Store.StoreState.Types;

namespace OrvClient.UI;

/// <summary>
/// Names the smallest pack of the store that is enough, and leads there; or to the gifts, if that costs too much and some are
/// left today.
/// </summary>
internal sealed class CanvasBuyGems : Shortage
{
    private int need;
    private StoreProductState? offered;

    public CanvasBuyGems() : this(Kit.Gold(Words.ToTheStore, Signs.Store))
    {
    }

    private CanvasBuyGems(BlockButton buttonStore) : base(Words.NotEnoughGems, Words.ThisPackIsEnough, Treasure.Gems, buttonStore)
    {
        closeOnClickOutside = false;
        buttonStore.onClick += OnClickStore;
    }

    protected override int Missing => need - ServiceProvider.gameService.PlayerData.Gems;

    protected override void Created()
    {
        base.Created();
        this.Listen<IntMessage>(MessageTypes.NotEnoughGems, ShowPopUp);
    }

    protected override void Refresh()
    {
        if (FindPack() is not { } pack)
        {
            Hide();
            return;
        }

        offered = CanPay(pack) || !Left(StoreZoneTypes.Gifts).Any(static gift => gift.ContainGems()) ? pack : null;
        textMissing.Word = offered == null ? Words.GiftsBringGems : Words.ThisPackIsEnough;
        ShowAmount(offered == null ? "" : $"+{pack.ItemStates[0].Amount}");
        if (offered == null)
            hoard.Sprite = Sprite.Icon(Signs.Gift);
        else if (ConfigExtraData.TryGetResource(pack.ItemStates[0].ResourceType, out var resource))
            hoard.Sprite = resource.PictureOf(pack.ItemStates[0].Amount);
    }

    private void ShowPopUp(IntMessage message)
    {
        need = message.value;
        if (FindPack() == null)
        {
            Singleton.Instance.FloatingTextManager.Show(Words.TooFewGems, Engine.Stage.View / 2);
            return;
        }

        Refresh();
        Show();
    }

    /// <summary>Of equal packs the last one, which lies further up in the hand.</summary>
    private StoreProductState? FindPack() => Left(StoreZoneTypes.Gems)
        .Where(pack => pack.ItemStates is [{ ContentType: ContentTypes.Gems } gems] && gems.Amount >= Missing)
        .Reverse().MinBy(static pack => pack.ItemStates[0].Amount);

    /// <summary>What the zone offers and hasn't sold out.</summary>
    private static IEnumerable<StoreProductState> Left(StoreZoneTypes type)
    {
        var store = ServiceProvider.gameService.StoreState;
        foreach (var displayer in store.Zones.FirstOrDefault(zone => zone.Type == (int)type)?.Displayers ?? [])
        {
            if (store.Products.TryGetValue(displayer.ProductType, out var product) && !product.IsSoldOut)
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
