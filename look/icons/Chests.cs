using static System.FormattableString;

namespace Look;

/// <summary>A chest in parts that lie on one field, so that its lid can open. The open lid lies behind the base, with what glitters inside.</summary>
public sealed record Chest(Action<Brush> Base, Action<Brush> Lid, Action<Brush> OpenLid)
{
    public Action<Brush> Closed => Base + Lid;

    public Action<Brush> Open => OpenLid + Base;
}

/// <summary>All of one build; the dearer, the more metal and the fancier the lock.</summary>
public static class Chests
{
    public static readonly Chest First = Build(Palette.Green, Palette.Wood, isDomed: false, brush =>
    {
        brush.Shape("M36 30 Q28 20 20 25 Q18 33 36 34 Z", Palette.Gold, 2, 2);
        brush.Shape("M44 30 Q52 20 60 25 Q62 33 44 34 Z", Palette.Gold, 2, 2);
        using var knot = Brush.Circle(40, 35, 7);
        brush.Shape(knot, Palette.Gold, 2, 3);
    });

    public static readonly Chest Wood = Build(Palette.Wood, Palette.Slate, isDomed: false, brush => Plate(brush, Palette.Slate));

    public static readonly Chest Silver = Build(Palette.Blue, Palette.Steel, isDomed: true, brush => Plate(brush, Palette.Steel));

    public static readonly Chest Gold = Build(Palette.Red, Palette.Gold, isDomed: true, brush =>
    {
        brush.Shape("M28 27 L34 32 L40 23 L46 32 L52 27 L50 48 Q49 56 40 59 Q31 56 30 48 Z", Palette.Gold, 3, 4);
        Keyhole(brush, 40, 43);
    }, Knobs);

    public static readonly Chest Magical = Build(Palette.Violet, Palette.Gold, isDomed: true, brush =>
    {
        using var star = Forms.Star(40, 40, 5, 20, 11);
        using var gem = Brush.Circle(40, 41, 6.5f);
        brush.Shape(star, Palette.Gold, 3, 3);
        brush.Shape(gem, Palette.Teal, 2, 2);
    }, Horns);

    /// <summary>For crowns won in many battles.</summary>
    public static readonly Chest Crown = Build(Palette.Teal, Palette.Gold, isDomed: true, brush =>
    {
        brush.Shape("M24 28 L32 36 L40 22 L48 36 L56 28 L53 52 L27 52 Z", Palette.Gold, 3, 4);
        using var gem = Brush.Circle(40, 44, 4.5f);
        brush.Shape(gem, Palette.Red, 2, 2);
    }, Knobs);

    public static readonly IReadOnlyList<Chest> All = [First, Wood, Silver, Gold, Magical, Crown];

    /// <summary>Stands for a chest that wasn't won: open, colourless, and with nothing in it.</summary>
    public static void Empty(Brush brush)
    {
        Inside(brush, Palette.Grey, Palette.Silver);
        brush.Fill("M15 41 L14 29 L66 29 L65 41 Z", Palette.Ink.WithAlpha(150));
        Base(brush, Palette.Grey, Palette.Silver);
    }

    private static Chest Build(Tone wood, Tone metal, bool isDomed, Action<Brush> @lock, Action<Brush>? behind = null) => new(
        brush => Base(brush, wood, metal),
        brush =>
        {
            behind?.Invoke(brush);
            if (isDomed)
                Dome(brush, wood, metal);
            else
                Flat(brush, wood, metal);
            brush.Shape("M8 34 L72 34 Q75 34 75 37 L75 42 Q75 45 72 45 L8 45 Q5 45 5 42 L5 37 Q5 34 8 34 Z", metal, 3, 3);
            @lock(brush);
        },
        brush => OpenLid(brush, wood, metal));

    private static void Flat(Brush brush, Tone wood, Tone metal)
    {
        brush.Shape("M7 40 L7 25 Q7 17 15 17 L65 17 Q73 17 73 25 L73 40 Z", wood, 4, 0);
        brush.Mark("M24 27 L56 27", wood.Shade, 2.5f);
        brush.Shape("M7 40 L7 25 Q7 17 15 17 L20 17 L20 40 Z", metal, 3, 0);
        brush.Shape("M73 40 L73 25 Q73 17 65 17 L60 17 L60 40 Z", metal, 3, 0);
    }

    private static void Dome(Brush brush, Tone wood, Tone metal)
    {
        brush.Shape("M7 40 L7 30 Q8 10 27 9 L53 9 Q72 10 73 30 L73 40 Z", wood, 4, 0);
        brush.Mark("M24 22 L56 22", wood.Shade, 2.5f);
        brush.Shape("M14 40 L14 29 Q15 12 27 9 Q20 9 15 12 Q7 17 7 30 L7 40 Z", metal, 3, 0);
        brush.Shape("M66 40 L66 29 Q65 12 53 9 Q60 9 65 12 Q73 17 73 30 L73 40 Z", metal, 3, 0);
    }

    private static void Knobs(Brush brush)
    {
        foreach (var (x, y) in new[] { (21f, 12f), (40f, 10f), (59f, 12f) })
        {
            using var knob = Brush.Circle(x, y, 5);
            brush.Shape(knob, Palette.Gold, 2, 2);
        }
    }

    private static void Horns(Brush brush)
    {
        brush.Shape("M8 34 Q-1 16 6 3 Q8 1 10 3 Q13 12 24 14 Z", Palette.Gold, 3, 0);
        brush.Shape("M72 34 Q81 16 74 3 Q72 1 70 3 Q67 12 56 14 Z", Palette.Gold, 3, 0);
    }

    private static void OpenLid(Brush brush, Tone wood, Tone metal)
    {
        Inside(brush, wood, metal);
        brush.Fill("M15 38 L14 28 L66 28 L65 38 Z", Palette.Gold.Shade.WithAlpha(130));

        foreach (var (x, y, radius) in new[] { (22f, 36f, 9f), (58f, 36f, 9f), (33f, 31f, 10f), (48f, 32f, 10f), (40f, 38f, 10f) })
        {
            using var coin = Brush.Circle(x, y, radius);
            using var dent = Brush.Circle(x, y, radius * 0.55f);
            brush.Shape(coin, Palette.Gold, 2.5f, 2);
            brush.Fill(dent, Palette.Gold.Shade);
        }
    }

    /// <summary>The lid when it stands upright.</summary>
    private static void Inside(Brush brush, Tone wood, Tone metal)
    {
        brush.Shape("M9 38 L6 15 Q6 5 18 5 L62 5 Q74 5 74 15 L71 38 Z", metal, 4, 0);
        brush.Fill("M15 38 L13 17 Q13 12 20 12 L60 12 Q67 12 67 17 L65 38 Z", wood.Deep);
    }

    private static void Base(Brush brush, Tone wood, Tone metal)
    {
        brush.Shape("M8 42 L72 42 L69 70 Q68.5 74 65 74 L15 74 Q11.5 74 11 70 Z", wood, 0, 6);
        brush.Mark("M21 58 L59 58", wood.Shade, 2.5f);
        brush.Shape("M8 42 L18 42 L20 74 L15 74 Q11.5 74 11 70 Z", metal, 0, 3);
        brush.Shape("M72 42 L62 42 L60 74 L65 74 Q68.5 74 69 70 Z", metal, 0, 3);
        brush.Shape("M8 40 L72 40 Q75 40 75 43 L75 46 Q75 49 72 49 L8 49 Q5 49 5 46 L5 43 Q5 40 8 40 Z", metal, 3, 2);
    }

    private static void Plate(Brush brush, Tone metal)
    {
        brush.Shape("M34 31 L46 31 Q49 31 49 34 L49 48 Q49 55 40 57 Q31 55 31 48 L31 34 Q31 31 34 31 Z", metal, 3, 3);
        Keyhole(brush, 40, 42);
    }

    private static void Keyhole(Brush brush, float x, float y)
    {
        using var hole = Brush.Circle(x, y, 3.6f);
        brush.Fill(hole, Palette.Ink);
        brush.Mark(Invariant($"M{x} {y} L{x} {y + 7}"), Palette.Ink, 3.4f);
    }
}
