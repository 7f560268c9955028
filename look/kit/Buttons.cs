using SkiaSharp;

namespace Look;

/// <summary>Toy blocks to press: a bright face on a thick dark side. Pressed, the face sinks by the side's height.</summary>
public static class Buttons
{
    public const float Side = 8;
    private const float Radius = 20;

    public static readonly Tone Main = Palette.Gold;
    public static readonly Tone Confirm = Palette.Green;
    public static readonly Tone Cancel = Palette.Red;
    public static readonly Tone Plain = Palette.Sky;
    public static readonly Tone Quiet = Palette.Paper;
    public static readonly Tone Disabled = Palette.Grey;

    public static void Block(SKCanvas canvas, SKRect rect, Tone tone, bool isPressed = false) =>
        Block(canvas, rect, tone, Math.Min(Radius, rect.Height / 3), isPressed);

    public static void Round(SKCanvas canvas, float x, float y, float diameter, Tone tone, bool isPressed = false) =>
        Block(canvas, SKRect.Create(x - diameter / 2, y - diameter / 2, diameter, diameter + 4), tone, diameter / 2, isPressed);

    private static void Block(SKCanvas canvas, SKRect rect, Tone tone, float radius, bool isPressed)
    {
        var brush = new Brush(canvas);
        var sink = isPressed ? Side - 2 : 0;
        var body = rect with { Top = rect.Top + sink };
        using var side = Brush.Box(body, radius);
        using var face = Brush.Box(body with { Bottom = rect.Bottom - Side + sink }, radius);

        if (!isPressed)
            brush.SoftShadow(side, drop: 5, blur: 3, alpha: 80);
        brush.Outline(side);
        brush.Fill(side, tone.Deep);
        brush.Face(face, tone, light: 0, shade: 3);

        // The upper half shines like lacquer; a bright edge catches the light above it.
        var gloss = SKRect.Create(body.Left + 5, body.Top + 5, body.Width - 10, (rect.Height - Side) * 0.44f - 3);
        using var shine = Brush.Box(gloss, Math.Min(radius - 5, gloss.Height / 2));
        canvas.Save();
        canvas.ClipPath(face, antialias: true);
        brush.Fill(shine, tone.Light.WithAlpha(105));
        canvas.Restore();
        brush.Edge(face, tone.Light, 3);
    }
}
