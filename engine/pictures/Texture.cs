using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A baked drawing, whole or a part of a larger image, as pictures and sprites show it.
/// </summary>
/// <param name="Image">Its pixels.</param>
/// <param name="Part">Where the drawing lies in the image, in pixels, with its margin.</param>
/// <param name="Scale">Pixels a unit.</param>
/// <param name="Margin">Units around the drawing, for outlines and shadows that reach beyond its measures.</param>
/// <param name="Corner">Units that keep their shape when the drawing is stretched, counted from its edge; 0 stretches all.</param>
public sealed record Texture(SKImage Image, SKRectI Part, float Scale = 1, float Margin = 0, float Corner = 0) : IDisposable
{
    public Texture(SKImage image, float scale = 1, float margin = 0, float corner = 0)
        : this(image, new SKRectI(0, 0, image.Width, image.Height), scale, margin, corner)
    {
    }

    /// <summary>The measures of the drawing in units, without its margin.</summary>
    public Vector2 Size => new(Part.Width / Scale - 2 * Margin, Part.Height / Scale - 2 * Margin);

    internal static readonly SKSamplingOptions Linear = new(SKFilterMode.Linear);

    /// <summary>Draws it into a rectangle that its margin reaches beyond; with corners, they keep their shape.</summary>
    public void Draw(SKCanvas canvas, SKRect place, SKPaint paint)
    {
        // The art of a battle may go while somebody still shows it.
        if (Image.Handle == 0)
            return;
        if (Corner > 0)
        {
            DrawNinePart(canvas, place, paint);
            return;
        }
        var size = Size;
        place.Inflate(Margin * place.Width / size.X, Margin * place.Height / size.Y);
        canvas.DrawImage(Image, Part, place, Linear, paint);
    }

    private void DrawNinePart(SKCanvas canvas, SKRect place, SKPaint paint)
    {
        place.Inflate(Margin, Margin);
        var corner = (int)((Corner + Margin) * Scale);
        canvas.Save();
        canvas.Translate(place.Left, place.Top);
        canvas.Scale(1 / Scale);
        canvas.DrawImageNinePatch(
            Whole, new(corner, corner, Part.Width - corner, Part.Height - corner),
            SKRect.Create(place.Width * Scale, place.Height * Scale), SKFilterMode.Linear, paint);
        canvas.Restore();
    }

    // Only a whole image can be drawn in nine parts.
    private SKImage Whole => field ??= Part.Size == Image.Info.Size ? Image : Image.Subset(Part);

    /// <summary>Frees the pixels, also those of the other parts of the image. Pictures that still show it stay empty.</summary>
    public void Dispose() => Image.Dispose();

    /// <summary>Draws once what will be shown often: a hundred times faster than drawing it anew.</summary>
    /// <param name="draw">Draws at (0, 0) in units.</param>
    /// <param name="scale">Pixels a unit; that of the window keeps the picture sharp.</param>
    public static Texture Bake(float width, float height, Action<SKCanvas> draw, float scale = 1, float margin = 0, float corner = 0)
    {
        var pixels = new SKImageInfo((int)MathF.Ceiling((width + 2 * margin) * scale), (int)MathF.Ceiling((height + 2 * margin) * scale));
        using var surface = SKSurface.Create(pixels);
        surface.Canvas.Scale(scale);
        surface.Canvas.Translate(margin, margin);
        draw(surface.Canvas);
        return new(surface.Snapshot(), scale, margin, corner);
    }
}
