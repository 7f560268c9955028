namespace Simulation.Ids;

public enum RarityTypes
{
    Normal = 0,
    Rare = 1,
    Epic = 2,
    Legendary = 3,
}
