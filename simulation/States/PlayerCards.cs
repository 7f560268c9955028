using System.Collections.Immutable;

namespace Simulation.States;

/// <summary>How a player's deck lies at one moment.</summary>
/// <param name="currentCards">The card types in the four slots of the hand; 0 is an empty slot.</param>
/// <param name="queueCards">The card types that wait for a slot, the next one first.</param>
public sealed record PlayerCards(ImmutableArray<int> currentCards, ImmutableArray<int> queueCards)
{
    public const int HandSize = 4;

    public static readonly PlayerCards None = new([0, 0, 0, 0], []);

    /// <summary>Whether the card is in the hand.</summary>
    public bool HasCardAvailable(int card) => currentCards.Contains(card);
}
