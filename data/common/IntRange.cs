namespace Simulation.Messages;

public sealed partial class IntRange
{
    public int Variant => Max - Min;

    /// <summary>Refuses an empty range and one of a single value.</summary>
    public bool Set(int min, int max)
    {
        if (min >= max)
            return false;

        Min = min;
        Max = max;
        return true;
    }

    public bool In(int value) => Min <= value && value <= Max;
}
