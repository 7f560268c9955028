using System.Numerics;
using SkiaSharp;

namespace Look;

/// <summary>A drowsy lantern on a stone, warm enough for a whole lawn.</summary>
public static class Lantern
{
    private static readonly SKColor cheek = new(0xF0, 0x6E, 0x3A, 150);
    private static readonly Tone glass = new(0xFFF9D0, 0xFFD765, 0xFFA83C, 0x9A4E1C);

    public static void Sculpt(Joint ground, Pose pose)
    {
        ground.Solid(Palette.DarkStone, new Ball(0, 1, 0, 25, 1, 24), new Ball(0, 7, 0, 23, 1, 22));
        ground.Solid(Palette.DarkSteel, new Ball(0, 9, 0, 21, 2, 20), new Ball(0, 13, 0, 17, 2, 16));
        var lamp = ground.Move(0, 14, 0).Tilt(pose.Sway * 2);
        lamp.Solid(glass, new Ball(0, 3, 0, 14, 3, 14), new Ball(0, 18, 0, 19, 10, 18), new Ball(0, 32, 0, 14, 2, 14));
        Face(lamp.Move(0, 17, 0).Turn(-pose.Glance));

        for (var i = 0; i < 4; i++)
        {
            var post = lamp.Turn(60 + i / 2 * 180 + i % 2 * 60);
            post.Rod(Palette.DarkSteel, 1.7f, new Vector3(0, 0, 15), new Vector3(0, 10, 20), new Vector3(0, 24, 20), new Vector3(0, 34, 15));
        }

        lamp.Solid(Palette.DarkSteel, new Ball(0, 34, 0, 19, 2, 18.5f));
        lamp.Solid(Palette.Team, new Ball(0, 37, 0, 20, 2.4f, 19.5f), new Ball(0, 50, 0, 6, 3, 6));
        lamp.Rod(Palette.Gold, 2, new(-5, 52, 0), new(-6, 60, 0), new(0, 64, 0), new(6, 60, 0), new(5, 52, 0));
    }

    /// <summary>A closed eye is an eye whose upper part is covered.</summary>
    private static void Face(Joint glass)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            glass.On(18.6f, side * 26, 4).Spot(Palette.Ink, 4.2f, 4);
            glass.On(18.8f, side * 26, 9).Spot(Lantern.glass.Face, 4.6f, 4);
            glass.On(18.6f, side * 44, -12).Spot(cheek, 3.4f, 2.4f);
        }

        glass.On(18.6f, 0, -12).Spot(Palette.Ink, 2.6f, 2.4f);
    }
}
