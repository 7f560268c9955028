namespace Simulation.Ids;

public enum ChestTypes
{
    None = 0,
    Wood = 1,
    Silver = 2,
    Gold = 3,
    Giant = 4,
    Magical = 5,
    SuperMagical = 6,
    Epic = 7,
    Legendary = 8,
    Crown = 9,
    TutorialBasic = 10,
    TutorialEpic = 11,
    WarriorChest = 12,
    ChampionChest = 13,
    VelkinChest = 14,
    LegendaryVelkinChest = 15,
    Premium = 16,
    Loot = 17,
}
