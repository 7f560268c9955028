using Simulation.Files;
using Simulation.Messages;

namespace Simulation.Arenas;

public sealed partial class LeagueData : IListElement
{
    public const int ID = 14;
    public const string FILE = "leagues.bin";

    /// <summary>0 before the first load, -1 after a failed one.</summary>
    public static int version { get; private set; }

    /// <summary>Ascending by trophies. A failed load leaves the earlier leagues in place.</summary>
    public static IReadOnlyList<LeagueData> List { get; private set; } = [];

    public int Value => Trophies;

    public static void Load(byte[] data) => Publish(ContentFile.Parse<LeagueCollection>(data));

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => Publish(ContentFile.Read<LeagueCollection>(path + FILE));

    /// <summary>The league that a rating reaches, -1 below the first.</summary>
    public static int GetIndexFromTrophies(int trophies)
    {
        var index = -1;
        while (index + 1 < List.Count && List[index + 1].Trophies <= trophies)
            index++;

        return index;
    }

    private static void Publish(LeagueCollection? leagues)
    {
        version = leagues?.Version ?? -1;
        if (leagues is null)
            return;

        List = leagues.Data;
        Console.WriteLine($"Loaded LeagueData Version: {version}");
    }
}
