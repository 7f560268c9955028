using SkiaSharp;

namespace Look;

/// <summary>The land beyond the board, for windows that are wider or higher than the view.</summary>
public sealed partial class Ground
{
    /// <summary>The river and the trees at the rim of the board go on into a wood without any detail.</summary>
    /// <param name="painted">What <see cref="Paint"/> has painted. It covers the middle, so that nothing needs to grow there.</param>
    public void PaintBeyond(SKRect land, SKRect painted)
    {
        canvas.DrawColor(theme.Wild);
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 30);
        paint.MaskFilter = soft;
        Scatter(land, Count(40000), (x, y) =>
        {
            Fill(random.Next(3) > 0 ? theme.Grass.WithAlpha(120) : Mix(theme.Wild, Palette.Ink, 0.3f).WithAlpha(60));
            canvas.DrawOval(x, y, 90 + random.Next(120), 40 + random.Next(50), paint);
        });
        paint.MaskFilter = null;
        Scatter(land, Count(3600), Tuft);
        River(land);
        Grow([.. Rim(painted), .. Wood(land, painted)]);
        Light(land);

        // Nothing here is as bright or as clear as the board.
        Fill(Mix(theme.Wild, Palette.Ink, 0.6f).WithAlpha(45));
        canvas.DrawRect(land, paint);

        int Count(float area) => (int)(land.Width * land.Height / area);
    }

    /// <summary>Groves with glades between them; bushes and stones at their edges.</summary>
    private IEnumerable<Plant> Wood(SKRect land, SKRect painted)
    {
        const int across = 44;
        const int down = 30;
        for (var y = land.Top; y < land.Bottom + 60; y += down)
        {
            for (var x = land.Left; x < land.Right + 40; x += across)
            {
                var (left, top) = (x + random.Next(across), y + random.Next(down));
                var kind = random.Next(4);
                var depth = MathF.Sin(left * 0.011f + 1) + MathF.Sin(top * 0.013f + left * 0.004f) + random.NextSingle() * 0.5f;
                var isBeyond = !new SKRect(painted.Left + 16, painted.Top + 100, painted.Right - 16, painted.Bottom).Contains(left, top);
                if (isBeyond && depth > 0.2f && top is < UpperShore - 16 or > LowerShore + 44)
                    yield return new(left, top, depth > 0.45f ? kind : kind + 4);
            }
        }
    }
}
