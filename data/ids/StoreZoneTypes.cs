namespace Simulation.Ids;

/// <summary>The parts of the store, to which screens send players.</summary>
public enum StoreZoneTypes
{
    Gifts = 2,
    Gems = 3,
    Gold = 4,
    Chests = 5,
    Cards = 6,
    Colours = 7,
    SeasonPass = 8,
    Welcome = 9,
    Emotes = 10,
    Towers = 11,
    Special = 12,
    Limited = 13,
    Weekend = 14,
    LimitedAtLogin = 15,
    WeekendAtLogin = 16,
}
