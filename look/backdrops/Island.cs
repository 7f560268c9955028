using SkiaSharp;
using static System.FormattableString;

namespace Look;

/// <summary>A figure at its place on the island.</summary>
public sealed record Inhabitant(Troop Troop, float X, float Y, float Scale, SKColor Team, float Facing = 0);

/// <summary>An arena as a toy: a slab of its land with the river, the towers of both sides and some of their troops.</summary>
public static class Island
{
    private static readonly Tone earth = new(0xE6AE72, 0xBE7D48, 0x935737, 0x5E352A);

    private static readonly Inhabitant gooseknight = new(Troops.Gooseknight, 266, 172, 0.9f, TeamPaint.Red, Facing: 45);
    private static readonly Inhabitant squire = new(Troops.Squire, 452, 206, 0.9f, TeamPaint.Red);
    private static readonly Inhabitant ranger = new(Troops.Ranger, 190, 236, 0.95f, TeamPaint.Blue, Facing: 135);
    private static readonly Inhabitant lampmoth = new(Troops.Lampmoth, 392, 264, 0.95f, TeamPaint.Blue, Facing: 135);
    private static readonly Inhabitant stargazer = new(Troops.Stargazer, 236, 360, 1.05f, TeamPaint.Blue, Facing: 45);
    private static readonly Inhabitant acornling = new(Troops.Acornling, 404, 362, 1.05f, TeamPaint.Blue);
    private static readonly Inhabitant friend = new(Troops.Acornling, 430, 352, 1.05f, TeamPaint.Blue, Facing: 45);

    /// <summary>The figures that live there, for code that lets them move. The farthest come first.</summary>
    public static IReadOnlyList<Inhabitant> Inhabitants { get; } =
        [gooseknight, squire, ranger with { X = 236, Y = 262 }, lampmoth, friend, stargazer, acornling];

    /// <summary>Draws on a field of 640 × 520.</summary>
    /// <param name="isInhabited">Otherwise only the shadows of its inhabitants are there.</param>
    public static void Draw(SKCanvas canvas, Theme theme, bool isInhabited = true)
    {
        var brush = new Brush(canvas, line: 4);
        Grounds.Cloud(canvas, 66, 130, 1);
        Grounds.Cloud(canvas, 584, 96, 0.8f);

        var grass = new Tone(Brush.Mix(theme.Grass, SKColors.White, 0.45f), theme.Grass, theme.Wild, theme.DarkLeaves.Shade);
        Slab(brush, grass);
        River(brush, theme);
        var path = theme.Path;
        brush.Fill("M176 96 L208 96 L200 178 L166 178 Z M160 240 L196 240 L188 346 L138 346 Z", path);
        brush.Fill("M432 96 L464 96 L474 178 L440 178 Z M444 240 L480 240 L502 346 L452 346 Z", path);
        Bridge(brush, 183, -10);
        Bridge(brush, 457, 10);

        Stand(theme.Tree, 118, 132, 0.7f);
        Stand(theme.Tree, 524, 132, 0.72f);
        Place(Towers.Central, 320, 140, 0.86f, TeamPaint.Red);
        Place(Towers.Side, 192, 152, 0.74f, TeamPaint.Red);
        Place(Towers.Side, 448, 152, 0.74f, TeamPaint.Red);
        Settle(gooseknight);
        Settle(squire);

        Stand(theme.Tree, 96, 276, 0.92f);
        Stand(theme.Tree, 546, 276, 0.92f);
        Settle(ranger);
        Place(Towers.Side, 164, 330, 1, TeamPaint.Blue);
        Place(Towers.Side, 476, 330, 1, TeamPaint.Blue);
        Stand(theme.Tree, 66, 334, 1.05f);
        Stand(theme.Tree, 576, 334, 1.05f);
        Settle(lampmoth);
        Place(Towers.Central, 320, 348, 1.14f, TeamPaint.Blue);
        Settle(stargazer);
        Settle(acornling);
        Settle(friend);

        if (!isInhabited)
        {
            foreach (var one in Inhabitants)
                Shadow.Draw(canvas, new(one.X, one.Y), one.Troop.Shadow * one.Scale);
        }

        Grounds.Cloud(canvas, 562, 444, 1.05f);
        Grounds.Cloud(canvas, 72, 458, 0.85f);

        void Place(Troop tower, float x, float y, float scale, SKColor team)
        {
            Portrait.Stand(canvas, tower, x, y, scale, team);
            if (tower.Crew != null)
                Portrait.Stand(canvas, tower.Crew, x, y, scale, team);
        }

        void Settle(Inhabitant one)
        {
            if (isInhabited)
                Portrait.Stand(canvas, one.Troop, one.X, one.Y, one.Scale, one.Team, new Pose(Motion.Idle, 0, one.Facing));
        }

        void Stand(Action<Joint, Tone, int> tree, float x, float y, float scale) =>
            Portrait.Stand(canvas, new Troop("tree", (ground, _) => tree(ground, theme.Leaves, 1), Shadow: 20), x, y, scale, TeamPaint.Red);
    }

    private static void Slab(Brush brush, Tone grass)
    {
        using var rock = Brush.Path(
            "M46 336 L594 336 L588 400 Q585 416 568 420 L530 428 Q516 458 494 462 Q476 464 464 448 L438 450 Q420 478 392 474 L366 500 Q322 526 288 496 L262 474 Q232 478 216 452 L180 458 Q150 470 132 432 L74 420 Q56 416 52 400 Z");
        brush.Shape(rock, earth, 0, 10);
        brush.Canvas.Save();
        brush.Canvas.ClipPath(rock, antialias: true);
        brush.Fill("M40 330 L600 330 L600 392 Q560 404 520 392 Q480 380 440 396 Q400 410 350 394 Q300 382 250 398 Q200 410 150 392 Q100 380 40 396 Z", earth.Shade);
        brush.Canvas.Restore();
        foreach (var (x, y, size) in new[] { (112f, 414f, 11f), (250f, 434f, 14f), (400f, 440f, 12f), (520f, 412f, 10f), (322f, 474f, 12f) })
        {
            using var pebble = Brush.Box(SKRect.Create(x - size * 1.3f, y - size * 0.7f, size * 2.6f, size * 1.4f), size * 0.7f);
            brush.Fill(pebble, earth.Light);
            brush.Edge(pebble, earth.Shade, -4);
        }

        // Grass hangs over the edge in tufts.
        brush.Shape(
            "M128 66 L512 66 Q534 66 541 86 L604 332 Q610 372 584 376 Q566 378 560 368 Q548 388 526 380 Q512 374 508 366 Q492 390 462 380 Q448 374 444 368 Q424 392 392 380 Q378 374 374 368 Q352 394 318 382 Q304 376 298 368 Q280 390 250 380 Q236 374 232 368 Q212 390 184 380 Q170 374 166 368 Q146 390 118 378 Q104 372 100 366 Q84 380 62 376 Q30 372 36 332 L99 86 Q106 66 128 66 Z",
            grass, 5, 12);
    }

    private static void River(Brush brush, Theme theme)
    {
        brush.Fill("M74 182 L566 182 L579 234 L61 234 Z", theme.Bank);
        brush.Fill("M73 188 L567 188 L578 230 L62 230 Z", theme.Deep);
        brush.Fill("M71 195 L569 195 L578 230 L62 230 Z", theme.Water);
        brush.Mark("M96 208 L128 208 M230 204 L272 204 M300 217 L352 217 M378 205 L408 205 M514 212 L546 212 M248 222 L266 222", Palette.White.WithAlpha(130), 4);
    }

    private static void Bridge(Brush brush, float x, float slant)
    {
        string Line(float from, float to) => Invariant($"M{x + from - slant * 0.5f} 176 L{x + to + slant * 0.9f} 242");
        brush.Shape(
            Invariant($"M{x - 17 - slant * 0.5f} 178 L{x + 17 - slant * 0.5f} 178 L{x + 24 + slant * 0.9f} 240 L{x - 24 + slant * 0.9f} 240 Z"),
            Palette.Honey, 0, 6);
        for (var i = 1; i < 5; i++)
            brush.Mark(Invariant($"M{x - 20 + slant * (i * 0.28f - 0.5f)} {178 + i * 12} h40"), Palette.Wood.Shade, 2.5f);
        brush.Cord(Line(-19, -26), Palette.Wood, 7);
        brush.Cord(Line(19, 26), Palette.Wood, 7);
    }
}
