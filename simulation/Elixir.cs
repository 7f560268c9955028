namespace Simulation;

/// <summary>Refills over time and pays for cards.</summary>
public sealed class Elixir
{
    private const int Full = 10;

    private readonly int initialElixir;
    private readonly int initialInterval;
    private int interval;
    private int currentStep;

    public Elixir(int initialElixir, int initialInterval)
    {
        this.initialElixir = initialElixir;
        this.initialInterval = initialInterval;
        Reset();
    }

    public int Value { get; set; }

    /// <summary>Progress towards the next point, from 0 to 1.</summary>
    public float ValuePercent => (float)currentStep / interval;

    public void Reset()
    {
        interval = initialInterval;
        currentStep = 0;
        Value = initialElixir;
    }

    public void Step()
    {
        // Nothing is counted while full: the next point always takes a whole interval.
        if (Value >= Full)
            return;

        currentStep++;
        if (currentStep < interval)
            return;

        currentStep = 0;
        Value++;
    }

    public bool Validate(int cost) => Value >= cost;

    public void Expend(int cost) => Value -= cost;

    public void SetInterval(int steps) => interval = steps;
}
