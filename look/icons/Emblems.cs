namespace Look;

/// <summary>Clan emblems: a sign on cloth. Any sign goes with any colour.</summary>
public static class Emblems
{
    public static readonly Tone[] Cloths =
    [
        Palette.Red, Palette.Orange, Palette.Gold, Palette.Green, Palette.Teal, Palette.Sky, Palette.Violet, Palette.Slate,
    ];

    public static readonly Action<Brush>[] Marks = [Sun, Moon, Pine, Tower, Flame, Anchor, Paw, Key];

    public static Action<Brush> Of(int mark, int cloth) => brush =>
    {
        var tone = Cloths[cloth];
        brush.Shape("M12 10 L68 10 L68 56 Q68 59 65 61 L43 73 Q40 75 37 73 L15 61 Q12 59 12 56 Z", tone, 0, 6);
        brush.Mark("M18 20 L18 55 L40 67 L62 55 L62 20", tone.Light.WithAlpha(170), 2);
        brush.Shape("M9 5 L71 5 Q75 5 75 9 L75 12 Q75 16 71 16 L9 16 Q5 16 5 12 L5 9 Q5 5 9 5 Z", Palette.Wood, 3, 3);
        Marks[mark](brush);
    };

    private static void Sun(Brush brush)
    {
        brush.Cord("M40 22 L40 58 M22 40 L58 40 M27.5 27.5 L52.5 52.5 M52.5 27.5 L27.5 52.5", Palette.Ivory, 5);
        using var disc = Brush.Circle(40, 40, 10);
        brush.Shape(disc, Palette.Ivory, 2, 3);
    }

    private static void Moon(Brush brush) =>
        brush.Shape("M46 22 A19 19 0 1 0 57 47 A15 15 0 0 1 46 22 Z", Palette.Ivory, 2, 3);

    private static void Pine(Brush brush)
    {
        brush.Cord("M40 50 L40 57", Palette.Ivory, 6);
        brush.Shape("M40 20 L50 33 L46 33 L56 49 L24 49 L34 33 L30 33 Z", Palette.Ivory, 2, 3);
    }

    private static void Tower(Brush brush) =>
        brush.Shape("M25 23 L32 23 L32 28 L36.5 28 L36.5 23 L43.5 23 L43.5 28 L48 28 L48 23 L55 23 L55 36 L51 39 L53 57 L27 57 L29 39 L25 36 Z", Palette.Ivory, 2, 3);

    private static void Flame(Brush brush)
    {
        brush.Shape("M41 19 C44 29 56 33 56 45 C56 54 49 59 40 59 C31 59 24 54 24 45 C24 38 28 35 29 29 C33 31 35 34 35 36 C39 32 41 26 41 19 Z", Palette.Ivory, 2, 3);
    }

    private static void Anchor(Brush brush)
    {
        brush.Cord("M40 31 L40 56 M31 36 L49 36", Palette.Ivory, 5);
        brush.Cord("M24 44 Q26 56 40 57 Q54 56 56 44", Palette.Ivory, 5);
        brush.Cord("M40 23 A4 4 0 1 1 39.9 23", Palette.Ivory, 4);
    }

    private static void Paw(Brush brush)
    {
        foreach (var (x, y) in new[] { (25f, 37f), (35f, 27f), (47f, 27f), (56f, 37f) })
        {
            using var toe = Brush.Circle(x, y, 5);
            brush.Shape(toe, Palette.Ivory, 1, 2);
        }

        brush.Shape("M40 36 C48 36 54 46 53 52 C52 58 46 56 40 56 C34 56 28 58 27 52 C26 46 32 36 40 36 Z", Palette.Ivory, 2, 3);
    }

    private static void Key(Brush brush)
    {
        brush.Cord("M40 38 L40 58 M40 50 L48 50 M40 57 L47 57", Palette.Ivory, 5);
        brush.Cord("M40 22 A8 8 0 1 1 39.9 22", Palette.Ivory, 5);
    }
}
