using SkiaSharp;
using static System.FormattableString;

namespace Look;

/// <summary>What players say to each other in a battle: a figure and its feeling.</summary>
public static class Emotes
{
    public static readonly Emote Hooray = new((brush, time, strength) =>
    {
        var jump = MathF.Abs(Wave(time)) * strength;
        Figure(brush, Troops.Squire, new Pose(Motion.Spawn, 0.4f, 0), 1.28f, lift: jump * 9, turn: Wave(time) * 7 * strength);
        if (strength < 1)
            return;

        foreach (var (x, y, color) in new[] { (10f, 20f, Palette.Gold), (70f, 26f, Palette.Pink), (16f, 52f, Palette.Sky), (66f, 58f, Palette.Green) })
        {
            using var paper = Brush.Box(SKRect.Create(x, (y + time * 40) % 66 + 6, 6, 6), 2);
            brush.Shape(paper, color, 0, 0);
        }
    });

    public static readonly Emote Love = new((brush, time, strength) =>
    {
        Face(brush, Troops.Pikeman, 1.75f, turn: Wave(time) * 4 * strength);
        Turned(brush, 62, 22, 0, 1 + Wave(time * 2) * 0.16f * strength, () =>
            brush.Shape("M0 13 C-10 6 -13 1 -13 -4 C-13 -10 -9 -12 -6 -12 C-3 -12 -1 -10 0 -7 C1 -10 3 -12 6 -12 C9 -12 13 -10 13 -4 C13 1 10 6 0 13 Z", Palette.Red, 2, 3));
    });

    public static readonly Emote Sad = new((brush, time, strength) =>
    {
        Face(brush, Troops.Ranger, 1.7f, turn: Wave(time) * 3 * strength);
        using var chin = Brush.Box(SKRect.Create(33, 60, 14, 9), 4);
        brush.Fill(chin, Palette.Skin.Face);
        brush.Mark("M35 68 Q40 62 45 68", Palette.Skin.Deep, 3);
        Tear(brush, 23, 52, time, strength);
        Tear(brush, 56, 50, time + 0.5f, strength);
    });

    public static readonly Emote Boiling = new((brush, time, strength) =>
    {
        Figure(brush, Troops.Kettlewalker, new Pose(Motion.Idle, 0, 45), 1.08f, lift: 6, turn: Wave(time * 4) * 3 * strength);
        for (var i = 0; i < 3; i++)
        {
            var rise = (time + i / 3f) % 1;
            using var puff = Brush.Circle(62 + Wave(rise) * 4, 30 - rise * 24, 3.5f + rise * 6 * (0.5f + strength / 2));
            brush.Shape(puff, Palette.Ivory, 2, 2);
        }
    });

    public static readonly Emote Sleepy = new((brush, time, strength) =>
    {
        var breath = Wave(time) * 0.03f * (1 + strength);
        Turned(brush, 40, 76, Wave(time) * 2 * strength, 0.87f + breath, () =>
        {
            brush.Canvas.Translate(-40, -76);
            Figure(brush, Troops.Acornling, new Pose(Motion.Idle, 0, 0), 1.8f);
            foreach (var x in new[] { 31f, 49.4f })
            {
                using var lid = Brush.Box(SKRect.Create(x - 5, 52.5f, 10, 14.5f), 5);
                brush.Fill(lid, Brush.Mix(Palette.Honey.Face, Palette.DarkWood.Face, 0.2f));
                brush.Mark(Invariant($"M{x - 4} 59.5 Q{x} 64.5 {x + 4} 59.5"), Palette.Ink, 2.5f);
            }
        });
        for (var i = 0; i < 2; i++)
        {
            var rise = (time + i / 2f) % 1;
            Turned(brush, 56 + rise * 14, 32 - rise * 24, 0, 0.5f + rise * 0.6f, () => brush.Cord("M-6 -6 L6 -6 L-6 7 L6 7", Palette.Sky, 5));
        }
    });

    public static readonly Emote Angry = new((brush, time, strength) =>
    {
        Figure(brush, Troops.Ovenback, new Pose(Motion.Attack, strength < 1 ? 0.95f : time, 0), 0.9f, lift: 5, turn: Wave(time * 3) * 2 * strength);
        if (strength < 1 || time is < 0.37f or > 0.8f)
            return;

        using var burst = Forms.Star(66, 16, 7, 13, 6.5f);
        brush.Shape(burst, Palette.Red, 2, 2);
        using var spark = Forms.Star(14, 22, 7, 9, 4.5f);
        brush.Shape(spark, Palette.Gold, 2, 2);
    });

    public static readonly Emote Puzzled = new((brush, time, strength) =>
    {
        Face(brush, Troops.Stargazer, 1.6f, turn: Wave(time) * 5 * strength);
        Turned(brush, 67, 20, Wave(time + 0.2f) * 16 * strength, 1 + 0.1f * Wave(time) * strength, () =>
        {
            brush.Cord("M-7 -7 Q-7 -14 0 -14 Q7 -14 7 -7 Q7 -2 0 1 L0 5", Palette.Gold, 6);
            brush.Cord("M0 14 L0 14.5", Palette.Gold, 6);
        });
    });

    public static readonly Emote Proud = new((brush, time, strength) =>
    {
        Figure(brush, Troops.Gooseknight, new Pose(strength < 1 ? Motion.Idle : Motion.Walk, time, 45), 1.02f);
        for (var i = 0; i < 3; i++)
        {
            var size = 8 * MathF.Max(0, Wave(time + i / 3f)) * (0.4f + strength * 0.6f);
            if (size < 2)
                continue;
            using var star = Forms.Star(i == 2 ? 16 : 64 + i * 8, 12 + i * 13, 4, size, size * 0.35f);
            brush.Shape(star, Palette.Gold, 1, 1);
        }
    });

    public static readonly IReadOnlyList<Emote> All = [Hooray, Love, Sad, Boiling, Sleepy, Angry, Puzzled, Proud];

    private static void Tear(Brush brush, float x, float y, float time, float strength)
    {
        var fall = strength < 1 ? 0.2f : time % 1;
        Turned(brush, x, y + fall * 20, 0, Math.Min(1, 0.3f + fall * 3) * Math.Min(1, (1 - fall) * 4), () =>
            brush.Shape("M0 -10 Q6 -1 6 4 A6 6 0 0 1 -6 4 Q-6 -1 0 -10 Z", Palette.Sky, 2, 2));
    }

    /// <summary>A whole figure that stands at the foot of the field.</summary>
    private static void Figure(Brush brush, Troop troop, Pose pose, float scale, float lift = 0, float turn = 0) => brush.Paste(canvas =>
    {
        canvas.Save();
        canvas.RotateDegrees(turn, 40, 76);
        Portrait.Stand(canvas, troop, 40, 74 - lift, scale, TeamPaint.Blue, pose);
        canvas.Restore();
    });

    private static void Face(Brush brush, Troop troop, float zoom, float turn)
    {
        brush.Canvas.Save();
        brush.Canvas.RotateDegrees(turn, 40, 80);
        Portrait.Face(troop, zoom: zoom)(brush);
        brush.Canvas.Restore();
    }

    private static void Turned(Brush brush, float x, float y, float degrees, float scale, Action draw)
    {
        brush.Canvas.Save();
        brush.Canvas.Translate(x, y);
        brush.Canvas.RotateDegrees(degrees);
        brush.Canvas.Scale(scale);
        draw();
        brush.Canvas.Restore();
    }

    private static float Wave(float turns) => MathF.Sin(turns * MathF.Tau);
}
