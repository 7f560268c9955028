using SkiaSharp;
using static System.FormattableString;

namespace Look;

/// <summary>What players say to each other in a battle: a figure and its feeling.</summary>
public static class Emotes
{
    public static readonly Action<Brush> Hooray = Portrait.Of(Troops.Squire, Motion.Spawn, 0.4f);

    public static readonly Action<Brush> Love = With(Portrait.Face(Troops.Pikeman, zoom: 1.75f), brush =>
    {
        brush.Shape("M62 34 C52 27 49 22 49 17 C49 11 53 9 56 9 C59 9 61 11 62 14 C63 11 65 9 68 9 C71 9 75 11 75 17 C75 22 72 27 62 34 Z", Palette.Red, 2, 3);
    });

    public static readonly Action<Brush> Angry = With(Portrait.Of(Troops.Ovenback, Motion.Attack, 0.3f), brush =>
    {
        using var burst = Forms.Star(66, 14, 7, 12, 6);
        brush.Shape(burst, Palette.Red, 2, 2);
    });

    public static readonly Action<Brush> Sleepy = With(Portrait.Of(Troops.Acornling), brush =>
    {
        foreach (var x in new[] { 36.3f, 52.2f })
        {
            using var lid = Brush.Box(SKRect.Create(x - 5, 50, 10, 15.5f), 5);
            brush.Fill(lid, Brush.Mix(Palette.Honey.Face, Palette.DarkWood.Face, 0.3f));
            brush.Mark(Invariant($"M{x - 4} 58 Q{x} 63 {x + 4} 58"), Palette.Ink, 2.5f);
        }

        brush.Cord("M54 18 L66 18 L54 32 L66 32", Palette.Sky, 5);
        brush.Cord("M68 4 L75 4 L68 12 L75 12", Palette.Sky, 4);
    });

    public static readonly Action<Brush> Puzzled = With(Portrait.Face(Troops.Stargazer, zoom: 1.6f), brush =>
    {
        brush.Cord("M60 14 Q60 7 67 7 Q74 7 74 14 Q74 19 67 22 L67 26", Palette.Gold, 6);
        brush.Cord("M67 35 L67 35.5", Palette.Gold, 6);
    });

    public static readonly Action<Brush> Sad = With(Portrait.Face(Troops.Ranger, zoom: 1.7f), brush =>
    {
        using var chin = Brush.Box(SKRect.Create(33, 60, 14, 9), 4);
        brush.Fill(chin, Palette.Skin.Face);
        brush.Mark("M35 68 Q40 62 45 68", Palette.Skin.Deep, 3);
        brush.Shape("M24 48 Q29 56 29 61 A6 6 0 0 1 17 61 Q18 56 24 48 Z", Palette.Sky, 2, 2);
        brush.Shape("M56 46 Q61 54 61 59 A6 6 0 0 1 49 59 Q50 54 56 46 Z", Palette.Sky, 2, 2);
    });

    public static readonly Action<Brush> Boiling = With(Portrait.Of(Troops.Kettlewalker, facing: 45), brush =>
    {
        brush.Cord("M58 22 Q52 15 58 9 M70 22 Q64 14 71 6", Palette.Ivory, 5);
    });

    public static readonly Action<Brush> Proud = Portrait.Of(Troops.Gooseknight, Motion.Spawn, 0.4f, 45);

    public static readonly Action<Brush>[] All = [Hooray, Love, Angry, Sleepy, Puzzled, Sad, Boiling, Proud];

    private static Action<Brush> With(Action<Brush> figure, Action<Brush> feeling) => figure + feeling;
}
