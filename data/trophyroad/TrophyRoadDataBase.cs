using Simulation.Files;

namespace Simulation.TrophyRoad;

/// <summary>The steps with which every generated road begins.</summary>
public static class TrophyRoadDataBase
{
    public const int ID = 16;
    public const string FILE = "trophyroadbase.bin";

    private static readonly ContentRecord<TrophyRoadData> record = new(nameof(TrophyRoadDataBase));

    /// <summary>Empty, with version -1, before the first load and after a failed one.</summary>
    public static TrophyRoadData Current => record.Current;

    public static void Load(byte[] data) => record.Load(data);

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => record.Load(path + FILE);
}
