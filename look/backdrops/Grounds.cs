using SkiaSharp;
using static System.FormattableString;

namespace Look;

/// <summary>What lies behind everything: a quilt under the menus, a morning sky over the land, wood under all that is pressed.</summary>
public static class Grounds
{
    private const float Diamond = 90;

    /// <summary>Green diamonds with sewn seams, lit from the middle.</summary>
    public static void Quilt(SKCanvas canvas, SKRect rect)
    {
        canvas.Save();
        canvas.ClipRect(rect);
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateRadialGradient(
            new SKPoint(rect.MidX, rect.Top + rect.Height * 0.4f),
            rect.Height * 0.62f,
            [new SKColor(0xFF48A79A), new SKColor(0xFF2B7F80), new SKColor(0xFF1B555F)],
            SKShaderTileMode.Clamp);
        canvas.DrawRect(rect, paint);
        paint.Shader = null;

        var brush = new Brush(canvas);
        for (var row = 0; row * Diamond / 2 < rect.Height + Diamond; row++)
        {
            for (var x = rect.MidX - MathF.Ceiling(rect.Width / 2 / Diamond) * Diamond; x < rect.Right + Diamond; x += Diamond)
            {
                var left = x + (row % 2 == 0 ? 0 : Diamond / 2);
                var y = rect.Top + row * Diamond / 2;
                using var patch = Brush.Path(Invariant(
                    $"M{left} {y - 42} Q{left + 14} {y - 14} {left + 42} {y} Q{left + 14} {y + 14} {left} {y + 42} Q{left - 14} {y + 14} {left - 42} {y} Q{left - 14} {y - 14} {left} {y - 42} Z"));
                brush.Fill(patch, Palette.White.WithAlpha(row % 2 == 0 ? (byte)13 : (byte)6));
            }
        }

        canvas.Restore();
    }

    /// <summary>Sky with slow rays and two rows of hills that meet at <paramref name="horizon"/>.</summary>
    public static void Morning(SKCanvas canvas, SKRect rect, float horizon)
    {
        canvas.Save();
        canvas.ClipRect(rect);
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, rect.Top), new SKPoint(0, horizon), [new SKColor(0xFF58B8E4), new SKColor(0xFFA9E2EC), new SKColor(0xFFFFF3CF)], SKShaderTileMode.Clamp);
        canvas.DrawRect(rect, paint);
        paint.Shader = null;

        Rays(canvas, rect.MidX, horizon - 120, rect.Height * 0.75f, Palette.White.WithAlpha(110));

        var brush = new Brush(canvas);
        brush.Fill(Invariant($"M{rect.Left} {horizon - 40} Q{rect.Left + 150} {horizon - 110} {rect.Left + 320} {horizon - 30} Q{rect.Left + 500} {horizon - 120} {rect.Right} {horizon - 50} V{rect.Bottom} H{rect.Left} Z"), new SKColor(0xFF9FD8A4));
        brush.Fill(Invariant($"M{rect.Left} {horizon + 20} Q{rect.Left + 240} {horizon - 60} {rect.Left + 430} {horizon + 10} Q{rect.Left + 600} {horizon - 50} {rect.Right} {horizon + 4} V{rect.Bottom} H{rect.Left} Z"), new SKColor(0xFF83C873));
        canvas.Restore();
    }

    public static void Cloud(SKCanvas canvas, float x, float y, float scale)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        var brush = new Brush(canvas);
        using var puff = Brush.Path("M-62 18 Q-74 18 -74 5 Q-74 -8 -58 -9 Q-54 -28 -34 -27 Q-22 -46 2 -42 Q22 -40 27 -22 Q48 -26 54 -8 Q72 -8 72 6 Q72 18 60 18 Z");
        brush.Fill(puff, Palette.White);
        brush.Edge(puff, new SKColor(0xFFC3DDF7), -9);
        canvas.Restore();
    }

    /// <summary>Beams of light from a point, for whatever deserves applause.</summary>
    public static void Rays(SKCanvas canvas, float x, float y, float reach, SKColor color)
    {
        const int count = 12;
        using var beams = new SKPathBuilder();
        for (var i = 0; i < count * 2; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.3f) * MathF.Tau / count / 2);
            if (i % 2 == 0)
                beams.MoveTo(x, y);
            beams.LineTo(x + sin * reach, y - cos * reach);
        }

        using var shape = beams.Detach();
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateRadialGradient(new SKPoint(x, y), reach * 0.98f, [color, color.WithAlpha((byte)(color.Alpha * 0.6f)), color.WithAlpha(0)], SKShaderTileMode.Clamp);
        canvas.DrawPath(shape, paint);
    }

    /// <summary>A board of planks. Bars, window frames and shelves are made of it.</summary>
    public static void Planks(SKCanvas canvas, SKPath shape, float plank = 48, float light = 4, float shade = 6)
    {
        var brush = new Brush(canvas);
        brush.Shape(shape, Palette.Wood, 0, 0);
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        var bounds = shape.Bounds;
        for (var row = 1; bounds.Top + row * plank < bounds.Bottom; row++)
        {
            var y = bounds.Top + row * plank;
            brush.Mark(Invariant($"M{bounds.Left} {y} H{bounds.Right}"), Palette.Wood.Shade, 3);
            brush.Mark(Invariant($"M{bounds.Left} {y + 3} H{bounds.Right}"), Palette.Wood.Light.WithAlpha(110), 2);
        }

        for (var i = 0; i < bounds.Width * bounds.Height / 9000; i++)
        {
            var x = bounds.Left + i * 173 % bounds.Width;
            var y = bounds.Top + (i * 5 % 7 + 0.5f) / 7 * plank + (int)(i * 0.618f * bounds.Height / plank) % Math.Max(1, (int)(bounds.Height / plank)) * plank;
            brush.Mark(Invariant($"M{x} {y} h{26 + i * 31 % 50}"), Palette.Wood.Shade.WithAlpha(95), 2.5f);
        }

        canvas.Restore();
        brush.Edge(shape, Palette.Wood.Shade, -shade);
        brush.Edge(shape, Palette.Wood.Light, light);
    }
}
