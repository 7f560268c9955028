using Simulation.Files;

namespace Simulation.Cards;

public sealed partial class CardNames : NamesLoader<CardNames>, INames
{
    public const int ID = -1;
    public const string FILE = "cardNames.bin";

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => Load(File.ReadAllBytes(path + FILE));
}
