namespace Look;

/// <summary>What players win and spend.</summary>
public static class Treasure
{
    public static void Gold(Brush brush)
    {
        using var side = Brush.Circle(40, 44, 31);
        using var coin = Brush.Circle(40, 38, 31);
        using var dent = Brush.Circle(40, 38, 22);
        using var sun = Forms.Star(40, 38, 4, 19, 8);
        brush.Shape(side, Palette.Gold with { Face = Palette.Gold.Shade }, 0, 3);
        brush.Face(coin, Palette.Gold, 4, 0);
        brush.Fill(dent, Palette.Gold.Shade);
        brush.Edge(dent, Palette.Gold.Deep.WithAlpha(150), 3);
        brush.Fill(sun, Palette.Gold.Light);
        brush.Shine("M17 31 Q21 20 31 15.5", 4);
    }

    public static void Gems(Brush brush)
    {
        brush.Shape("M24 11 L56 11 Q59 11 61 13.5 L73 30 Q75 33 72.5 36 L43 69 Q40 72 37 69 L7.5 36 Q5 33 7 30 L19 13.5 Q21 11 24 11 Z", Palette.Pink, 0, 0);
        brush.Fill("M6 33 L24 33 L40 71 Z", Palette.Pink.Face);
        brush.Fill("M24 33 L56 33 L40 71 Z", Brush.Mix(Palette.Pink.Face, Palette.Pink.Light, 0.35f));
        brush.Fill("M56 33 L74 33 L40 71 Z", Palette.Pink.Shade);
        brush.Fill("M22 11 L31 11 L24 33 L6 33 Z", Brush.Mix(Palette.Pink.Face, Palette.Pink.Light, 0.6f));
        brush.Fill("M31 11 L49 11 L56 33 L24 33 Z", Palette.Pink.Light);
        brush.Fill("M49 11 L58 11 L74 33 L56 33 Z", Palette.Pink.Face);
        brush.Shine("M33 17 L43 17", 4);
    }

    public static void Elixir(Brush brush)
    {
        brush.Shape("M40 7 C43 17 65 33 65 50 A25 24 0 0 1 15 50 C15 33 37 17 40 7 Z", Palette.Teal, 4, 6);
        brush.Fill("M24 54 C30 48 36 60 43 55 C50 50 52 55 58 52 C58 62 50 69 40 69 C31 69 24 63 24 54 Z", Palette.Teal.Shade.WithAlpha(150));
        brush.Shine("M24 49 Q25 39 32 31", 5);
    }

    public static void Trophy(Brush brush)
    {
        brush.Cord("M22 17 L13 17 Q9 17 10 23 Q12 37 25 39", Palette.Gold, 6);
        brush.Cord("M58 17 L67 17 Q71 17 70 23 Q68 37 55 39", Palette.Gold, 6);
        brush.Shape("M35 44 L45 44 L47 60 L33 60 Z", Palette.Gold, 0, 0);
        brush.Shape("M24 59 L56 59 Q59 59 59 62 L60 71 Q60 74 57 74 L23 74 Q20 74 20 71 L21 62 Q21 59 24 59 Z", Palette.Wood, 3, 3);
        brush.Shape("M21 7 L59 7 Q62 7 62 10 L60 29 C58 43 50 49 40 49 C30 49 22 43 20 29 L18 10 Q18 7 21 7 Z", Palette.Gold, 4, 6);
        using var star = Forms.Star(40, 27, 5, 12, 5.5f);
        brush.Fill(star, Palette.Ivory.Light);
        brush.Shine("M25 15 L26.5 28", 4);
    }

    public static void Crown(Brush brush)
    {
        brush.Shape("M12 23 L27 38 L37 14 Q40 9 43 14 L53 38 L68 23 Q72 21 71 26 L65 60 L15 60 L9 26 Q8 21 12 23 Z", Palette.Gold, 4, 4);
        brush.Shape("M17 55 L63 55 Q67 55 67 59 L67 65 Q67 69 63 69 L17 69 Q13 69 13 65 L13 59 Q13 55 17 55 Z", Palette.Gold, 3, 4);
        foreach (var (x, y) in new[] { (10f, 21f), (40f, 11f), (70f, 21f) })
        {
            using var ball = Brush.Circle(x, y, 5.5f);
            brush.Shape(ball, Palette.Red, 2, 2);
        }

        brush.Fill("M40 34 L46 43 L40 52 L34 43 Z", Palette.Red.Face);
        brush.Fill("M40 34 L46 43 L34 43 Z", Palette.Red.Light);
    }

    /// <summary>The stone on every tower of a team.</summary>
    public static Action<Brush> Crystal(Tone team) => brush =>
    {
        brush.Shape("M40 4 L65 29 L40 76 L15 29 Z", team, 0, 0);
        brush.Fill("M40 4 L65 29 L40 76 L50 30 Z", team.Shade);
        brush.Fill("M40 4 L50 30 L40 76 L30 30 Z", Brush.Mix(team.Face, team.Light, 0.45f));
        brush.Fill("M40 4 L30 30 L15 29 Z", team.Light);
        brush.Shine("M29 22 L36 14", 4);
    };

    /// <summary>What a fallen tower gives: its crystal in a crown, in the colour of the side that won it.</summary>
    public static Action<Brush> Score(Tone team) => brush =>
    {
        brush.Shape("M40 3 L59 25 L52 58 L28 58 L21 25 Z", team, 0, 0);
        brush.Fill("M40 3 L59 25 L52 58 L40 58 L47 27 Z", team.Shade);
        brush.Fill("M40 3 L47 27 L40 58 L34 27 Z", team.Light);
        brush.Shape("M9 37 Q8 32 12 34 L27 47 Q40 54 53 47 L68 34 Q72 32 71 37 L65 70 Q64 74 60 74 L20 74 Q16 74 15 70 Z", Palette.Gold, 4, 5);
        foreach (var (x, y) in new[] { (9f, 33f), (71f, 33f) })
        {
            using var ball = Brush.Circle(x, y, 5.5f);
            brush.Shape(ball, Palette.Gold, 2, 2);
        }

        using var gem = Brush.Circle(40, 62, 5);
        brush.Shape(gem, team, 1.5f, 1.5f);
    };
}
