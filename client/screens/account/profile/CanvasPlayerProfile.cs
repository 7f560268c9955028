using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>
/// Everything about one player, in blocks that scroll. From here to a clan, to one of its members, and back again: the
/// window remembers whom it has shown.
/// </summary>
public sealed class CanvasPlayerProfile : Window
{
    private const float ViewHeight = 1066;

    private readonly DisplayPlayerData displayPlayerData = new();
    private readonly DisplayPlayerClan displayPlayerClan = new();
    private readonly DisplayPlayerLeague displayPlayerLeague = new();
    private readonly DisplayPlayerDeck displayPlayerDeck = new();
    private readonly DisplayPlayerLevelTowers displayPlayerLevelTowers = new();
    private readonly DisplayPlayerStatistics displayPlayerStatistics = new();
    private readonly Column panelData = new() { Spacing = 14, Padding = new(10, 18, 10, 18) };
    private readonly Node waiting = new() { Name = "Waiting" };
    private readonly BlockButton buttonBack = new BlockButton(Palette.Sky, null, Signs.Back, isRound: true).Place(0, 0, 58, 62);
    private readonly BlockButton buttonChangeProfile = new(Palette.Sky, null, Signs.Edit, isRound: true);
    private readonly Stack<ProfileData> profileHistory = [];
    private ProfileData? shown;
    private bool isLoading;
    private Notification? notification;

    public CanvasPlayerProfile()
    {
        panelData.Add(displayPlayerData, displayPlayerClan, displayPlayerLeague, displayPlayerDeck, displayPlayerLevelTowers, displayPlayerStatistics);
        displayPlayerData.Add(buttonChangeProfile.Place(380, 30, 82, 86));
        var view = new ScrollView(panelData).High(ViewHeight);
        var dots = Kit.QuietText(null, 60);
        waiting.Add(dots, new AnimThreePoints(dots));
        var hollow = new Node().High(ViewHeight);
        hollow.Add(view, new ScrollEdges(view), waiting);

        var frame = Kit.Frame(Words.Player, hollow);
        frame.Width = 708;
        frame.Padding = new(22, 56, 22, 32);
        buttonBack.IgnoresLayout = true;
        buttonBack.AnchorMin = buttonBack.AnchorMax = new(0, 1);
        buttonBack.AnchoredPosition = new(22, -18);
        frame.Add(buttonBack);
        Add(frame);

        frame.ButtonClose.onClick = OnClickClose;
        buttonBack.onClick += Hide;
        buttonChangeProfile.onClick += () =>
        {
            OnClickClose();
            MessageManager.SendMessage(MessageTypes.ChangeProfile, BoolMessage.falseMessage);
        };
    }

    /// <summary>A clan that was opened from a profile leads back to it.</summary>
    protected override bool StaysBelow => true;

    public override void Restore()
    {
        if (!profileHistory.TryPeek(out var profile))
        {
            Hide();
            return;
        }

        // After a look at a card, the player reads on in the same place.
        if (profile != shown)
            Refresh(profile);
        displayPlayerClan.FollowClan();
        base.Restore();
    }

    public override void Hide()
    {
        // A profile that never came isn't in the history.
        if (!isLoading)
            profileHistory.TryPop(out _);
        isLoading = false;
        if (!HasHistory)
            profileHistory.Clear();
        base.Hide();
    }

    protected override void Created()
    {
        this.Listen(MessageTypes.LoadingPlayerProfile, OnLoadingPlayerProfile);
        this.Listen<ProfileData>(MessageTypes.ShowPlayerProfile, OnShowPlayerProfile);
        this.Listen(MessageTypes.NotificationProfile, CheckNotification);
    }

    private void OnLoadingPlayerProfile()
    {
        isLoading = true;
        shown = null;
        panelData.Active = false;
        waiting.Active = true;
        buttonBack.Active = false;
        Show();
    }

    private void OnShowPlayerProfile(ProfileData? profile)
    {
        // The player has closed the window before it came.
        if (!isLoading || !IsOpen)
            return;

        isLoading = false;
        if (profile == null)
        {
            const string error = "[OnShowPlayerProfile] (ProfileData)message is null";
            ServiceProvider.host.Platform.CrashReports.Note(error);
            Log.Error(error);
            CloseAllProfiles();
            return;
        }

        profileHistory.Push(profile);
        Refresh(profile);
        panelData.PopEach();
    }

    private void Refresh(ProfileData profile)
    {
        shown = profile;
        buttonBack.Active = HasHistory;
        buttonChangeProfile.Active = profile.PlayerId.Equals(ServiceProvider.gameService.PlayerData.PlayerId);
        displayPlayerData.Refresh(profile);
        displayPlayerClan.Refresh(profile);
        displayPlayerLevelTowers.Refresh(profile.Level);
        displayPlayerDeck.Refresh(profile);
        displayPlayerLeague.Refresh(profile);
        displayPlayerStatistics.Refresh(profile);
        waiting.Active = false;
        panelData.Active = true;
        panelData.AnchoredPosition = panelData.AnchoredPosition with { Y = 0 };
        CheckNotification();
    }

    private void CheckNotification()
    {
        var history = ServiceProvider.userHistory;
        Singleton.Instance.ToggleNotification(history.avatars.AnyNew || history.teamColors.AnyNew, ref notification, buttonChangeProfile, new(-8, -8));
    }

    private void OnClickClose()
    {
        if (HasHistory)
            CloseAllProfiles();
        else
            Hide();
    }

    private void CloseAllProfiles()
    {
        isLoading = false;
        profileHistory.Clear();
        CloseAll();
    }
}
