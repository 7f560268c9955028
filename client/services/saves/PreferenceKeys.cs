using Engine;

namespace OrvClient.Services;

/// <summary>The names of everything that the game remembers on this machine, and whose it is.</summary>
public static class PreferenceKeys
{
    // These belong to the machine, whichever player uses it.
    public const string Environment = "SelectedEnvironment";
    public const string ServerLocalIp = "ServerLocalIp";

    /// <summary>The game whose guest has played here last.</summary>
    public const string Host = "host";

    public const string Consent = "GDPR_UserGaveConsent";
    public const string AppTracking = "AppTracking";
    public const string Language = "Language";
    public const string Sounds = "sfxEnabled";
    public const string Music = "musicEnabled";
    public const string PersonalAdverts = "npa";
    /// <summary>Followed by the number of the reminder.</summary>
    public const string Reminder = "notificationActive";
    public const string SignInWanted = "GooglePlaySignIn";
    /// <summary>Kept alone by players of an earlier version, who had no word yet: they choose one when they next sign in.</summary>
    public const string AccountName = "HouseAccount";
    public const string AccountId = "HouseAccountId";
    public const string Referrer = "referrer";
    public const string ReferredReminderShown = "showReferredReminder";
    public const string CardOrder = "OrderCardType";
    public const string SeenNews = "newsCount";

    // These belong to the player.
    public const string FirstLosses = "tutorialLosses";
    public const string LeftBattle = "leftBattle";
    public const string LastSection = "lastMenuStates";
    public const string LastSectionDate = "lastDateMenuStateChange";
    public const string CurrentGoal = "CurrentGoal";
    public const string CurrentReward = "CurrentReward";
    public const string SeenChallenges = "daily-challenge-last-cycle";
    public const string HasInvited = "ReferralClick";
    public const string InboxOpened = "LastDateInboxOpen";
    public const string LoginCount = "LoginCount";
    public const string OfferShown = "InterstitialLastShown";
    /// <summary>Set as long as other windows or a battle have kept the offers from the player.</summary>
    public const string OfferWaits = "InterstitialWaits";

    private static readonly string[] ofThePlayer =
    [
        FirstLosses, LeftBattle, LastSection, LastSectionDate, CurrentGoal, CurrentReward, SeenChallenges, HasInvited, InboxOpened,
        LoginCount, OfferShown, OfferWaits,
    ];

    /// <summary>Forgets everything that belongs to a player, because another one goes on here.</summary>
    public static void ForgetPlayer(Preferences preferences)
    {
        foreach (var key in ofThePlayer)
            preferences.Delete(key);
        preferences.Save();
    }
}
