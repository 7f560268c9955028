using Language;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>The player's own name inside of a sentence. In the tutorial there is none yet.</summary>
internal static class OwnName
{
    public static string InSentence => ServiceProvider.gameService.PlayerData?.PlayerId is { IsEmpty: false }
        ? Kit.InText(ServiceProvider.gameService.ProfileData.Name)
        : Words.YourNewPlayer.GetText();
}
