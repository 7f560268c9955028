using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>One language to choose, in its own words; the present one lies there in green.</summary>
public sealed class ButtonLanguage : BlockButton
{
    public new Action<int>? onClick;
    public int languageId;

    private readonly Label ownName = new("", 32) { Align = SKTextAlign.Left, FitsBox = true };

    public ButtonLanguage() : base(Buttons.Quiet, null, Signs.Language, 22)
    {
        Label.Align = SKTextAlign.Left;
        Face.Add(ownName);
        base.onClick += OnClick;
    }

    /// <param name="languageName">As the others call it.</param>
    /// <param name="ownName">In that language itself, for players who speak no other.</param>
    public void Initialize(Action<int> clicked, int id, string languageName, string ownName)
    {
        (onClick, languageId) = (clicked, id);
        (Label.PostText, this.ownName.Text) = (languageName, ownName);
    }

    /// <param name="enabled">It can be chosen.</param>
    public void Refresh(bool enabled)
    {
        BlockAction = !enabled;
        Tone = enabled ? Buttons.Quiet : Buttons.Confirm;
        (ownName.Color, ownName.Outline) = (Label.Color, Label.Outline);
        // One name is enough for the present language, and for one that is called the same in both.
        Label.Active = enabled && Label.PostText != ownName.Text;
        Resized();
    }

    protected override void Resized()
    {
        const float icon = 56;
        var height = Height - Buttons.Side;
        Icon!.Place(16, (height - icon) / 2, icon, icon);
        ownName.Fill(left: icon + 28, right: 12, bottom: Label.Active ? height * 0.3f : 0);
        Label.Fill(left: icon + 28, right: 12, top: height * 0.5f, bottom: 6);
    }

    private void OnClick() => onClick?.Invoke(languageId);
}
