namespace Look;

/// <summary>Badges of the leagues. Each league adds a star and a dearer metal.</summary>
public static class Leagues
{
    private static readonly Tone[] metals = [Palette.Orange, Palette.Silver, Palette.Gold, Palette.Violet];

    public static Action<Brush> Of(int league) => brush =>
    {
        var metal = metals[league];
        brush.Shape("M28 20 Q8 14 3 24 Q4 34 14 36 Q6 40 12 48 Q18 54 30 50 Z", Palette.Ivory, 3, 4);
        brush.Shape("M52 20 Q72 14 77 24 Q76 34 66 36 Q74 40 68 48 Q62 54 50 50 Z", Palette.Ivory, 3, 4);
        brush.Shape("M40 8 Q49 14 62 14 Q65 14 65 17 L65 42 Q64 60 42 72 Q40 73 38 72 Q16 60 15 42 L15 17 Q15 14 18 14 Q31 14 40 8 Z", metal, 4, 6);
        brush.Shape("M40 18 Q47 22 56 22 L56 42 Q55 54 40 62 Q25 54 24 42 L24 22 Q33 22 40 18 Z", Palette.Blue, 0, 3);
        for (var i = 0; i <= league; i++)
        {
            var place = i - league / 2f;
            using var star = Forms.Star(40 + place * 13, 40 - MathF.Abs(place) * 3, 5, league == 0 ? 13 : 9, league == 0 ? 6 : 4.2f);
            brush.Shape(star, Palette.Gold, 2, 2);
        }
    };
}
