using Engine;

namespace OrvClient.UI;

/// <summary>How long a text has to stay that goes by itself.</summary>
internal static class ReadingTime
{
    private const float LettersPerSecond = 18;

    /// <summary>In seconds, of which one is for noticing it.</summary>
    public static float Of(Label text) => 1 + text.Text.Length / LettersPerSecond;
}
