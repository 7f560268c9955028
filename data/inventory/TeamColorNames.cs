using Google.Protobuf.Collections;

namespace Simulation.Inventory;

public sealed partial class TeamColorNames
{
    public const int ID = -3;
    public const string FILE = "teamColorNames.bin";

    public static MapField<int, string> names { get; private set; } = [];

    public static void Load(byte[] data)
    {
        names = Parser.ParseFrom(data).Names;
        Console.WriteLine($"Loaded {names.Count} TeamColorNames");
    }

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => Load(File.ReadAllBytes(path + FILE));
}
