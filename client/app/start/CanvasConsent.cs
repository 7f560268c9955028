using Language;
using Look;

namespace OrvClient.UI;

/// <summary>Asks a new player for consent. The game waits; there is nothing to refuse.</summary>
public sealed class CanvasConsent : Notice
{
    private readonly Switch toggleAccept = Kit.Toggle();
    private readonly BlockButton buttonDone = Kit.Gold(Words.LetsGo);

    public CanvasConsent() : base(Words.YourData)
    {
        var buttonPrivacyPolicies = Kit.Quiet(Words.PrivacyPolicy).High(84);
        Frame.AddContent(
            Kit.Icon(Signs.Contract, 130),
            Kit.Text(Words.ConsentText, 28),
            buttonPrivacyPolicies,
            Kit.Strip(Kit.Text(Words.IAgree), Kit.Space(), toggleAccept),
            buttonDone);
        _ = new OpenURL(buttonPrivacyPolicies, Singleton.Instance.Settings.PrivacyPolicy);
        buttonPrivacyPolicies.Active = Singleton.Instance.Settings.PrivacyPolicy != "";
        buttonDone.Interactable = false;
        toggleAccept.onValueChange += () => buttonDone.Interactable = toggleAccept.IsOn;
        buttonDone.onClickDisabled += () => toggleAccept.Refuse();
        buttonDone.onClick += () =>
        {
            Singleton.Instance.GDPRManager.AcceptConsent();
            Hide();
        };
    }
}
