using Engine;
using Language;
using Look;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>Asks a developer where to play, when the game is built with more than one environment.</summary>
public sealed class CanvasEnvironment : Notice
{
    private readonly Dropdown serverOption = new();
    private readonly InputField textIp = Kit.Field(Words.ServerAddress);
    private readonly BlockButton connectButton = Kit.Gold(Words.Connect);
    private Action<string>? continuation;

    public CanvasEnvironment() : base(Words.ChooseEnvironment)
    {
        Frame.AddContent(Kit.Icon(Signs.Plug, 130), serverOption, textIp, connectButton);
        textIp.Text = Preferences.GetText(PreferenceKeys.ServerLocalIp, "127.0.0.1");
        serverOption.onValueChanged += OnChange;
        connectButton.onClick += Connect;
    }

    private static Preferences Preferences => ServiceProvider.host.Platform.Preferences;

    /// <summary>Offers the one of last time, or else the first.</summary>
    /// <param name="continuation">Told the name that was chosen.</param>
    public void Show(string[] options, Action<string> continuation)
    {
        this.continuation = continuation;
        var last = (EnvironmentManager.EnvironmentTypes)Preferences.GetInt(PreferenceKeys.Environment);
        serverOption.AddOptions(options, Math.Max(0, Array.IndexOf(options, $"{last}")));
        OnChange(serverOption.Value);
        ShowPopUp();
    }

    /// <summary>None of our environments has an address that is typed.</summary>
    private void OnChange(int value) => textIp.Active = false;

    private void Connect()
    {
        Preferences.Set(PreferenceKeys.ServerLocalIp, textIp.Text);
        Hide();
        continuation?.Invoke(serverOption.Selected);
    }
}
