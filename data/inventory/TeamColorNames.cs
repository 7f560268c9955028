using Simulation.Files;

namespace Simulation.Inventory;

public sealed partial class TeamColorNames : NamesLoader<TeamColorNames>, INames
{
    public const int ID = -3;
    public const string FILE = "teamColorNames.bin";

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => Load(File.ReadAllBytes(path + FILE));
}
