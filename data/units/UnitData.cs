using Simulation.Messages;

namespace Simulation.Units;

public sealed partial class UnitData : BaseDataLoader<UnitData, UnitCollection>
{
    public const int ID = 2;
    public const string FILE = "units.bin";

    public static int MainTowerId { get; private set; }

    public static int SecondaryTowerId { get; private set; }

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

    /// <summary>The level that players see.</summary>
    public int DisplayLevel(int level) => level + StartingLevel - 1;

    private static void AfterLoad(UnitCollection collection)
    {
        MainTowerId = collection.MainTowerId;
        SecondaryTowerId = collection.SecondaryTowerId;
    }
}

public sealed partial class UnitCollection : IDataCollection<UnitData>;
