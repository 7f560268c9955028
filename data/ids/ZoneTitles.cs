namespace Simulation.Ids;

/// <summary>The words above the store's zones, by their numbers in the list of localised words.</summary>
public enum ZoneTitles
{
    Gifts = 200,
    Gems = 201,
    Gold = 202,
    Chests = 203,
    Cards = 204,
    Colours = 205,
    SeasonPass = 206,
    Welcome = 207,
    Emotes = 208,
    Towers = 209,
    Special = 210,
    Limited = 211,
    Weekend = 212,
}
