namespace Engine.Tests;

public sealed class TextFieldTests : IDisposable
{
    private readonly TextField field = new("Your name");
    private readonly List<string> lines = [];
    private readonly TestHost host;

    public TextFieldTests()
    {
        var root = new Node();
        root.Add(field.Place(100, 100, 200, 80));
        host = new(root);
        field.Changed += text => lines.Add(text);
        field.EditEnded += text => lines.Add($"{text}.");
        host.Stage.Back += () => lines.Add("back");
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Tells_each_change_once_and_nothing_for_an_equal_text()
    {
        host.Type("ignored");
        host.Tap(field);
        host.Type("A");
        field.Text = "A";
        host.Type("ñ");
        host.Key(Keys.Enter);

        Assert.Equal(["A", "Añ", "Añ."], lines);
        Assert.False(field.IsEditing);
    }

    [Fact]
    public void Escape_leaves_the_field_first_and_is_the_back_key_then()
    {
        host.Tap(field);
        host.Key(Keys.Escape);
        host.Key(Keys.Escape);

        Assert.Equal([".", "back"], lines);
    }

    [Fact]
    public void A_press_elsewhere_or_hiding_it_ends_the_edit()
    {
        host.Tap(field);
        host.Tap(500, 500);
        host.Tap(field);
        field.Parent!.Active = false;

        Assert.Equal([".", "."], lines);
        Assert.Null(host.Stage.TextField);
    }

    [Theory]
    [InlineData("abcdef", "abcde")]
    [InlineData("a👍🏽b", "a👍🏽")]
    [InlineData("abc👍🏽", "abc")]
    [InlineData("a\nb\t", "a b")]
    [InlineData("\na\r\nb\r\n", "a b")]
    public void Takes_whole_characters_up_to_its_limit(string typed, string text)
    {
        field.Limit = 5;
        host.Tap(field);
        host.Type(typed);

        Assert.Equal(text, field.Text);
    }

    [Fact]
    public void Edits_at_the_caret_and_over_the_selection()
    {
        field.Text = "one tw👍🏽";
        host.Tap(field);
        host.Key(Keys.End);
        host.Key(Keys.Backspace);
        host.Key(Keys.Home);
        host.Key(Keys.Delete);
        host.Type("O");
        Assert.Equal("One tw", field.Text);

        for (var i = 0; i < 2; i++)
            host.Key(Keys.Right, KeyModifiers.Shift);
        host.Key(Keys.X, KeyModifiers.Command);
        host.Key(Keys.End);
        host.Key(Keys.V, KeyModifiers.Command);
        Assert.Equal("O twne", field.Text);

        host.Key(Keys.A, KeyModifiers.Command);
        host.Type("<b>");
        Assert.Equal("<b>", field.Text);
        Assert.True(field.Label.TextBounds.Size.X > 30, "Players' texts are written as they are.");
    }

    [Fact]
    public void Typing_what_is_selected_ends_the_selection()
    {
        host.Tap(field);
        host.Type("a");
        field.SelectAll();
        host.Type("a");
        host.Type("b");

        Assert.Equal("ab", field.Text);
    }

    [Fact]
    public void Letters_that_take_two_keys_are_no_shortcuts()
    {
        // Windows reports the right Alt key of a Polish keyboard with Control.
        host.Tap(field);
        host.Type("z");
        host.Key(Keys.A, KeyModifiers.Command | KeyModifiers.Alt);
        host.Type("ą");

        Assert.Equal("zą", field.Text);
    }

    [Fact]
    public void The_caret_stands_between_letters_that_join()
    {
        host.Tap(field);
        host.Type("سلام");

        var places = Enumerable.Range(0, 5).Select(index => field.Label.PlaceOf(index).X).ToArray();
        // From the right. Two of the letters are one sign.
        Assert.Equal(places.OrderDescending(), places);
        Assert.Equal(4, places.Distinct().Count());

        host.Key(Keys.Left);
        host.Key(Keys.Right);
        host.Key(Keys.Backspace);
        Assert.Equal("سلم", field.Text);
    }

    [Fact]
    public void A_long_text_moves_so_that_the_caret_stays_in_view()
    {
        host.Tap(field);
        host.Type("abcdefghijklmnopqrstuvwxyz");
        host.Frames();
        var end = field.Label.ToView(field.Label.PlaceOf(26)).X;
        Assert.InRange(end, 250, 300);

        host.Key(Keys.Home);
        Assert.Equal(100, field.Label.ToView(field.Label.PlaceOf(0)).X);
    }
}
