using System.Diagnostics.CodeAnalysis;
using Simulation.Files;

namespace Simulation.Store;

/// <summary>The store catalogue. Only servers load it; a player's store is a <see cref="StoreState"/>.</summary>
public static class StoreData
{
    public const int ID = 6;
    public const string FILE = "store.bin";

    private static volatile Catalogue catalogue = new(new StoreCollection());

    /// <summary>0 before the first load, -1 after a failed one.</summary>
    public static int Version { get; private set; }

    public static int CountZones => catalogue.Content.Zones.Count;

    /// <summary>Zones with the same order stay in the order of the file.</summary>
    public static IReadOnlyList<StoreZone> ZoneOrderList => catalogue.ZoneOrderList;

    public static int CountProducts => catalogue.Content.Products.Count;

    public static ICollection<StoreProduct> ProductList => catalogue.Content.Products.Values;

    public static int CountItems => catalogue.Content.Items.Count;

    public static ICollection<StoreItem> ItemList => catalogue.Content.Items.Values;

    /// <summary>What products always give, by product group.</summary>
    public static IReadOnlyDictionary<int, Group> FixedGroups => catalogue.FixedGroups;

    public static HashSet<int> FixedAvatars => [.. FixedGroups.Values.SelectMany(group => group.Avatars)];

    public static HashSet<int> FixedTeamColors => [.. FixedGroups.Values.SelectMany(group => group.TeamColors)];

    public static HashSet<int> FixedEmotes => [.. FixedGroups.Values.SelectMany(group => group.Emotes)];

    public static HashSet<int> FixedTowerSkins => [.. FixedGroups.Values.SelectMany(group => group.TowerSkins)];

    /// <summary>A failed load leaves the earlier catalogue in place.</summary>
    public static void Load(byte[] data) => Publish(ContentFile.Parse<StoreCollection>(data));

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path) => Publish(ContentFile.Read<StoreCollection>(path + FILE));

    public static bool TryGetZone(int type, [NotNullWhen(true)] out StoreZone? data) =>
        catalogue.Content.Zones.TryGetValue(type, out data) || NotFound(nameof(StoreZone), type);

    public static bool TryGetProduct(int type, [NotNullWhen(true)] out StoreProduct? data) =>
        catalogue.Content.Products.TryGetValue(type, out data) || NotFound(nameof(StoreProduct), type);

    public static bool TryGetItem(int type, [NotNullWhen(true)] out StoreItem? data) =>
        catalogue.Content.Items.TryGetValue(type, out data) || NotFound(nameof(StoreItem), type);

    /// <summary>By product group, what it can offer beyond its fixed items.</summary>
    /// <param name="rarityCards">The cards to choose from, by rarity type.</param>
    public static Dictionary<int, AvailableGroup> CloneAvailableGroups(IReadOnlyDictionary<int, List<int>> rarityCards)
    {
        var current = catalogue;
        return current.AvailableGroups.Value.ToDictionary(
            group => group.Key,
            group => new AvailableGroup(group.Value, rarityCards, current.FixedGroups[group.Key]));
    }

    private static bool NotFound(string what, int type)
    {
        Console.WriteLine($"{what} Not Found in dictionary. Type: {type}");
        return false;
    }

    private static void Publish(StoreCollection? loaded)
    {
        if (loaded is not null)
            catalogue = new Catalogue(loaded);

        Version = loaded?.Version ?? -1;
    }
}
