using Language;

namespace OrvClient.UI;

/// <summary>All languages of the game; the present one lies there in green.</summary>
public sealed class PopUpLanguages : Window
{
    private readonly ButtonLanguage[] buttonLanguages;

    public PopUpLanguages()
    {
        buttonLanguages = [.. LanguageConfig.Instance.availableLanguages.Select((language, id) =>
        {
            var button = new ButtonLanguage().High(104);
            button.Initialize(OnClickButtonLanguage, id, $"{language}", Words.ThisLanguage.texts[id]);
            return button;
        })];
        Add(Kit.Frame(Words.ChooseLanguage, Kit.Row(buttonLanguages).High(104)));
    }

    /// <summary>The first menu is built before the language is known.</summary>
    protected override void Appeared() => Refresh();

    private void OnClickButtonLanguage(int index)
    {
        LanguageConfig.Instance.SetLanguage(index);
        Refresh();
    }

    private void Refresh()
    {
        foreach (var button in buttonLanguages)
            button.Refresh(button.languageId != LanguageConfig.Instance.currentLanguage);
    }
}
