using Simulation.Ids;
using Simulation.Messages;

namespace Simulation.Tutorial;

/// <summary>Where a new card goes in the first deck.</summary>
public readonly record struct UseCardData(CardTypes Type, int DeckSlot)
{
    public int CardType => (int)Type;
}

/// <summary>What a player has after the tutorial. A new account begins with it, also when the tutorial was skipped.</summary>
public static class FirstDeck
{
    /// <summary>The card that is upgraded in the tutorial.</summary>
    public const CardTypes Upgraded = CardTypes.Riflemen;

    /// <summary>What is in the tutorial's chests. The first pays for the upgrade.</summary>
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
