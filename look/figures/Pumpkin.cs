using SkiaSharp;

namespace Look;

/// <summary>A grim lantern that somebody gave a push.</summary>
public static class Pumpkin
{
    private static readonly Tone rind = Tone.Matte(0xF58A26);
    private static readonly SKColor soot = new(0xFF5A1E1A);
    private static readonly Tone groove = Tone.Matte(0xE07318);

    /// <param name="turn">Degrees that it has rolled forward.</param>
    public static void Sculpt(Joint ground, float turn)
    {
        var fruit = ground.Move(0, 18, 0).Nod(turn);
        fruit.Solid(groove, new Ball(0, 0, 0, 19, 16, 18));
        for (var i = 0; i < 8; i++)
            fruit.Turn(i * 45).Move(0, 0, 10).Solid(rind, new Ball(0, 0, 0, 8, 17, 10));
        fruit.Solid(Palette.Leaf, new Ball(0, 15, 0, 4, 2, 4), new Ball(1, 23, -2, 2.4f));
        Carve(fruit);
    }

    private static void Carve(Joint fruit)
    {
        var face = fruit.Nearer(6);
        face.Solid(rind, new Ball(0, 0, 5, 15, 15.5f, 14));
        foreach (var (color, size) in new[] { (soot, 1f), (Palette.Gold.Light, 0.68f) })
        {
            for (var side = -1; side <= 1; side += 2)
                face.On(19.4f, side * 23, 16).Tilt(side * -24).Spot(color, 5.6f * size, 4.4f * size);
            face.On(19.4f, 0, -16).Spot(color, 9 * size, 4.8f * size);
        }

        // Low brows cut off the eyes.
        for (var side = -1; side <= 1; side += 2)
            face.On(19.7f, side * 22, 29).Tilt(side * 26).Spot(rind.Face, 7.5f, 3);
        face.On(19.6f, 8, -10).Spot(soot, 1.6f, 2);
        face.On(19.6f, -9, -20).Spot(soot, 1.6f, 2);
    }
}
