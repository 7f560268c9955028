using System.Globalization;
using SkiaSharp;

namespace Engine;

/// <summary>How a stretch of text is written.</summary>
internal readonly record struct Writing(SKColor? Color, bool IsBold, bool IsItalic, TextStyle? Style);

/// <summary>A stretch of text in one writing, or an inline sprite. Start counts in the marked-up text.</summary>
internal readonly record struct Span(string Text, int Start, Writing Writing, int Sprite = -1);

/// <summary>
/// Reads the tags of the game's own texts: &lt;sprite=0&gt;, &lt;color=#97DF68&gt;, &lt;b&gt;, &lt;i&gt;, &lt;br&gt; and
/// &lt;font material="…"&gt;. What is no such tag is text.
/// </summary>
internal static class Markup
{
    /// <summary>Stands for a &lt; that is never the beginning of a tag.</summary>
    public const char Less = '\uE000';

    public static void Parse(string text, List<Span> spans)
    {
        var colors = new Stack<SKColor?>([null]);
        var styles = new Stack<TextStyle?>([null]);
        var (bold, italic) = (0, 0);
        var written = 0;

        void Write(int end)
        {
            if (end > written)
                spans.Add(new(text[written..end], written, Now()));
        }
        Writing Now() => new(colors.Peek(), bold > 0, italic > 0, styles.Peek());

        for (var at = text.IndexOf('<'); at >= 0; at = text.IndexOf('<', at + 1))
        {
            var end = text.IndexOf('>', at);
            if (end < 0)
                break;
            var tag = text[(at + 1)..end];
            var equals = tag.IndexOf('=');
            var name = (equals < 0 ? tag : tag[..equals]).ToLowerInvariant();
            var value = equals < 0 ? "" : tag[(equals + 1)..].Trim('"');
            switch (name)
            {
                case "sprite" when int.TryParse(value, NumberStyles.None, CultureInfo.InvariantCulture, out var sprite):
                    Write(at);
                    spans.Add(new("", at, Now(), sprite));
                    break;
                case "br":
                    Write(at);
                    spans.Add(new("\n", at, Now()));
                    break;
                case "color" when SKColor.TryParse(Argb(value), out var color):
                    Write(at);
                    colors.Push(color);
                    break;
                case "/color":
                    Write(at);
                    if (colors.Count > 1)
                        colors.Pop();
                    break;
                case "font":
                    Write(at);
                    styles.Push(TextAssets.Styles.GetValueOrDefault(Attribute(tag, "material")));
                    break;
                case "/font":
                    Write(at);
                    if (styles.Count > 1)
                        styles.Pop();
                    break;
                case "b" or "/b":
                    Write(at);
                    bold = Math.Max(0, bold + (name == "b" ? 1 : -1));
                    break;
                case "i" or "/i":
                    Write(at);
                    italic = Math.Max(0, italic + (name == "i" ? 1 : -1));
                    break;
                default:
                    continue;
            }
            written = end + 1;
            at = end;
        }
        Write(text.Length);
    }

    // Tags say #RRGGBBAA, Skia reads #AARRGGBB.
    private static string Argb(string value) =>
        value.Length == 9 && value[0] == '#' ? $"#{value[7..]}{value[1..7]}" : value.StartsWith('#') ? value : "";

    private static string Attribute(string tag, string name)
    {
        var start = tag.IndexOf($"{name}=\"", StringComparison.OrdinalIgnoreCase);
        if (start < 0)
            return "";
        start += name.Length + 2;
        var end = tag.IndexOf('"', start);
        return end < 0 ? "" : tag[start..end];
    }
}
