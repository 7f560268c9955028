using System.Globalization;
using Engine;
using OrvClient.Services;

namespace Language;

/// <summary>Which languages there are, and which one the player reads.</summary>
public sealed class LanguageConfig
{
    private static readonly NumberFormatInfo decimalComma = new() { NumberDecimalSeparator = "," };

    /// <summary>In the order in which players choose; the first stands in where a text is missing.</summary>
    public readonly SystemLanguage[] availableLanguages = [SystemLanguage.English, SystemLanguage.Spanish];

    public int currentLanguage;

    private LanguageConfig()
    {
    }

    public static LanguageConfig Instance { get; } = new();

    public event Action? OnChangeLanguage;

    /// <summary>How numbers are written: 1.4 s in English, 1,4 s in Spanish.</summary>
    public NumberFormatInfo Numbers => GetLanguage() == SystemLanguage.Spanish ? decimalComma : NumberFormatInfo.InvariantInfo;

    private static Preferences? Preferences => ServiceProvider.host?.Platform.Preferences;

    /// <summary>What the player has chosen, for code that needs it before the game starts; null on the first run.</summary>
    public SystemLanguage? ChosenIn(Preferences preferences)
    {
        var choice = preferences.GetInt(PreferenceKeys.Language, -1);
        return choice >= 0 && choice < availableLanguages.Length ? availableLanguages[choice] : null;
    }

    /// <summary>Chooses the language when the game starts: the player's, or on the first run the machine's.</summary>
    public void Load()
    {
        currentLanguage = Preferences?.GetInt(PreferenceKeys.Language, -1) ?? -1;
        if (currentLanguage == -1)
        {
            currentLanguage = Math.Max(0, Array.IndexOf(availableLanguages, OfMachine()));
            Preferences?.Set(PreferenceKeys.Language, currentLanguage);
        }

        if (currentLanguage < 0 || currentLanguage >= availableLanguages.Length)
            SetLanguage(0);
    }

    public void SetLanguage(int newLanguage)
    {
        if (newLanguage != currentLanguage)
        {
            currentLanguage = newLanguage;
            Preferences?.Set(PreferenceKeys.Language, newLanguage);
            Preferences?.Save();
        }

        OnChangeLanguage?.Invoke();
    }

    public SystemLanguage GetLanguage() => availableLanguages[currentLanguage];

    private static SystemLanguage OfMachine() => Platform.Languages.FirstOrDefault(static language => language is "es" or "en") == "es"
        ? SystemLanguage.Spanish
        : SystemLanguage.English;
}
