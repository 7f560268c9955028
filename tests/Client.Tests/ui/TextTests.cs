using Language;
using Microsoft.Extensions.Time.Testing;
using OrvClient.Services;
using OrvClient.UI;
using OrvClient.Utils;

namespace Client.Tests.UI;

public class TextTests
{
    private static readonly Words price = new("Pay #value0 " + TextConst.stringCoin + " for #word0", "Paga #value0 " + TextConst.stringCoin + " por #word0");

    [Fact]
    public void Labels_follow_the_language()
    {
        var label = new LanguageUpdater(price);
        var hidden = new LanguageUpdater(Words.Yes) { Active = false };
        using var host = Given.Stage(label, hidden);
        label.SetValue(5, "30");
        label.SetWord(0, Words.Squire);
        Assert.Equal("Pay 30 <sprite=0> for Squire", label.Text);

        LanguageConfig.Instance.SetLanguage(1);
        hidden.Active = true;
        Assert.Equal("Paga 30 <sprite=0> por Escudero", label.Text);
        Assert.Equal("Sí", hidden.Text);

        label.Word = null;
        Assert.Equal("", label.Text);
    }

    [Fact]
    public void A_coin_stands_between_the_letters()
    {
        var label = Kit.Value("");
        using var host = Given.Stage(label);
        var without = label.PreferredWidth;

        label.Text = TextConst.stringCoin;

        Assert.Equal(0, without);
        Assert.True(label.PreferredWidth > 20);
    }

    [Fact]
    public void Every_text_has_all_languages() =>
        Assert.Empty(Texts().Where(static text => text.Words.texts.Length != 2 || text.Words.texts.Any(string.IsNullOrWhiteSpace)).Select(static text => text.Name));

    /// <summary>One language may need two texts where the other has one.</summary>
    [Fact]
    public void Every_text_is_declared_once() =>
        Assert.Empty(Texts().GroupBy(static text => string.Join(" | ", text.Words.texts), static text => text.Name)
            .Where(static names => names.Count() > 1).Select(static names => $"{names.Key}: {string.Join(", ", names)}"));

    // Letters of Hebrew: א \u05D0, ב \u05D1, ג \u05D2.
    [Theory]
    [InlineData("a  b", "a b")]
    [InlineData("Paweł 中文 👍🏽", "Paweł 中文 👍🏽")]
    [InlineData("\u05D0\u05D1\u05D2", "\u05D2\u05D1\u05D0\u200F")]
    [InlineData("\u05D0\u05D1 ab", "ab \u05D1\u05D0\u200F")]
    [InlineData("\u05D0\u05D1 \u05D2 Paweł", "Paweł \u05D2 \u05D1\u05D0\u200F")]
    [InlineData("x \u05D0\u05D1", "x \u05D1\u05D0")]
    [InlineData("\u200F\u05D0\u05D1", "\u05D1\u05D0")]
    [InlineData("\u05D0\u05D1 \u0661\u0662", "\u0661\u0662 \u05D1\u05D0\u200F")]
    public void Hebrew_is_read_from_the_right(string typed, string seen) => Assert.Equal(seen, RTLTextDetector.CheckInputText(typed));

    [Theory]
    [InlineData(-1, "")]
    [InlineData(0, "0s ")]
    [InlineData(90, "1m 30s ")]
    [InlineData(3600, "1h ")]
    [InlineData(3605, "1h 5s ")]
    [InlineData(3661, "1h 1m ")]
    [InlineData(86400 + 60, "1d 1m ")]
    [InlineData(86400 + 3661, "1d 1h ")]
    public void A_time_has_two_units_at_most(int seconds, string text) => Assert.Equal(text, TimerUtils.ConvertSecondsToText(seconds));

    [Fact]
    public void Countdowns_to_the_same_second_of_the_server_agree()
    {
        Given.Start();
        ServiceProvider.host = new(Given.Platform()) { Time = new FakeTimeProvider(DateTimeOffset.UtcNow.Date) };
        var game = SampleGame.Start();
        var (early, late) = (Kit.Countdown(), Kit.Countdown());
        using var host = Given.Stage(early, late);
        var finished = false;
        early.Start(65, () => finished = true);
        game.Later = TimeSpan.FromSeconds(0.9);
        late.Start(65, static () => { });
        Assert.Equal(("1m 5s", "1m 5s"), (early.Text, late.Text));

        game.Later = TimeSpan.FromSeconds(1);
        host.Seconds(0.2f);
        Assert.Equal(("1m 4s", "1m 4s"), (early.Text, late.Text));

        game.Later = TimeSpan.FromSeconds(65.5);
        host.Seconds(0.2f);
        Assert.Equal(("0s", false), (early.Text, finished));
        game.Later += TimeSpan.FromSeconds(1);
        host.Seconds(0.2f);
        Assert.True(finished);
    }

    [Theory]
    [InlineData(99, "99", 99)]
    [InlineData(100, "+99", 100)]
    [InlineData(-150, "-99", -100)]
    public void A_badge_counts_to_99(int value, string text, int kept)
    {
        var badge = new Notification { TextNumeric = value };
        Assert.Equal((text, kept), (badge.Text, badge.TextNumeric));
    }

    private static IEnumerable<(string Name, Words Words)> Texts() =>
        typeof(Words).GetFields().Where(static field => field.IsStatic).Select(static field => (field.Name, (Words)field.GetValue(null)!));
}
