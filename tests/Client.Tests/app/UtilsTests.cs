using System.Numerics;
using OrvClient.Utils;
using SkiaSharp;
using static OrvClient.Utils.AspectRatio;

namespace Client.Tests.App;

public class UtilsTests
{
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 1)]
    [InlineData(5, 3)]
    [InlineData(8, 4)]
    public void A_made_up_name_has_a_syllable_for_every_two_letters(int length, int syllables)
    {
        const string Vowel = "(ae|[aeiouy])";
        for (var i = 0; i < 200; i++)
            Assert.Matches($"^([SZ]H|[B-DF-HJ-NP-TV-X]){Vowel}(([sz]h|[b-df-hj-np-tv-x]){Vowel}){{{syllables - 1}}}$", TextUtils.GenerateName(length));
    }

    [Theory]
    [InlineData(0, 0.5f, 0.5f, 1, 0, 0)]
    [InlineData(1, 0.5f, 0.5f, 1, 0, 0)]
    [InlineData(0, 0, 0.5f, 0.299f, 0.299f, 0.299f)]
    [InlineData(0.5f, 0.5f, 0.25f, 0, 0.5f, 0.5f)]
    [InlineData(0, 0.25f, 0.75f, 0.825f, 0.575f, 0.575f)]
    [InlineData(0, 1, 0.75f, 1, 0.351f, 0.351f)]
    public void A_shift_stands_for_a_colour(float hue, float saturation, float brightness, float red, float green, float blue) =>
        AssertAlike(new(red, green, blue), ColorUtils.HSBtoRGB(new(hue, saturation, brightness, Opacity: 0)));

    [Theory]
    [InlineData(1, 0, 0, 0, 0.5f, 0.5f)]
    [InlineData(0, 0.15f, 0.15f, 0.5f, 0.5f, 0.125f)]
    [InlineData(0.325f, 0.325f, 0.65f, 0.667f, 0.25f, 0.375f)]
    [InlineData(0.8f, 0.8f, 0.8f, 0, 0, 0.8f)]
    public void A_colour_is_taken_apart_and_put_together_again(float red, float green, float blue, float hue, float saturation, float lightness)
    {
        var color = new SKColorF(red, green, blue);

        ColorUtils.RGBtoHSL(color, out var h, out var s, out var l, saveL: true);
        ColorUtils.RGBtoHSL(color, out _, out _, out var forgotten, saveL: false);

        AssertAlike(new(hue, saturation, lightness), new(h, s, l));
        AssertAlike(color, ColorUtils.HSLtoRGB(h, s, l));
        Assert.Equal(saturation == 0 ? lightness : 0.5f, forgotten, 0.001);
    }

    [Fact]
    public void Random_points_lie_all_around_in_their_disc_and_gather_in_its_middle()
    {
        var points = Enumerable.Range(0, 10_000).Select(static _ => MathUtils.RandomInsideUnitCircle(10)).ToArray();

        Assert.InRange(points.Max(static point => point.Length()), 9.9f, 10.001f);
        Assert.InRange(points.Count(static point => point.Length() < 5), 4500, 5500);
        Assert.InRange(points.Aggregate(Vector2.Add).Length() / points.Length, 0, 0.5f);
    }

    [Theory]
    [InlineData(1536, 2048, PortraitAspectRatio.a34)]
    [InlineData(1080, 1920, PortraitAspectRatio.a916)]
    [InlineData(1080, 1940, PortraitAspectRatio.a916)]
    [InlineData(1080, 2160, PortraitAspectRatio.a12)]
    [InlineData(1080, 2260, PortraitAspectRatio.a1837)]
    [InlineData(1080, 2280, PortraitAspectRatio.NotCommonAspect)]
    public void The_shape_of_a_view_counts_to_two_decimals(int width, int height, PortraitAspectRatio expected)
    {
        var aspect = new AspectRatio();
        aspect.CalculateAspectRatio(new(width, height));
        Assert.Equal(expected, aspect.aspectRatioValue);
    }

    private static void AssertAlike(SKColorF expected, SKColorF actual) => Assert.Equal(
        [expected.Red, expected.Green, expected.Blue, expected.Alpha], [actual.Red, actual.Green, actual.Blue, actual.Alpha], static (a, b) => Math.Abs(a - b) < 0.002f);
}
