namespace Engine;

/// <summary>
/// In which direction each character of a text is read, from what stands around it. Lines that mix directions are put
/// together from it after they were broken.
/// </summary>
internal static class Direction
{
    private const string Opened = "([{<«‹";
    private const string Closed = ")]}>»›";

    private enum Class { Neutral, Left, Right, Number }

    /// <summary>Of a character. Odd levels are read from the right; Base is the level of its paragraph.</summary>
    public readonly record struct Level(byte Own, byte Base);

    /// <summary>Null when everything is read from the left, as nearly always.</summary>
    public static Level[]? Of(string text)
    {
        if (!text.Any(IsRightToLeft))
            return null;
        var levels = new Level[text.Length];
        for (int start = 0, end; start < text.Length; start = end + 1)
        {
            end = text.IndexOf('\n', start);
            if (end < 0)
                end = text.Length;
            Read(text.AsSpan(start, end - start), levels.AsSpan(start, end - start));
        }

        return levels;
    }

    public static bool IsRightToLeft(char character) =>
        character is '\u200F' or >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC';

    /// <summary>A bracket that opens on the left closes on the right.</summary>
    public static int Mirrored(int character)
    {
        if (character > 0xFFFF)
            return character;
        var (opened, closed) = (Opened.IndexOf((char)character), Closed.IndexOf((char)character));
        return opened >= 0 ? Closed[opened] : closed >= 0 ? Opened[closed] : character;
    }

    private static void Read(ReadOnlySpan<char> text, Span<Level> levels)
    {
        var main = Class.Left;
        foreach (var character in text)
        {
            if (ClassOf(character) is Class.Left or Class.Right)
            {
                main = ClassOf(character);
                break;
            }
        }

        var paragraph = (byte)(main == Class.Right ? 1 : 0);
        var (before, strong) = (main, main);
        for (var i = 0; i < text.Length;)
        {
            var kind = ClassOf(text[i]);
            var end = i + 1;
            if (kind == Class.Neutral)
            {
                while (end < text.Length && ClassOf(text[end]) == Class.Neutral)
                    end++;
                var after = end == text.Length ? main : ClassOf(text[end]);
                // A point or colon within a number belongs to it.
                var isWithin = end == i + 1 && before == Class.Number && after == Class.Number && text[i] is ('.' or ',' or ':' or '/');
                kind = isWithin ? Class.Number : SideOf(before, strong) == SideOf(after, strong) ? SideOf(after, strong) : main;
            }
            else
            {
                if (kind != Class.Number)
                    strong = kind;
                before = kind;
            }

            var own = kind switch
            {
                Class.Right => (byte)1,
                // Behind letters from the right, a number is read from the left all the same.
                Class.Number when strong == Class.Right => (byte)2,
                _ => (byte)(paragraph * 2),
            };
            levels[i..end].Fill(new(own, paragraph));
            i = end;
        }
    }

    /// <summary>To what stands beside it, a number belongs to the letters before.</summary>
    private static Class SideOf(Class kind, Class strong) => kind == Class.Number ? strong : kind;

    private static Class ClassOf(char character) =>
        char.IsDigit(character) ? Class.Number : IsRightToLeft(character) ? Class.Right : char.IsLetter(character) ? Class.Left : Class.Neutral;
}
