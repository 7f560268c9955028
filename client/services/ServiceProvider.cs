using OrvClient.Notifications;
using OrvClient.Services.Battle;
using OrvClient.Services.Game;
using OrvClient.Services.GooglePlayGames;
using Simulation.Messages;

namespace OrvClient.Services;

/// <summary>
/// Where everybody finds the services. Read a slot whenever you need it and keep no reference: the
/// game service is replaced with every menu, the battle service with every battle.
/// </summary>
public static class ServiceProvider
{
    // All filled before the first screen that uses them appears, and never cleared.
    public static ServiceHost host = null!;
    public static IGameService gameService = null!;
    public static IBattleService battleService = null!;
    public static GooglePlayService googlePlayService = null!;
    public static UserHistory userHistory = null!;

    /// <summary>Starts the services for a new menu. A player inside the tutorial gets its offline service.</summary>
    /// <param name="path">The data folder, ending in a separator.</param>
    /// <param name="tutorial">Null in a program without one.</param>
    /// <param name="offline">The tutorial uses the testing server.</param>
    public static void Init(string path, string ip, int port, ITutorial? tutorial, bool offline)
    {
        // Nothing begins before both files can be read.
        var save = GameService.LoadData(path);
        userHistory ??= new UserHistory(path);
        var playerData = save?.PlayerData;
        var isKnown = playerData?.PlayerId is { IsEmpty: false };
        if (isKnown)
            NamePlayer($"{playerData!.PlayerId.Guid}");

        var needsTutorial = tutorial != null && !isKnown && !(playerData?.TutorialStep >= tutorial.StepCount);
        if (needsTutorial)
            gameService = tutorial!.Start(ip, port, path, playerData, save?.ProfileData, offline);
        else
            gameService = new NetworkGameService(ip, port, path, playerData ?? new PlayerData());

        googlePlayService ??= new GooglePlayService();
        if (!needsTutorial)
            userHistory.Init();
    }

    private static void NamePlayer(string id)
    {
        host.Platform.CrashReports.SetUser(id);
        host.Platform.Analytics.SetUser(id);
        host.Platform.Analytics.SetUserProperty("PlayerID", id);
    }
}
