using OrvClient.Services;
using Simulation.Seasons;

namespace OrvClient.UI;

/// <summary>
/// A new season has begun, but until the menu is loaded anew everything here still shows the rewards of the old one. None of
/// them can be won or bought any more.
/// </summary>
public static class SeasonTurn
{
    public static bool HasBegun => ServiceProvider.gameService.Season?.SeasonNumber > SeasonData.Current.SeasonNumber;
}
