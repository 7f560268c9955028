namespace Simulation.Store;

/// <summary>Card and item types of one product group.</summary>
public sealed class Group
{
    public HashSet<int> Avatars { get; set; } = [];

    public HashSet<int> TeamColors { get; set; } = [];

    public HashSet<int> Emotes { get; set; } = [];

    public HashSet<int> TowerSkins { get; set; } = [];

    /// <summary>By rarity type.</summary>
    public Dictionary<int, HashSet<int>> Cards { get; set; } = [];
}
