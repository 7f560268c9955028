using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace OrvClient.UI;

/// <summary>
/// Brings Hebrew and Arabic into the order in which they are seen, for texts between the game's own words. Texts travel and
/// are kept as they were typed, and a literal <see cref="Engine.Label"/> does this by itself, line by line.
/// </summary>
public static partial class RTLTextDetector
{
    private const char RightToLeftMark = '\u200F';

    public static string CheckInputText(string? text)
    {
        if (string.IsNullOrEmpty(text))
            return "";
        if (!CheckRTLText(text))
            return Tidy(text);

        var isMarked = text[0] == RightToLeftMark;
        var startsRightToLeft = isMarked || CheckRTLChar(text[0]);
        var builder = new StringBuilder();
        if (startsRightToLeft && !isMarked)
            builder.Append(RightToLeftMark);
        foreach (var run in Runs(isMarked ? text[1..] : text))
        {
            builder.Append(ReadsRight(run) == startsRightToLeft ? ReverseString(run) : run);
        }

        var visible = builder.ToString();
        return Tidy(startsRightToLeft ? ReverseString(visible) : visible);
    }

    public static bool CheckRTLChar(char c) => c is >= '\u0590' and <= '\u06FF' or >= '\u0750' and <= '\u077F';

    public static bool CheckRTLNumberChar(char c) => c is >= '\u0660' and <= '\u0669';

    public static bool CheckRTLText(string text) => text.Any(CheckRTLChar);

    public static bool CheckRLTNumberText(string text) => text.Any(CheckRTLNumberChar);

    /// <summary>A space at one end changes sides with the text.</summary>
    public static string ReverseString(string s)
    {
        if (s.Length < 2)
            return s;
        var (leading, trailing) = (s[0] == ' ', s[^1] == ' ');
        if (leading)
            s = s.TrimStart();
        if (trailing)
            s = s.TrimEnd();
        var reversed = Reverse(s);
        return leading ? $" {reversed}" : trailing ? $"{reversed} " : reversed;
    }

    /// <summary>Each run of white space becomes one space.</summary>
    public static string Tidy(string text) => WhiteSpace().Replace(text, " ");

    private static bool ReadsRight(string run) => !CheckRTLText(run) || CheckRLTNumberText(run);

    /// <summary>Stretches of one direction; Arabic digits are read from the left. A space belongs to what stands before it.</summary>
    private static IEnumerable<string> Runs(string text) => Run().Matches(text).Select(static match => match.Value);

    /// <summary>Letters keep their accents, and emoji stay whole.</summary>
    private static string Reverse(string text)
    {
        var reversed = new StringBuilder(text.Length);
        for (var at = 0; at < text.Length;)
        {
            var length = StringInfo.GetNextTextElementLength(text.AsSpan(at));
            reversed.Insert(0, text.Substring(at, length));
            at += length;
        }

        return reversed.ToString();
    }

    [GeneratedRegex(@"[^\u0590-\u06ff\u0750-\u077f]+|[\u0660-\u0669 ]+|[\u0590-\u065f\u066a-\u06ff\u0750-\u077f ]+")]
    private static partial Regex Run();

    [GeneratedRegex(@"\s+")]
    private static partial Regex WhiteSpace();
}
