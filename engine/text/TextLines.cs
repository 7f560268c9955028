using System.Buffers;
using System.Text;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Engine;

/// <summary>
/// A text as glyphs with their widths, all in parts of the letter size, so that it is shaped once for every size and
/// width. Literal texts arrive as they are typed, and each line is brought into the order in which it is seen; in others,
/// letters keep the order in which they arrive.
/// </summary>
internal sealed class TextLines
{
    // All in parts of the size. A size is not an em: capitals are 0.65 of it high.
    public const float Em = 0.82f;
    public const float Pen = 0.05f;
    public const float LineHeight = 1.25f;
    private const float Gap = 0.034f;

    // Widths are taken from a large font, because small ones round.
    private const float Ruler = 256;

    /// <summary>One character, with those that only change it: an emoji with its skin tone is one.</summary>
    public readonly record struct Glyph(ushort Id, SKTypeface Face, float Width, int Index, Writing Writing, int Sprite, Kinds Kind);

    public enum Kinds { Letter, Space, Ideograph, Break }

    /// <summary>Glyphs from Start to End; Width leaves out the spaces at its end.</summary>
    public readonly record struct Line(int Start, int End, float Width);

    private readonly List<Glyph> glyphs = [];
    private readonly List<Line> lines = [];
    private float brokenAt = float.NaN;

    // Only when something is read from the right: its direction, and the glyphs of each line from left to right.
    private Direction.Level[]? levels;
    private readonly List<int> seen = [];

    public IReadOnlyList<Glyph> Glyphs => glyphs;

    public bool IsMixed => levels != null;

    /// <summary>The text begins in a script that is read from the right.</summary>
    public bool BeginsRight => levels is [{ Base: 1 }, ..];

    /// <summary>Set by Break.</summary>
    public IReadOnlyList<Line> Lines => lines;

    /// <summary>The longest line's.</summary>
    public float Width { get; private set; }
    public float Height => Math.Max(1, lines.Count) * LineHeight;

    /// <summary>The glyph at a place of a line, from left to right.</summary>
    public int Seen(int place) => levels == null ? place : seen[place];

    public bool IsFromRight(int glyph) => levels != null && levels[glyphs[glyph].Index].Own % 2 == 1;

    public void Shape(string text, bool isLiteral)
    {
        glyphs.Clear();
        brokenAt = float.NaN;
        levels = isLiteral ? Direction.Of(text) : null;
        if (isLiteral)
        {
            Shape(new Span(text, 0, default));
            return;
        }
        var spans = new List<Span>();
        Markup.Parse(text, spans);
        foreach (var span in spans)
            Shape(span);
    }

    /// <summary>Lays the lines anew, none wider than this unless a single letter is.</summary>
    public void Break(float width)
    {
        if (width == brokenAt)
            return;
        brokenAt = width;
        lines.Clear();
        Width = 0;
        seen.Clear();
        if (levels != null)
            seen.AddRange(Enumerable.Range(0, glyphs.Count));

        var start = 0;
        var (x, breakAt) = (0f, -1);
        for (var i = 0; i < glyphs.Count; i++)
        {
            var glyph = glyphs[i];
            if (glyph.Kind == Kinds.Break)
            {
                End(start, i);
                start = i + 1;
                (x, breakAt) = (0, -1);
                continue;
            }
            if (glyph.Kind == Kinds.Ideograph && i > start)
                breakAt = i;
            // A space may hang over the end.
            if (glyph.Kind != Kinds.Space && x + glyph.Width - Gap > width && i > start)
            {
                var end = breakAt > start ? breakAt : i;
                End(start, end);
                start = end;
                x = 0;
                for (var moved = start; moved < i; moved++)
                    x += glyphs[moved].Width;
                breakAt = -1;
            }
            x += glyph.Width;
            if (glyph.Kind is Kinds.Space or Kinds.Ideograph)
                breakAt = i + 1;
        }
        End(start, glyphs.Count);
    }

    private void End(int start, int end)
    {
        var last = end;
        while (last > start && glyphs[last - 1].Kind == Kinds.Space)
            last--;
        var width = 0f;
        for (var i = start; i < last; i++)
            width += glyphs[i].Width;
        width = Math.Max(0, width - Gap);
        lines.Add(new(start, end, width));
        Width = Math.Max(Width, width);
        if (levels != null)
            Turn(start, last, end);
    }

    /// <summary>Turns what is read from the right, and then what is read from the left within it.</summary>
    private void Turn(int start, int last, int end)
    {
        for (var level = 2; level > 0; level--)
        {
            for (var i = start; i < end; i++)
            {
                var first = i;
                while (i < end && LevelOf(i) >= level)
                    i++;
                seen.Reverse(first, i - first);
            }
        }

        // Spaces at the end of a line go with the paragraph.
        int LevelOf(int glyph) => glyph < last ? levels![glyphs[glyph].Index].Own : levels![glyphs[glyph].Index].Base;
    }

    private void Shape(Span span)
    {
        if (span.Sprite >= 0)
        {
            if (span.Sprite >= TextAssets.Sprites.Count)
                return;
            var sprite = TextAssets.Sprites[span.Sprite];
            var width = sprite.Height * sprite.Texture.Size.X / sprite.Texture.Size.Y;
            glyphs.Add(new(0, Typefaces.Main, width + 2 * Gap, span.Start, span.Writing, span.Sprite, Kinds.Letter));
            return;
        }

        var text = span.Text;
        for (var i = 0; i < text.Length;)
        {
            if (Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var length) != OperationStatus.Done)
                rune = Rune.ReplacementChar;
            if (rune.Value == Markup.Less)
                rune = new('<');

            // Only literal texts have levels, and they begin at 0.
            if (levels != null && levels[i].Own % 2 == 1)
                rune = new(Direction.Mirrored(rune.Value));

            var end = i + length;
            if (IsArabic(rune.Value))
            {
                while (end < text.Length && IsArabic(text[end]))
                    end++;
                ShapeArabic(text[i..end], span.Start + i, span.Writing);
                i = end;
                continue;
            }
            while (end < text.Length && Joins(text, end, out var joined))
                end += joined;
            if (!IsInvisible(rune.Value))
                Shape(rune.Value, text[i..end], span.Start + i, span.Writing, length);
            i = end;
        }
    }

    private void Shape(int character, string cluster, int index, Writing writing, int firstLength)
    {
        var kind = character switch
        {
            '\n' => Kinds.Break,
            ' ' or '\t' => Kinds.Space,
            >= 0x2E80 and < 0xD7B0 or >= 0xF900 and < 0xFB00 or >= 0xFF00 and < 0xFFF0 or >= 0x1F000 and < 0x40000 => Kinds.Ideograph,
            _ => Kinds.Letter,
        };
        if (character == '\t')
            character = ' ';
        if (kind == Kinds.Break)
        {
            glyphs.Add(new(0, Typefaces.Main, 0, index, writing, -1, kind));
            return;
        }

        var face = Typefaces.For(character);
        using var font = new SKFont(face, Ruler);
        var id = font.GetGlyph(character);
        if (cluster.Length > firstLength)
        {
            // Several emoji characters make one picture, if the font knows it; letters with loose accents do too.
            using var shaper = new SKShaper(face);
            var shaped = shaper.Shape(cluster, font);
            for (var i = 0; i < shaped.Codepoints.Length; i++)
            {
                var next = i + 1 < shaped.Points.Length ? shaped.Points[i + 1].X : shaped.Width;
                Add((ushort)shaped.Codepoints[i], next - shaped.Points[i].X, isLast: i == shaped.Codepoints.Length - 1);
            }
            return;
        }
        Add(id, font.GetGlyphWidths([id])[0], isLast: true);

        void Add(ushort glyph, float width, bool isLast) =>
            glyphs.Add(new(glyph, face, width / Ruler * Em + (isLast ? Gap : 0), index, writing, -1, kind));
    }

    /// <summary>
    /// Joins the letters of a word. The shaper wants it as it is read and returns it as it is seen. So what arrives as it
    /// is seen is reversed before, and what arrives as it is read is reversed after.
    /// </summary>
    private void ShapeArabic(string word, int index, Writing writing)
    {
        var read = word.ToCharArray();
        if (levels == null)
            Array.Reverse(read);
        var first = glyphs.Count;
        var face = Typefaces.For(read[0]);
        using var font = new SKFont(face, Ruler);
        using var shaper = new SKShaper(face);
        var shaped = shaper.Shape(new string(read), font);
        for (var i = 0; i < shaped.Codepoints.Length; i++)
        {
            var end = i + 1 < shaped.Points.Length ? shaped.Points[i + 1].X : shaped.Width;
            // Joined letters leave no gap. The shaper counts bytes, of which each of these letters has two.
            var letter = (int)shaped.Clusters[i] / 2;
            glyphs.Add(new(
                (ushort)shaped.Codepoints[i], face, (end - shaped.Points[i].X) / Ruler * Em,
                index + (levels == null ? word.Length - 1 - letter : letter), writing, -1, Kinds.Letter));
        }

        if (levels != null)
            glyphs.Reverse(first, glyphs.Count - first);
    }

    private static bool IsArabic(int character) => character is >= 0x0620 and < 0x0660 or >= 0x066E and < 0x06D4 or >= 0x0750 and < 0x0780;

    /// <summary>Whether the character belongs to the one before: an accent, a skin tone, or what a joiner joins.</summary>
    private static bool Joins(string text, int at, out int length)
    {
        Rune.DecodeFromUtf16(text.AsSpan(at), out var rune, out length);
        return rune.Value is 0x200D or 0xFE0F or >= 0x1F3FB and <= 0x1F3FF or >= 0x0300 and < 0x0370 || text[at - 1] == 0x200D;
    }

    /// <summary>Marks of direction and the like; they have no picture.</summary>
    private static bool IsInvisible(int character) =>
        character is '\r' or 0x00AD or 0xFEFF or >= 0x200B and <= 0x200F or >= 0x202A and <= 0x202E or >= 0x2060 and <= 0x206F;
}
