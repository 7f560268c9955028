using System.Numerics;
using SkiaSharp;

namespace Look;

/// <summary>A copper kettle on legs that spits boiling shot.</summary>
public static class Kettlewalker
{
    private static readonly SKColor soot = new(0x3A, 0x1E, 0x2A);
    private static readonly SKColor flame = new(0xFF, 0xE9, 0x8A);

    public static void Sculpt(Joint ground, Pose pose)
    {
        for (var i = 0; i < 4; i++)
        {
            var side = i % 2 == 0 ? -1 : 1;
            var front = i < 2 ? 1 : -1;
            var step = side * front;
            var lift = Math.Max(0, pose.Lift * step) * 8;
            var foot = new Vector3(side * 17, 2.5f + lift, front * 12 + pose.Stride * step * 8);
            ground.Solid(Palette.DarkSteel, new Ball(side * 10, 17, front * 7, 3), new Ball(side * 18, 18 + lift / 2, front * 12, 3));
            ground.Solid(Palette.DarkSteel, new Ball(side * 18, 18 + lift / 2, front * 12, 3), new Ball(foot.X, foot.Y + 2, foot.Z, 2.6f));
            ground.Solid(Palette.Copper, new Ball(foot.X, foot.Y, foot.Z, 4.4f, 2.8f, 4.8f));
        }

        var recoil = pose.Strike > 0 ? pose.Strike * -5 : pose.Strike * -1;
        var pot = ground.Move(0, 22 + pose.Stretch * 20 + pose.Hop * 3, recoil).Nod(pose.Strike * -7).Tilt(pose.Stride * 6);
        pot.Solid(Palette.Copper, new Ball(0, 0, 0, 19, 12, 18), new Ball(0, 8, 0, 15, 8, 14));
        pot.Solid(Palette.Team, new Ball(0, 13, 0, 12.5f, 2.6f, 11.8f), new Ball(0, 18, 0, 7, 3, 6.6f));
        pot.Solid(Palette.Gold, new Ball(0, 23, 0, 3.4f));
        pot.Solid(Palette.Copper, new Ball(0, 1, 13, 5.6f), new Ball(0, 9, 24, 3.8f));
        var mouth = pot.Move(0, 10, 25).Nod(-40);
        mouth.Solid(Palette.Gold, new Ball(0, 0, 0, 5.6f, 5.6f, 2));
        mouth.Move(0, 0, 2).Spot(soot, 3.4f, 3.4f);
        pot.Rod(Palette.DarkWood, 2.3f, new(0, 14, -13), new(0, 17, -20), new(0, 12, -26), new(0, 2, -25), new(0, -3, -17));

        for (var side = -1; side <= 1; side += 2)
        {
            var eye = pot.Turn(side * 42).Nod(-8).Move(0, 0, 16.4f).Nearer(3);
            eye.Solid(Palette.Gold, new Ball(0, 3, 0, 5, 5, 1));
            eye.Move(0, 3, 1).Spot(Palette.Ink, 3.6f, 3.6f);
            eye.Move(0, 3, 1.2f).Spot(flame, 2.4f, 2.4f);
        }
    }
}
