using System.Numerics;
using SkiaSharp;

namespace Engine.Tests;

public class LabelTests
{
    static LabelTests()
    {
        TextAssets.SetSprites(static () => [new(Texture.Bake(20, 20, static canvas => canvas.Clear(SKColors.Blue)), Height: 1)]);
        TextAssets.Styles = new Dictionary<string, TextStyle> { ["pass"] = new(SKColors.Gold, SKColors.Gold) };
    }

    [Theory]
    [InlineData("a<br>b", 2)]
    [InlineData("a\nb\n", 3)]
    [InlineData("one two three four", 2)]
    [InlineData("中文字体没有空格也要换行的一段文字", 3)]
    [InlineData("incomprehensibilities", 2)]
    [InlineData("", 1)]
    public void Breaks_lines_where_readers_expect_it(string text, int lines) =>
        Assert.Equal(lines, Label(text, wraps: true).LineCount);

    [Theory]
    [InlineData("<color=#FF0000>x</color>", "x")]
    [InlineData("<b><i>x</i></b>", "x")]
    [InlineData("<font=\"main\" material=\"pass\">x</font>", "x")]
    [InlineData("a < b > c", "a < b > c")]
    [InlineData("<unknown>", "<unknown>")]
    [InlineData("<color=red", "<color=red")]
    public void Tags_take_no_room_and_the_rest_is_text(string tagged, string plain) =>
        Assert.Equal(Literal(plain).PreferredWidth, Label(tagged).PreferredWidth);

    [Fact]
    public void What_players_write_can_stand_between_tags()
    {
        const string name = "<color=#0000FF><sprite=0>";

        Assert.Equal(Literal(name).PreferredWidth, Label($"<b>{Engine.Label.Escape(name)}</b>").PreferredWidth);
    }

    [Fact]
    public void Draws_colours_and_sprites_of_tags_and_can_ignore_the_colours()
    {
        var label = Label("<color=#00FF00FF>H</color> <sprite=0>");
        using var canvas = new Canvas(label);

        Assert.Contains(SKColors.Lime, canvas.Draw().Pixels);
        Assert.Contains(SKColors.Blue, canvas.Draw().Pixels);

        label.IgnoresColorTags = true;
        Assert.DoesNotContain(SKColors.Lime, canvas.Draw().Pixels);
    }

    [Fact]
    public void Letters_keep_the_order_in_which_they_arrive()
    {
        // Alef is wide and yod is narrow: in a text that arrives in visual order, the first letter is the left one.
        var label = Label("\u05D0\u05D9");

        Assert.True(label.PlaceOf(1).X > label.PlaceOf(0).X + Label("\u05D9").PreferredWidth);
    }

    // Hebrew letters as capitals, because editors turn them around.
    [Theory]
    [InlineData("ABC", "CBA")]
    [InlineData("pip ABC", "pip CBA")]
    [InlineData("AB pip CD", "DC pip BA")]
    [InlineData("AB, CD!", "!DC ,BA")]
    [InlineData("A (B) 12:30 C", "C 12:30 )B( A")]
    [InlineData("no AB 12 CD ok", "no DC 12 BA ok")]
    public void What_players_write_is_seen_in_the_order_in_which_it_is_read(string typed, string seen)
    {
        var label = Literal(Hebrew(typed));
        label.Place(0, 0, 600, 40);

        var sides = new List<(float Left, float Right, float Middle)>();
        float LeftOf(int index)
        {
            label.FindSides(index, index + 1, sides);
            return sides[0].Left;
        }

        // What opens on the left was typed to close.
        Assert.Equal(seen, string.Concat(Enumerable.Range(0, typed.Length).OrderBy(LeftOf).Select(index => typed[index])));
    }

    [Fact]
    public void Long_Hebrew_texts_begin_in_the_first_line_on_the_right()
    {
        var label = Label(Hebrew("ABCDEFG HIJKL MNOPQRSTU"), wraps: true);
        (label.Literal, label.Align) = (true, SKTextAlign.Left);

        Assert.Equal(2, label.LineCount);
        Assert.Equal(200, label.PlaceOf(0).X, 2f);
        Assert.True(label.PlaceOf(0).Y > label.PlaceOf(20).Y);
        foreach (var index in new[] { 0, 3, 9, 17, 20 })
            Assert.Equal(index, label.IndexAt(label.PlaceOf(index) - new Vector2(1, 0)));
    }

    [Fact]
    public void Arabic_letters_that_arrive_as_they_are_seen_are_joined()
    {
        SkipWithoutFont('\u0645');
        const string peace = "\u0645\u0627\u0644\u0633";

        Assert.True(Label(peace).PreferredWidth < peace.Sum(letter => Label($"{letter}").PreferredWidth) * 0.9f);
        Assert.Equal(Label(peace).PreferredWidth, Literal(string.Concat(peace.Reverse())).PreferredWidth);
    }

    [Theory]
    [InlineData(0x5361)]
    [InlineData(0x30AB)]
    [InlineData(0xD55C)]
    [InlineData(0x1F600)]
    public void Letters_that_Inter_lacks_come_from_the_systems_fonts(int character)
    {
        SkipWithoutFont(character);
        using var font = new SKFont(Typefaces.For(character));

        Assert.True(font.ContainsGlyph(character));
    }

    [Theory]
    [InlineData("A long line that must shrink to fit", false)]
    [InlineData("A long paragraph that must shrink until all of its many lines fit into the height of the box", true)]
    public void Fits_into_its_box(string text, bool wraps)
    {
        var label = Label(text, wraps);
        label.FitsBox = true;
        using var canvas = new Canvas(label);
        var ink = canvas.Ink();

        Assert.InRange(label.WrittenSize, 10, 29);
        Assert.True(new SKRectI(100, 100, 300, 180).Contains(ink), $"{ink}");
        Assert.True(ink.Width > 150, $"{ink}");
    }

    [Theory]
    [InlineData(SKTextAlign.Left, VerticalAlign.Top, 100, 107)]
    [InlineData(SKTextAlign.Center, VerticalAlign.Middle, 191, 130)]
    [InlineData(SKTextAlign.Right, VerticalAlign.Bottom, 281, 152)]
    public void Stands_where_it_is_aligned(SKTextAlign align, VerticalAlign vertical, int left, int top)
    {
        var label = Label("H");
        label.Align = align;
        label.VerticalAlign = vertical;
        using var canvas = new Canvas(label);
        var ink = canvas.Ink();

        Assert.InRange(ink.Left, left - 1, left + 2);
        Assert.InRange(ink.Top, top - 2, top + 2);
        Assert.InRange(ink.Height, 19, 22);
    }

    [Fact]
    public void Tells_where_characters_are_and_which_are_touched()
    {
        var label = Label("one two three four", wraps: true);
        foreach (var index in new[] { 0, 5, 9, 17, 18 })
            Assert.Equal(index, label.IndexAt(label.PlaceOf(index) + new Vector2(1, 0)));
        Assert.True(label.PlaceOf(14).Y < label.PlaceOf(0).Y);
    }

    private static void SkipWithoutFont(int character) => Assert.SkipWhen(
        SKFontManager.Default.MatchCharacter(character) == null, $"No font of this machine has {char.ConvertFromUtf32(character)}.");

    private static string Hebrew(string capitals) =>
        string.Concat(capitals.Select(static letter => char.IsAsciiLetterUpper(letter) ? (char)(letter - 'A' + '\u05D0') : letter));

    private static Label Literal(string text) => new(text) { Literal = true };

    private static Label Label(string text, bool wraps = false)
    {
        var label = new Label(text) { Wraps = wraps };
        label.Place(100, 100, 200, 80);
        return label;
    }
}
