namespace Language;

/// <summary>The languages of machines that the game speaks. Players see these names, and the news are asked for by them.</summary>
public enum SystemLanguage
{
    English,
    Spanish,
}
