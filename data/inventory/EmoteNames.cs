using Google.Protobuf.Collections;

namespace Simulation.Inventory;

public sealed partial class EmoteNames
{
    public const int ID = -4;
    public const string FILE = "emoteNames.bin";

    public static MapField<int, string> names { get; private set; } = [];

    public static void Load(byte[] data)
    {
        names = Parser.ParseFrom(data).Names;
        Console.WriteLine($"Loaded {names.Count} EmoteNames");
    }

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => Load(File.ReadAllBytes(path + FILE));
}
