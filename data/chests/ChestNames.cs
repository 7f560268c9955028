using Google.Protobuf.Collections;

namespace Simulation.Chests;

public sealed partial class ChestNames
{
    public const int ID = -5;
    public const string FILE = "chestNames.bin";

    public static MapField<int, string> names { get; private set; } = [];

    public static void Load(byte[] data)
    {
        names = Parser.ParseFrom(data).Names;
        Console.WriteLine($"Loaded {names.Count} ChestNames");
    }

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => Load(File.ReadAllBytes(path + FILE));
}
