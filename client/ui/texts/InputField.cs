using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>A line to write in, with a golden rim while the player writes.</summary>
public class InputField : TextField
{
    private readonly ImageHSBA ground = new(Sprites.Field) { Name = "Ground" };
    private readonly Words placeholder;

    public InputField(Words placeholder, float fontSize = 32) : base(placeholder.GetText(), fontSize)
    {
        this.placeholder = placeholder;
        Padding = new(22, 6, 22, 6);
        Label.Color = Palette.TextOnPaper;
        Placeholder.Color = Palette.QuietOnPaper.WithAlpha(170);
        CaretColor = Palette.Blue.Face;
        Insert(0, ground);
    }

    protected override void Created()
    {
        LanguageConfig.Instance.OnChangeLanguage += ShowPlaceholder;
        ShowPlaceholder();
    }

    protected override void Destroyed() => LanguageConfig.Instance.OnChangeLanguage -= ShowPlaceholder;

    protected override void Update() => ground.Sprite = IsEditing ? Sprites.ActiveField : Sprites.Field;

    private void ShowPlaceholder() => Placeholder.Text = placeholder.GetText();
}
