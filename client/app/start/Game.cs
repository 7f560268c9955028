using Engine;
using OrvClient.MessageSystem;
using OrvClient.Services;

namespace OrvClient;

/// <summary>The whole game on a stage, from the loading screen on.</summary>
public static class Game
{
    /// <summary>The services of a single machine, where phones have those of their makers.</summary>
    public static Platform LocalPlatform(string folder) => new(folder)
    {
        Ads = new HouseAds(),
        SignIn = new HouseSignIn(),
        Reminders = new LocalReminders { Pictures = NotificationManager.FindPicture },
        RemoteConfiguration = new LocalConfiguration
        {
            Remote = new Dictionary<string, string>
            {
                ["rewardvideo_enabled"] = "1",
                ["rate_battle_amount"] = "20",
                ["skip_tutorial_enabled"] = "1",
                ["referral_notification"] = "2",
            },
        },
    };

    /// <summary>May come before the window, or beside it: the menu is built while that opens.</summary>
    /// <param name="findSettings">Ends once the game server can be reached. Called again when the player wants to.</param>
    /// <param name="tutorial">Leads new players; without one they sign up at once.</param>
    public static void Start(Stage stage, Platform platform, Func<Task<Settings>> findSettings, TimeProvider? time = null, ITutorial? tutorial = null)
    {
        var singleton = new Singleton { Tutorial = tutorial };
        Singleton.Init(singleton);
        ServiceProvider.gameService = null!;
        ServiceProvider.googlePlayService = null!;
        ServiceProvider.userHistory = null!;
        ServiceProvider.host = new(platform)
        {
            Time = time ?? TimeProvider.System,
            RemoteConfig = singleton.RemoteConfig.RemoteConfigData,
        };

        (platform.Reminders as LocalReminders)?.Begin(stage, ServiceProvider.host.Time);
        stage.Quitting += platform.Preferences.Save;
        stage.Paused += _ => platform.Preferences.Save();
        stage.FrameBegins += MessageManager.DeliverQueued;
        stage.Add(singleton);
        stage.Add(new Loader(findSettings, Task.Run(static () => new Menu())));
    }
}
