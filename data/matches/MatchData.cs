using Simulation.Messages;

namespace Simulation.Matches;

public sealed partial class MatchData : BaseDataLoader<MatchData, MatchCollection>
{
    public const int ID = 11;
    public const string FILE = "matches.bin";

    public static void Load(byte[] bytes) => LoadInternal(bytes, out _);

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => LoadInternal(path + FILE, out _);
}

public sealed partial class MatchCollection : IDataCollection<MatchData>;
