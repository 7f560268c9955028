namespace Simulation.Units;

[Flags]
public enum UnitCategories
{
    Land = 1,
    Fly = 2,
    Building = 4,
    Towers = 8,
    NoHeal = 16,
    NoTarget = 32,
}
