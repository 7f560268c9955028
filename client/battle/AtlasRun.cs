using Engine;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>Collects parts of one picture and draws them all in one go.</summary>
public sealed class AtlasRun(Texture atlas) : IDisposable
{
    private static readonly SKSamplingOptions linear = new(SKFilterMode.Linear);

    private readonly SKPaint paint = new();
    private SKRect[] parts = new SKRect[64];
    private SKRotationScaleMatrix[] places = new SKRotationScaleMatrix[64];
    private int count;
    private int drawn;

    /// <param name="part">In units of the atlas.</param>
    /// <param name="x">Where its left side comes to lie.</param>
    public void Add(SKRect part, float x, float y, float scale = 1)
    {
        if (count == parts.Length)
        {
            Array.Resize(ref parts, count * 2);
            Array.Resize(ref places, count * 2);
        }

        parts[count] = new(part.Left * atlas.Scale, part.Top * atlas.Scale, part.Right * atlas.Scale, part.Bottom * atlas.Scale);
        places[count++] = new(scale / atlas.Scale, 0, x, y);
    }

    /// <summary>Draws what has been added since the last time.</summary>
    public void Draw(SKCanvas canvas, float opacity)
    {
        // All places are drawn, so what was left from the last time gets no size.
        for (var i = count; i < drawn; i++)
            places[i] = default;
        drawn = count;
        count = 0;
        if (drawn == 0)
            return;
        paint.Color = SKColors.White.WithAlpha((byte)(255 * opacity));
        if (canvas.Context != null)
            canvas.DrawAtlas(atlas.Image, parts, places, linear, paint);
        else
            DrawEach(canvas);
    }

    /// <summary>Without a graphics card, one by one is faster.</summary>
    private void DrawEach(SKCanvas canvas)
    {
        for (var i = 0; i < drawn; i++)
        {
            var (part, place) = (parts[i], places[i]);
            canvas.DrawImage(atlas.Image, part, SKRect.Create(place.TX, place.TY, part.Width * place.SCos, part.Height * place.SCos), linear, paint);
        }
    }

    public void Dispose() => paint.Dispose();
}
