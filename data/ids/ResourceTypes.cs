namespace Simulation.Ids;

/// <summary>Heaps of gold and gems, as the store shows them.</summary>
public enum ResourceTypes
{
    Gold_heap = 0,
    Gold_pile = 1,
    Gold_bag = 2,
    Gem_heap = 3,
    Gem_pile = 4,
    Gem_bag = 5,
    Gem_bucket = 6,
    Gem_barrel = 7,
    Gem_wagon = 8,
    Gem_bigWagon = 9,
    Gem_hill = 10,
    Gem_mountain = 11,
}
