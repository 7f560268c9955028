using SkiaSharp;

namespace Look;

/// <summary>
/// Effects are drawn around the origin at a time from 0 to 1, and baked as frames.
/// Fire and magic have no dark line; dust and smoke have, because they are things.
/// </summary>
public sealed class Effects(SKCanvas canvas) : IDisposable
{
    private static readonly SKColor red = new(0xF0, 0x4B, 0x2A);
    private static readonly SKColor orange = new(0xFF, 0x8E, 0x1F);
    private static readonly SKColor yellow = new(0xFF, 0xD4, 0x4A);
    private static readonly SKColor cream = new(0xFF, 0xF9, 0xDC);
    private static readonly SKColor ice = new(0x9B, 0xE4, 0xFA);
    private static readonly SKColor mint = new(0x6F, 0xE8, 0x8C);
    private static readonly SKColor dust = new(0xF1, 0xE2, 0xC2);
    private static readonly SKColor smoke = new(0x6B, 0x62, 0x7D);

    private readonly SKPaint paint = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };

    /// <summary>Flies to the right; the view turns it.</summary>
    public void Arrow()
    {
        Line(SKColors.White.WithAlpha(90), 3, -34, 0, -14, 0);
        Line(Palette.Ink, 6, -14, 0, 12, 0);
        Line(Palette.Honey.Light, 2.6f, -14, 0, 9, 0);
        Shape(Palette.Ink, 2.4f, Palette.Steel.Face, (7, -4.5f), (18, 0), (7, 4.5f));
        Shape(Palette.Ink, 2.2f, SKColors.White, (-9, 0), (-14, -5), (-20, -5), (-15, 0), (-20, 5), (-14, 5));
    }

    /// <summary>Flies to the right with its flames behind.</summary>
    public void Fireball(float time)
    {
        Glow(orange, 34, 150);
        for (var i = 7; i >= 1; i--)
        {
            var flicker = Wave(time + i * 0.31f);
            Disc(red.WithAlpha((byte)(230 - i * 24)), -i * 7.5f, flicker * i * 0.7f, 13 - i * 1.25f);
        }

        for (var i = 4; i >= 0; i--)
            Disc(orange, -i * 6, Wave(time + i * 0.4f) * i * 0.6f, 12 - i * 2);
        Disc(yellow, 1, 0, 9);
        Disc(cream, 3, -2, 5);
        for (var i = 0; i < 4; i++)
            Disc(yellow, -22 - i * 11 - time * 8, Wave(time + i * 0.27f) * 9, 2.4f - i * 0.3f);
    }

    public void Explosion(float time)
    {
        var grow = 1 - MathF.Pow(1 - time, 3);
        if (time < 0.75f)
            Glow(orange, 50 + 60 * grow, (byte)(200 * (1 - time)));

        // smoke rolls out, fire burns away inside it.
        Clouds(smoke, 13,
            i => Ray(i * 0.381f, 8 * MathF.Sqrt(i) * (0.6f + 0.6f * grow)),
            i => (22 - i * 5 % 4 * 3) * (0.4f + 0.6f * grow) * (1 - time * time * time),
            rise: 16 * time);

        var heat = Math.Max(0, 1 - time * 1.7f);
        SKColor[] layers = [red, orange, yellow, cream];
        for (var layer = 0; layer < layers.Length && heat > 0.15f; layer++)
            for (var i = 0; i < 11; i++)
            {
                var (x, y) = Ray(i / 11f + layer * 0.03f, (25 - layer * 6 + i * 5 % 4 * 3) * grow * (0.35f + 0.65f * heat));
                Disc(layers[layer], x, y - layer * 2, (15 - layer * 2.6f + i * 3 % 4 * 1.6f) * heat);
            }

        for (var i = 0; i < 12; i++)
        {
            var (x, y) = Ray(i / 12f + 0.03f, (48 + i * 7 % 5 * 6) * grow);
            var (farX, farY) = Ray(i / 12f + 0.03f, (56 + i * 7 % 5 * 7) * grow);
            Line(i % 2 == 0 ? yellow : cream, 3.6f * (1 - time), x, y, farX, farY);
        }
    }

    /// <summary>A bolt from the sky to the origin. Another seed bends it another way.</summary>
    public void Lightning(float time, float height, int seed)
    {
        var random = new Random(seed);
        var bolt = new SKPoint[9];
        for (var i = 0; i < bolt.Length; i++)
            bolt[i] = new SKPoint(i == bolt.Length - 1 ? 0 : random.Next(-15, 16) + (8 - i) * 2.5f, -height * (1 - i / 8f));

        var strength = 1 - time * 0.6f;
        Glow(ice, 38, (byte)(220 * strength));
        Bolt(bolt, new SKColor(0x6A, 0x7B, 0xFF, 110), 17 * strength);
        Bolt(bolt, ice, 8 * strength);
        Bolt([bolt[3], new SKPoint(bolt[3].X + 18, bolt[3].Y + 16), new SKPoint(bolt[3].X + 15, bolt[3].Y + 34)], ice, 4 * strength);
        Bolt([bolt[5], new SKPoint(bolt[5].X - 17, bolt[5].Y + 12), new SKPoint(bolt[5].X - 22, bolt[5].Y + 27)], ice, 4 * strength);
        Bolt(bolt, SKColors.White, 3.6f * strength);
        for (var i = 0; i < 7; i++)
        {
            var (x, y) = Ray(i / 7f + 0.04f, 12 + time * 16);
            var (farX, farY) = Ray(i / 7f + 0.04f, 22 + time * 20);
            Line(SKColors.White, 3 * strength, x, y * 0.6f, farX, farY * 0.6f);
        }
    }

    public void Freeze(float time, float radius)
    {
        var grow = Math.Min(1, 0.5f + time * 4);
        var size = radius * grow;
        Ring(ice.WithAlpha(150), SKColors.White.WithAlpha(200), size);

        // A snowflake is scratched into the ice.
        for (var i = 0; i < 6; i++)
        {
            var (x, y) = Ray(i / 6f + 0.04f, size * 0.74f);
            Line(SKColors.White.WithAlpha(150), 3, 0, 0, x, y);
            for (var side = -1; side <= 1; side += 2)
            {
                var (tipX, tipY) = Ray(i / 6f + 0.04f + side * 0.055f, size * 0.66f);
                Line(SKColors.White.WithAlpha(150), 2.6f, x * 0.6f, y * 0.6f, tipX, tipY);
            }
        }

        for (var i = 0; i < 16; i++)
        {
            var (x, y) = Ray(i / 16f + 0.02f, size * (0.95f - i % 3 * 0.07f));
            Crystal(x, y, (13 + i * 5 % 4 * 4) * grow, i % 3 - 1);
        }
    }

    public void Heal(float time, float radius)
    {
        var breath = MathF.Sin(time * MathF.PI);
        Ring(mint.WithAlpha(115), new SKColor(0xE6, 0xFF, 0xC9, 220), radius * (0.88f + 0.12f * breath));
        for (var i = 0; i < 12; i++)
        {
            var (x, y) = Ray(i / 12f + time / 12, radius * 0.7f);
            var (farX, farY) = Ray((i + 0.55f) / 12f + time / 12, radius * 0.7f);
            Line(new SKColor(0xE6, 0xFF, 0xC9, 170), 3, x, y, farX, farY);
        }

        for (var i = 0; i < 10; i++)
        {
            var rise = (time + i * 0.37f) % 1;
            var (x, y) = Ray(i * 0.381f, radius * (0.2f + i % 4 * 0.19f));
            Plus(x, y - rise * 40, 7 * MathF.Sin(rise * MathF.PI) + 1);
        }
    }

    public void SpawnDust(float time)
    {
        var grow = 1 - (1 - time) * (1 - time);
        Clouds(dust, 14,
            i => Squash(Ray(i / 14f, 15 + (14 + i * 5 % 4 * 3) * grow)),
            i => (10.5f - i * 3 % 4 * 1.2f) * (1 - time * time * time),
            rise: 5 * time - 3);
    }

    public void DeathPuff(float time)
    {
        var grow = 1 - (1 - time) * (1 - time);
        Clouds(cream, 9,
            i => Ray(i * 0.381f, 7 * MathF.Sqrt(i) * (0.4f + 0.8f * grow)),
            i => (14 - i % 3 * 2.5f) * (1 - time * time * time),
            rise: 18 + 14 * time);
        for (var i = 0; i < 5; i++)
        {
            var (x, y) = Ray(i / 5f + 0.1f, 20 + 24 * grow);
            Star(x, y - 20, 7 * (1 - time));
        }
    }

    /// <summary>The colour is the team's; the pale end shows what the last blow took.</summary>
    public void HealthBar(float health, float before, SKColor team, float width = 38)
    {
        var box = new SKRect(-width / 2, -4, width / 2, 4);
        Bar(Palette.Ink, box, 4);
        box.Inflate(-1.6f, -1.6f);
        Bar(new SKColor(0x4A, 0x46, 0x62), box, 2.4f);
        Bar(SKColors.White, new SKRect(box.Left, box.Top, box.Left + box.Width * before, box.Bottom), 2.4f);
        var full = new SKRect(box.Left, box.Top, box.Left + box.Width * health, box.Bottom);
        Bar(team, full, 2.4f);
        Bar(SKColors.White.WithAlpha(95), new SKRect(full.Left + 1, full.Top + 0.6f, full.Right - 1, full.Top + 2), 0.7f);
    }

    public void DeployClock(float time, SKColor team)
    {
        Disc(Palette.Ink, 0, 0, 13);
        Disc(SKColors.White, 0, 0, 10.6f);
        paint.Style = SKPaintStyle.Fill;
        paint.Color = team;
        canvas.DrawArc(new SKRect(-9, -9, 9, 9), -90, 360 * time, true, paint);
        var (x, y) = Ray(time - 0.25f, 7);
        Line(Palette.Ink, 2.6f, 0, 0, x, y);
        Disc(Palette.Ink, 0, 0, 2.2f);
    }

    public void Dispose() => paint.Dispose();

    private void Crystal(float x, float y, float height, float lean)
    {
        Shape(new SKColor(0x2B, 0x6C, 0xA8), 3.4f, ice,
            (x - 4.5f, y), (x - 3, y - height * 0.7f), (x + lean, y - height), (x + 4, y - height * 0.55f), (x + 4.5f, y + 1));
        Shape(SKColors.White, 0, SKColors.White, (x - 3.4f, y - 1), (x - 2.4f, y - height * 0.66f), (x - 0.6f, y - height * 0.8f), (x - 0.8f, y - 1));
    }

    /// <summary>Balls of smoke that share one border, so that they read as one cloud.</summary>
    private void Clouds(SKColor color, int count, Func<int, (float X, float Y)> place, Func<int, float> size, float rise)
    {
        SKColor[] layers = [Brush.Mix(color, Palette.Ink, 0.62f), Brush.Mix(color, Palette.Ink, 0.2f), color, Brush.Mix(color, SKColors.White, 0.35f)];
        for (var layer = 0; layer < layers.Length; layer++)
            for (var i = 0; i < count; i++)
            {
                var (x, y) = place(i);
                var radius = size(i);
                if (radius < 1.5f || (layer == 3 && i % 3 != 0))
                    continue;
                var (shift, scale, border) = layer switch { 0 => (0f, 1f, 1.8f), 1 => (0, 1, 0), 2 => (0.16f, 0.84f, 0), _ => (0.4f, 0.34f, 0) };
                Disc(layers[layer], x - radius * shift * 0.7f, y - rise - radius * shift, radius * scale + border);
            }
    }

    private void Plus(float x, float y, float size)
    {
        for (var pass = 0; pass < 2; pass++)
        {
            var color = pass == 0 ? new SKColor(0x1F, 0x7A, 0x4C) : new SKColor(0xC9, 0xFF, 0xB0);
            var width = size * 0.75f + (pass == 0 ? 3.4f : 0);
            Line(color, width, x - size * 0.6f, y, x + size * 0.6f, y);
            Line(color, width, x, y - size * 0.6f, x, y + size * 0.6f);
        }
    }

    private void Star(float x, float y, float size)
    {
        if (size < 1)
            return;
        var corners = new (float, float)[10];
        for (var i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10 - MathF.PI / 2);
            var reach = i % 2 == 0 ? size : size * 0.5f;
            corners[i] = (x + cos * reach, y + sin * reach);
        }

        Shape(Palette.Ink, 3, yellow, corners);
    }

    private void Ring(SKColor inside, SKColor rim, float radius)
    {
        paint.Style = SKPaintStyle.Fill;
        using var shade = SKShader.CreateRadialGradient(default, Math.Max(radius, 1), [inside.WithAlpha((byte)(inside.Alpha / 2)), inside], SKShaderTileMode.Clamp);
        paint.Color = SKColors.White;
        paint.Shader = shade;
        canvas.DrawCircle(0, 0, radius, paint);
        paint.Shader = null;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 4;
        paint.Color = rim;
        canvas.DrawCircle(0, 0, radius - 2, paint);
    }

    private void Glow(SKColor color, float radius, byte strength)
    {
        using var light = SKShader.CreateRadialGradient(default, radius, [color.WithAlpha(strength), color.WithAlpha(0)], SKShaderTileMode.Clamp);
        paint.Style = SKPaintStyle.Fill;
        paint.Color = SKColors.White;
        paint.Shader = light;
        canvas.DrawCircle(0, 0, radius, paint);
        paint.Shader = null;
    }

    private void Bolt(SKPoint[] points, SKColor color, float width)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.Color = color;
        for (var i = 1; i < points.Length; i++)
            canvas.DrawLine(points[i - 1], points[i], paint);
    }

    private void Shape(SKColor line, float width, SKColor fill, params (float X, float Y)[] corners)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(corners[0].X, corners[0].Y);
        foreach (var (x, y) in corners.AsSpan(1))
            builder.LineTo(x, y);
        builder.Close();
        using var path = builder.Detach();
        if (width > 0)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = width;
            paint.Color = line;
            canvas.DrawPath(path, paint);
        }

        paint.Style = SKPaintStyle.Fill;
        paint.Color = fill;
        canvas.DrawPath(path, paint);
    }

    private void Bar(SKColor color, SKRect box, float round)
    {
        paint.Style = SKPaintStyle.Fill;
        paint.Color = color;
        canvas.DrawRoundRect(box, round, round, paint);
    }

    private void Disc(SKColor color, float x, float y, float radius)
    {
        paint.Style = SKPaintStyle.Fill;
        paint.Color = color;
        if (radius > 0)
            canvas.DrawCircle(x, y, radius, paint);
    }

    private void Line(SKColor color, float width, float x, float y, float toX, float toY)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.Color = color;
        canvas.DrawLine(x, y, toX, toY, paint);
    }

    private static (float X, float Y) Ray(float turn, float length)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        return (cos * length, sin * length);
    }

    private static (float X, float Y) Squash((float X, float Y) point) => (point.X, point.Y * 0.5f);

    private static float Wave(float turns) => MathF.Sin(turns * MathF.Tau);
}
