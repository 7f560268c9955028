using Simulation.Messages;

namespace Simulation.Inventory;

public sealed partial class EmoteData : ItemLoader<EmoteData, EmoteCollection>, IItem
{
    public const int ID = 12;
    public const string FILE = "emotes.bin";

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => LoadFile(path + FILE);
}

public sealed partial class EmoteCollection : IDataCollection<EmoteData>;
