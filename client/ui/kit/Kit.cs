using Engine;
using Language;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>
/// The parts that every screen is made of, each one call, all in one look. Inside a frame, a row or a column they take
/// the place that the layout gives them; elsewhere, Place gives them the measures of a drawn screen.
/// </summary>
public static partial class Kit
{
    static Kit() => TextStyles.Load();

    /// <summary>A window's panel with its title and close button.</summary>
    public static Frame Frame(Words? title, params ReadOnlySpan<Node> content) => new(title, content);

    /// <summary>Side by side, with equal gaps. Buttons share the room that is left.</summary>
    public static Row Row(params ReadOnlySpan<Node> parts)
    {
        foreach (var part in parts)
        {
            if (part is BlockButton && part.AnchorMin.X != part.AnchorMax.X)
                part.Grow = 1;
        }

        var row = new Row { Spacing = 10, Alignment = Alignment.MiddleCenter };
        row.Add(parts);
        return row;
    }

    public static Column Column(params ReadOnlySpan<Node> parts)
    {
        var column = new Column { Spacing = 10, Alignment = Alignment.UpperCenter };
        column.Add(parts);
        return column;
    }

    /// <summary>A hollow in the paper that holds a group of things.</summary>
    public static Column Tray(params ReadOnlySpan<Node> parts)
    {
        var tray = Column(parts);
        tray.Spacing = 8;
        tray.Padding = new(10, 12, 10, 12);
        tray.Insert(0, new ImageHSBA(Sprites.Tray) { Name = "Ground", IgnoresLayout = true });
        return tray;
    }

    /// <summary>A strip of ivory with things from left to right: a setting, a player in a list.</summary>
    public static Row Strip(params ReadOnlySpan<Node> parts)
    {
        var strip = Row(parts).High(92);
        strip.Padding = new(24, 4, 20, 8);
        strip.Spacing = 14;
        strip.Alignment = Alignment.MiddleLeft;
        strip.Insert(0, new ImageHSBA(Sprites.Row()) { Name = "Ground", IgnoresLayout = true });
        return strip;
    }

    /// <summary>A hollow in which a long list moves; shadows tell that it goes on.</summary>
    public static Node Scroll(ScrollView view)
    {
        var hollow = new Node { Name = "Hollow" }.High(view.Height);
        hollow.Add(new ImageHSBA(Sprites.Tray) { Name = "Ground" }, view.Fill(3, 4, 3, 4), new ScrollEdges(view));
        // Outlines reach over the sides of the rows.
        view.Content.SizeDelta = view.Content.SizeDelta with { X = -12 };
        return hollow;
    }

    /// <summary>A list of any length, whose few rows show one item after the other: Kit.List(700, () => new Row()).Show(items).</summary>
    /// <param name="hasGround">In a hollow, as in a window; rows of a section lie on its own ground.</param>
    /// <param name="pageSize">Items a page, when they don't come all at once.</param>
    /// <param name="nextPage">Asks for a page, which goes to AddPage.</param>
    public static RowList<T> List<T>(
        float height, Func<DynamicScrollObject<T>> row, float spacing = 6, bool hasGround = true, int pageSize = 0, Action<int>? nextPage = null) =>
        new RowList<T>(row, spacing, hasGround, pageSize, nextPage).High(height);

    /// <summary>Takes what is left over in a row or column.</summary>
    public static Node Space() => new Node { Name = "Space", Grow = 1 }.Place(0, 0, 0, 0);

    /// <summary>The one thing to do next.</summary>
    public static BlockButton Gold(Words? word, Action<Brush>? icon = null) => Block(Buttons.Main, word, icon, 46);

    /// <summary>Agrees.</summary>
    public static BlockButton Confirm(Words? word, Action<Brush>? icon = null) => Block(Buttons.Confirm, word, icon);

    /// <summary>Refuses, or gives something up.</summary>
    public static BlockButton Cancel(Words? word, Action<Brush>? icon = null) => Block(Buttons.Cancel, word, icon);

    /// <summary>Everything else.</summary>
    public static BlockButton Button(Words? word, Action<Brush>? icon = null) => Block(Buttons.Plain, word, icon);

    /// <summary>One of many on paper.</summary>
    public static BlockButton Quiet(Words? word, Action<Brush>? icon = null) => Block(Buttons.Quiet, word, icon, 30);

    /// <summary>What something costs: Kit.Price(Words.Upgrade).Show(CurrencyTypes.Gold, 400).</summary>
    public static PriceButton Price(Words? title = null, Tone? tone = null) => new PriceButton(tone ?? Buttons.Confirm, title).High(112);

    /// <summary>Only an icon.</summary>
    public static BlockButton Round(Action<Brush> icon, Tone? tone = null) =>
        new BlockButton(tone ?? Palette.Ivory, null, icon, isRound: true).Place(0, 0, 84, 88);

    public static BlockButton Close() => new BlockButton(Buttons.Cancel, null, CloseSign, isRound: true) { Name = "Close" }.Place(0, 0, 58, 62);

    /// <summary>On and off.</summary>
    public static Switch Toggle(bool isOn = false) => new Switch(isOn).Place(0, 0, 104, 54);

    /// <summary>Dark words on paper; they wrap.</summary>
    public static LanguageUpdater Text(Words? word, float size = 28) => new(word, size, Palette.TextOnPaper) { Wraps = true };

    /// <summary>An explanation, in a quiet colour.</summary>
    public static LanguageUpdater QuietText(Words? word, float size = 24) => new(word, size, Palette.QuietOnPaper) { Wraps = true };

    /// <summary>White words with an outline, for everything on colour.</summary>
    public static LanguageUpdater Title(Words? word, float size = 36) => new(word, size) { Outline = Palette.Ink };

    /// <summary>A number or another text of the game's own on paper.</summary>
    public static Label Value(string text = "", float size = 30) => new(text, size, Palette.TextOnPaper);

    /// <summary>The same on colour.</summary>
    public static Label BrightValue(string text = "", float size = 30) => new(text, size) { Outline = Palette.Ink };

    /// <summary>
    /// What a player has written, as it was typed: never read for tags, and Hebrew and Arabic are put in order line by line.
    /// </summary>
    public static Label Written(string text = "", float size = 28) => new(text, size, Palette.TextOnPaper) { Literal = true, Wraps = true, Align = SKTextAlign.Left };

    /// <summary>A player's or clan's name, ready to stand among the game's own words: never read for tags, and in the order in which it is seen.</summary>
    public static string InText(string name)
    {
        var seen = Label.Escape(RTLTextDetector.CheckInputText(name));
        // Broken over two lines, a turned name would begin with its last word.
        return RTLTextDetector.CheckRTLText(name) ? seen.Replace(' ', '\u00A0') : seen;
    }

    public static ImageHSBA Icon(Action<Brush> icon, float size = 60) => Icon(Sprite.Icon(icon), size);

    public static ImageHSBA Icon(Sprite? icon, float size = 60) => new ImageHSBA(icon).Place(0, 0, size, size);

    /// <summary>A line to write in.</summary>
    public static InputField Field(Words placeholder, int limit = 0) => new InputField(placeholder) { Limit = limit }.High(84);

    /// <summary>How far something has come, with a counter.</summary>
    public static AnimatedSliderAndText Bar(Tone? tone = null) => new AnimatedSliderAndText(tone ?? Palette.Sky).High(44);

    /// <summary>How much the player has of something; it counts up and down to a new amount.</summary>
    public static Counter Counter(Action<Brush> icon, Action? add = null) => new Counter(icon, add).Sized(200, 42);

    /// <summary>The time that is left, by the server's clock. Start begins it.</summary>
    public static Countdown Countdown(float size = 30) => new(size);

    /// <summary>A board of wood, for bars and shelves.</summary>
    public static ImageHSBA Planks(float plank = 48) => new(Sprites.Planks(plank)) { Name = "Planks" };

    /// <summary>One of several panels at a time; the first is open.</summary>
    public static TabControllerPro Tabs(params ReadOnlySpan<(Words Name, Node Panel)> tabs)
    {
        var made = new TabControllerPro.Tab[tabs.Length];
        for (var i = 0; i < tabs.Length; i++)
            made[i] = new(new ButtonTab(tabs[i].Name), tabs[i].Panel);
        return new(made);
    }

    /// <summary>A yellow note whose tip points at something: why a button doesn't work, what a word means.</summary>
    public static Hint Hint(Words? word) => new(word);

    /// <summary>Full width, and as high as this.</summary>
    public static T High<T>(this T node, float height) where T : Node
    {
        (node.AnchorMin, node.AnchorMax, node.Pivot) = (new(0, 1), new(1, 1), new(0.5f));
        node.SizeDelta = new(0, height);
        node.AnchoredPosition = new(0, -height / 2);
        return node;
    }

    /// <summary>As large as this, in the middle of whatever it is put into.</summary>
    public static T Sized<T>(this T node, float width, float height) where T : Node
    {
        node.AnchorMin = node.AnchorMax = node.Pivot = new(0.5f);
        node.Size = new(width, height);
        node.AnchoredPosition = default;
        return node;
    }

    public static T On<T>(this T label, SKTextAlign align) where T : Label
    {
        label.Align = align;
        return label;
    }

    private static BlockButton Block(Tone tone, Words? word, Action<Brush>? icon, float fontSize = 40) =>
        new BlockButton(tone, word, icon, fontSize).High(108);

    private static void CloseSign(Brush brush) => brush.Cord("M22 22 L58 58 M58 22 L22 58", Palette.Ivory, 15);
}
