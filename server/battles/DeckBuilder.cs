using Server.Progress;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.Utils;

namespace Server.Battles;

/// <summary>Puts together decks for the computer: different every time, and always with an answer to everything.</summary>
internal static class DeckBuilder
{
    // What a sound deck has, in the order in which it is chosen.
    private static readonly CardCategories[] needs =
    [
        CardCategories.Spell, CardCategories.Range, CardCategories.Tank, CardCategories.Melee, CardCategories.Group, CardCategories.Range,
    ];

    // From here on, opponents are about as well equipped as the player: rounded to the nearest level, they would be too strong.
    private const int FirstEqualArena = 3;
    private const double NearlyNext = 0.25;

    /// <param name="player">Sets which cards are known.</param>
    /// <param name="random">Chooses among them.</param>
    public static IEnumerable<int> Build(ProfileData player, Random random)
    {
        CardData[] known = [.. RarityData.Data.Keys.SelectMany(rarity => ChestContent.Available(player, rarity, player.ArenaLevel)).Select(card => CardData.Data[card])];
        random.Shuffle(known);

        var deck = new List<CardData>();
        foreach (var need in needs)
        {
            if (known.Except(deck).FirstOrDefault(card => ((CardCategories)card.Categories).HasFlag(need)) is { } fitting)
                deck.Add(fitting);
        }

        deck.AddRange(known.Except(deck).Take(Const.DECK_SIZE - deck.Count).ToArray());
        return deck.Select(card => card.Type);
    }

    /// <summary>How high an opponent's cards are, on the scale that players see.</summary>
    public static int LevelAgainst(ProfileData player)
    {
        // Rounded down for beginners: the rarest cards of a first deck would make all others of the opponent better than the player's.
        var average = player.CurrentDeck.Cards.Where(player.Cards.ContainsKey).Select(card => DisplayLevel(player.Cards[card])).DefaultIfEmpty(1).Average();
        return (int)(player.ArenaLevel < FirstEqualArena ? average : average + NearlyNext);
    }

    /// <summary>What a card's own level is at one that players see, or the nearest it has.</summary>
    public static int LevelOf(int type, int level) =>
        CardData.TryGet(type, out var card) && RarityData.TryGet(card.RarityType, out var rarity) ? Math.Clamp(rarity.DatabaseLevel(level), 1, rarity.MaxLevel) : 1;

    private static int DisplayLevel(Card card) =>
        CardData.TryGet(card.Type, out var data) && RarityData.TryGet(data.RarityType, out var rarity) ? rarity.DisplayLevel(card.Level) : 1;
}
