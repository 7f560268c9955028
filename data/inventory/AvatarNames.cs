using Simulation.Files;

namespace Simulation.Inventory;

public sealed partial class AvatarNames : NamesLoader<AvatarNames>, INames
{
    public const int ID = -2;
    public const string FILE = "avatarNames.bin";

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => Load(File.ReadAllBytes(path + FILE));
}
