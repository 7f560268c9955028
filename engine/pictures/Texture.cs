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
    [ThreadStatic] private static int baked;

    public Texture(SKImage image, float scale = 1, float margin = 0, float corner = 0)
        : this(image, new SKRectI(0, 0, image.Width, image.Height), scale, margin, corner)
    {
    }

    /// <summary>How many drawings this thread has baked: while something moves, the main thread bakes none.</summary>
    public static int Baked => baked;

    /// <summary>The measures of the drawing in units, without its margin.</summary>
    public Vector2 Size => new(Part.Width / Scale - 2 * Margin, Part.Height / Scale - 2 * Margin);

    internal static readonly SKSamplingOptions Linear = new(SKFilterMode.Linear);

    /// <summary>Draws it into a rectangle that its margin reaches beyond; with corners, they keep their shape.</summary>
    /// <param name="isSharp">
    /// Moves it by half a pixel at most, so that its pixels are those of the screen wherever it is shown as large as it
    /// was baked. What glides slowly would tremble.
    /// </param>
    public void Draw(SKCanvas canvas, SKRect place, SKPaint paint, bool isSharp = false)
    {
        // The art of a battle may go while somebody still shows it.
        if (Image.Handle == 0)
            return;
        if (Corner > 0)
        {
            DrawNinePart(canvas, place, paint, isSharp);
            return;
        }
        var size = Size;
        place.Inflate(Margin * place.Width / size.X, Margin * place.Height / size.Y);
        if (!isSharp || !DrawSharp(canvas, place, paint))
            canvas.DrawImage(Image, Part, place, Linear, paint);
    }

    private bool DrawSharp(SKCanvas canvas, SKRect place, SKPaint paint)
    {
        var matrix = canvas.TotalMatrix;
        var onScreen = matrix.MapRect(place);
        // Baking rounds sizes up, and so may the code that asked for this one.
        const float rounding = 1.5f;
        if (!IsAsBaked(matrix) || MathF.Abs(onScreen.Width - Part.Width) > rounding || MathF.Abs(onScreen.Height - Part.Height) > rounding)
            return false;

        onScreen = SKRect.Create(MathF.Round(onScreen.Left), MathF.Round(onScreen.Top), Part.Width, Part.Height);
        canvas.ResetMatrix();
        canvas.DrawImage(Image, Part, onScreen, SKSamplingOptions.Default, paint);
        canvas.SetMatrix(matrix);
        return true;
    }

    /// <summary>Whether each pixel of the image meets one of the screen: neither turned nor growing just now.</summary>
    private bool IsAsBaked(SKMatrix matrix) =>
        matrix is { SkewX: 0, SkewY: 0 } && MathF.Abs(matrix.ScaleX / Scale - 1) < 0.001f && MathF.Abs(matrix.ScaleY / Scale - 1) < 0.001f;

    private void DrawNinePart(SKCanvas canvas, SKRect place, SKPaint paint, bool isSharp)
    {
        place.Inflate(Margin, Margin);
        var corner = (int)((Corner + Margin) * Scale);
        canvas.Save();
        var matrix = isSharp ? canvas.TotalMatrix : default;
        if (isSharp && IsAsBaked(matrix))
        {
            var onScreen = SKRectI.Round(matrix.MapRect(place));
            canvas.ResetMatrix();
            canvas.Translate(onScreen.Left, onScreen.Top);
            place = SKRect.Create(onScreen.Width / Scale, onScreen.Height / Scale);
        }
        else
        {
            canvas.Translate(place.Left, place.Top);
            canvas.Scale(1 / Scale);
        }
        canvas.DrawImageNinePatch(
            Whole, new(corner, corner, Part.Width - corner, Part.Height - corner),
            SKRect.Create(place.Width * Scale, place.Height * Scale), SKFilterMode.Linear, paint);
        canvas.Restore();
    }

    // Only a whole image can be drawn in nine parts.
    private SKImage Whole => field ??= Part.Size == Image.Info.Size ? Image : Image.Subset(Part);

    /// <summary>A copy in other colours.</summary>
    internal Texture With(SKColorFilter filter)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Part.Width, Part.Height));
        surface.Canvas.DrawImage(Image, Part, SKRect.Create(Part.Width, Part.Height), SKSamplingOptions.Default, Paints.Picture(1, filter));
        return new(surface.Snapshot(), Scale, Margin, Corner);
    }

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
        baked++;
        return new(surface.Snapshot(), scale, margin, corner);
    }
}
