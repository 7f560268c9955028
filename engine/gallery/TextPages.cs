using SkiaSharp;

namespace Engine;

internal static class TextPages
{
    public static Node Styles()
    {
        var fitted = new Node().Place(0, 0, 656, 60);
        fitted.Add(new Label("A long name is written smaller until it fits", 60) { FitsBox = true });
        var paper = new Picture(Sheet.Plate).Place(0, 0, 656, 80);
        paper.Add(new Label("Plain on paper", 34, Sheet.Ink));
        return Sheet.Of(
            ("Outlined on colour", new Label("Battle", 64) { Outline = Sheet.Ink }),
            ("", paper),
            ("Tags", new Label("Win <color=#FFB92E>30 gold</color>, <b>fat</b> and <i>slanted</i><br>on a new line", 32)),
            ("Players' texts are literal", new Label("<b>me</b>", 32) { Literal = true }),
            ("Fits into its box", fitted),
            ("Left, centred, right", Aligned(SKTextAlign.Left)),
            ("", Aligned(SKTextAlign.Center)),
            ("", Aligned(SKTextAlign.Right)));
    }

    public static Node Scripts() => Sheet.Of(
        ("Latin, Greek, Cyrillic", new Label("Ñandú Ωμέγα Жук", 38)),
        ("Chinese, Japanese, Korean", new Label("卡牌對戰 カード 카드", 38)),
        ("Hebrew, which arrives in visual order", new Label("םולש", 38)),
        ("Players' texts, in the order in which they are read", Written("\u05E9\u05DC\u05D5\u05DD Pip, \u05E0\u05E4\u05D2\u05E9\u05D9\u05DD \u05D4\u05E2\u05E8\u05D1 \u05D1\u05E9\u05E2\u05D4 20:30 (\u05DC\u05E7\u05E8\u05D1)? \u05D0\u05E0\u05D9 \u05DE\u05D1\u05D9\u05D0 \u05D0\u05EA Old Moss.")),
        ("", Written("\u0627\u0644\u0633\u0644\u0627\u0645 \u0639\u0644\u064A\u0643\u0645 Pip!")),
        ("", new TextField { Text = "\u05E9\u05DC\u05D5\u05DD Pip" }.Place(0, 0, 656, 60)),
        ("Emoji", new Label("👍 🎉 👍🏽 🐸", 38)));

    private static Label Written(string text) => new(text, 32) { Literal = true, Wraps = true, Align = SKTextAlign.Left };

    private static Label Aligned(SKTextAlign align) => new("One line", 30) { Align = align };
}
