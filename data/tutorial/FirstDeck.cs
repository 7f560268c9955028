using Simulation.Ids;
using Simulation.Messages;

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

    /// <summary>What is in the chests on the way. The first pays for the better card.</summary>
    public static IReadOnlyList<ChestContents> Chests { get; } =
    [
        Chest(gold: 5, CardTypes.Footman, CardTypes.Arrow_Volley, CardTypes.Riflemen),
        Chest(gold: 0, CardTypes.Riflemen, CardTypes.Bats, CardTypes.Pikemen),
    ];

    /// <summary>
    /// The cards that are taken into the deck, in this order. They replace cheap ones: the two that are worth saving up for stay.
    /// </summary>
    public static IReadOnlyList<UseCardData> UseCards { get; } = [new(CardTypes.Bats, DeckSlot: 2), new(CardTypes.Pikemen, DeckSlot: 7)];

    private static ChestContents Chest(int gold, params CardTypes[] cards) => new()
    {
        Gold = gold,
        Cards = { cards.Select(static type => new Card { Type = (int)type, Level = 1, Amount = 1 }) },
    };
}
