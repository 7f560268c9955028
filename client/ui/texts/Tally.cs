using Engine;

namespace OrvClient.UI;

/// <summary>
/// A number that counts up and down to a new one. While it is held, it keeps what it was, until what it counts has arrived.
/// </summary>
public abstract class Tally : UI
{
    private const float Seconds = 0.7f;

    private readonly ClipPlayer player;
    private int shown;

    /// <summary>What a hold goes back to. The last change may only now begin to fly here; all before it has arrived.</summary>
    private int arrived;
    private bool isKnown;
    private int holds;

    protected Tally() => player = new(this) { UsesRealTime = true };

    /// <summary>What flies to the number ends here.</summary>
    public abstract Node Icon { get; }

    /// <summary>The first amount is simply there.</summary>
    public int Value
    {
        get;
        set
        {
            if (field == value && isKnown)
                return;
            if (holds == 0)
                arrived = field;
            field = value;
            if (!isKnown)
                Rest(value);
            else if (holds == 0)
                Count();
            isKnown = true;
        }
    }

    /// <summary>Keeps the number until it is released, and takes back what has just been counted.</summary>
    /// <param name="received">So many are on the way to the screen, but have been in the player's state for a while.</param>
    public void Hold(int received = 0)
    {
        holds++;
        player.Stop();
        Icon.Scale = new(1);
        Rest(Math.Min(arrived, Value - received));
    }

    /// <summary>Once for each <see cref="Hold"/>; the last one lets it count.</summary>
    public void Release()
    {
        holds--;
        if (holds > 0)
            return;
        arrived = Value;
        Count();
    }

    protected abstract void Show(int amount);

    protected override void Vanished()
    {
        player.Stop();
        Icon.Scale = new(1);
        Rest(holds == 0 ? Value : arrived);
    }

    private void Count()
    {
        if (!ActiveInTree || shown == Value)
        {
            Rest(Value);
            return;
        }

        player.Play(new Clip(Seconds)
            .Move((float amount) => Show(shown = (int)MathF.Round(amount)), (0, shown), (Seconds, Value, Ease.Out))
            .Move((float scale) => Icon.Scale = new(scale), (0, 1), (0.1f, 1.25f), (0.4f, 1, Ease.Overshoot))
            .At(Seconds, () => Rest(Value)));
    }

    private void Rest(int amount)
    {
        arrived = shown = amount;
        Show(amount);
    }
}
