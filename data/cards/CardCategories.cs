namespace Simulation.Cards;

[Flags]
public enum CardCategories
{
    Melee = 1,
    Range = 2,
    AreaDamage = 4,
    Flying = 8,
    Summoner = 16,
    Tank = 32,
    DPS = 64,
    BuffDude = 128,
    Support = 256,
    Siege = 512,
    House = 1024,
    Spell = 2048,
    Group = 4096,
    SingleTarget = 8192,
    Land = 16384,
    SingleUnit = 32768,
}
