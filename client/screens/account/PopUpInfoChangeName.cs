using Language;

namespace OrvClient.UI;

/// <summary>Tells when the next change of name is allowed, and goes when it is.</summary>
public sealed class PopUpInfoChangeName : PopUp
{
    private readonly LanguageUpdater language = Kit.Text(Words.NameAgainIn, 28);

    public PopUpInfoChangeName()
    {
        var frame = Kit.Frame(null, language);
        frame.Padding = new(36, 40, 36, 40);
        frame.ButtonClose.Active = false;
        Add(frame, new AutoHideClickOutside(frame) { onHide = Hide });
    }

    public void OnUpdateTimer(string text) => language.SetValue(0, text);

    public void OnTimerFinish() => Hide();
}
