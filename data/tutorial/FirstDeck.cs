using Simulation.Ids;

namespace Simulation.Tutorial;

/// <summary>Where a new card goes in the first deck.</summary>
public readonly record struct UseCardData(CardTypes Type, int DeckSlot)
{
    public int CardType => (int)Type;
}

/// <summary>What the first steps leave behind: a new account goes on from there, also for those who have skipped them.</summary>
public static class FirstDeck
{
    /// <summary>The card that is made better.</summary>
    public const CardTypes Upgraded = CardTypes.Riflemen;

    /// <summary>
    /// The cards that are taken into the deck, in this order. They replace cheap ones: the two that are worth saving up for stay.
    /// </summary>
    public static IReadOnlyList<UseCardData> UseCards { get; } = [new(CardTypes.Bats, DeckSlot: 2), new(CardTypes.Pikemen, DeckSlot: 7)];
}
