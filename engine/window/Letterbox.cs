using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>The logical view in a window of any shape: as large as fits, in the middle.</summary>
internal readonly record struct Letterbox(float Scale, float Left, float Top, Vector2 View)
{
    public static Letterbox Fit(Vector2 view, int width, int height)
    {
        var scale = MathF.Min(width / view.X, height / view.Y);
        return new(scale, (width - view.X * scale) / 2, (height - view.Y * scale) / 2, view);
    }

    /// <summary>From pixels, y downward, to the view, y upward.</summary>
    public Vector2 ToView(float x, float y) => new((x - Left) / Scale, View.Y - (y - Top) / Scale);

    /// <summary>From the view to pixels.</summary>
    public Vector2 ToPixels(Vector2 point) => new(Left + point.X * Scale, Top + (View.Y - point.Y) * Scale);

    /// <summary>Where the view lies, in whole pixels.</summary>
    public SKRectI Pixels => SKRectI.Floor(Matrix.MapRect(new SKRect(0, 0, View.X, View.Y)));

    /// <summary>From drawing in the view (y downward) to pixels.</summary>
    public SKMatrix Matrix => new(Scale, 0, Left, 0, Scale, Top, 0, 0, 1);
}
