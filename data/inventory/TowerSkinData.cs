using Simulation.Messages;

namespace Simulation.Inventory;

public sealed partial class TowerSkinData : ItemLoader<TowerSkinData, TowerSkinCollection>, IItem
{
    public const int ID = 20;
    public const string FILE = "towerskin.bin";

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => LoadFile(path + FILE);
}

public sealed partial class TowerSkinCollection : IDataCollection<TowerSkinData>;
