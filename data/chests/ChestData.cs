using Simulation.Messages;

namespace Simulation.Chests;

public sealed partial class ChestData : BaseDataLoader<ChestData, ChestCollection>
{
    public const int ID = 4;
    public const string FILE = "chests.bin";
    public const int NONE = 0;

    private const int SecondsPerGem = 600;

    public static int TutorialChest { get; private set; }

    public static int FreeChest { get; private set; }

    /// <summary>Of the sequence of coming chests that the server keeps for each player.</summary>
    public static int FutureChestVersion { get; private set; }

    public static int SecondsBetweenFreeChests { get; private set; }

    public static void Load(byte[] data)
    {
        if (LoadInternal(data, out var collection))
            AfterLoad(collection);
    }

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path)
    {
        if (LoadInternal(path + FILE, out var collection))
            AfterLoad(collection);
    }

    /// <summary>The price of opening a locked chest now.</summary>
    public static int GemsToOpen(int secondsRemaining) => secondsRemaining / SecondsPerGem + 1;

    private static void AfterLoad(ChestCollection collection)
    {
        TutorialChest = collection.TutorialChest;
        FreeChest = collection.FreeChest;
        FutureChestVersion = collection.FutureChestVersion;
        if (TryGet(FreeChest, out var freeChest))
            SecondsBetweenFreeChests = freeChest.SecondsToUnlock;
    }
}

public sealed partial class ChestCollection : IDataCollection<ChestData>;
