using System.Numerics;
using SkiaSharp;

namespace Look;

/// <summary>Things to wear and to hold. Everything is a little too big, as toys are. Held things grow upwards from the hand.</summary>
public static class Gears
{
    public static void Sword(Joint hand, Pose pose)
    {
        hand.Solid(Palette.Gold, new Ball(-5, 4, 0, 2), new Ball(5, 4, 0, 2));
        hand.Solid(Palette.Steel, new Ball(0, 7, 0, 3.2f, 2, 2), new Ball(0, 23, 0, 3.8f, 2, 2), new Ball(0, 30, 0, 0.8f));
        if (pose.Cuts)
            Swoosh(hand, pose.Strike * 100, 33);
    }

    /// <summary>The air that a blade has just cut.</summary>
    private static void Swoosh(Joint hand, float angle, float reach)
    {
        Span<Vector3> arc = stackalloc Vector3[16];
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i / 7f * angle * MathF.PI / 180);
            var inner = reach * (0.5f + i / 7f * 0.5f);
            arc[i] = new(0, cos * reach, -sin * reach);
            arc[15 - i] = new(0, cos * inner, -sin * inner);
        }

        hand.Patch(SKColors.White.WithAlpha(185), arc);
    }

    public static void Shield(Joint hand, Pose pose)
    {
        var disc = hand.Turn(18).Nod(-8).Move(0, 0, 3);
        disc.Solid(Palette.Gold, new Ball(0, 0, 0, 10, 10, 1.6f));
        disc.Solid(Palette.Team, new Ball(0, 0, 1.4f, 7.6f, 7.6f, 1));
        disc.Solid(Palette.Gold, new Ball(0, 0, 2.4f, 2.8f, 2.8f, 1.4f));
    }

    public static void Helmet(Joint head, Pose pose)
    {
        head.Solid(Palette.Gold, new Ball(0, 1, -1.4f, 13.8f, 1.8f, 13));
        head.Nearer(1).Solid(Palette.Iron, new Ball(0, 4.4f, -1.4f, 12.6f, 9.4f, 11.8f));
        Plume(head.Nearer(2), pose);
    }

    public static void Plume(Joint head, Pose pose)
    {
        head.Solid(Palette.Gold, new Ball(0, 13, -1, 3.4f, 1.6f, 3.4f));
        head.Solid(Palette.Team, new Ball(0, 15, -1, 2.2f), new Ball(0, 21, -4, 3.8f));
        head.Solid(Palette.Team, new Ball(0, 21, -5, 3.9f), new Ball(0, 19 + pose.Sway, -12, 3.4f), new Ball(0, 12 + pose.Sway, -18, 1.4f));
    }

    public static void Bow(Joint hand, Pose pose)
    {
        var drawn = Math.Max(0, -pose.Strike);
        var bow = hand.Turn(pose.Motion == Motion.Attack ? -12 : -60).Nearer(5);
        Span<Vector3> wood = stackalloc Vector3[9];
        for (var i = 0; i < wood.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((i - 4) * 0.3f);
            wood[i] = new(0, sin * 18, (cos - 1) * 15);
        }

        bow.Rod(Palette.Honey, 2, wood);
        var tip = wood[^1];
        var nock = new Vector3(0, 0, tip.Z - drawn * 7);
        bow.Thread(SKColors.White, 1.2f, tip, nock);
        bow.Thread(SKColors.White, 1.2f, nock, tip with { Y = -tip.Y });
        if (drawn > 0)
            bow.Solid(Palette.Paper, new Ball(0, 0, nock.Z, 0.8f), new Ball(0, 0, 9, 0.8f));
    }

    public static void Quiver(Joint body, Pose pose)
    {
        var back = body.Move(0, 9, -9).Tilt(32);
        back.Solid(Palette.Leather, new Ball(0, -6, 0, 3.2f), new Ball(0, 6, 0, 4));
        for (var arrow = -1; arrow <= 1; arrow++)
            back.Solid(Palette.TeamPale, new Ball(arrow * 2.6f, 9, -arrow, 1.2f), new Ball(arrow * 3.4f, 15, -arrow, 1.5f));
    }

    public static void StrawHat(Joint head, Pose pose)
    {
        head.Solid(Palette.Straw, new Ball(0, 6.5f, -1, 18, 2, 17));
        head.Solid(Palette.Team, new Ball(0, 8.5f, -1, 11.6f, 2.4f, 11));
        head.Solid(Palette.Straw, new Ball(0, 12.5f, -1, 11, 5, 10.5f));
    }

    /// <summary>The fur of a hood.</summary>
    public static readonly Tone Hare = Tone.Matte(0xB98A66);

    /// <summary>A hood with the ears of a hare. They lag behind every step.</summary>
    public static void HareEars(Joint head, Pose pose)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            var ear = head.Move(side * 6, 10, -2).Tilt(-side * (14 + pose.Sway * 4)).Nod(-16 - pose.Stretch * 90);
            ear.Solid(Hare, new Ball(0, 0, 0, 3, 3, 2.2f), new Ball(0, 10, 0, 4.4f, 5, 2.4f), new Ball(0, 18, 0, 2));
            ear.Move(0, 9, 2.4f).Spot(Palette.Paper.Face, 2, 6);
        }
    }

    public static void Cape(Joint body, Pose pose) =>
        body.Solid(Palette.Team, new Ball(0, 13, -5, 7.5f, 2.4f, 2.4f), new Ball(0, -3, -9 - pose.Sway * 1.5f, 10, 2, 2));

    /// <summary>A hat like the evening sky, with a star that hangs from its tip.</summary>
    public static void StarHat(Joint head, Pose pose)
    {
        head.Solid(Palette.Plum, new Ball(0, 6, -1, 17, 2.2f, 16));
        head.Solid(Palette.Team, new Ball(0, 8, -1, 11.5f, 2.6f, 11), new Ball(0, 11, -1.5f, 10.2f, 2, 10));
        head.Solid(Palette.Plum, new Ball(0, 13, -2, 9.4f, 2, 9.2f), new Ball(0, 25, -4, 4.8f));
        foreach (var angle in (float[])[-35, 40, 130, 210])
            head.Move(0, 17, -3).On(7.4f, angle, 24).Spot(Palette.Gold.Light, 1.6f, 1.6f);
        head.Solid(Palette.Plum, new Ball(0, 25, -4, 4.8f), new Ball(7, 28, -9, 2.4f));
        head.Move(10, 23 + pose.Sway, -10).Ball(Palette.Gold, 0, 0, 0, 3);
    }

    public static void Beard(Joint head, Pose pose) =>
        head.Solid(Palette.Snow, new Ball(0, -8, 9, 7, 4, 4), new Ball(0, -16, 9 + pose.Sway * 0.5f, 2.4f));

    public static void Staff(Joint hand, Pose pose)
    {
        hand.Solid(Palette.DarkWood, new Ball(0, -11, 0, 1.8f), new Ball(0, 15, 0, 2));
        hand.Solid(Palette.Gold, new Ball(-4, 17, 0, 1.8f), new Ball(4, 17, 0, 1.8f));
        hand.Solid(Palette.Spark, new Ball(0, 19, 0, 2.6f), new Ball(0, 25, 0, 5 + Math.Abs(pose.Strike) * 2), new Ball(0, 32, 0, 1));
    }

    public static void Mallet(Joint hand, Pose pose)
    {
        hand.Solid(Palette.DarkWood, new Ball(0, -5, 0, 1.8f), new Ball(0, 18, 0, 1.8f));
        hand.Solid(Palette.Iron, new Ball(0, 21, -7, 4.6f), new Ball(0, 21, 7, 4.6f));
    }

    public static void Cowl(Joint head, Pose pose) =>
        head.Solid(Palette.Team, new Ball(0, 5, -2, 12, 8, 11), new Ball(0, 19, -6, 2.4f));

    public static void Wand(Joint hand, Pose pose)
    {
        hand.Solid(Palette.DarkWood, new Ball(0, -5, 0, 1.8f), new Ball(0, 11, 0, 1.8f));
        hand.Solid(Palette.Spark, new Ball(0, 15, 0, 4.6f + Math.Abs(pose.Strike) * 2));
    }

    public static void Pipe(Joint hand, Pose pose)
    {
        hand.Solid(Palette.Straw, new Ball(0, -9, 0, 2.4f), new Ball(0, 20, 0, 2.6f));
        hand.Solid(Palette.Leaf, new Ball(0, 4, 0, 3.4f, 1.4f, 3.4f));
        hand.Solid(Palette.Leaf, new Ball(0, 20, 0, 3.8f, 1.8f, 3.8f));
        if (pose.Cuts)
            hand.Ball(Palette.Snow, 0, 27, 0, 4);
    }

    /// <summary>Half a pod for a cap, with its peas still in it.</summary>
    public static void PodCap(Joint head, Pose pose)
    {
        head.Nearer(1).Solid(Palette.Leaf, new Ball(0, 6, -1.4f, 13.6f, 8, 13), new Ball(0, 9, -15, 3));
        for (var pea = -1; pea <= 1; pea++)
            head.Nearer(3).Ball(Palette.Pea, 0, 13.6f - Math.Abs(pea) * 1.6f, pea * 7.4f - 1, 4.6f);
        head.Rod(Palette.Leaf, 1.6f, new(0, 9, -16), new(0, 12, -21 - pose.Sway), new(2, 16, -21 - pose.Sway));
    }

    public static void Lance(Joint hand, Pose pose)
    {
        hand.Solid(Palette.Gold, new Ball(0, 3, 0, 4.4f, 2, 4.4f));
        hand.Solid(Palette.Paper, new Ball(0, -10, 0, 2), new Ball(0, 26, 0, 2.2f));
        hand.Solid(Palette.Steel, new Ball(0, 26, 0, 3.2f), new Ball(0, 37, 0, 0.8f));
        hand.Plate(Palette.Team, 0.2f, new(0, 15, 0), new(0, 26, 0), new(-2, 23, -13 + pose.Sway), new(-1, 17, -10));
    }
}
