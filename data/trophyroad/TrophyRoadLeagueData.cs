using Simulation.Files;

namespace Simulation.TrophyRoad;

public sealed partial class TrophyRoadLeagueData : IVersioned
{
    public const int ID = 17;
    public const string FILE = "trophyroadleague.bin";

    private static readonly ContentRecord<TrophyRoadLeagueData> record = new("TrophyRoadLeagueData ");

    /// <summary>Empty, with version -1, before the first load and after a failed one.</summary>
    public static TrophyRoadLeagueData Current => record.Current;

    public static void Load(byte[] data) => record.Load(data);

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => record.Load(path + FILE);
}
