using SkiaSharp;

namespace Look;

/// <summary>Little nuts with thorns. They come in crowds.</summary>
public static class Acornling
{
    private static readonly SKColor soot = new(0x3A, 0x1E, 0x2A);

    public static void Sculpt(Joint ground, Pose pose)
    {
        var root = ground.Scale(1.15f - pose.Stretch, 1.15f + pose.Stretch * 2).Move(0, pose.Hop * 5, pose.Strike * 4);
        for (var side = -1; side <= 1; side += 2)
            root.Solid(Palette.DarkWood, new Ball(side * 4.4f, 2.4f + Math.Max(0, pose.Lift * side) * 4, pose.Stride * side * 7 + 1, 3.4f, 2.4f, 4.4f));

        var nut = root.Move(0, 12, 0).Nod(pose.Strike * 14 - 6 + pose.Lean).Tilt(pose.Stride * 11);
        nut.Solid(Palette.Honey, new Ball(0, 2, 0, 11, 9, 10), new Ball(0, -6, 0, 5, 2.6f, 5));
        var face = nut.Move(0, 0, 1).Turn(-pose.Glance);
        for (var side = -1; side <= 1; side += 2)
        {
            face.On(9.6f, side * 27, 2).Spot(Palette.Ink, 2.4f, 3.5f);
            face.On(9.9f, side * 27 - 4, 11).Spot(SKColors.White, 1, 1.2f);
        }

        face.On(9.4f, 0, -18).Spot(soot, 2, 1.5f);
        nut.Solid(Palette.Team, new Ball(0, 9, -1.5f, 12.4f, 3, 11.6f), new Ball(0, 14.5f, -2, 7, 3.4f, 6.6f));
        nut.Solid(Palette.DarkWood, new Ball(0, 17, -2, 1.8f), new Ball(2, 22 + pose.Sway, -4, 2));

        var hand = nut.Move(-12, -2, 3 + pose.Strike * 6 + pose.ClearOfFace).Tilt(18).Nod(10 + pose.Strike * 70);
        hand.Solid(Palette.Steel, new Ball(0, 2, 0, 2.2f), new Ball(0, 15, 0, 0.5f));
        hand.Ball(Palette.Honey, 0, 0, 0, 3);
    }
}
