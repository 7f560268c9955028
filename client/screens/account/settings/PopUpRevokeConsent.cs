using Language;

namespace OrvClient.UI;

/// <summary>Takes back the consent to data being collected, which erases the player and ends the game.</summary>
public sealed class PopUpRevokeConsent : Window
{
    private readonly Frame frame = Kit.Frame(Words.ErasePlayer);
    private readonly LanguageUpdater question = Kit.Text(Words.WithdrawConsentText, 27);
    private readonly BlockButton buttonCancel = Kit.Confirm(Words.Cancel);
    private readonly BlockButton buttonRevoke = Kit.Cancel(Words.Withdraw);

    public PopUpRevokeConsent()
    {
        frame.AddContent(question, Kit.Row(buttonCancel, buttonRevoke));
        Add(frame);
        buttonCancel.onClick += Hide;
        buttonRevoke.onClick += static () => Singleton.Instance.GDPRManager.RevokeConsent();
    }

    /// <summary>Players who were never asked for consent can't withdraw it: for them it is called erasing.</summary>
    public static Words Title => Singleton.Instance.GDPRManager.HasConsented ? Words.WithdrawConsent : Words.ErasePlayer;

    public override bool Show(bool hideCurrent = false, bool exclusive = false)
    {
        frame.Title.Word = Title;
        question.SetValue(0, OwnName.InSentence);
        return base.Show(hideCurrent, exclusive);
    }
}
