using Language;
using Look;

namespace OrvClient.UI;

/// <summary>Everything about other players: clans, their talk, rankings.</summary>
internal static class ClanRoom
{
    public static readonly Room Room = new("Clan")
    {
        Door = new(MenuStates.Social, Sprite.Icon(Signs.Friends), Words.Clan, static () => new CanvasSocial()),
        Windows = [static () => new CanvasSeasonWinners(), static () => new CanvasSeasonWinnersReward(), static () => new CanvasClanProfile(), static () => new CanvasRequestCard()],
        Pages =
        [
            .. ChatPages.All,
            .. FindingPages.All,
            .. RankingPages.All,
        ],
    };
}
