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

    /// <param name="player">Decides which cards there are to choose from.</param>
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

    /// <summary>What a card's own level is at one that players see, or the nearest it has.</summary>
    public static int LevelOf(int type, int level) =>
        CardData.TryGet(type, out var card) && RarityData.TryGet(card.RarityType, out var rarity) ? Math.Clamp(rarity.DatabaseLevel(level), 1, rarity.MaxLevel) : 1;
}
