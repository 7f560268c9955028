using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>Asks whether the player is sure. The green button changes nothing.</summary>
public sealed class PopupConfirmation : Window
{
    private readonly ClanEmblemDisplayer clanEmblemDisplayer = new();
    private readonly LanguageUpdater textWarning = Kit.Text(null);
    private Action? callbackRef;

    public PopupConfirmation(Words title, Words stay, Words go)
    {
        var tray = new Node().High(180);
        tray.Add(new ImageHSBA(Sprites.Tray), clanEmblemDisplayer.Place(217, 15, 150, 150));
        var (buttonCancel, buttonConfirm) = (Kit.Confirm(stay), Kit.Cancel(go, Signs.Leave));
        buttonCancel.Label.FontSize = buttonConfirm.Label.FontSize = 34;
        Add(Kit.Frame(title, tray, textWarning, Kit.Row(buttonCancel, buttonConfirm)));
        buttonCancel.onClick += Hide;
        buttonConfirm.onClick += () =>
        {
            callbackRef?.Invoke();
            Hide();
        };
    }

    /// <param name="name">Whom the warning is about.</param>
    public void Show(int emblemIcon, int emblemColor, Words warning, string name, Action confirmed)
    {
        textWarning.SetValue(0, Kit.InText(name));
        textWarning.Word = warning;
        clanEmblemDisplayer.Show(emblemIcon, emblemColor);
        callbackRef = confirmed;
        Show();
    }
}
