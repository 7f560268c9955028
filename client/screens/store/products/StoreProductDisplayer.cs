using System.Collections;
using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Services.Game;
using OrvClient.Utils;
using Simulation.Ids;
using Simulation.Messages;
using SkiaSharp;
using static Simulation.Messages.GenericCondition.Types;
using static Simulation.Store.StoreProduct.Types;
using static Simulation.Store.StoreState.Types;

namespace OrvClient.UI;

/// <summary>
/// One offer of the store. All of it is the button: the goods in their window, the price below. What nobody can buy now is
/// grey, what comes back tells when.
/// </summary>
internal sealed class StoreProductDisplayer : UI
{
    private const float TitleHeight = 70;
    private const float GlintSeconds = 4;
    private const float FoldSeconds = 0.3f;

    private static readonly Sprite burst = new(static (canvas, rect) => Stalls.Burst(canvas, rect, Palette.Red));
    private static readonly Sprite glint = new(static (canvas, rect) =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White.WithAlpha(110) };
        using var band = Brush.Path(FormattableString.Invariant($"M{rect.MidX} {rect.Top} H{rect.Right} L{rect.MidX} {rect.Bottom} H{rect.Left} Z"));
        canvas.DrawPath(band, paint);
    }, margin: 0);

    private readonly ProductShapes shape;
    private readonly Tone? ownTone;
    private readonly Checkout checkout = new();
    private readonly ReboundButton reboundButton = new();
    private readonly ImageHSBA ground = new() { Name = "Ground" };
    private readonly Node window = new() { Name = "Window", Clips = true };
    private readonly ItemRow containerItems = new() { Name = "Items" };
    private readonly List<ItemDisplay?> itemDisplays = [];
    private readonly LanguageUpdater textTitle = Kit.Title(null, 40).On(SKTextAlign.Left);
    private readonly ProductPrice textCost = new();
    private readonly Node containerDiscount = new() { Name = "Discount", Rotation = -10, Active = false };
    private readonly LanguageUpdater languageDiscount = Kit.Title(Words.Off, 26);
    private readonly Node containerAmountAvailable = new() { Name = "Left", Active = false };
    private readonly Label textAmountAvailable = Kit.BrightValue("", 22);
    private readonly OfferClock timerDuration = new() { Active = false };
    private readonly ImageHSBA check = new(Signs.Check) { Name = "SoldOut", Active = false };
    private readonly ImageHSBA shine = new(glint) { Name = "Glint", Active = false };
    private readonly ImageHSBA ticket = new(Signs.Ticket) { Name = "Ticket", Active = false };

    private StoreProductState? productState;
    private bool canBuy;
    private bool soldOut;
    private bool isGrey;

    /// <param name="tone">None takes the colour of the stall.</param>
    public StoreProductDisplayer(ProductShapes shape, Tone? tone)
    {
        (this.shape, ownTone) = (shape, tone);
        timerDuration.Ended += EndDisplay;
        textTitle.FitsBox = true;
        textCost.CameBack += UpdateStateAndCost;
        // So narrow that the word stands below the number.
        languageDiscount.Wraps = true;
        containerDiscount.Add(new ImageHSBA(burst), languageDiscount.Sized(80, 80));
        containerAmountAvailable.Add(new ImageHSBA(Sprites.Trough), textAmountAvailable.Fill(bottom: 2));
        window.Add(containerItems, containerAmountAvailable, shine, check);
        reboundButton.onClick += OnClick;
        checkout.Bought += OnBought;
        checkout.Refused += OnRefused;
        checkout.WaitingChanged += UpdateStateAndCost;
        Add(checkout);
    }

    /// <summary>The product has been bought.</summary>
    public event Action? OnAfterBuy;

    /// <summary>An offer whose time is over takes less and less room, and then none.</summary>
    public event Action? OnFold;

    /// <summary>How much of its height is left.</summary>
    public float Unfolded { get; private set; } = 1;

    /// <summary>-1 before there is a product.</summary>
    public int Type => productState?.Type ?? -1;

    /// <summary>What an offer is called, since no stall says it.</summary>
    public Words? Title { set => textTitle.Word = value; }

    /// <summary>The colour of the stall on which it stands; none when it stands alone.</summary>
    public Tone? Stall { get; set; }

    public Tone? Tone => ownTone;

    /// <summary>In the upper right corner, where a zone without a stall has its information button.</summary>
    public float RoomForInfo
    {
        get;
        set
        {
            field = value;
            Resized();
        }
    }

    public bool HasChest => productState?.ItemStates.Any(static item => item.ContentType == ContentTypes.Chests) == true;

    public float WantedHeight => Shape switch
    {
        ProductShapes.Offer => IsPass ? 380 : 272,
        ProductShapes.Large => 440,
        ProductShapes.Pass => IsPass ? 820 : 440,
        _ => itemDisplays.Count == 0 ? 232 : itemDisplays.Max(static item => item?.WantedHeight ?? 0),
    };

    private static IGameService Game => ServiceProvider.gameService;

    private ProductShapes Shape => Stall == null ? shape : ProductShapes.Ware;
    private bool IsOffer => Shape is ProductShapes.Offer or ProductShapes.Large;
    private bool HasPass => productState?.ItemStates is [{ ContentType: ContentTypes.SeasonPass }, ..];
    private bool IsPass => productState?.ItemStates is [{ ContentType: ContentTypes.SeasonPass }];
    private float PriceHeight => Shape switch { ProductShapes.Large or ProductShapes.Pass => 126, _ => 62 };

    /// <summary>Builds what doesn't change while the product is on offer.</summary>
    public void Init(StoreProductState product)
    {
        productState = product;
        Name = $"StoreProductDisplayer {product.Type}";
        itemDisplays.Clear();
        foreach (var item in product.ItemStates)
        {
            var itemDisplay = ItemDisplay.Of(item, Shape, product.Currency == CurrencyTypes.Free, product.ItemStates.Count > 1);
            itemDisplays.Add(itemDisplay);
            if (itemDisplay == null)
                Log.Error($"Error not implemented ItemTypes: {item.ContentType} on StoreProductDisplayer.CreateItemDisplay");
        }

        containerItems.Show([.. itemDisplays.OfType<ItemDisplay>()]);
        Build(product);
    }

    public void Refresh(StoreProductState product)
    {
        // The day brings other things of the same kind, which turn over in their places. Others need another view.
        if (productState == null || product.Type != Type || !product.ItemStates.Select(static item => item.ContentType).SequenceEqual(productState.ItemStates.Select(static item => item.ContentType)))
            Init(product);
        productState = product;
        UpdateStateAndCost();
        foreach (var (i, item) in product.ItemStates.Index())
            itemDisplays[i]?.Refresh(item, soldOut);
        TurnGrey(soldOut);
    }

    /// <summary>Draws the player's attention, because another screen has led here.</summary>
    public void Focus()
    {
        if (!ActiveInTree)
            return;
        Run(Steps());

        IEnumerator Steps()
        {
            // The page arrives first.
            yield return Wait.RealSeconds(0.45f);
            for (var i = 0; i < 2; i++)
            {
                reboundButton.Pop(0.88f);
                yield return Wait.RealSeconds(0.4f);
            }
        }
    }

    protected override void Created() => this.Listen<IntMessage>(MessageTypes.FocusStoreProduct, message =>
    {
        if (message.value == Type)
            Focus();
    });

    /// <summary>The times ran on while nobody looked.</summary>
    protected override void Appeared()
    {
        if (productState == null)
            return;
        UpdateStateAndCost();
        if (Shape == ProductShapes.Large)
            Run(DropIn());
    }

    protected override void Update()
    {
        if (!shine.Active)
            return;
        var time = (float)(Stage.RealTime % GlintSeconds) / 0.7f;
        shine.Visible = time < 1;
        shine.AnchoredPosition = new(-window.Width / 2 - 50 + time * (window.Width + 100), 0);
    }

    protected override void Resized()
    {
        if (productState == null)
            return;

        var price = PriceHeight;
        if (Shape == ProductShapes.Pass)
        {
            window.Clips = false;
            window.Fill(bottom: price + 14);
            reboundButton.Fill(top: Height - price);
            textCost.Fill(20, 0, 20, Buttons.Side);
        }
        else
        {
            window.Fill(9, 9, 9, price + Buttons.Side);
            textCost.Place(14, Height - price - Buttons.Side + (Shape == ProductShapes.Large ? 14 : 4), Width - 28, price - (Shape == ProductShapes.Large ? 30 : 6));
        }

        textTitle.Active = Shape == ProductShapes.Offer;
        var left = containerDiscount.Active ? 126 : ticket.Active ? 122 : 28;
        textTitle.Place(left, 14, Width - RoomForInfo - left - (timerDuration.Active ? 210 : 30), 56);
        ticket.Place(26, 10, 84, 84);
        timerDuration.Place(Width - RoomForInfo - 192, Shape == ProductShapes.Ware ? 20 : 24, 166, 42);
        if (Shape == ProductShapes.Large)
            containerDiscount.Place(-40, -40, 122, 122);
        else
            containerDiscount.Place(-4, -16, 116, 116);
        var card = Shape == ProductShapes.Ware && itemDisplays.Count == 1 ? itemDisplays[0] as ItemDisplayCard : null;
        // Cards fill their window up to the line below them.
        containerAmountAvailable.Place(window.Width - RoomForInfo - 65, card == null ? 3 : window.Height - 40, 62, 34);
        card?.RoomForStock = containerAmountAvailable.Active ? 62 : 0;
        shine.Sized(90, window.Height);
        PlaceItems();
        // Between several things, instead of the plus. In a wide one the name stands beside the picture, and stays to be read.
        if (itemDisplays.Count > 1)
            check.Place(window.Width / 2 - 42, window.Height - containerItems.Height / 2 - 42, 84, 84);
        else if (window.Width > window.Height * 1.5f)
            check.Place(12, window.Height - 92, 84, 84);
        else
            check.Sized(84, 84);
    }

    private void Build(StoreProductState product)
    {
        var tone = product.Currency == CurrencyTypes.Free ? Palette.Gold : ownTone ?? Stall ?? Palette.Sky;
        ground.Sprite = Shape == ProductShapes.Pass ? Sprites.Block(Palette.Gold) : WareGround.Of(tone, PriceHeight);
        ticket.Active = IsPass && Shape == ProductShapes.Offer;
        if (HasPass)
            textTitle.Word = Words.SeasonPass;
        if (ground.Parent == null)
        {
            reboundButton.Body.Add(ground);
            if (Shape == ProductShapes.Pass)
                Add(window);
            else
                reboundButton.Body.Add(window);
            if (Shape == ProductShapes.Large)
                reboundButton.Body.Add(new ImageHSBA(Sprites.Block(Palette.Gold)) { Name = "Price" }.Fill(50, 440 - 126 - Buttons.Side + 8, 50, Buttons.Side + 8));
            reboundButton.Body.Add(textCost, textTitle, ticket, timerDuration, containerDiscount);
            Add(reboundButton);
        }

        textCost.FontSize = Shape is ProductShapes.Large or ProductShapes.Pass ? 52 : 34;
        Resized();
    }

    private void PlaceItems()
    {
        var top = Shape switch
        {
            ProductShapes.Offer when !IsPass => TitleHeight,
            ProductShapes.Large => timerDuration.Active || RoomForInfo > 0 ? 58 : 24,
            _ => 0,
        };
        containerItems.Fill(0, top, 0, 0);
    }

    private void UpdateStateAndCost()
    {
        var product = productState!;
        containerDiscount.Active = product.Discount != "";
        languageDiscount.PreText = $"{product.Discount} ";
        var left = Math.Max(product.MaxAmount - product.BoughtAmount, 0);
        soldOut = product.IsSoldOut;
        containerAmountAvailable.Active = product.OwnedState != OwnedStates.All && product.MaxAmount >= 2;
        textAmountAvailable.Text = $"{left}/{product.MaxAmount}";
        canBuy = !soldOut;
        timerDuration.Show(product);

        var coolDownLeft = product.CoolDownSeconds - TimerUtils.SecondsSince(product.LastOpen);
        if (soldOut)
        {
            textCost.ShowSoldOut();
        }
        else if (checkout.IsWaiting)
        {
            textCost.ShowWaiting(product);
        }
        else if (product.CoolDownSeconds > 0 && coolDownLeft > 0)
        {
            canBuy = false;
            textCost.ShowCoolDown(coolDownLeft);
        }
        else
        {
            textCost.ShowPrice(product);
        }

        check.Active = soldOut;
        shine.Active = canBuy && product.Currency == CurrencyTypes.Free;
        Resized();
    }

    private void EndDisplay()
    {
        canBuy = false;
        Run(Fold());
    }

    private IEnumerator Fold()
    {
        for (var time = 0f; time < FoldSeconds; time += Stage.RealDelta)
        {
            Unfolded = 1 - Ease.In(time / FoldSeconds);
            OnFold?.Invoke();
            yield return null;
        }

        // The state that follows is without it.
        Unfolded = 0;
        OnFold?.Invoke();
        Game.GetDayCycle();
    }

    /// <summary>The goods of an offer that stands alone come one by one, then the star stamps itself on the corner.</summary>
    private IEnumerator DropIn()
    {
        Node[] parts = [.. containerItems.Children, containerDiscount];
        try
        {
            foreach (var part in parts)
                part.Opacity = 0;
            yield return Wait.RealSeconds(0.25f);
            foreach (var part in parts)
            {
                part.Opacity = 1;
                part.Pop(part == containerDiscount ? 2.4f : 1.6f);
                if (part.Active)
                    Singleton.Instance.SoundPlayer.PlaySound(part == containerDiscount ? Sounds.Landing : Sounds.Pop);
                yield return Wait.RealSeconds(0.18f);
            }
        }
        finally
        {
            foreach (var part in parts)
                part.Opacity = 1;
        }
    }

    private void TurnGrey(bool grey)
    {
        if (isGrey == grey)
            return;
        isGrey = grey;
        var shift = grey ? ImageHSBA.PaleGrey : ImageHSBA.COLOR_NORMAL;
        ground.Shift = shift;
        foreach (var part in containerItems.Children)
        {
            if (part is not ItemDisplay item)
                // The check lies in its place.
                part.Visible = !grey;
            else if (!item.StaysBright)
                Shift(item);
        }

        void Shift(Node node)
        {
            if (node is ImageHSBA picture)
                picture.Shift = shift;
            foreach (var child in node.Children)
                Shift(child);
        }
    }

    private void OnClick()
    {
        if (!canBuy)
        {
            reboundButton.Refuse();
            return;
        }

        if (checkout.IsWaiting)
            return;

        var product = productState!;
        // The pass has a window of its own, which sells nothing else: with further items it asks like any offer.
        if (IsPass && Shape != ProductShapes.Pass)
            MessageManager.SendMessage(MessageTypes.ShowPopUpVelkinPass, now: true);
        else if (IsPass || (!HasPass && product.Currency is CurrencyTypes.Free or CurrencyTypes.VideoReward))
            checkout.OnClickBuy(product);
        else if (product.ItemStates is [{ ContentType: ContentTypes.Chests } chest] && !IsOffer)
            ShowChest(product, chest.Item);
        else
            MessageManager.SendMessage(MessageTypes.ShowStoreInfo, new StoreInfoMessage { productState = product, isOffer = IsOffer, onClick = () => checkout.OnClickBuy(product) });
    }

    private void ShowChest(StoreProductState product, int chest)
    {
        var (icon, owned) = product.Currency == CurrencyTypes.Gold ? (TextConst.stringCoin, Game.PlayerData.Gold) : (TextConst.stringGem, Game.PlayerData.Gems);
        MessageManager.SendMessage(MessageTypes.ShowChestInfo, new ChestInfoMessage
        {
            chestTypes = (ChestTypes)chest,
            level = Game.ProfileData.ArenaLevel,
            slot = -1,
            textButton = $"{product.Cost} {icon}",
            colorButton = owned < product.Cost ? PriceButton.TooDear : SKColors.White,
            onClick = () => checkout.OnClickBuy(product),
        }, now: true);
    }

    private void OnRefused(Words why)
    {
        reboundButton.Refuse();
        Singleton.Instance.FloatingTextManager.Show(why, Stage.View / 2);
    }

    private void OnBought()
    {
        reboundButton.Pop(0.85f);
        foreach (var (i, item) in productState!.ItemStates.Index())
        {
            itemDisplays[i]?.OnBuy();
            if (item.ContentType is ContentTypes.Gold or ContentTypes.Gems)
            {
                // At once, so that the counter still has its old number; or with what the chest holds, which opens first.
                MessageManager.SendMessage(MessageTypes.ShowTranslateEffect, new TranslateEffectMessage
                {
                    transform = HasChest ? null : this,
                    particleTypes = item.ContentType == ContentTypes.Gold ? ParticleTypes.Gold : ParticleTypes.Gems,
                    received = HasChest ? item.Amount : 0,
                    waits = HasChest,
                }, now: !HasChest);
            }
            else if (item.ContentType != ContentTypes.Chests)
            {
                Singleton.Instance.SoundPlayer.PlaySound(Sounds.Reward, duckMusic: true, oneShot: true);
            }
        }

        OnAfterBuy?.Invoke();
    }
}
