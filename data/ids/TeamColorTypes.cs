namespace Simulation.Ids;

public enum TeamColorTypes
{
    Blue = 0,
    Red = 1,
    Orange = 2,
    Violet = 3,
    Green = 4,
    Yellow = 5,
    White = 6,
    Black = 7,
    Pink = 8,
    Golden = 9,
    GreenLight = 10,
}
