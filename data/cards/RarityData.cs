using Simulation.Messages;

namespace Simulation.Cards;

public sealed partial class RarityData : BaseDataLoader<RarityData, RarityCollection>
{
    public const int ID = 5;
    public const string FILE = "rarities.bin";

    /// <summary>Copies of a card that its upgrade takes, by the level it leaves.</summary>
    public static readonly int[] upgradeAmount = [1, 2, 4, 10, 20, 50, 100, 200, 400, 800, 1000, 2000, 5000];

    public static int baseRarity;

    public static void Load(byte[] bytes)
    {
        if (LoadInternal(bytes, out var collection))
            AfterLoad(collection);
    }

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path)
    {
        if (LoadInternal(path + FILE, out var collection))
            AfterLoad(collection);
    }

    /// <summary>Nothing is needed beyond the last level.</summary>
    public static int AmountToUpgrade(int level) => level >= 0 && level < upgradeAmount.Length ? upgradeAmount[level] : 0;

    /// <summary>From the level of a <c>Card</c>, 0 when not owned, to the one that players see.</summary>
    public int DisplayLevel(int level) => level == 0 ? 0 : level + StartingLevel - 1;

    public int DatabaseLevel(int level) => level < StartingLevel ? 0 : level - StartingLevel + 1;

    private static void AfterLoad(RarityCollection collection) => baseRarity = collection.BaseRarity;
}

public sealed partial class RarityCollection : IDataCollection<RarityData>;
