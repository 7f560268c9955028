using SkiaSharp;

namespace Look;

/// <summary>Whole pictures behind or between the parts of a screen.</summary>
public static class Backdrops
{
    private static readonly SKRect view = SKRect.Create(720, 1280);

    private static readonly Troop mason = new("mason", new Person
    {
        Hair = Palette.Hair,
        Style = Style.Slash,
        Head = Gears.StrawHat,
        Right = Gears.Mallet,
    }.Sculpt, Shadow: 13);

    /// <summary>Everybody has come to the tower. The lowest 150 units are a board for the bar.</summary>
    public static void Loading(SKCanvas canvas)
    {
        Grounds.Morning(canvas, view, horizon: 640);
        Grounds.Cloud(canvas, 112, 196, 1.1f);
        Grounds.Cloud(canvas, 640, 128, 1.2f);
        foreach (var (tree, x, y, scale) in new[] { (1, 170f, 566f, 1.6f), (0, 552f, 570f, 1.6f), (0, 66f, 610f, 2.2f), (1, 656f, 616f, 2.3f) })
            Plant(canvas, ground => Props.Tree(ground, Theme.Meadow.Leaves, tree), x, y, scale);
        Portrait.Stand(canvas, Towers.Central, 360, 690, 3.3f, TeamPaint.Blue);

        // The moths fly so high that their shadows fall elsewhere.
        Figure(Troops.Lampmoth with { Shadow = 0 }, 610, 350, 2.5f, facing: 0, Motion.Walk, 0.3f, red: true);
        Figure(Troops.Mothling with { Shadow = 0 }, 104, 440, 2.4f, facing: 45, Motion.Walk, 0.1f);
        Figure(Troops.Mothling with { Shadow = 0 }, 186, 396, 2.1f, facing: 45, Motion.Walk, 0.4f);
        Figure(Troops.Stargazer, 118, 800, 3.2f, facing: 45, Motion.Attack, 0.2f);
        Figure(Troops.Ovenback, 596, 812, 3.1f, facing: 0, Motion.Spawn, 0.4f, red: true);
        Figure(Troops.Kettlewalker, 350, 842, 2.7f, facing: 45);
        Figure(Troops.Gooseknight, 186, 996, 3.3f, facing: 45, Motion.Walk, 0.25f);
        Figure(Troops.Ranger, 634, 1004, 3.4f, facing: 0, Motion.Attack, 0.2f, red: true);
        Figure(Troops.Squire, 424, 1030, 3.9f, facing: 45, Motion.Attack, 0.2f);
        Figure(Troops.Acornling, 70, 1082, 2.9f, facing: 45, Motion.Walk, 0.2f);
        Figure(Troops.Peashooter, 292, 1104, 3, facing: 0, Motion.Spawn, 0.4f);
        Figure(Troops.Acornling, 560, 1102, 2.9f, facing: 0, Motion.Walk, 0.6f, red: true);

        using var board = Brush.Box(new SKRect(-30, 1130, 750, 1320), 4);
        new Brush(canvas).SoftShadow(board, drop: -5, blur: 6);
        Grounds.Planks(canvas, board, plank: 75, light: 4, shade: 0);

        void Figure(Troop troop, float x, float y, float scale, float facing, Motion motion = Motion.Idle, float phase = 0, bool red = false) =>
            Portrait.Stand(canvas, troop, x, y, scale, red ? TeamPaint.Red : TeamPaint.Blue, new Pose(motion, phase, facing));
    }

    /// <summary>Slow beams in a player's colour, around (360, 620).</summary>
    public static void Beams(SKCanvas canvas, Tone tone)
    {
        using var paint = new SKPaint();
        paint.Shader = SKShader.CreateRadialGradient(new SKPoint(360, 620), 780, [tone.Face, tone.Shade, tone.Deep], SKShaderTileMode.Clamp);
        canvas.DrawRect(view, paint);
        Grounds.Rays(canvas, 360, 620, 900, tone.Light.WithAlpha(110));
    }

    /// <summary>A round window of 400 × 400: somebody with a lantern looks behind every bush.</summary>
    public static void Search(SKCanvas canvas)
    {
        using var rim = Brush.Circle(200, 200, 196);
        using var disc = Brush.Circle(200, 197, 174);
        new Brush(canvas).SoftShadow(rim, drop: 10, blur: 8);
        new Brush(canvas, line: 4).Shape(rim, Palette.Wood, 5, 8);
        new Brush(canvas).Shape(disc, Palette.Paper, 0, 0);
        canvas.Save();
        canvas.ClipPath(disc, antialias: true);
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateRadialGradient(
            new SKPoint(200, 257), 170, [new SKColor(0xFFFFF0B0), new SKColor(0xFF8FB77A), new SKColor(0xFF2C5A70)], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, 400, 400, paint);
        foreach (var (x, y, kind) in new[] { (68f, 277f, 0), (334f, 271f, 1), (210f, 373f, 2) })
            Plant(canvas, ground => Props.Bush(ground, Theme.Meadow.DarkLeaves, kind), x, y, 2.4f);
        Portrait.Stand(canvas, Troops.Lampmoth, 200, 297, 3.2f, TeamPaint.Blue);
        canvas.Restore();
    }

    /// <summary>Two of a kind, shield against shield, on a burst of 600 × 600.</summary>
    public static void Duel(SKCanvas canvas, SKColor own, SKColor other)
    {
        using var burst = Forms.Star(300, 300, 14, 290, 214, 0.1f);
        using var core = Forms.Star(300, 300, 14, 232, 170, 0.1f);
        var brush = new Brush(canvas, line: 5);
        brush.Shape(burst, Palette.Orange, 6, 10);
        brush.Fill(core, Palette.Gold.Light);
        Facing(canvas, 300, mirrored => Portrait.Stand(canvas, Troops.Squire, 202, 384, 4.2f, mirrored ? other : own, new Pose(Motion.Attack, 0.2f, 45)));
    }

    /// <summary>A postcard for whoever lost, 552 × 240: the tower is already being mended.</summary>
    public static void Mending(SKCanvas canvas, SKColor own) => Postcard(canvas, () =>
    {
        Portrait.Stand(canvas, Towers.CentralRuin, 276, 170, 1.8f, own);
        Portrait.Stand(canvas, Troops.Ovenback, 92, 200, 1.7f, own, new Pose(Motion.Spawn, 0.4f, 0));
        Portrait.Stand(canvas, mason, 436, 204, 2, own, new Pose(Motion.Attack, 0.2f, 0));
        Portrait.Stand(canvas, Troops.Acornling, 178, 210, 1.6f, own, new Pose(Motion.Walk, 0.2f, 45));
    });

    /// <summary>A postcard for a draw, 552 × 240: both sides cheer.</summary>
    public static void Friendship(SKCanvas canvas, SKColor own, SKColor other) => Postcard(canvas, () => Facing(canvas, 276, mirrored =>
    {
        Portrait.Stand(canvas, Troops.Acornling, 106, 194, 1.8f, mirrored ? other : own, new Pose(Motion.Spawn, 0.4f, 45));
        Portrait.Stand(canvas, Troops.Squire, 218, 204, 2.3f, mirrored ? other : own, new Pose(Motion.Spawn, 0.4f, 45));
    }));

    private static void Postcard(SKCanvas canvas, Action draw)
    {
        var card = SKRect.Create(552, 240);
        Panels.Paper(canvas, card);
        var picture = SKRect.Inflate(card, -14, -14);
        canvas.Save();
        canvas.ClipRoundRect(new SKRoundRect(picture, 14), antialias: true);
        Grounds.Morning(canvas, picture, horizon: picture.Top + 130);
        draw();
        canvas.Restore();
    }

    /// <summary>Draws something and its mirror image.</summary>
    private static void Facing(SKCanvas canvas, float middle, Action<bool> draw)
    {
        draw(false);
        canvas.Save();
        canvas.Scale(-1, 1, middle, 0);
        draw(true);
        canvas.Restore();
    }

    private static void Plant(SKCanvas canvas, Action<Joint> plant, float x, float y, float scale) =>
        Portrait.Stand(canvas, new Troop("plant", (ground, _) => plant(ground), Shadow: 19), x, y, scale, TeamPaint.Blue);
}
