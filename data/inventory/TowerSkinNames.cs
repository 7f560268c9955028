using Simulation.Files;

namespace Simulation.Inventory;

public sealed partial class TowerSkinNames : NamesLoader<TowerSkinNames>, INames
{
    public const int ID = -6;
    public const string FILE = "towerSkinNames.bin";

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => Load(File.ReadAllBytes(path + FILE));
}
