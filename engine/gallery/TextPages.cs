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
        ("Emoji", new Label("👍 🎉 👍🏽 🐸", 38)));

    private static Label Aligned(SKTextAlign align) => new("One line", 30) { Align = align };
}
