using System.Diagnostics.CodeAnalysis;
using Simulation.Messages;

namespace Simulation.Arenas;

public sealed partial class ArenaData : BaseDataLoader<ArenaData, ArenaCollection>
{
    public const int ID = 7;
    public const string FILE = "arenas.bin";

    /// <summary>The ladder: an arena's <c>level</c> is its index.</summary>
    public static IReadOnlyList<ArenaData> arenasByLevel { get; private set; } = [];

    /// <summary>Half of the trophies that the highest arena takes.</summary>
    public static int HalfThropies => arenasByLevel.Count == 0 ? 0 : arenasByLevel[^1].Trophies / 2;

    public static void Load(byte[] data)
    {
        if (LoadInternal(data, out _))
            AfterLoad();
    }

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path)
    {
        if (LoadInternal(path + FILE, out _))
            AfterLoad();
    }

    /// <summary>What clan members of an arena may ask and give of a rarity.</summary>
    public static bool TryGetDonationData(
        int arenaLevel, int rarityType, [NotNullWhen(true)] out ArenaDonationData? donationData)
    {
        donationData = null;
        return arenaLevel >= 0
            && arenaLevel < arenasByLevel.Count
            && arenasByLevel[arenaLevel].DonationData.TryGetValue(rarityType, out donationData);
    }

    private static void AfterLoad() => arenasByLevel = [.. List.OrderBy(arena => arena.Level)];
}
