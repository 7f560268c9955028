using Language;

namespace OrvClient.UI;

/// <summary>Takes back the consent to data being collected, which ends the game.</summary>
public sealed class PopUpRevokeConsent : Window
{
    private readonly BlockButton buttonCancel = Kit.Confirm(Words.Cancel);
    private readonly BlockButton buttonRevoke = Kit.Cancel(Words.Withdraw);

    public PopUpRevokeConsent()
    {
        Add(Kit.Frame(Words.WithdrawConsent, Kit.Text(Words.WithdrawConsentText, 27), Kit.Row(buttonCancel, buttonRevoke)));
        buttonCancel.onClick += Hide;
        buttonRevoke.onClick += static () => Singleton.Instance.GDPRManager.RevokeConsent();
    }
}
