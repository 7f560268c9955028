using SkiaSharp;

namespace Look;

/// <summary>
/// Draws everything in one hand: a dark outline outside the shape, a face, a light along its upper edge and a shade
/// along its lower one.
/// </summary>
public sealed class Brush(SKCanvas canvas, float line = 3)
{
    private bool isSilhouette;
    private float pressure = 1;

    public SKCanvas Canvas { get; } = canvas;

    /// <summary>What figures wear who have no colour of their own.</summary>
    public SKColor Team { get; init; } = TeamPaint.Blue;

    /// <summary>A moment of joy for its figures, from 0 to 1. Without one they stand as they are drawn.</summary>
    public float? Cheer { get; init; }

    /// <summary>Width of the outline. It lies outside the shape.</summary>
    public float Line { get; private set; } = line;

    public static SKPath Path(string svg) =>
        SKPath.ParseSvgPathData(svg) ?? throw new ArgumentException($"Not path data: {svg}");

    public static SKPath Box(SKRect rect, float radius)
    {
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(rect, radius, radius, SKPathDirection.Clockwise);
        return builder.Detach();
    }

    public static SKPath Circle(float x, float y, float radius)
    {
        using var builder = new SKPathBuilder();
        builder.AddCircle(x, y, radius, SKPathDirection.Clockwise);
        return builder.Detach();
    }

    public static SKColor Mix(SKColor a, SKColor b, float part) => new(
        (byte)(a.Red + (b.Red - a.Red) * part),
        (byte)(a.Green + (b.Green - a.Green) * part),
        (byte)(a.Blue + (b.Blue - a.Blue) * part),
        (byte)(a.Alpha + (b.Alpha - a.Alpha) * part));

    /// <summary>Draws a figure of several shapes with one thick outline around all and thinner ones inside.</summary>
    public void Figure(Action<Brush> draw)
    {
        isSilhouette = true;
        draw(this);
        isSilhouette = false;
        pressure = 0.7f;
        draw(this);
        pressure = 1;
    }

    /// <summary>Draws another icon as a small part of this one, with lines as thick as its own.</summary>
    public void Small(Action<Brush> icon, float x, float y, float scale)
    {
        var line = Line;
        Line = line / scale;
        Canvas.Save();
        Canvas.Translate(x, y);
        Canvas.Scale(scale);
        Canvas.Translate(-Icon.Field / 2, -Icon.Field / 2);
        icon(this);
        Canvas.Restore();
        Line = line;
    }

    public void Shape(string svg, Tone tone, float light = 3, float shade = 4)
    {
        using var path = Path(svg);
        Shape(path, tone, light, shade);
    }

    public void Shape(SKPath path, Tone tone, float light = 3, float shade = 4)
    {
        Outline(path);
        if (isSilhouette)
            return;

        Face(path, tone, light, shade);
    }

    /// <summary>A shape without an outline of its own.</summary>
    public void Face(SKPath path, Tone tone, float light = 3, float shade = 4)
    {
        var bounds = path.Bounds;
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, bounds.Top),
            new SKPoint(0, bounds.Bottom),
            [Mix(tone.Face, tone.Light, 0.28f), tone.Face, Mix(tone.Face, tone.Shade, 0.25f)],
            SKShaderTileMode.Clamp);
        Canvas.DrawPath(path, paint);
        paint.Shader = null;

        Edge(path, tone.Shade, -shade);
        Edge(path, tone.Light, light);
    }

    /// <summary>The part of a shape that it does not cover when moved by <paramref name="depth"/>.</summary>
    public void Edge(SKPath path, SKColor color, float depth)
    {
        if (isSilhouette || depth == 0)
            return;

        using var moved = new SKPath(path);
        moved.Transform(SKMatrix.CreateTranslation(depth * 0.3f, depth));
        using var edge = path.Op(moved, SKPathOp.Difference);
        Fill(edge, color);
    }

    public void Outline(SKPath path)
    {
        using var paint = Pencil(Palette.Ink, Line * pressure * 2);
        Canvas.DrawPath(path, paint);
    }

    /// <summary>A thick rounded line with an outline: handles, strings, ticks.</summary>
    public void Cord(string svg, Tone tone, float width)
    {
        using var path = Path(svg);
        using var paint = Pencil(tone.Face, width);
        using var cord = paint.GetFillPath(path) ?? throw new ArgumentException($"Nothing to draw: {svg}");
        using var whole = cord.Simplify() ?? throw new ArgumentException($"Nothing to draw: {svg}");
        Shape(whole, tone, width * 0.2f, width * 0.3f);
    }

    public void Fill(string svg, SKColor color)
    {
        using var path = Path(svg);
        Fill(path, color);
    }

    public void Fill(SKPath path, SKColor color)
    {
        if (isSilhouette)
            return;

        using var paint = new SKPaint { IsAntialias = true, Color = color };
        Canvas.DrawPath(path, paint);
    }

    /// <summary>A line drawn on a shape, without an outline.</summary>
    public void Mark(string svg, SKColor color, float width)
    {
        if (isSilhouette)
            return;

        using var path = Path(svg);
        using var paint = Pencil(color, width);
        Canvas.DrawPath(path, paint);
    }

    /// <summary>A picture that has its own outline, such as a <see cref="Portrait"/>.</summary>
    public void Paste(Action<SKCanvas> draw)
    {
        if (!isSilhouette)
            draw(Canvas);
    }

    public void Shine(string svg, float width) => Mark(svg, Palette.White.WithAlpha(190), width);

    public void SoftShadow(SKPath path, float drop = 5, float blur = 4, byte alpha = 90)
    {
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Ink.WithAlpha(alpha), MaskFilter = filter };
        Canvas.Save();
        Canvas.Translate(0, drop);
        Canvas.DrawPath(path, paint);
        Canvas.Restore();
    }

    private static SKPaint Pencil(SKColor color, float width) => new()
    {
        IsAntialias = true,
        Color = color,
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };
}
