namespace Look;

/// <summary>The sign of the game: a crystal in a crown, before swords and cards.</summary>
public static class Logo
{
    public static void Draw(Brush brush)
    {
        brush.Shape("M6 22 L24 12 Q27 10 29 13 L45 44 Q47 48 43 50 L27 59 Q23 61 21 57 L4 27 Q2 24 6 22 Z", Palette.Sky, 3, 4);
        brush.Shape("M74 22 L56 12 Q53 10 51 13 L35 44 Q33 48 37 50 L53 59 Q57 61 59 57 L76 27 Q78 24 74 22 Z", Palette.Red, 3, 4);
        brush.Fill("M14 26 L22 22 L27 31 L18 35 Z", Palette.Sky.Light);
        brush.Fill("M66 26 L58 22 L53 31 L62 35 Z", Palette.Red.Light);
        brush.Small(Treasure.Score(Palette.Violet), 40, 41, 0.86f);
    }
}
