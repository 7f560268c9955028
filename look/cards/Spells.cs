using SkiaSharp;

namespace Look;

/// <summary>Spells have no figure on the board, but a character on their card: a spirit with strong feelings, or its victim.</summary>
public static class Spells
{
    private static readonly SKColor soot = new(0x4A, 0x18, 0x2E);
    private static readonly Tone glass = new(0xFFFFFF, 0xD6EEF6, 0x9CC6DA, 0x4E7C9C);
    private static readonly Tone ice = new(0xE6FBFF, 0x9BDDF6, 0x62B4E4, 0x2C6FA8);

    private static readonly Troop ember = new("ember", (root, _) =>
    {
        var face = root.Move(0, 24, 0).Turn(12).Nod(-20);
        face.Ball(Palette.Gold, 0, 0, 0, 18);
        Fierce(face.Scale(1.9f), Palette.Gold.Face);
    }, Shadow: 0);

    private static readonly Troop rolling = new("pumpkin", (root, _) => Look.Pumpkin.Sculpt(root.Turn(14), -26), Shadow: 20);

    public static readonly Action<Brush> Fireball = brush =>
    {
        // It falls from the upper left, its flames behind.
        brush.Canvas.Save();
        brush.Canvas.RotateDegrees(-32, 40, 44);
        brush.Shape("M45 -2 C46 10 52 15 58 22 C61 17 62 12 60 6 C69 16 72 34 71 48 C70 66 57 77 40 77 C23 77 10 66 9 49 C8 38 16 30 14 15 C22 19 27 24 29 31 C37 23 44 13 45 -2 Z", Palette.Red, 4, 5);
        brush.Fill("M43 18 C46 30 53 33 58 38 C60 36 61 33 61 29 C66 38 66 46 65 51 C63 65 54 72 40 72 C26 72 16 65 15 51 C14 43 20 38 20 30 C26 33 29 38 30 43 C37 37 42 29 43 18 Z", Palette.Orange.Face);
        brush.Canvas.Restore();
        brush.Paste(canvas => Portrait.Stand(canvas, ember, 46, 76, 1.05f, TeamPaint.Red));
    };

    /// <summary>Arrows that have made up their minds.</summary>
    public static readonly Action<Brush> Arrows = brush =>
    {
        Arrow(brush, 60, 30, 0.66f);
        Arrow(brush, 20, 40, 0.66f);
        Arrow(brush, 40, 46, 0.95f);
    };

    /// <summary>Rolls downhill, and knows it.</summary>
    public static readonly Action<Brush> Pumpkin = brush =>
    {
        brush.Mark("M4 26 L18 20 M2 42 L12 38 M8 12 L22 6", Palette.Ivory.Light.WithAlpha(190), 4);
        brush.Paste(canvas => Portrait.Stand(canvas, rolling, 43, 72, 1.5f, TeamPaint.Red));
        foreach (var (x, y, size) in new[] { (10f, 70f, 8f), (20f, 75f, 6f), (68f, 75f, 5f) })
        {
            using var dust = Brush.Circle(x, y, size);
            brush.Shape(dust, Palette.Ivory, 2, 2);
        }
    };

    public static readonly Action<Brush> Thunder = Spirit(root =>
    {
        foreach (var (x, size) in new[] { (-17f, 1f), (12f, 1.3f) })
        {
            var bolt = root.Move(x, -6, -4).Scale(size);
            bolt.Plate(Palette.Gold, 0.1f, new(-2, 4, 0), new(-10, -16, 0), new(-2, -15, 0), new(-8, -34, 0), new(11, -10, 0), new(3, -11, 0), new(9, 4, 0));
        }

        var cloud = root.Nearer(20);
        cloud.Solid(Palette.Slate, new Ball(-20, 0, 0, 11), new Ball(-14, 3, 0, 12));
        cloud.Solid(Palette.Slate, new Ball(20, 0, 0, 11), new Ball(14, 4, 0, 12));
        cloud.Nearer(2).Solid(Palette.Slate, new Ball(-5, 12, -2, 15));
        cloud.Nearer(3).Solid(Palette.Slate, new Ball(9, 10, -2, 12));
        var face = cloud.Move(0, 2, 4).Nearer(8);
        face.Nod(-14).Solid(Palette.Slate, new Ball(0, 0, 0, 20, 15, 15));
        Fierce(face.Nod(-14).Scale(1.7f), Palette.Slate.Face);
    });

    /// <summary>An enemy who came too near.</summary>
    public static readonly Action<Brush> Frost = brush =>
    {
        const string block = "M15 20 L40 12 L66 19 L72 47 L66 72 L41 77 L13 73 L7 46 Z";
        brush.Shape(block, ice, 0, 0);
        brush.Paste(canvas => Portrait.Stand(canvas, Troops.Acornling, 40, 71, 1.4f, TeamPaint.Red, new Pose(Motion.Spawn, 0.4f, 0)));
        brush.Fill(block, ice.Face.WithAlpha(50));
        brush.Fill("M15 20 L40 12 L66 19 L45 26 Z", ice.Light.WithAlpha(170));
        brush.Fill("M45 26 L66 19 L72 47 L66 72 L50 75 L53 48 Z", ice.Shade.WithAlpha(60));
        brush.Shine("M17 33 L14.5 46", 4.5f);
        brush.Shape("M10 22 Q10 13 21 13 Q28 6 40 8 Q52 5 59 12 Q71 13 71 22 Q68 28 63 22 Q58 28 52 21 Q46 18 41 23 Q36 28 32 21 Q26 18 22 24 Q15 29 10 22 Z", Palette.Snow, 2, 3);
    };

    public static readonly Action<Brush> Potion = Spirit(root =>
    {
        root.Solid(glass, new Ball(0, 0, 0, 23, 20, 20));
        root.Solid(glass, new Ball(0, 14, 0, 10, 3, 10), new Ball(0, 27, 0, 8, 2, 8));
        root.Nearer(6).Solid(Palette.Green, new Ball(0, -3, 3, 20, 15, 17));
        Fierce(root.Move(0, -3, 3).Nod(-14).Scale(1.8f), Palette.Green.Face);
        root.Nearer(8).Solid(Palette.Team, new Ball(0, 19, 0, 11, 2, 11));
        root.Nearer(8).Solid(Palette.Wood, new Ball(0, 29, 0, 8, 2, 8), new Ball(0, 36, 0, 9, 3, 9));
    });

    /// <summary>Falls to the lower right; its head has a face.</summary>
    private static void Arrow(Brush brush, float x, float y, float size)
    {
        brush.Canvas.Save();
        brush.Canvas.Translate(x, y);
        brush.Canvas.RotateDegrees(-24);
        brush.Canvas.Scale(size);
        brush.Cord("M0 -34 L0 6", Palette.Wood, 7);
        brush.Shape("M0 -26 L-12 -34 L-12 -50 L0 -41 L12 -50 L12 -34 Z", Palette.Red, 2, 3);
        brush.Shape("M0 33 C-7 22 -19 14 -18 2 Q-16 -9 0 -9 Q16 -9 18 2 C19 14 7 22 0 33 Z", Palette.Steel, 3, 5);
        brush.Mark("M-12 -2 L-4 2 M12 -2 L4 2", Palette.Ink, 3);
        brush.Mark("M-7 5 L-7 7.5 M7 5 L7 7.5", Palette.Ink, 5);
        brush.Mark("M-4 17 Q0 13.5 4 17", Palette.Ink, 3);
        brush.Canvas.Restore();
    }

    /// <summary>Spirits float: near the ground, figures get darker.</summary>
    private static Action<Brush> Spirit(Action<Joint> sculpt) =>
        Portrait.Of(new Troop("spirit", (ground, _) => sculpt(ground.Move(0, 50, 0)), Shadow: 0));

    /// <summary>Eyes under low brows, and a wide mouth with a tooth.</summary>
    private static void Fierce(Joint face, SKColor skin)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            face.On(9.4f, side * 28, 8).Spot(Palette.Ink, 2.3f, 3.4f);
            face.On(9.6f, side * 28 - 4, 14).Spot(SKColors.White, 0.9f, 1);
            face.On(9.7f, side * 27, 27).Tilt(side * 24).Spot(skin, 4, 1.7f);
        }

        face.On(9.4f, 0, -20).Spot(soot, 4, 2.8f);
        face.On(9.6f, 0, -9).Spot(skin, 5, 1.4f);
        face.On(9.6f, 12, -16).Spot(SKColors.White, 0.9f, 1);
    }
}
