using SkiaSharp;

namespace Look;

/// <summary>A soft moth that lets burning lanterns fall.</summary>
public static class Lampmoth
{
    public static void Sculpt(Joint ground, Pose pose)
    {
        var body = ground.Move(0, 30 + pose.Wave(0.3f) * 3, 0).Nod(10 + pose.Strike * 10 + pose.Lean * 2);
        for (var side = -1; side <= 1; side += 2)
        {
            // Wings stand upright and sweep back, so that their pattern shows from every side.
            var wing = body.Move(side * 4, 8, -4).Turn(side * (42 + pose.Wave(0) * 30)).Nod(-14);
            wing.Plate(Palette.Paper, 0.8f, new(0, 0, -1), new(side * 20, 1, -1), new(side * 19, -15, -1), new(side * 7, -13, -1));
            wing.Plate(Palette.Team, 0.6f, new(0, -3, 0), new(side * 4, 8, 0), new(side * 25, 21, 0), new(side * 33, 12, 0), new(side * 24, -3, 0));
            wing.Plate(Palette.TeamPale, 0.9f, new(side * 16, 4, 0.5f), new(side * 20, 13, 0.5f), new(side * 28, 12, 0.5f), new(side * 24, 4, 0.5f));
        }

        body.Solid(Palette.Honey, new Ball(0, 2, -5, 5.5f), new Ball(0, -6, -10, 2.4f));
        body.Solid(Palette.Paper, new Ball(0, 8, 0, 9.4f, 7, 7.4f));
        var head = body.Move(0, 15, 4).Nod(-10).Turn(-pose.Glance).Nearer(2);
        head.Solid(Palette.Honey, new Ball(0, 0, 0, 9.6f, 8.6f, 8.6f));
        for (var side = -1; side <= 1; side += 2)
        {
            head.On(8.4f, side * 32, 0).Spot(Palette.Ink, 3.1f, 4);
            head.On(8.7f, side * 32 - 6, 12).Spot(SKColors.White, 1.2f, 1.4f);
        }

        for (var side = -1; side <= 1; side += 2)
            head.Rod(Palette.Honey, 1.5f, new(side * 3, 7, 2), new(side * 5, 13, 4), new(side * 10, 16, 6 + pose.Sway));

        var lamp = body.Move(0, -15, 6 - pose.Sway).Nod(-10);
        lamp.Thread(Palette.Ink, 1.6f, new(0, 12, -2), new(0, 6, 0));
        lamp.Solid(Palette.DarkSteel, new Ball(0, 6, 0, 3.4f, 1.4f, 3.4f));
        lamp.Solid(Palette.Ember, new Ball(0, 0, 0, 6, 5.6f, 6));
        lamp.Solid(Palette.DarkSteel, new Ball(0, -6, 0, 3, 1.2f, 3));
    }
}
