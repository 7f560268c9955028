namespace Simulation.Ids;

public enum TowerSkinTypes
{
    Default = 0,
    Lava = 2,
    Ice = 3,
    Plant = 4,
    Electric = 5,
    Water = 6,
    Steampunk = 7,
}
