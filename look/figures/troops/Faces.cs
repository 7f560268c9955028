using SkiaSharp;

namespace Look;

/// <summary>Big low eyes and warm cheeks, which read as young and friendly.</summary>
public static class Faces
{
    private static readonly SKColor cheek = new(0xF0, 0x6E, 0x5A, 130);

    private static readonly SKColor mouth = new(0x8E, 0x3A, 0x2C);

    /// <param name="skin">The colour around the mouth.</param>
    public static void Friendly(Joint face, SKColor skin)
    {
        // A smile is a mouth whose upper half is covered.
        face.On(9.4f, 0, -20).Spot(mouth, 2.5f, 1.9f);
        face.On(9.6f, 0, -14).Spot(skin, 3, 1.2f);
        for (var side = -1; side <= 1; side += 2)
        {
            face.On(9.4f, side * 28, 4).Spot(Palette.Ink, 2.2f, 3.4f);
            face.On(9.6f, side * 28 - 4, 13).Spot(SKColors.White, 0.9f, 1.1f);
            face.On(9.2f, side * 48, -16).Spot(cheek, 2.4f, 1.6f);
        }
    }
}
