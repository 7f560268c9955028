using Simulation.Messages;

namespace Simulation.Maps;

public sealed partial class MapData : BaseDataLoader<MapData, MapCollection>
{
    public const int ID = 3;
    public const string FILE = "maps.bin";

    public static void Load(byte[] bytes) => LoadInternal(bytes, out _);

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => LoadInternal(path + FILE, out _);
}

public sealed partial class MapCollection : IDataCollection<MapData>;
