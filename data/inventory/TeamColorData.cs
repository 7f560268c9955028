using Simulation.Messages;

namespace Simulation.Inventory;

public sealed partial class TeamColorData : ItemLoader<TeamColorData, TeamColorCollection>, IItem
{
    public const int ID = 10;
    public const string FILE = "teamcolors.bin";

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => LoadFile(path + FILE);
}

public sealed partial class TeamColorCollection : IDataCollection<TeamColorData>;
