using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Services.Game;
using Simulation.Messages;
using Simulation.Utils;
using static Simulation.Store.StoreProduct.Types;
using static Simulation.Store.StoreState.Types;

namespace OrvClient.UI;

/// <summary>
/// Buys what one view shows: says what is missing, plays the film, sends the request, and tells its own answer from those
/// to other views. The server decides; until it has, this view buys nothing else.
/// </summary>
internal sealed class Checkout : Node
{
    /// <summary>Seconds that a purchase may take to the server.</summary>
    private const uint LongestWay = 10;

    private readonly Purchase purchase;
    private Node? menu;
    private StoreProductState? waiting;
    private int transactionId;

    public Checkout() => purchase = new(this, () => WaitingChanged?.Invoke());

    /// <summary>A purchase of this view has succeeded; the new state follows.</summary>
    public event Action? Bought;

    /// <summary>Nothing was sold, and this is why.</summary>
    public event Action<Words>? Refused;

    /// <summary>A purchase waits for its answer, or no longer does.</summary>
    public event Action? WaitingChanged;

    public bool IsWaiting => purchase.IsOpen;

    private static IGameService Game => ServiceProvider.gameService;

    public void OnClickBuy(StoreProductState product)
    {
        switch (product.Currency)
        {
            case CurrencyTypes.Gold when Game.PlayerData.Gold < product.Cost:
                MessageManager.SendMessage(MessageTypes.NotEnoughGold, new GoldInsufficientMessage
                {
                    gold = product.Cost,
                    resulAction = product.AllowsExchange ? exchangeGemsPerGold => Buy(product, exchangeGemsPerGold) : null,
                });
                break;
            case CurrencyTypes.Gems when Game.PlayerData.Gems < product.Cost:
                MessageManager.SendMessage(MessageTypes.NotEnoughGems, new IntMessage { value = product.Cost });
                break;
            case CurrencyTypes.VideoReward:
                Singleton.Instance.AdsManager.ShowVideoReward(() => Buy(product), callbackFailed: null);
                break;
            case CurrencyTypes.Gold or CurrencyTypes.Gems or CurrencyTypes.Free:
                Buy(product);
                break;
            default:
                Log.Error($"[OnClickBuy] Tipo de moneda no reconocida: {product.Currency}");
                break;
        }
    }

    protected override void Created()
    {
        // As long as the menu lives: what was bought is handed over even when its offer has been closed meanwhile.
        menu = this;
        while (menu.Parent != null)
            menu = menu.Parent;
        menu.Listen<DataMessage>(MessageTypes.BuyItemResult, PurchaseResult);
    }

    private void Buy(StoreProductState product, bool exchangeGemsPerGold = false)
    {
        if (IsWaiting)
            return;
        // The player may have thought about it, or watched a film, for longer than it was on offer.
        if (!IsAlive || !IsOffered(product))
        {
            Refused?.Invoke(Words.OfferHasChanged);
            return;
        }

        waiting = product;
        transactionId = Game.GetTransactionId;
        purchase.Begin();
        Game.BuyItem(product, transactionId, exchangeGemsPerGold);
    }

    /// <summary>For the same price, and with the same things in it.</summary>
    private bool IsOffered(StoreProductState product) =>
        Game.StoreState.Products.TryGetValue(product.Type, out var now) && now.Cost == product.Cost && now.ItemStates.Equals(product.ItemStates)
        && !IsOfYesterday(product);

    /// <summary>
    /// A new day has begun, and its store is still on the way. The server would sell what is in that one. So it would with the
    /// second of two purchases that reach it after midnight: it tells of the new store when it refuses the first.
    /// </summary>
    private bool IsOfYesterday(StoreProductState product)
    {
        var tomorrow = Game.PlayerData.NextDayCycleTime;
        var arrival = Const.DateTimeToSeconds(Game.Date) + (menu?.Find<Checkout>(static other => other.IsWaiting) == null ? 0 : LongestWay);
        return product.Cycle == CycleTypes.Daily && product.StartDisplay > 0
            && (arrival >= tomorrow || product.StartDisplay + ConfigData.config.DayCycleSeconds < tomorrow);
    }

    private void PurchaseResult(DataMessage answer)
    {
        if (waiting is not { } product || answer.BuyItem.TransactionId != transactionId)
            return;
        waiting = null;
        purchase.End();

        // First, because a window that holds the view may close with what it has sold.
        if (answer.ChestContents != null)
            MessageManager.SendMessage(MessageTypes.OpenChestContent, answer.ChestContents);
        if (answer.BuyItem.Response != BuyItem.Types.ResponseTypes.Valid)
        {
            // Of several films, this one counts.
            if (answer.StoreState?.Products.GetValueOrDefault(product.Type)?.Paid is not { } paid || paid <= product.Paid)
                Refused?.Invoke(answer.StoreState == null ? Words.NotSold : Words.OfferHasChanged);
            return;
        }

        foreach (var item in product.ItemStates)
        {
            if (item.ContentType is ContentTypes.Avatar or ContentTypes.Emote or ContentTypes.TeamColor or ContentTypes.TowerSkin)
                new PotentialReward { Content = item.ContentType, Type = item.Item, Amount = 1 }.Collect(static _ => { });
        }

        Bought?.Invoke();
    }

    /// <summary>A chest in it would find nobody to open it if the menu were loaded anew meanwhile.</summary>
    private sealed class Purchase(Node owner, Action changed) : Errand(owner, changed)
    {
        protected override void Hear(Listener listener) => listener.Listen(MessageTypes.PurchaseAwaited, static () => { });
    }
}
