using SkiaSharp;

namespace Look;

/// <summary>A ball of fluff with more courage than strength. Three of them make a cloud.</summary>
public static class Mothling
{
    private static readonly Tone fluff = Tone.Matte(0xB994EC);
    private static readonly SKColor fang = new(0xFF, 0xFF, 0xFF);
    private static readonly SKColor soot = new(0x3A, 0x1E, 0x2A);

    public static void Sculpt(Joint ground, Pose pose)
    {
        var body = ground.Move(0, 22 + pose.Wave(0.25f) * 4, pose.Strike * 7).Nod(pose.Strike * 16 + pose.Lean * 1.5f).Tilt(pose.Stride * 6);
        for (var side = -1; side <= 1; side += 2)
        {
            var wing = body.Move(side * 6, 4, -3).Turn(side * (40 + pose.Wave(0) * 32)).Nod(-10);
            wing.Plate(Palette.Team, 0.7f, new(0, -4, 0), new(side * 3, 8, 0), new(side * 19, 16, 0), new(side * 23, 4, 0), new(side * 12, -8, 0));
            wing.Plate(Palette.TeamPale, 0.9f, new(side * 9, 0, 0.5f), new(side * 11, 8, 0.5f), new(side * 18, 9, 0.5f), new(side * 17, 2, 0.5f));
        }

        body.Solid(fluff, new Ball(0, 0, -1, 10.5f, 10, 9.5f));
        body.Solid(fluff, new Ball(-7, 7, 0, 3), new Ball(-9, 14, 0, 1));
        body.Solid(fluff, new Ball(7, 7, 0, 3), new Ball(9, 14, 0, 1));
        var face = body.Turn(-pose.Glance);
        face.Nearer(1).Solid(fluff, new Ball(0, -0.5f, 0.5f, 10, 9, 9.4f));
        for (var side = -1; side <= 1; side += 2)
        {
            face.On(9.8f, side * 26, 6).Spot(SKColors.White, 3.4f, 4);
            face.On(9.9f, side * 24, 5).Spot(Palette.Ink, 2, 2.8f);
        }

        face.On(9.7f, 0, -20).Spot(soot, 4, 2.4f);
        face.On(9.9f, 12, -16).Spot(fang, 1, 1.4f);
        face.On(9.9f, -12, -16).Spot(fang, 1, 1.4f);
    }
}
