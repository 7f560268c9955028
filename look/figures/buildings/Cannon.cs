using System.Numerics;
using SkiaSharp;

namespace Look;

/// <summary>A greedy toad of iron that sits on a cushion and swallows cannonballs.</summary>
public static class Cannon
{
    private static readonly SKColor soot = new(0x2A, 0x1E, 0x34);

    public static void Sculpt(Joint ground, Pose pose)
    {
        ground.Solid(Palette.DarkStone, new Ball(0, 1, 0, 27, 1, 26), new Ball(0, 5, 0, 26, 1, 25));
        ground.Solid(Palette.Team, new Ball(0, 9, 0, 25.5f, 4.5f, 24.5f));
        var cart = ground.Move(0, 11, pose.Strike * -4);
        for (var side = -1; side <= 1; side += 2)
        {
            cart.Nearer(8).Solid(Palette.Wood, new Ball(side * 14, 4, -14, 4), new Ball(side * 14, 13, 2, 5), new Ball(side * 14, 4, 12, 4));
            cart.Nearer(10).Solid(Palette.Gold, new Ball(side * 18, 13, 1, 2, 4, 4));
        }

        var barrel = cart.Move(0, 18, 0).Nod(-16 - pose.Strike * 6).Scale(1 - pose.Stretch, 1 + pose.Stretch);
        barrel.Solid(Palette.DarkSteel, new Ball(0, 0, -14, 14), new Ball(0, 0, 15, 13.5f, 13.5f, 2));
        barrel.Nearer(3).Solid(Palette.Team, new Ball(0, 0, -9, 15.4f, 15.4f, 2), new Ball(0, 0, 6, 15.4f, 15.4f, 2));
        barrel.Nearer(5).Solid(Palette.Gold, new Ball(0, 0, 17, 16.5f, 16.5f, 3));
        barrel.Move(0, 0, 20.2f).Spot(soot, 12, 12);
        barrel.Move(0, -6, 20.4f).Spot(Palette.Red.Face, 7, 4.4f);

        // The eyes bulge over the mouth, as a toad's do.
        for (var side = -1; side <= 1; side += 2)
        {
            var eye = barrel.Move(side * 9, 14.5f, 12).Nod(16).Nearer(20);
            eye.Solid(Palette.Ivory, new Ball(0, 0, 0, 6));
            eye.On(5.8f, side * -8, 4).Spot(Palette.Ink, 2.9f, 3.6f);
            eye.On(6, side * -8 - 8, 20).Spot(SKColors.White, 1.1f, 1.2f);
        }

        barrel.Rod(Palette.Paper, 1.6f, new Vector3(0, 11, -22), new Vector3(0, 18, -26), new Vector3(3, 23, -25));
        barrel.Ball(Palette.Ember, 3, 24, -25, 3.4f + Math.Abs(pose.Strike));
    }
}
