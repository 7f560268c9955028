using Simulation.Files;

namespace Simulation.Chests;

public sealed partial class ChestNames : NamesLoader<ChestNames>, INames
{
    public const int ID = -5;
    public const string FILE = "chestNames.bin";

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => Load(File.ReadAllBytes(path + FILE));
}
