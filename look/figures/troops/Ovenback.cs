using SkiaSharp;

namespace Look;

/// <summary>A walking oven in thick mitts: slow, heavy, and hot inside.</summary>
public static class Ovenback
{
    private static readonly SKColor soot = new(0x3A, 0x1E, 0x2A);
    private static readonly SKColor fire = new(0xFF, 0xB0, 0x2E);
    private static readonly SKColor flame = new(0xFF, 0xE9, 0x8A);

    public static void Sculpt(Joint ground, Pose pose)
    {
        var root = ground.Scale(1.05f - pose.Stretch / 2, 1.05f + pose.Stretch);
        for (var side = -1; side <= 1; side += 2)
        {
            var lift = Math.Max(0, pose.Lift * side) * 8;
            root.Solid(Palette.DarkClay, new Ball(side * 9.5f, 4 + lift, pose.Stride * side * 9 + 1, 7, 4.4f, 8), new Ball(side * 9, 11 + lift, 0, 6));
        }

        var body = root.Move(0, 11 + pose.Hop * 2, 0).Nod(4 + pose.Strike * 12).Tilt(pose.Stride * 8).Turn(-pose.Glance * 0.6f);
        body.Solid(Palette.DarkClay, new Ball(0, 4, 0, 17, 7, 15), new Ball(0, 9, 0, 19.5f, 5, 17));
        body.Solid(Palette.Clay, new Ball(0, 12, 0, 20, 5, 17.5f), new Ball(0, 29, 0, 15.5f, 11, 14));
        Face(body.Move(0, 20, 0), pose);

        // Firewood for a long march.
        for (var i = 0; i < 3; i++)
            body.Move(0, 15 + i * 8, -18).Tilt(i * 4 - 4).Solid(Palette.DarkWood, new Ball(-12, 0, 0, 4.2f), new Ball(12, 0, 0, 4.2f));
        for (var side = -1; side <= 1; side += 2)
            body.Move(side * 7, 16, -21).Nearer(3).Solid(Palette.Team, new Ball(0, 14, 2, 1.8f), new Ball(0, -4, -1, 1.8f));

        var pipe = body.Move(-5, 36, -6).Tilt(10).Nearer(6);
        pipe.Solid(Palette.Iron, new Ball(0, 0, 0, 4.8f), new Ball(0, 11, 0, 4.8f, 1.5f, 4.8f));
        pipe.Solid(Palette.Team, new Ball(0, 12, 0, 7, 2.4f, 7));

        for (var side = -1; side <= 1; side += 2)
        {
            var up = pose.Strike < 0 ? -pose.Strike * 34 : pose.Strike * -5;
            var ahead = 4 + (pose.Strike > 0 ? pose.Strike * 19 : pose.Strike * 6) - pose.Stride * side * 9;
            up += pose.Cheer * 26;
            var mitt = body.Move(side * (26 - Math.Abs(pose.Strike) * 8), 10 + up, ahead);
            body.Solid(Palette.Clay, new Ball(side * 17, 25, 0, 5), new Ball(side * 23, 16 + up * 0.8f, ahead * 0.7f, 4.6f));
            mitt.Solid(Palette.Paper, new Ball(0, 4, 0, 7, 3, 7));
            mitt.Solid(Palette.Team, new Ball(0, -1, 0, 8, 5, 8), new Ball(0, -7, 1, 7.4f, 5, 8));
            mitt.Solid(Palette.Team, new Ball(side * -6, -2, 5, 3.4f), new Ball(side * -8, 1, 7, 2.8f));
        }
    }

    private static void Face(Joint belly, Pose pose)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            belly.On(16, side * 24, 36).Spot(soot, 3.4f, 4.2f);
            belly.On(16.2f, side * 24, 35).Spot(flame, 2, 2.6f);
        }

        belly.On(17.6f, 0, -6).Spot(soot, 11, 8);
        belly.On(17.7f, 0, -8).Spot(fire, 8.8f, 5.8f);
        belly.On(17.8f, 0, -12).Spot(flame, 6 + pose.Sway, 3.2f);
        for (var bar = -1; bar <= 1; bar++)
            belly.On(17.9f, bar * 14, -6).Spot(soot, 0.9f, 8);
    }
}
