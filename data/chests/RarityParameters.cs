namespace Simulation.Chests;

public sealed partial class RarityParameters
{
    /// <summary>Splits a chest's cards into those surely of this rarity and the chance of one more.</summary>
    public bool TryGetAmounts(int cardAmount, out int guaranteed, out double extraChance)
    {
        guaranteed = 0;
        extraChance = 0;
        if (cardAmount == 0 || Factor == 0 || MinStacks == 0 || MaxStacks < MinStacks)
            return false;

        var expected = (double)cardAmount / Factor;
        guaranteed = (int)expected;
        extraChance = expected - guaranteed;
        if (MaxCards >= 1 && guaranteed >= MaxCards)
        {
            guaranteed = MaxCards;
            extraChance = 0;
        }

        return true;
    }
}
