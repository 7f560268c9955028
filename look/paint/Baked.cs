using SkiaSharp;

namespace Look;

/// <summary>A drawing baked once at start, because drawing it anew takes a hundred times longer than copying it.</summary>
public sealed class Baked : IDisposable
{
    /// <summary>Room for outlines and shadows around the drawing.</summary>
    private const int Margin = 16;

    private readonly SKImage image;
    private readonly float scale;

    private Baked(SKImage image, float scale)
    {
        this.image = image;
        this.scale = scale;
    }

    /// <param name="draw">Draws at (0, 0) in units.</param>
    /// <param name="scale">Pixels a unit: the window's height / 1280, so that the picture stays sharp.</param>
    public static Baked Bake(float width, float height, float scale, Action<SKCanvas> draw)
    {
        var pixels = new SKImageInfo((int)MathF.Ceiling((width + 2 * Margin) * scale), (int)MathF.Ceiling((height + 2 * Margin) * scale));
        using var surface = SKSurface.Create(pixels);
        surface.Canvas.Scale(scale);
        surface.Canvas.Translate(Margin, Margin);
        draw(surface.Canvas);
        return new Baked(surface.Snapshot(), scale);
    }

    public void Draw(SKCanvas canvas, float x, float y)
    {
        canvas.Save();
        canvas.Translate(x - Margin, y - Margin);
        canvas.Scale(1 / scale);
        canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear));
        canvas.Restore();
    }

    /// <summary>Draws the sprite at another size: its corners stay as they are, the middle stretches.</summary>
    public void DrawNinePart(SKCanvas canvas, SKRect rect, float corner)
    {
        var inset = (int)((corner + Margin) * scale);
        var middle = new SKRectI(inset, inset, image.Width - inset, image.Height - inset);
        var place = SKRect.Create((rect.Width + 2 * Margin) * scale, (rect.Height + 2 * Margin) * scale);

        canvas.Save();
        canvas.Translate(rect.Left - Margin, rect.Top - Margin);
        canvas.Scale(1 / scale);
        canvas.DrawImageNinePatch(image, middle, place, SKFilterMode.Linear);
        canvas.Restore();
    }

    public void Dispose() => image.Dispose();
}
