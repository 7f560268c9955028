using SkiaSharp;

namespace Look;

/// <summary>Icons are methods that draw on a field of 80 × 80 units; this places them at any size.</summary>
public static class Icon
{
    public const float Field = 80;

    /// <summary>For a layer of things that can't be used now.</summary>
    public static readonly SKPaint Grey = new()
    {
        ColorFilter = SKColorFilter.CreateColorMatrix(
        [
            0.30f, 0.40f, 0.10f, 0, 0.14f,
            0.26f, 0.44f, 0.10f, 0, 0.15f,
            0.24f, 0.40f, 0.18f, 0, 0.19f,
            0, 0, 0, 1, 0,
        ]),
    };

    /// <param name="team">What its figures wear, if the icon doesn't say it.</param>
    /// <param name="cheer">The moment in which they cheer, from 0 to 1.</param>
    public static void Draw(SKCanvas canvas, Action<Brush> icon, float x, float y, float size, SKColor? team = null, float? cheer = null)
    {
        canvas.Save();
        canvas.Translate(x - size / 2, y - size / 2);
        canvas.Scale(size / Field);

        // Small icons need a line that is thicker for their size.
        new Brush(canvas, line: 4 * MathF.Pow(Field / size, 0.4f)) { Team = team ?? TeamPaint.Blue, Cheer = cheer }.Figure(icon);
        canvas.Restore();
    }
}
