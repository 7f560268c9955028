using System.Text;

namespace OrvClient.Utils;

public static class TextUtils
{
    private static readonly string[] consonants =
        ["b", "c", "d", "f", "g", "h", "j", "k", "l", "m", "l", "n", "p", "q", "r", "s", "sh", "zh", "t", "v", "w", "x"];

    private static readonly string[] vowels = ["a", "e", "i", "o", "u", "ae", "y"];
    private static readonly Random r = new();

    /// <summary>Makes up a name that can be pronounced.</summary>
    /// <param name="len">About so many letters.</param>
    public static string GenerateName(int len)
    {
        var name = new StringBuilder(Draw(consonants).ToUpperInvariant()).Append(Draw(vowels));
        for (var i = 2; i < len; i += 2)
            name.Append(Draw(consonants)).Append(Draw(vowels));
        return name.ToString();
    }

    private static string Draw(string[] letters) => letters[r.Next(letters.Length)];
}
