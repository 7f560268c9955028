using Simulation.Files;

namespace Simulation.Inventory;

public sealed partial class EmoteNames : NamesLoader<EmoteNames>, INames
{
    public const int ID = -4;
    public const string FILE = "emoteNames.bin";

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => Load(File.ReadAllBytes(path + FILE));
}
