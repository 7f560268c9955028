using System.Collections;
using Engine;
using Language;
using Look;
using OrvClient.Utils;
using static Simulation.Store.StoreProduct.Types;
using static Simulation.Store.StoreState.Types;

namespace OrvClient.UI;

/// <summary>The line at the foot of a product: its price, or why nobody pays it now.</summary>
internal sealed class ProductPrice : LanguageUpdater
{
    private Routine? running;
    private IEnumerator? next;

    public ProductPrice() : base(fontSize: 34) => (Outline, FitsBox) = (Palette.Ink, true);

    /// <summary>It has a price again.</summary>
    public event Action? CameBack;

    public void ShowSoldOut()
    {
        Play(null);
        Show(word: Words.SoldOut);
    }

    public void ShowPrice(StoreProductState product)
    {
        Play(null);
        Write(product);
    }

    /// <summary>Somebody has bought it, and the server hasn't answered yet.</summary>
    public void ShowWaiting(StoreProductState product)
    {
        Write(product);
        Play(Dots());
    }

    public void ShowCoolDown(int seconds)
    {
        ShowTime(TimerUtils.ConvertSecondsToText(seconds).Trim());
        Play(TimerUtils.StartTimerCoroutine(seconds, () => CameBack?.Invoke(), (text, _) => ShowTime(text)));
    }

    protected override void Appeared() => Play(next);

    /// <summary>Whatever ran before would write over it. Off the screen it waits.</summary>
    private void Play(IEnumerator? steps)
    {
        running?.Stop();
        next = ActiveInTree ? null : steps;
        running = ActiveInTree && steps != null ? Run(steps) : null;
    }

    /// <summary>Shows dots while an answer is awaited. Mostly it is there before the first one.</summary>
    private IEnumerator Dots()
    {
        for (var dots = 1; ; dots = dots % 3 + 1)
        {
            yield return Wait.RealSeconds(0.25f);
            Show(new('.', dots));
        }
    }

    private void Write(StoreProductState product)
    {
        switch (product.Currency)
        {
            case CurrencyTypes.Gold:
                Show($"{product.Cost} {TextConst.stringCoin}");
                break;
            case CurrencyTypes.Gems:
                Show($"{product.Cost} {TextConst.stringGem}");
                break;
            case CurrencyTypes.VideoReward:
                Show($"{TextConst.stringPlay} ", Words.Free, product.Cost >= 2 ? $" {product.Paid}/{product.Cost}" : "");
                break;
            case CurrencyTypes.Free:
                Show(word: Words.Free);
                break;
            default:
                Log.Error($"Moneda no reconocida: {product.Currency}");
                break;
        }
    }

    private void ShowTime(string time) => Show($"{TextConst.stringTimer} {time}");

    private void Show(string before = "", Words? word = null, string after = "") => (PreText, Word, PostText) = (before, word, after);
}
