using Simulation.Messages;

namespace Simulation.Inventory;

public sealed partial class TowerSkinData : BaseDataLoader<TowerSkinData, TowerSkinCollection>
{
    public const int ID = 20;
    public const string FILE = "towerskin.bin";

    /// <summary>What a new player receives.</summary>
    public static IReadOnlyList<int> Initial { get; private set; } = [];

    /// <summary>What the store sells.</summary>
    public static IReadOnlyList<int> Store { get; private set; } = [];

    public static void Load(byte[] data)
    {
        if (LoadInternal(data, out _))
            AfterLoad();
    }

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path)
    {
        if (LoadInternal(path + FILE, out _))
            AfterLoad();
    }

    private static void AfterLoad()
    {
        Initial = [.. List.Where(item => item.GiveAtStart).Select(item => item.Type)];
        Store = [.. List.Where(item => item.AvailableInStore).Select(item => item.Type)];
    }
}

public sealed partial class TowerSkinCollection : IDataCollection<TowerSkinData>;
