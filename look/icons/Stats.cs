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

    public static void Battle(Brush brush) => Duel(null, null)(brush);

    /// <summary>The crossed swords, whose hilts may wear the colours of those who hold them.</summary>
    public static Action<Brush> Duel(Tone? left, Tone? right) => brush =>
    {
        brush.Shape("M10 7 Q6 6 7 10 L10 24 L47 60 L59 48 L24 10 Z", Palette.Steel, 0, 0);
        brush.Fill("M7 7 L10 24 L47 60 L53 54 Z", Palette.Steel.Shade);
        brush.Cord("M59 59 L69 69", right ?? Palette.Wood, 9);
        brush.Cord("M63 43 L43 63", right ?? Palette.Gold, 8);
        brush.Shape("M70 7 Q74 6 73 10 L70 24 L33 60 L21 48 L56 10 Z", Palette.Steel, 0, 0);
        brush.Fill("M73 7 L70 24 L33 60 L27 54 Z", Palette.Steel.Shade);
        brush.Cord("M21 59 L11 69", left ?? Palette.Wood, 9);
        brush.Cord("M17 43 L37 63", left ?? Palette.Gold, 8);
    };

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

    /// <summary>Damage all around.</summary>
    public static void Area(Brush brush)
    {
        using var ring = Brush.Circle(40, 40, 33);
        using var ground = Brush.Circle(40, 40, 25);
        brush.Shape(ring, Palette.Ivory, 3, 4);
        brush.Fill(ground, Palette.Orange.Shade);
        brush.Small(Damage, 40, 40, 0.62f);
    }

    /// <summary>How far something reaches around itself.</summary>
    public static void Radius(Brush brush)
    {
        using var ring = Brush.Circle(40, 40, 33);
        using var ground = Brush.Circle(40, 40, 25);
        brush.Shape(ring, Palette.Ivory, 3, 4);
        brush.Fill(ground, Palette.Sky.Shade);
        brush.Cord("M40 40 L60 40 M53 32 L61 40 L53 48", Palette.Gold, 6);
        using var middle = Brush.Circle(37, 40, 7);
        brush.Shape(middle, Palette.Gold, 2, 2);
    }

    public static void Heal(Brush brush)
    {
        Heart(brush);
        brush.Cord("M58 44 L58 72 M44 58 L72 58", Palette.Green, 11);
    }

    public static void Freeze(Brush brush)
    {
        brush.Cord("M40 8 L40 72 M12.3 24 L67.7 56 M12.3 56 L67.7 24", Palette.Sky, 7);
        brush.Cord("M30 12 L40 22 L50 12 M30 68 L40 58 L50 68 M13 36 L25 32 L22 19 M67 44 L55 48 L58 61 M13 44 L25 48 L22 61 M67 36 L55 32 L58 19", Palette.Ivory, 5);
    }

    public static void Stun(Brush brush)
    {
        brush.Cord("M14 50 Q14 38 40 38 Q66 38 66 50 Q66 62 40 62 Q14 62 14 50", Palette.Ivory, 5);
        foreach (var (x, y, size) in new[] { (40f, 22f, 17f), (16f, 52f, 12f), (62f, 57f, 13f) })
        {
            using var star = Forms.Star(x, y, 5, size, size * 0.5f);
            brush.Shape(star, Palette.Gold, 2, 3);
        }
    }

    public static void Slow(Brush brush)
    {
        brush.Shape("M6 62 Q6 54 16 56 L54 56 Q60 54 60 40 L60 30 Q60 24 66 24 Q74 24 74 32 L74 50 Q74 70 56 70 L14 70 Q6 70 6 62 Z", Palette.Honey, 3, 4);
        brush.Cord("M63 26 L58 13 M71 26 L75 13", Palette.Honey, 4);
        using var shell = Brush.Circle(32, 38, 24);
        brush.Shape(shell, Palette.Violet, 4, 5);
        brush.Mark("M32 38 Q36 30 42 36 Q46 46 34 50 Q20 50 20 36 Q22 22 36 22", Palette.Violet.Deep, 4);
    }

    /// <summary>How many come at once.</summary>
    public static void Count(Brush brush)
    {
        foreach (var (x, y, tone) in new[] { (20f, 30f, Palette.Orange), (60f, 30f, Palette.Green), (40f, 44f, Palette.Sky) })
        {
            brush.Shape(FormattableString.Invariant($"M{x - 16} {y + 24} Q{x - 16} {y + 6} {x} {y + 6} Q{x + 16} {y + 6} {x + 16} {y + 24} Q{x + 16} {y + 28} {x + 12} {y + 28} L{x - 12} {y + 28} Q{x - 16} {y + 28} {x - 16} {y + 24} Z"), tone, 2, 3);
            using var head = Brush.Circle(x, y, 11);
            brush.Shape(head, Palette.Skin, 2, 3);
        }
    }

    public static void Tower(Brush brush)
    {
        brush.Shape("M20 34 L60 34 L64 72 L16 72 Z", Palette.Stone, 0, 5);
        brush.Shape("M12 10 L23 10 L23 18 L34 18 L34 10 L46 10 L46 18 L57 18 L57 10 L68 10 L68 30 Q68 38 60 38 L20 38 Q12 38 12 30 Z", Palette.Stone, 3, 5);
        brush.Fill("M33 72 L33 57 Q33 49 40 49 Q47 49 47 57 L47 72 Z", Palette.DarkWood.Deep);
    }

    public static void Wait(Brush brush)
    {
        brush.Shape("M20 14 L60 14 Q60 32 46 40 Q60 48 60 66 L20 66 Q20 48 34 40 Q20 32 20 14 Z", Palette.Sky with { Face = Palette.Sky.Light }, 0, 0);
        brush.Fill("M26 26 L54 26 Q50 34 40 39 Q30 34 26 26 Z M40 46 Q54 54 54 64 L26 64 Q26 54 40 46 Z", Palette.Gold.Face);
        brush.Shape("M16 6 L64 6 Q68 6 68 10 L68 13 Q68 17 64 17 L16 17 Q12 17 12 13 L12 10 Q12 6 16 6 Z", Palette.Wood, 3, 3);
        brush.Shape("M16 63 L64 63 Q68 63 68 67 L68 70 Q68 74 64 74 L16 74 Q12 74 12 70 L12 67 Q12 63 16 63 Z", Palette.Wood, 3, 3);
    }

    public static void Chance(Brush brush)
    {
        brush.Shape("M40 5 L71 20 Q74 22 74 25 L72 56 Q72 59 69 61 L43 75 Q40 76 37 75 L11 61 Q8 59 8 56 L6 25 Q6 22 9 20 Z", Palette.Ivory, 0, 0);
        brush.Fill("M6 24 L40 40 L40 76 L11 61 Q8 59 8 56 Z", Palette.Ivory.Shade);
        brush.Fill("M74 24 L40 40 L40 76 L69 61 Q72 59 72 56 Z", Palette.Ivory.Deep.WithAlpha(150));
        foreach (var (x, y) in new[] { (40f, 22f), (17f, 38f), (30f, 60f), (57f, 50f) })
        {
            using var dot = Brush.Circle(x, y, 5);
            brush.Fill(dot, Palette.Red.Face);
        }
    }
}
