namespace Look;

/// <summary>What a card can do.</summary>
public static class Stats
{
    public static void Sword(Brush brush)
    {
        brush.Shape("M70 7 Q74 6 73 10 L70 26 L36 58 L22 44 L54 10 Z", Palette.Steel, 0, 0);
        brush.Fill("M73 7 L70 26 L36 58 L29 51 Z", Palette.Steel.Shade);
        brush.Mark("M33 44 L58 19", Palette.White, 3);
        brush.Cord("M21 59 L11 69", Palette.Wood, 10);
        brush.Cord("M16 41 L39 64", Palette.Gold, 9);
    }

    public static void Battle(Brush brush)
    {
        brush.Shape("M10 7 Q6 6 7 10 L10 24 L47 60 L59 48 L24 10 Z", Palette.Steel, 0, 0);
        brush.Fill("M7 7 L10 24 L47 60 L53 54 Z", Palette.Steel.Shade);
        brush.Cord("M59 59 L69 69", Palette.Wood, 9);
        brush.Cord("M63 43 L43 63", Palette.Gold, 8);
        brush.Shape("M70 7 Q74 6 73 10 L70 24 L33 60 L21 48 L56 10 Z", Palette.Steel, 0, 0);
        brush.Fill("M73 7 L70 24 L33 60 L27 54 Z", Palette.Steel.Shade);
        brush.Cord("M21 59 L11 69", Palette.Wood, 9);
        brush.Cord("M17 43 L37 63", Palette.Gold, 8);
    }

    public static void Heart(Brush brush)
    {
        brush.Shape("M40 71 C14 53 6 41 6 28 C6 15 15 9 24 9 C32 9 37 13 40 19 C43 13 48 9 56 9 C65 9 74 15 74 28 C74 41 66 53 40 71 Z", Palette.Red, 4, 6);
        brush.Shine("M15 30 Q15 20 24 18", 5);
    }

    public static void Shield(Brush brush)
    {
        brush.Shape("M40 6 Q52 14 69 14 Q72 14 72 18 L72 36 Q71 59 43 73 Q40 75 37 73 Q9 59 8 36 L8 18 Q8 14 11 14 Q28 14 40 6 Z", Palette.Steel, 4, 5);
        brush.Fill("M40 15 Q51 21 64 22 L64 36 Q63 54 40 65 Z", Palette.Blue.Shade);
        brush.Fill("M40 15 Q29 21 16 22 L16 36 Q17 54 40 65 Z", Palette.Sky.Face);
    }

    public static void Target(Brush brush)
    {
        using var outer = Brush.Circle(38, 42, 31);
        using var ring = Brush.Circle(38, 42, 21);
        using var middle = Brush.Circle(38, 42, 11);
        brush.Shape(outer, Palette.Red, 4, 5);
        brush.Fill(ring, Palette.Ivory.Light);
        brush.Fill(middle, Palette.Red.Face);
        brush.Cord("M39 41 L62 18", Palette.Wood, 5);
        brush.Shape("M58 22 L59 11 L67 4 L69 12 L77 14 L70 22 Z", Palette.Gold, 2, 2);
    }

    public static void Speed(Brush brush)
    {
        brush.Cord("M10 26 L22 26 M8 39 L18 39 M10 52 L18 52", Palette.Sky, 6);
        brush.Shape("M30 10 L54 10 Q57 10 57 13 L55 38 Q57 44 66 46 Q74 49 74 58 L74 62 L28 62 L28 13 Q28 10 30 10 Z", Palette.Orange, 4, 4);
        brush.Shape("M28 60 L73 60 Q76 60 76 63 L76 66 Q76 70 72 70 L30 70 Q26 70 26 66 L26 62 Q26 60 28 60 Z", Palette.Wood, 2, 3);
        brush.Shape("M28 9 L56 9 Q60 9 60 13 L60 17 Q60 21 56 21 L28 21 Q24 21 24 17 L24 13 Q24 9 28 9 Z", Palette.Ivory, 2, 3);
    }

    public static void Range(Brush brush)
    {
        brush.Mark("M27 8 L27 72", Palette.Ivory.Light, 3);
        brush.Cord("M24 8 Q58 14 58 40 Q58 66 24 72", Palette.Wood, 8);
        brush.Cord("M10 40 L62 40", Palette.Ivory, 5);
        brush.Shape("M59 29 L76 38 Q78 40 76 42 L59 51 Q62 40 59 29 Z", Palette.Steel, 3, 3);
        brush.Shape("M5 31 L15 31 L21 40 L15 49 L5 49 L10 40 Z", Palette.Red, 2, 2);
    }

    public static void Damage(Brush brush)
    {
        using var burst = Forms.Star(40, 40, 9, 36, 23, 0.15f);
        using var core = Forms.Star(40, 40, 9, 23, 14, 0.15f);
        brush.Shape(burst, Palette.Red, 3, 4);
        brush.Fill(core, Palette.Gold.Face);
        using var heart = Brush.Circle(40, 40, 9);
        brush.Fill(heart, Palette.Gold.Light);
    }
}
