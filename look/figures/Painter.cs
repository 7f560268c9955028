using System.Numerics;
using SkiaSharp;

namespace Look;

/// <summary>
/// Paints sculptures: one thick border around the whole figure, thin lines inside, light from the upper left.
/// It paints on bare canvas only, because shades fall on whatever is already there.
/// </summary>
public sealed class Painter(SKCanvas canvas, float border = Painter.BoardBorder) : IDisposable
{
    /// <summary>The border of figures on the board. Larger pictures, drawn at another scale, choose their own.</summary>
    internal const float BoardBorder = 2.1f;

    private readonly float line = border * 0.52f;
    private readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Bevel };

    /// <summary>Everything but the team's cloth, which is left dark for its own layer to cover.</summary>
    public void PaintFigure(Sculpture sculpture, SKColor? outline = null)
    {
        foreach (var piece in sculpture.Pieces)
        {
            if (piece.Tone is { Glows: false })
                Draw(piece.Path, outline ?? Palette.Ink, border);
        }

        foreach (var piece in sculpture.Pieces)
        {
            if (piece.Tone == null)
                Mark(piece);
            else if (piece.Tone.Team)
                Draw(piece.Path, Palette.Ink, line);
            else
                Body(piece, piece.Tone, Palette.Ink);
        }

        Grounding(sculpture, Palette.Ink);
    }

    /// <summary>The team's cloth alone; whatever stands before it cuts it away. Only pure reds, white and black.</summary>
    public void PaintCloth(Sculpture sculpture)
    {
        var cloth = SKRect.Empty;
        foreach (var piece in sculpture.Pieces)
        {
            var place = SKRect.Inflate(piece.Path.Bounds, line, line);
            if (piece.Tone is { Team: true })
            {
                Body(piece, piece.Tone, SKColors.Black);
                cloth = cloth.IsEmpty ? place : SKRect.Union(cloth, place);
                continue;
            }

            if (!cloth.IntersectsWith(place))
                continue;

            paint.BlendMode = SKBlendMode.DstOut;
            if (piece.Tone == null)
                Mark(piece);
            else
                Draw(piece.Path, SKColors.Black, line);
            paint.BlendMode = SKBlendMode.SrcOver;
        }

        Grounding(sculpture, SKColors.Black);
    }

    public void Dispose() => paint.Dispose();

    private void Body(Piece piece, Tone tone, SKColor dark)
    {
        // A shade below each piece sets it off from what it covers.
        paint.BlendMode = SKBlendMode.SrcATop;
        canvas.Translate(0.8f, 2.8f);
        Draw(piece.Path, dark.WithAlpha(72));
        canvas.Translate(-0.8f, -2.8f);
        paint.BlendMode = SKBlendMode.SrcOver;

        Draw(piece.Path, tone.Deep, line);
        using var light = Light(piece, tone);
        paint.Shader = light;
        Draw(piece.Path, SKColors.Black);
        paint.Shader = null;
        if (tone.Shines)
            Glint(piece.Path.Bounds);
    }

    private void Mark(Piece piece)
    {
        if (piece.Solid == null)
        {
            Draw(piece.Path, piece.Color);
            return;
        }

        canvas.Save();
        canvas.ClipPath(piece.Solid, antialias: true);
        Draw(piece.Path, piece.Color);
        canvas.Restore();
    }

    private static SKShader Light(Piece piece, Tone tone)
    {
        SKColor[] colors = [tone.Light, tone.Light, tone.Face, tone.Face, tone.Shade, tone.Shade];
        var box = piece.Path.Bounds;
        var length = piece.Axis.Length();
        if (length <= Math.Min(box.Width, box.Height) * 0.9f)
        {
            var round = SKMatrix.CreateScaleTranslation(box.Width / 2, box.Height / 2, box.MidX, box.MidY);
            return SKShader.CreateRadialGradient(new SKPoint(-0.38f, -0.55f), 1.75f, colors, [0, 0.24f, 0.36f, 0.66f, 0.78f, 1], SKShaderTileMode.Clamp, round);
        }

        // Long pieces are lit along their upper side.
        var across = new Vector2(piece.Axis.Y, -piece.Axis.X) / length;
        if (across.X + across.Y * 2 > 0)
            across = -across;
        var reach = Math.Abs(across.X) * box.Width + Math.Abs(across.Y) * box.Height - length * 2 * Math.Abs(across.X * across.Y);
        across *= Math.Max(reach / 2, 1.5f);
        return SKShader.CreateLinearGradient(
            new SKPoint(box.MidX + across.X, box.MidY + across.Y), new SKPoint(box.MidX - across.X, box.MidY - across.Y),
            colors, [0, 0.16f, 0.30f, 0.60f, 0.74f, 1], SKShaderTileMode.Clamp);
    }

    private void Glint(SKRect box)
    {
        var size = Math.Min(box.Width, box.Height);
        if (size < 8 || Math.Max(box.Width, box.Height) > size * 1.7f)
            return;

        paint.Color = SKColors.White.WithAlpha(190);
        canvas.DrawOval(box.MidX - box.Width * 0.2f, box.MidY - box.Height * 0.28f, size * 0.09f, size * 0.07f, paint);
    }

    /// <summary>Shade on all that is low makes one body of the pieces, and lets it stand on the ground.</summary>
    private void Grounding(Sculpture sculpture, SKColor dark)
    {
        using var shade = SKShader.CreateLinearGradient(new SKPoint(0, -18), new SKPoint(0, 8),
            [dark.WithAlpha(0), dark.WithAlpha(80)], SKShaderTileMode.Clamp);
        paint.Shader = shade;
        paint.BlendMode = SKBlendMode.SrcATop;
        canvas.DrawRect(sculpture.Bounds, paint);
        paint.BlendMode = SKBlendMode.SrcOver;
        paint.Shader = null;
    }

    private void Draw(SKPath path, SKColor color, float edge = 0)
    {
        paint.Style = edge == 0 ? SKPaintStyle.Fill : SKPaintStyle.StrokeAndFill;
        paint.StrokeWidth = edge * 2;
        paint.Color = color;
        canvas.DrawPath(path, paint);
    }
}
