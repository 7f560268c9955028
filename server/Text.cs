namespace Server;

/// <summary>Something that the server itself says, in all languages that it speaks.</summary>
internal sealed record Text(string English, string Spanish)
{
    /// <param name="language">As clients name it, or its code. Whoever speaks another one reads English.</param>
    public string In(string language) => language is "Spanish" or "es" ? Spanish : English;
}
