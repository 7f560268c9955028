using Google.Protobuf.Collections;

namespace Simulation.Cards;

public sealed partial class CardNames
{
    public const int ID = -1;
    public const string FILE = "cardNames.bin";

    /// <summary>By card type.</summary>
    public static MapField<int, string> names { get; private set; } = [];

    public static void Load(byte[] bytes)
    {
        names = Parser.ParseFrom(bytes).Names;
        Console.WriteLine($"Loaded {names.Count} CardNames");
    }

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => Load(File.ReadAllBytes(path + FILE));
}
