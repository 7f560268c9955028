using SkiaSharp;

namespace Look;

/// <summary>How a player appears wherever there is one.</summary>
public static class Players
{
    private static readonly Tone faceGround = new(0xFFF9DC, 0xFFE9B8, 0xF0CB8C, 0xB98A50);

    /// <summary>The frame has the team's colour.</summary>
    public static void Face(SKCanvas canvas, SKRect rect, Action<Brush> face, Tone team)
    {
        Frame(canvas, rect, team);
        var border = rect.Width * 0.085f;
        using var window = Brush.Box(SKRect.Inflate(rect, -border, -border), rect.Width * 0.15f);
        canvas.Save();
        canvas.ClipPath(window, antialias: true);
        Icon.Draw(canvas, face, rect.MidX, rect.MidY, rect.Width - border * 2);
        canvas.Restore();
    }

    /// <summary>The frame of a face, with the pale ground behind it.</summary>
    public static void Frame(SKCanvas canvas, SKRect rect, Tone team)
    {
        var brush = new Brush(canvas);
        var border = rect.Width * 0.085f;
        using var frame = Brush.Box(rect, rect.Width * 0.22f);
        using var window = Brush.Box(SKRect.Inflate(rect, -border, -border), rect.Width * 0.15f);
        brush.SoftShadow(frame, drop: 3, blur: 2);
        brush.Shape(frame, team, 3, 4);
        new Brush(canvas, line: 2).Shape(window, faceGround, 0, 0);
    }

    /// <summary>The cloth on which a player's name stands, at the rim of the board or in a result.</summary>
    public static void Plate(SKCanvas canvas, SKRect rect, Tone team, float radius = 22)
    {
        var brush = new Brush(canvas);
        using var plate = Brush.Box(rect, radius);
        brush.SoftShadow(plate, drop: 4, blur: 4);
        brush.Shape(plate, team, 3, 6);
    }
}
