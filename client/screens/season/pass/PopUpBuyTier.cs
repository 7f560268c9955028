using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;
using static Simulation.Store.StoreProduct.Types;

namespace OrvClient.UI;

/// <summary>One more tier for gems. The server's answer closes it.</summary>
internal sealed class PopUpBuyTier : Window
{
    private readonly Label textTier = Kit.BrightValue("", 90);
    private readonly PriceButton buttonBuy = Kit.Price(tone: Palette.Gold);
    private readonly Frame frame;
    private readonly Errand purchase;

    public PopUpBuyTier()
    {
        purchase = new(this, () => InterfaceEnabled(true));
        var picture = new Node { Name = "Crystal" }.High(240);
        picture.Add(new ImageHSBA(MenuPictures.ChestRays) { Opacity = 0.8f }.Place(92, -80, 400, 400), Kit.Icon(Treasure.Crystal(Palette.Sky)).Place(192, 10, 200, 200), textTier.Place(232, 56, 120, 110));
        frame = Kit.Frame(Words.NextTier, picture, Kit.Text(Words.UnrollNextTier, 30), buttonBuy);
        buttonBuy.Value.FontSize = 52;
        Add(frame);
        buttonBuy.onClick += OnClickBuy;
    }

    private static int Price => ConfigData.config.GemPerTier;

    public void Show()
    {
        textTier.Text = $"{PassProgress.Reached + 1}";
        buttonBuy.Show(CurrencyTypes.Gems, Price);
        InterfaceEnabled(true);
        base.Show();
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.TierUnlocked, purchase.End);
        this.Listen(MessageTypes.UpdateData, OnUpdateData);
    }

    private void InterfaceEnabled(bool value)
    {
        frame.ButtonClose.Interactable = value;
        buttonBuy.Interactable = value && !purchase.IsOpen;
    }

    private void OnClickBuy()
    {
        if (ServiceProvider.gameService.PlayerData.Gems < Price)
        {
            MessageManager.SendMessage(MessageTypes.NotEnoughGems, new IntMessage { value = Price });
            return;
        }

        // The day may have turned meanwhile, or the tier is the player's by now: the server would sell the next one.
        if (PassProgress.Reached >= PassProgress.Unlocked || textTier.Text != $"{PassProgress.Reached + 1}")
        {
            Hide();
            return;
        }

        purchase.Begin();
        InterfaceEnabled(false);
        ServiceProvider.gameService.BuyTier();
    }

    /// <summary>Nothing was sold when the next tier is still the one that is offered.</summary>
    private void OnUpdateData()
    {
        // The season has ended while the request was on its way: the server doesn't sell what was meant for the old one.
        if (purchase.IsOpen && SeasonTurn.HasBegun)
        {
            purchase.End();
            Singleton.Instance.FloatingTextManager.Show(Words.OfferHasChanged, Stage.View / 2);
        }

        InterfaceEnabled(true);
        if (Active && textTier.Text != $"{PassProgress.Reached + 1}")
            Hide();
    }
}
