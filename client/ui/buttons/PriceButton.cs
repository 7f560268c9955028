using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using SkiaSharp;
using static Simulation.Store.StoreProduct.Types;

namespace OrvClient.UI;

/// <summary>Says what something costs, in red while the player has too little. It can still be pressed: to hear where more is found.</summary>
public sealed class PriceButton(Tone tone, Words? title) : TwoLineButton(tone)
{
    /// <summary>Of a price that the player can't pay.</summary>
    public static readonly SKColor TooDear = new(0xFF, 0x9C, 0x8C);

    private CurrencyTypes currency = CurrencyTypes.Free;
    private int cost;

    /// <summary>Off where the player lacks something else first: the price stays white.</summary>
    public bool Warns { get; set; } = true;

    /// <summary>Asked again when it is pressed: the player may have spent or earned something.</summary>
    public bool IsTooDear => currency switch
    {
        CurrencyTypes.Gold => ServiceProvider.gameService.PlayerData.Gold < cost,
        CurrencyTypes.Gems => ServiceProvider.gameService.PlayerData.Gems < cost,
        _ => false,
    };

    /// <param name="price">Of films: how many.</param>
    /// <param name="watched">Films that the player has seen for it.</param>
    public void Show(CurrencyTypes paidIn, int price = 0, int watched = 0)
    {
        (currency, cost) = (paidIn, price);
        Value.PreText = paidIn == CurrencyTypes.VideoReward ? $"{TextConst.stringPlay} " : "";
        switch (paidIn)
        {
            case CurrencyTypes.Gold:
                Show(title, null, $"{price} {TextConst.stringCoin}");
                break;
            case CurrencyTypes.Gems:
                Show(title, null, $"{price} {TextConst.stringGem}");
                break;
            default:
                Show(title, Words.Free, price > 1 && paidIn == CurrencyTypes.VideoReward ? $" {watched}/{price}" : "");
                break;
        }

        Compare();
    }

    protected override void Created()
    {
        base.Created();
        this.Listen(MessageTypes.UpdateData, Compare);
    }

    protected override void Appeared()
    {
        base.Appeared();
        Compare();
    }

    private void Compare() => Value.Color = Warns && IsTooDear ? TooDear : SKColors.White;
}
