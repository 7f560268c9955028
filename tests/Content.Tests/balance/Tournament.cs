using Simulation.Cards;
using Simulation.Ids;

namespace Content.Tests.Balance;

/// <summary>
/// Many battles between computer players with random decks of all cards that exist at a level. The same number gives the
/// same battles.
/// </summary>
internal sealed record Tournament(IReadOnlyList<Tournament.Card> Cards, int Draws, int Overtimes, int Steps)
{
    public static Tournament Play(int battles, int level)
    {
        // The rarest begin higher.
        var exist = CardData.ListWithoutCoomingSoon.Where(card => RarityData.Data[card.RarityType].DatabaseLevel(level) > 0).Select(card => card.Type).ToArray();
        var fought = new Duel[battles];
        Parallel.For(0, battles, seed =>
        {
            fought[seed] = new Duel(Decks(exist, seed), level, seed);
            fought[seed].Fight();
        });

        var decided = fought.Where(duel => duel.Winner >= 0).ToList();
        var cards = exist.Select(card => new Card(
            (CardTypes)card,
            (double)decided.Count(duel => duel.Decks[duel.Winner].Contains(card))
                / decided.Sum(duel => duel.Decks.Count(deck => deck.Contains(card))),
            (double)fought.Sum(duel => duel.Played.Sum(plays => plays.GetValueOrDefault(card)))
                / fought.Sum(duel => duel.Decks.Count(deck => deck.Contains(card)))));
        return new Tournament(
            [.. cards.OrderBy(card => card.WinRate)],
            battles - decided.Count,
            fought.Count(duel => duel.IsOvertime),
            fought.Sum(duel => duel.Steps));
    }

    private static IReadOnlyList<int>[] Decks(int[] exist, int seed)
    {
        var random = new Random(seed);
        return [Deck(), Deck()];

        IReadOnlyList<int> Deck()
        {
            int[] cards = [.. exist];
            random.Shuffle(cards);
            return cards[..Simulation.Utils.Const.DECK_SIZE];
        }
    }

    /// <param name="WinRate">Of the decks that hold the card, in battles that somebody won.</param>
    /// <param name="Plays">In a battle.</param>
    public sealed record Card(CardTypes Type, double WinRate, double Plays)
    {
        public override string ToString() => $"{Type,-20}{WinRate,8:P1}{Plays,6:F1} plays a battle";
    }
}
