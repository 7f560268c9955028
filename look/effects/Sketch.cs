using SkiaSharp;

namespace Look;

/// <summary>
/// What effects are drawn with, around the origin. Fire and magic have no dark line; dust and smoke have, because they
/// are things.
/// </summary>
public abstract class Sketch(SKCanvas canvas) : IDisposable
{
    protected static readonly SKColor red = new(0xF0, 0x4B, 0x2A);
    protected static readonly SKColor orange = new(0xFF, 0x8E, 0x1F);
    protected static readonly SKColor yellow = new(0xFF, 0xD4, 0x4A);
    protected static readonly SKColor cream = new(0xFF, 0xF9, 0xDC);
    protected static readonly SKColor ice = new(0x9B, 0xE4, 0xFA);
    protected static readonly SKColor mint = new(0x6F, 0xE8, 0x8C);
    protected static readonly SKColor dust = new(0xF1, 0xE2, 0xC2);
    protected static readonly SKColor smoke = new(0x6B, 0x62, 0x7D);

    protected SKCanvas Canvas { get; } = canvas;

    protected SKPaint Paint { get; } = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };

    public void Dispose() => Paint.Dispose();

    /// <summary>
    /// Balls of smoke that share one border, so that they read as one cloud. In the end a hole grows in each from behind,
    /// until only thin sickles are left.
    /// </summary>
    protected void Clouds(SKColor color, int count, Func<int, (float X, float Y)> place, Func<int, float> size, float rise, float worn)
    {
        const float border = 1.9f;
        Canvas.SaveLayer();
        SKColor[] layers = [Brush.Mix(color, Palette.Ink, 0.62f), Brush.Mix(color, Palette.Ink, 0.2f), color, Brush.Mix(color, SKColors.White, 0.35f)];
        for (var layer = 0; layer < layers.Length; layer++)
        {
            for (var i = 0; i < count; i++)
            {
                var (x, y) = place(i);
                var radius = size(i);
                if (radius < 1.5f || (layer == 3 && i % 3 != 0))
                    continue;
                var (shift, scale, edge) = layer switch { 0 => (0f, 1f, border), 1 => (0, 1, 0), 2 => (0.16f, 0.84f, 0), _ => (0.4f, 0.34f, 0) };
                Disc(layers[layer], x - radius * shift * 0.7f, y - rise - radius * shift, radius * scale + edge);
            }
        }

        // First the rims of all holes, then the holes.
        foreach (var mode in new[] { SKBlendMode.SrcATop, SKBlendMode.DstOut })
        {
            Paint.BlendMode = mode;
            for (var i = 0; i < count; i++)
            {
                // Each ball wears away in its own time.
                var hole = (worn * 1.5f - i * 5 % 7 / 14f) * 1.5f;
                if (hole <= 0)
                    continue;

                var (x, y) = place(i);
                var radius = size(i);
                var (outX, outY) = Ray(i * 0.29f, radius * Math.Max(0, 1.1f - hole * 0.7f));
                Disc(layers[0], x + outX, y - rise + outY, radius * hole + (mode == SKBlendMode.SrcATop ? border : 0));
            }
        }

        Paint.BlendMode = SKBlendMode.SrcOver;
        Canvas.Restore();
    }

    /// <summary>Balls of dust that share one paleness and have no border: whoever fights in them is still seen.</summary>
    protected void Haze(SKColor color, int count, Func<int, (float X, float Y)> place, Func<int, float> size, float rise, float strength)
    {
        if (strength <= 0)
            return;
        using var veil = new SKPaint { Color = SKColors.White.WithAlpha((byte)(255 * strength)) };
        Canvas.SaveLayer(veil);
        foreach (var (layer, shift, part) in new[] { (Brush.Mix(color, Palette.Ink, 0.12f), 0f, 1f), (Brush.Mix(color, SKColors.White, 0.45f), 0.2f, 0.78f) })
        {
            for (var i = 0; i < count; i++)
            {
                var (x, y) = place(i);
                var radius = size(i);
                Disc(layer, x - radius * shift * 0.7f, y - rise - radius * shift, radius * part);
            }
        }

        Canvas.Restore();
    }

    protected void Star(float x, float y, float size) => Star(x, y, size, yellow, 5, outlined: true);

    protected void Star(float x, float y, float size, SKColor color, int tips, bool outlined = false)
    {
        if (size < 1)
            return;
        var corners = new (float, float)[tips * 2];
        for (var i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / corners.Length - MathF.PI / 2);
            var reach = i % 2 == 0 ? size : size * 0.5f;
            corners[i] = (x + cos * reach, y + sin * reach);
        }

        Shape(Palette.Ink, outlined ? 3 : 0, color, corners);
    }

    protected void Ring(SKColor inside, SKColor rim, float radius)
    {
        Paint.Style = SKPaintStyle.Fill;
        using var shade = SKShader.CreateRadialGradient(default, Math.Max(radius, 1), [inside.WithAlpha((byte)(inside.Alpha / 2)), inside], SKShaderTileMode.Clamp);
        Paint.Color = SKColors.White;
        Paint.Shader = shade;
        Canvas.DrawCircle(0, 0, radius, Paint);
        Paint.Shader = null;
        Paint.Style = SKPaintStyle.Stroke;
        Paint.StrokeWidth = 4;
        Paint.Color = rim;
        Canvas.DrawCircle(0, 0, radius - 2, Paint);
    }

    protected void Glow(SKColor color, float radius, byte strength)
    {
        using var light = SKShader.CreateRadialGradient(default, radius, [color.WithAlpha(strength), color.WithAlpha(0)], SKShaderTileMode.Clamp);
        Paint.Style = SKPaintStyle.Fill;
        Paint.Color = SKColors.White;
        Paint.Shader = light;
        Canvas.DrawCircle(0, 0, radius, Paint);
        Paint.Shader = null;
    }

    protected void Bolt(ReadOnlySpan<SKPoint> points, SKColor color, float width)
    {
        Paint.Style = SKPaintStyle.Stroke;
        Paint.StrokeWidth = width;
        Paint.Color = color;
        for (var i = 1; i < points.Length; i++)
            Canvas.DrawLine(points[i - 1], points[i], Paint);
    }

    protected void Shape(SKColor line, float width, SKColor fill, params (float X, float Y)[] corners)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(corners[0].X, corners[0].Y);
        foreach (var (x, y) in corners.AsSpan(1))
            builder.LineTo(x, y);
        builder.Close();
        using var path = builder.Detach();
        if (width > 0)
        {
            Paint.Style = SKPaintStyle.Stroke;
            Paint.StrokeWidth = width;
            Paint.Color = line;
            Canvas.DrawPath(path, Paint);
        }

        Paint.Style = SKPaintStyle.Fill;
        Paint.Color = fill;
        Canvas.DrawPath(path, Paint);
    }

    protected void Disc(SKColor color, float x, float y, float radius)
    {
        Paint.Style = SKPaintStyle.Fill;
        Paint.Color = color;
        if (radius > 0)
            Canvas.DrawCircle(x, y, radius, Paint);
    }

    protected void Line(SKColor color, float width, float x, float y, float toX, float toY)
    {
        Paint.Style = SKPaintStyle.Stroke;
        Paint.StrokeWidth = width;
        Paint.Color = color;
        Canvas.DrawLine(x, y, toX, toY, Paint);
    }

    protected static (float X, float Y) Ray(float turn, float length)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        return (cos * length, sin * length);
    }

    protected static (float X, float Y) Squash((float X, float Y) point) => (point.X, point.Y * 0.5f);

    protected static float Wave(float turns) => MathF.Sin(turns * MathF.Tau);
}
