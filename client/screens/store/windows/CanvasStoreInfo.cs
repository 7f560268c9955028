using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.UI;

/// <summary>Shows once more what is bought and what it costs.</summary>
internal sealed class CanvasStoreInfo : Window
{
    private readonly Frame frame = Kit.Frame(Words.SpecialOffer);
    private readonly Node tray = new Node { Name = "Item", Clips = true }.High(300);
    private readonly TurningRays rays = new TurningRays(MenuPictures.ChestRays, speed: -8).Sized(460, 460);
    private readonly ProductDisplayer productDisplayer = new();
    private readonly Node textPurchaseConfirmation = Kit.Text(Words.DoYouWantThis, 34).High(80);
    private readonly PriceButton buttonBuy = Kit.Price(null, Buttons.Main).High(120);
    private Action? onAction;

    public CanvasStoreInfo()
    {
        tray.Add(new ImageHSBA(Sprites.Tray), rays, productDisplayer.Fill(12, 24, 12, 24));
        buttonBuy.Value.FontSize = 52;
        frame.AddContent(tray, textPurchaseConfirmation, buttonBuy);
        Add(frame);
        buttonBuy.onClick += OnClick;
    }

    protected override void Created()
    {
        this.Listen<StoreInfoMessage>(MessageTypes.ShowStoreInfo, Show);
        this.Listen(MessageTypes.DayCycle, OnDayCycleUpdate);
    }

    /// <summary>Emotes show what they do, and once more with each press.</summary>
    protected override void OnClickAnywhere()
    {
        foreach (var item in productDisplayer.Children.OfType<ItemDisplay>())
            item.Play();
    }

    protected override void Vanished() => productDisplayer.Clear();

    private void Show(StoreInfoMessage message)
    {
        if (message.productState is not { } product)
            throw new ArgumentException("Nobody can buy nothing.", nameof(message));
        onAction = message.onClick;
        textPurchaseConfirmation.Active = message.isOffer;
        frame.Title.Word = (!message.isOffer && product.ItemStates is [var only] ? ConfigExtraData.NameOf(only.ContentType, only.Item) : null) ?? Words.SpecialOffer;
        productDisplayer.Initialize(product);
        buttonBuy.Show(product.Currency, product.Cost);
        Show();
        OnClickAnywhere();
    }

    private void OnClick()
    {
        onAction?.Invoke();
        Hide();
    }

    /// <summary>Today's wares may be others.</summary>
    private void OnDayCycleUpdate()
    {
        if (IsOpen)
            Hide();
    }
}
