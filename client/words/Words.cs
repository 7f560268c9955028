namespace Language;

/// <summary>
/// One text in all languages, in the order of <see cref="LanguageConfig.availableLanguages"/>. Every text that the game
/// itself says is declared here once, in the file of its subject.
/// </summary>
public sealed partial class Words(params string[] texts)
{
    public readonly string[] texts = texts;

    /// <summary>In the current language, or in the first when it is missing there.</summary>
    public string GetText()
    {
        var language = LanguageConfig.Instance.currentLanguage;
        return language >= 0 && language < texts.Length && texts[language] != "" ? texts[language] : texts[0];
    }

    public override string ToString() => GetText();
}
