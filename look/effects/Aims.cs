using SkiaSharp;

namespace Look;

/// <summary>What shows where a card may go and what it will reach.</summary>
public static class Aims
{
    private const float Border = 5;

    /// <summary>How far areas go on beyond the rim of the board, so that no border shows there: nobody could cross it.</summary>
    private const float Beyond = 40;

    private static readonly SKColor closed = new(0x3A, 0x3C, 0x66, 84);

    /// <summary>Where on the board the card in hand may not be placed. Neighbours share one border.</summary>
    public static void Restricted(SKCanvas canvas, SKRect board, params ReadOnlySpan<SKRect> areas)
    {
        using var all = new SKPathBuilder();
        foreach (var area in areas)
        {
            all.AddRect(new(
                area.Left > board.Left ? area.Left : area.Left - Beyond, area.Top > board.Top ? area.Top : area.Top - Beyond,
                area.Right < board.Right ? area.Right : area.Right + Beyond, area.Bottom < board.Bottom ? area.Bottom : area.Bottom + Beyond));
        }

        using var parts = all.Detach();
        using var shape = parts.Simplify() ?? throw new ArgumentException("The areas have no common shape.");
        canvas.Save();
        canvas.ClipRect(board);

        // Red means foes on the board: what is closed only lies in the shade.
        using var paint = new SKPaint { IsAntialias = true, Color = closed };
        canvas.DrawPath(shape, paint);

        paint.IsStroke = true;
        using (var glow = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9))
        {
            paint.MaskFilter = glow;
            paint.StrokeWidth = 20;
            paint.Color = SKColors.White.WithAlpha(150);
            canvas.DrawPath(shape, paint);
            paint.MaskFilter = null;
        }

        using var dashes = SKPathEffect.CreateDash([20, 12], 0);
        paint.PathEffect = dashes;
        paint.StrokeWidth = Border;
        paint.Color = SKColors.White;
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
