namespace Simulation.Ids;

public enum TextEmoteTypes
{
    GoodLuck = 0,
    WellPlayed = 1,
    Wow = 2,
    ThankYou = 3,
    GoodGame = 4,
    Oops = 5,
}
