using Language;
using Look;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>Explains the question about tracking, before a phone that has one asks it.</summary>
public sealed class CanvasAppTracking : Window
{
    private readonly BlockButton button = Kit.Gold(Words.Continue);
    private Action? onContinue;

    public CanvasAppTracking()
    {
        closeOnClickOutside = false;
        var frame = Kit.Frame(Words.AppTracking, Kit.Icon(Signs.Film, 130), Kit.Text(Words.AppTrackingText), button);
        frame.ButtonClose.Active = false;
        Add(frame);
        button.onClick += OnClickContinue;
    }

    /// <param name="onContinue">Called once the phone has told the player's answer.</param>
    public void Show(Action onContinue)
    {
        this.onContinue = onContinue;
        Show(exclusive: true);
    }

    /// <summary>Whatever the player has answered, the game goes on.</summary>
    public void OnRequestAppTrackingTransparency(string status)
    {
        var preferences = ServiceProvider.host.Platform.Preferences;
        preferences.Set(PreferenceKeys.AppTracking, 1);
        preferences.Save();
        Hide();
        onContinue?.Invoke();
        Destroy();
    }

    private void OnClickContinue()
    {
        var manager = Singleton.Instance.AppTrackingManager;
        if (manager.IsIOS14())
            manager.IOSRequestAppTrackingTransparency(Name);
        else
            Hide();
    }
}
