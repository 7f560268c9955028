using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Utils;
using static Simulation.Store.StoreProduct.Types;

namespace OrvClient.UI;

/// <summary>The missing gold can be had for the gems on the button. When it is gems that cost too much, there is no button.</summary>
internal sealed class CanvasBuyGold : Shortage
{
    private readonly PriceButton buttonStore;
    private GoldInsufficientMessage? message;
    private int gems;

    public CanvasBuyGold() : this(Kit.Price(Words.GetTheRest))
    {
    }

    private CanvasBuyGold(PriceButton buttonStore) : base(Words.NotEnoughGold, Words.GoldMissing, Treasure.Gold, buttonStore)
    {
        this.buttonStore = buttonStore;
        buttonStore.onClick += OnClickStore;
        hoard.Sprite = Sprite.Icon(Hoards.GoldSack);
    }

    protected override void Created()
    {
        this.Listen<GoldInsufficientMessage>(MessageTypes.NotEnoughGold, OnNotEnoughGold);
        this.Listen(MessageTypes.UpdateData, OnUpdateData);
        this.Listen(MessageTypes.DayCycle, OnDayCycle);
    }

    private void OnNotEnoughGold(GoldInsufficientMessage need)
    {
        message = need;
        ShowMissing(need);
        Show();
    }

    /// <summary>The player may have more or less gold now, and the button has to name what will be taken.</summary>
    private void OnUpdateData()
    {
        if (!IsOpen || message is not { } need)
            return;
        if (ServiceProvider.gameService.PlayerData.Gold >= need.gold)
            Hide();
        else
            ShowMissing(need);
    }

    /// <summary>What the player wanted to buy may have gone with the old day.</summary>
    private void OnDayCycle()
    {
        if (IsOpen)
            Hide();
    }

    private void ShowMissing(GoldInsufficientMessage need)
    {
        var missing = need.gold - ServiceProvider.gameService.PlayerData.Gold;
        gems = GameLogic.GetGoldPerGemCost(missing);
        textMissing.SetValue(0, $"{missing}");
        buttonStore.Show(CurrencyTypes.Gems, gems);
        buttonStore.Active = need.resulAction != null;
    }

    private void OnClickStore()
    {
        // A purchase on its way may take gold that is still counted here, and the server would take more gems than the button says.
        if (Parent?.Find<Checkout>(static other => other.IsWaiting) != null)
        {
            buttonStore.Refuse();
            return;
        }

        if (buttonStore.IsTooDear)
            MessageManager.SendMessage(MessageTypes.NotEnoughGems, new IntMessage { value = gems });
        else
            message?.resulAction?.Invoke(true);
        Hide();
    }
}
