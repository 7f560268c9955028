using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;
using OrvClient.Utils;
using Simulation.Messages;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>Switches above, what opens another window below.</summary>
public sealed class CanvasSettings : Window
{
    private readonly Switch toggleSound = Kit.Toggle(Singleton.Instance.SoundPlayer.SoundEnabled);
    private readonly Switch toggleMusic = Kit.Toggle(Singleton.Instance.SoundPlayer.MusicEnabled);
    private readonly Switch toggleGoogle = Kit.Toggle(ServiceProvider.googlePlayService?.Connected == true);
    private readonly Switch togglePersonalizedAds = Kit.Toggle(Preferences.GetInt(PreferenceKeys.PersonalAdverts, 1) == 1);
    private readonly BlockButton buttonLanguage = Kit.Quiet(Words.ChooseLanguage, Signs.Language);
    private readonly BlockButton buttonNotifications = Kit.Quiet(Words.Notices, Signs.Bell);
    private readonly BlockButton buttonChangeName = Kit.Quiet(Words.Name, Signs.Edit);
    private readonly BlockButton buttonPrivacyPolicy = Kit.Quiet(Words.Privacy, Signs.Contract);
    private readonly OpenURL privacyPolicy;
    private readonly LanguageUpdater withdraw = Kit.QuietText(null, 22);
    private readonly ReboundButton buttonRevokeConsent;
    private readonly PopUpInfoChangeName popUpInfoChangeName = new();
    private readonly PopUpLanguages popUpLanguages = new();
    private readonly PopUpNotifications popUpNotifications = new();
    private readonly PopUpChangeName popUpChangeName = new();
    private readonly PopUpRevokeConsent popUpRevokeConsent = new();
    private Routine? coolDown;

    public CanvasSettings()
    {
        // Small and quiet: nobody needs it, but it has to be there.
        buttonRevokeConsent = new(withdraw, new Picture(Palette.QuietOnPaper.WithAlpha(150)).Place(45, 42, 197, 2));
        var foot = new Node { Name = "Foot" }.High(76);
        foot.Add(popUpInfoChangeName.Place(0, 0, 287, 76), buttonRevokeConsent.Place(297, 0, 287, 52));

        var frame = Kit.Frame(
            Words.Settings,
            Kit.Tray(
                Line(Signs.Sound, Words.Sounds, toggleSound), Line(Signs.Music, Words.Music, toggleMusic),
                Line(Signs.Player, Words.SignedIn, toggleGoogle), Line(Signs.Megaphone, Words.PersonalAdverts, togglePersonalizedAds)),
            Kit.Row(buttonLanguage, buttonNotifications).High(104),
            Kit.Row(buttonChangeName, buttonPrivacyPolicy).High(104),
            foot);
        frame.Spacing = 12;
        frame.Padding = new(36, 74, 36, 28);
        Add(frame, popUpLanguages, popUpNotifications, popUpChangeName, popUpRevokeConsent);

        toggleSound.onValueChange += () => Singleton.Instance.SoundPlayer.ToggleSound(toggleSound.IsOn);
        toggleMusic.onValueChange += () => Singleton.Instance.SoundPlayer.ToggleMusic(toggleMusic.IsOn);
        togglePersonalizedAds.onValueChange += OnChangePersonalizedAds;
        // It shows what the sign-in says, not what the player wishes.
        toggleGoogle.ChangeValueIsOnAutomatically = false;
        toggleGoogle.onClick += OnClickGoogle;
        buttonLanguage.onClick += () => popUpLanguages.Show();
        buttonNotifications.onClick += () => popUpNotifications.Show();
        buttonChangeName.onClick += () => popUpChangeName.Show();
        buttonChangeName.onClickDisabled += OnClickDisabled;
        privacyPolicy = new(buttonPrivacyPolicy);
        buttonRevokeConsent.onClick += () => popUpRevokeConsent.Show();
    }

    private static Preferences Preferences => ServiceProvider.host.Platform.Preferences;

    protected override void Created()
    {
        this.Listen(MessageTypes.ShowCanvasSettings, ShowSettings);
        this.Listen<BoolMessage>(MessageTypes.GoogleSignInResult, GoogleSignInResult);
    }

    private static Row Line(Action<Brush> icon, Words name, Switch toggle) =>
        Kit.Strip(Kit.Icon(icon, 56), Kit.Text(name, 29).On(SKTextAlign.Left), Kit.Space(), toggle);

    private void ShowSettings()
    {
        coolDown?.Stop();
        var remaining = ConfigData.config.ChangeNamePeriod - TimerUtils.SecondsSince(ServiceProvider.gameService.PlayerData.LastChangeName);
        buttonChangeName.Interactable = !Singleton.Instance.IsTutorialRunning && remaining < 1;
        // The first menu is built before the settings are known.
        privacyPolicy.url = Singleton.Instance.Settings.PrivacyPolicy;
        buttonPrivacyPolicy.Active = privacyPolicy.url != "";
        withdraw.Word = PopUpRevokeConsent.Title;
        Show();
        if (!Singleton.Instance.IsTutorialRunning && remaining >= 1)
            coolDown = Run(TimerUtils.StartTimerCoroutine(remaining, OnTimerFinish, (text, _) => popUpInfoChangeName.OnUpdateTimer(text)));
    }

    private void OnTimerFinish()
    {
        popUpInfoChangeName.OnTimerFinish();
        buttonChangeName.Interactable = true;
    }

    /// <summary>Tells why the name can't be changed now; not in the tutorial, which leads elsewhere.</summary>
    private void OnClickDisabled()
    {
        if (Singleton.Instance.IsTutorialRunning)
            return;
        Singleton.Instance.SoundPlayer.PlayGenericButton();
        popUpInfoChangeName.ShowPopUp();
    }

    private void OnClickGoogle()
    {
        toggleGoogle.BlockAction = true;
        MessageManager.SendMessage(MessageTypes.GoogleSignInChange);
    }

    private void GoogleSignInResult(BoolMessage isSignedIn)
    {
        // The sign-in opens this same player. Somebody who wanted another one has mistyped, and would wait in vain.
        if (isSignedIn.value && !toggleGoogle.IsOn && IsOpen)
            Singleton.Instance.FloatingTextManager.Show(Words.SignInOpensThisPlayer, Stage.View / 2);
        toggleGoogle.BlockAction = false;
        toggleGoogle.IsOn = isSignedIn.value;
    }

    private void OnChangePersonalizedAds()
    {
        Preferences.Set(PreferenceKeys.PersonalAdverts, togglePersonalizedAds.IsOn ? 1 : 0);
        Preferences.Save();
    }
}
