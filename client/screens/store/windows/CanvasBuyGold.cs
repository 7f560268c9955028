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

    protected override int Missing => (message?.gold ?? 0) - ServiceProvider.gameService.PlayerData.Gold;

    protected override void Created()
    {
        base.Created();
        this.Listen<GoldInsufficientMessage>(MessageTypes.NotEnoughGold, OnNotEnoughGold);
    }

    protected override void Refresh()
    {
        gems = GameLogic.GetGoldPerGemCost(Missing);
        textMissing.SetValue(0, $"{Missing}");
        buttonStore.Show(CurrencyTypes.Gems, gems);
        buttonStore.Active = message?.resulAction != null;
    }

    private void OnNotEnoughGold(GoldInsufficientMessage need)
    {
        message = need;
        Refresh();
        Show();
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
