using Engine;
using SkiaSharp;

namespace Look;

/// <summary>A short animation. Its origin is the middle of every picture.</summary>
/// <param name="Size">Units on each side.</param>
/// <param name="Frames">How many pictures.</param>
/// <param name="Seconds">How long all of them last.</param>
/// <param name="Draw">Draws around the origin, at a time from 0 to 1.</param>
public sealed record Film(float Size, int Frames, float Seconds, Action<SKCanvas, float> Draw)
{
    /// <summary>Begins anew when it ends.</summary>
    public bool Loops { get; init; }

    /// <summary>Which picture is shown when, if some are held longer than others.</summary>
    public IReadOnlyList<int>? Order { get; init; }

    /// <summary>Bakes all pictures into one image and returns them in the order in which they are shown, evenly timed, at a number of pixels a unit.</summary>
    public IReadOnlyList<Texture> Bake(float scale)
    {
        var side = (int)MathF.Ceiling(Size * scale);
        var columns = (int)MathF.Ceiling(MathF.Sqrt(Frames));
        using var surface = SKSurface.Create(new SKImageInfo(columns * side, (Frames + columns - 1) / columns * side));
        var places = Enumerable.Range(0, Frames).Select(i => SKRectI.Create(i % columns * side, i / columns * side, side, side)).ToArray();
        for (var i = 0; i < Frames; i++)
        {
            surface.Canvas.Save();
            surface.Canvas.ClipRect(places[i]);
            surface.Canvas.Translate(places[i].MidX, places[i].MidY);
            surface.Canvas.Scale(scale);

            // The last picture of a loop is followed by the first; otherwise it shows the very end.
            Draw(surface.Canvas, Frames == 1 ? 0 : (float)i / (Loops ? Frames : Frames - 1));
            surface.Canvas.Restore();
        }

        var image = surface.Snapshot();
        Texture[] pictures = [.. places.Select(place => new Texture(image, place, scale))];
        return Order == null ? pictures : [.. Order.Select(i => pictures[i])];
    }
}
