using Simulation.Ids;

namespace Content.Battle;

/// <summary>
/// The levels of a rarity. Rarer cards begin higher on one common scale, so numbers are given for its
/// first step, and cards of every rarity are equally strong at the same shown level.
/// </summary>
internal sealed class Levels
{
    public const int Highest = 13;

    // A tenth more from level to level. A table, because every machine must write the same numbers.
    private static readonly int[] percentByShownLevel = [100, 110, 121, 133, 146, 161, 177, 195, 214, 236, 259, 285, 314];

    public static readonly Levels Tower = new(starting: 1);

    private static readonly Dictionary<RarityTypes, Levels> byRarity = new()
    {
        [RarityTypes.Normal] = new Levels(starting: 1),
        [RarityTypes.Rare] = new Levels(starting: 3),
        [RarityTypes.Epic] = new Levels(starting: 6),
        [RarityTypes.Legendary] = new Levels(starting: 9),
    };

    private Levels(int starting) => Starting = starting;

    public int Starting { get; }

    public int Count => Highest - Starting + 1;

    public static Levels Of(RarityTypes rarity) => byRarity[rarity];

    /// <summary>Grows with the level.</summary>
    public IEnumerable<int> Growing(int value) =>
        percentByShownLevel.Skip(Starting - 1).Select(percent => (value * percent + 50) / 100);

    /// <summary>The same at every level.</summary>
    public IEnumerable<int> Steady(int value) => Enumerable.Repeat(value, Count);

    /// <summary>The levels themselves, for units that have the level of the card that spawns them.</summary>
    public IEnumerable<int> Own => On(this);

    /// <summary>The same shown levels, as they are counted for a unit of another rarity.</summary>
    public IEnumerable<int> On(Levels other) => Enumerable.Range(Starting - other.Starting + 1, Count);
}
