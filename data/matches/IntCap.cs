namespace Simulation.Matches;

public sealed partial class IntCap
{
    /// <summary>The upper bound wins when the two contradict each other.</summary>
    public int Cap(int value) => Math.Min(Math.Max(value, Min), Max);
}
