using Look;
using OrvClient.Utils;
using SkiaSharp;
using static Simulation.Store.StoreState.Types;

namespace OrvClient.UI;

/// <summary>How long an offer stays; in its last hour it hurries. What always stays has none.</summary>
internal sealed class OfferClock : ClockBox
{
    private const int LastHour = 3600;

    private readonly Countdown time;

    public OfferClock() : this(new Countdown(26))
    {
    }

    private OfferClock(Countdown time) : base(time) => this.time = time;

    public event Action? Ended;

    public static bool HasEnded(StoreProductState product) => IsLimited(product) && SecondsLeft(product) <= 0;

    public void Show(StoreProductState product)
    {
        Active = IsLimited(product);
        if (Active)
            time.Start(SecondsLeft(product), () => Ended?.Invoke(), Hurry);
        else
            time.Stop();
    }

    private static bool IsLimited(StoreProductState product) => product.Duration > 0 && product.StartDisplay != 0;

    private static int SecondsLeft(StoreProductState product) => product.Duration - TimerUtils.SecondsSince(product.StartDisplay);

    private void Hurry(int secondsLeft)
    {
        time.Color = secondsLeft < LastHour ? Palette.Red.Light : SKColors.White;
        if (secondsLeft < LastHour)
            this.Pop(0.92f);
    }
}
