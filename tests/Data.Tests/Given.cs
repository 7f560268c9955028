/*
 * Puts content into the static stores by way of the bytes a file would hold, so tests go through
 * the real parsing. The stores get parsed copies: changing a message after the call has no effect
 * on them. What is loaded stays until the next load.
 */
using Google.Protobuf;
using Simulation.Arenas;
using Simulation.Cards;
using Simulation.Messages;
using Simulation.Seasons;

namespace Data.Tests;

/// <summary>Content for one test, loaded as files bring it.</summary>
internal static class Given
{
    /// <summary>
    /// Arenas are keyed by Type, so two with the same Type throw. A single arena may leave it at 0.
    /// </summary>
    public static void Arenas(params ArenaData[] arenas)
    {
        var collection = new ArenaCollection { Version = 1 };
        foreach (var arena in arenas)
            collection.Data.Add(arena.Type, arena);

        ArenaData.Load(collection.ToByteArray());
    }

    public static void Cards(params CardData[] cards)
    {
        var collection = new CardCollection { Version = 1 };
        foreach (var card in cards)
            collection.Data.Add(card.Type, card);

        CardData.Load(collection.ToByteArray());
    }

    public static void Rarities(params RarityData[] rarities)
    {
        var collection = new RarityCollection { Version = 1 };
        foreach (var rarity in rarities)
            collection.Data.Add(rarity.Type, rarity);

        RarityData.Load(collection.ToByteArray());
    }

    public static void Config(ConfigData config) => ConfigData.Load(config.ToByteArray());

    public static void Season(int number) => SeasonData.Load(new SeasonData { SeasonNumber = number }.ToByteArray());
}
