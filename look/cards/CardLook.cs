namespace Look;

/// <summary>What a card shows. A cost or level of 0 is not shown, nor an amount when none is needed.</summary>
public sealed record CardLook(CardArt Art, Rarity Rarity, int Cost)
{
    public int Level { get; init; }

    public int Amount { get; init; }

    public int Needed { get; init; }

    public bool IsDisabled { get; init; }

    public bool IsComingSoon { get; init; }

    /// <summary>The share of the cost that the player still lacks, 0 to 1.</summary>
    public float Missing { get; init; }
}
