using Look;

namespace OrvClient.UI;

/// <summary>One language to choose; the present one lies there in green.</summary>
public sealed class ButtonLanguage : BlockButton
{
    public new Action<int>? onClick;
    public int languageId;

    public ButtonLanguage() : base(Buttons.Quiet, null, null, 30) => base.onClick += OnClick;

    public void Initialize(Action<int> clicked, int id, string languageName)
    {
        (onClick, languageId) = (clicked, id);
        Label.PostText = languageName;
    }

    /// <param name="enabled">It can be chosen.</param>
    public void Refresh(bool enabled)
    {
        BlockAction = !enabled;
        Tone = enabled ? Buttons.Quiet : Buttons.Confirm;
    }

    private void OnClick() => onClick?.Invoke(languageId);
}
