namespace Look;

/// <summary>Simple pictures for cards that have no figure of their own yet.</summary>
public static class Symbols
{
    public static void Helmet(Brush brush)
    {
        brush.Shape("M40 16 Q44 3 62 5 Q54 10 55 18 Q50 22 42 20 Z", Palette.Red, 2, 3);
        brush.Shape("M40 14 C60 14 68 28 68 46 L66 66 Q65 71 60 70 L47 67 L47 46 L33 46 L33 67 L20 70 Q15 71 14 66 L12 46 C12 28 20 14 40 14 Z", Palette.Steel, 4, 5);
        brush.Fill("M33 48 L47 48 L47 66 L40 68 L33 66 Z", Palette.Ink);
        brush.Shape("M13 38 L67 38 Q71 38 71 42 L71 46 Q71 50 67 50 L13 50 Q9 50 9 46 L9 42 Q9 38 13 38 Z", Palette.Gold, 3, 3);
        brush.Shape("M36 26 L44 26 L43 60 L40 63 L37 60 Z", Palette.Gold, 2, 2);
    }

    public static void Bomb(Brush brush)
    {
        brush.Cord("M50 22 Q56 10 66 15", Palette.Wood, 5);
        brush.Shape("M44 16 L57 23 L51 34 L38 27 Z", Palette.Slate, 3, 2);
        using var ball = Brush.Circle(36, 47, 26);
        brush.Shape(ball, Palette.Night, 5, 6);
        brush.Shine("M19 44 Q21 33 30 29", 5);
        using var spark = Forms.Star(68, 15, 8, 12, 6);
        brush.Shape(spark, Palette.Gold, 2, 0);
    }

    public static void Hammer(Brush brush)
    {
        brush.Cord("M44 36 L16 68", Palette.Wood, 11);
        brush.Shape("M30 13 L45 6 Q48 5 50 7 L72 29 Q74 31 73 34 L66 49 Q64 52 61 49 L30 18 Q28 15 30 13 Z", Palette.Steel, 4, 6);
        brush.Shape("M36 8 L43 5 L74 36 L71 43 Q69 47 66 44 L35 13 Q33 10 36 8 Z", Palette.Slate, 2, 2);
    }

    public static void Wing(Brush brush)
    {
        brush.Shape("M12 20 Q10 10 20 12 Q58 14 72 22 Q74 30 64 33 Q70 37 63 43 Q56 47 50 46 Q54 52 46 56 Q40 59 35 57 Q37 63 29 66 Q12 56 12 20 Z", Palette.Ivory, 4, 5);
        brush.Mark("M28 30 Q48 34 64 33 M25 41 Q38 46 50 46 M24 50 Q30 55 35 57", Palette.Ivory.Deep, 3);
        using var joint = Brush.Circle(19, 21, 8);
        brush.Shape(joint, Palette.Gold, 2, 2);
    }

    public static void Mushroom(Brush brush)
    {
        brush.Shape("M28 42 L52 42 Q50 54 57 66 Q58 73 50 73 L30 73 Q22 73 23 66 Q30 54 28 42 Z", Palette.Ivory, 0, 5);
        brush.Shape("M40 8 C62 8 74 24 74 38 Q74 46 64 46 L16 46 Q6 46 6 38 C6 24 18 8 40 8 Z", Palette.Red, 4, 6);
        foreach (var (x, y, size) in new[] { (26f, 26f, 7f), (48f, 20f, 6f), (58f, 35f, 5f), (39f, 37f, 4.5f) })
        {
            using var dot = Brush.Circle(x, y, size);
            brush.Fill(dot, Palette.Ivory.Light);
        }

        brush.Mark("M34 55 L34 59 M46 55 L46 59", Palette.Ink, 4.5f);
    }

    public static void Drum(Brush brush)
    {
        brush.Shape("M12 30 L68 30 L64 64 Q62 72 40 72 Q18 72 16 64 Z", Palette.Red, 0, 6);
        brush.Mark("M15 34 L27 67 L40 36 L53 67 L65 34", Palette.Gold.Light, 4);
        brush.Shape("M40 18 C60 18 71 23 71 29 C71 36 60 41 40 41 C20 41 9 36 9 29 C9 23 20 18 40 18 Z", Palette.Gold, 0, 4);
        brush.Fill("M40 21 C56 21 65 25 65 29 C65 33 56 36 40 36 C24 36 15 33 15 29 C15 25 24 21 40 21 Z", Palette.Ivory.Light);
        brush.Cord("M42 28 L66 8 M34 28 L16 7", Palette.Wood, 6);
    }

    public static void Barrel(Brush brush)
    {
        brush.Shape("M22 10 L58 10 Q70 24 70 41 Q70 58 58 73 L22 73 Q10 58 10 41 Q10 24 22 10 Z", Palette.Wood, 3, 6);
        brush.Mark("M32 13 Q26 41 32 70 M48 13 Q54 41 48 70", Palette.Wood.Deep, 2.5f);
        brush.Shape("M16 19 L64 19 L67 29 L13 29 Z", Palette.Steel, 2, 3);
        brush.Shape("M13 53 L67 53 L64 63 L16 63 Z", Palette.Steel, 2, 3);
        using var mark = Brush.Circle(40, 41, 7);
        brush.Fill(mark, Palette.Red.Face);
    }
}
