using SkiaSharp;

namespace Look;

/// <summary>What shows where a card may go and what it will reach.</summary>
public static class Aims
{
    /// <summary>A stretch of the board where the card in hand may not be placed. Neighbours share one rim.</summary>
    public static void Restricted(SKCanvas canvas, params ReadOnlySpan<SKRect> areas)
    {
        using var all = new SKPathBuilder();
        foreach (var area in areas)
            all.AddRect(area);
        using var parts = all.Detach();
        using var shape = parts.Simplify() ?? throw new ArgumentException("The areas have no common shape.");

        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Red.Face.WithAlpha(70) };
        canvas.DrawPath(shape, paint);

        var bounds = shape.Bounds;
        paint.Color = Palette.Red.Face.WithAlpha(60);
        paint.StrokeWidth = 12;
        for (var x = bounds.Left - bounds.Height; x < bounds.Right; x += 34)
            canvas.DrawLine(x, bounds.Top, x + bounds.Height, bounds.Bottom, paint);

        paint.IsStroke = true;
        paint.Color = Palette.Red.Light;
        paint.StrokeWidth = 8;
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }

    /// <summary>The cells that a card will take, around the origin.</summary>
    public static void Square(SKCanvas canvas, float side)
    {
        using var square = Brush.Box(SKRect.Create(-side / 2, -side / 2, side, side), 8);
        new Brush(canvas).Fill(square, Palette.Sky.Light.WithAlpha(150));
        using var rim = new SKPaint { IsAntialias = true, IsStroke = true, Color = SKColors.White, StrokeWidth = 4 };
        canvas.DrawPath(square, rim);
    }

    /// <summary>How far a spell will reach around the origin.</summary>
    public static void Reach(SKCanvas canvas, float radius)
    {
        using var shade = SKShader.CreateRadialGradient(
            default, radius, [SKColors.White.WithAlpha(30), Palette.Sky.Light.WithAlpha(120)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shade };
        canvas.DrawCircle(0, 0, radius, paint);
        paint.Shader = null;
        paint.IsStroke = true;
        paint.StrokeWidth = 4;
        paint.Color = SKColors.White;
        canvas.DrawCircle(0, 0, radius - 2, paint);
        using var dashes = SKPathEffect.CreateDash([14, 12], 0);
        paint.PathEffect = dashes;
        paint.StrokeWidth = 3;
        paint.Color = SKColors.White.WithAlpha(170);
        canvas.DrawCircle(0, 0, radius * 0.8f, paint);
    }
}
