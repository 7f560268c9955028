namespace Look;

/// <summary>Gold and gems as they are sold: a heap, a pile and a sack. A few more gems are a larger heap.</summary>
public static class Hoards
{
    public static void GoldHeap(Brush brush) => Coins(brush, [(24, 52, 13), (54, 54, 13), (40, 44, 14)]);

    public static void GoldPile(Brush brush) =>
        Coins(brush, [(15, 58, 12), (65, 58, 12), (27, 46, 12), (53, 46, 12), (40, 30, 12), (32, 60, 13), (50, 60, 13), (40, 47, 13)]);

    public static void GoldSack(Brush brush)
    {
        Sack(brush, Palette.Honey);
        Coins(brush, [(30, 20, 9), (50, 20, 9), (40, 16, 10)]);
        Collar(brush, Palette.Red);
        Coins(brush, [(12, 66, 9), (68, 66, 9), (58, 70, 8)]);
    }

    public static void GemPair(Brush brush) => Gems(brush, [(26, 46, 0.46f), (54, 50, 0.5f)]);

    public static void GemHeap(Brush brush) => Gems(brush, [(24, 52, 0.42f), (56, 52, 0.42f), (40, 42, 0.5f)]);

    public static void GemMound(Brush brush) => Gems(brush, [(40, 32, 0.42f), (20, 54, 0.42f), (60, 54, 0.42f), (40, 54, 0.5f)]);

    public static void GemHill(Brush brush) =>
        Gems(brush, [(40, 26, 0.4f), (27, 42, 0.4f), (53, 42, 0.4f), (18, 58, 0.4f), (62, 58, 0.4f), (40, 58, 0.46f)]);

    public static void GemPile(Brush brush) =>
        Gems(brush, [(16, 56, 0.38f), (64, 56, 0.38f), (28, 42, 0.4f), (52, 42, 0.4f), (40, 26, 0.42f), (30, 62, 0.4f), (50, 62, 0.4f), (40, 48, 0.46f)]);

    public static void GemSack(Brush brush)
    {
        Sack(brush, Palette.Plum);
        Gems(brush, [(29, 20, 0.3f), (51, 20, 0.3f), (40, 15, 0.36f)]);
        Collar(brush, Palette.Gold);
        Gems(brush, [(12, 67, 0.28f), (68, 67, 0.28f), (57, 71, 0.24f)]);
    }

    private static void Sack(Brush brush, Tone cloth)
    {
        brush.Shape("M26 24 Q8 38 9 58 Q10 74 26 74 L54 74 Q70 74 71 58 Q72 38 54 24 Z", cloth, 3, 7);
        brush.Mark("M24 40 Q19 50 20 60 M57 42 Q61 50 60 58", cloth.Shade, 3);
    }

    private static void Collar(Brush brush, Tone cord) =>
        brush.Shape("M23 24 Q40 32 57 24 Q61 25 59 31 Q40 40 21 31 Q19 25 23 24 Z", cord, 2, 3);

    private static void Coins(Brush brush, ReadOnlySpan<(float X, float Y, float Radius)> coins)
    {
        foreach (var (x, y, radius) in coins)
        {
            using var edge = Brush.Circle(x, y + radius * 0.22f, radius);
            using var coin = Brush.Circle(x, y, radius);
            using var dent = Brush.Circle(x, y, radius * 0.62f);
            brush.Shape(edge, Palette.Gold with { Face = Palette.Gold.Shade }, 0, 2);
            brush.Face(coin, Palette.Gold, 2, 0);
            brush.Fill(dent, Palette.Gold.Shade);
            using var star = Forms.Star(x, y, 4, radius * 0.52f, radius * 0.22f);
            brush.Fill(star, Palette.Gold.Light);
        }
    }

    private static void Gems(Brush brush, ReadOnlySpan<(float X, float Y, float Size)> gems)
    {
        foreach (var (x, y, size) in gems)
            brush.Small(Treasure.Gems, x, y, size);
    }
}
