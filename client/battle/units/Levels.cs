using System.Globalization;
using Engine;
using Look;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>The badges with the units' levels, as a stretch of an atlas: a row for each side.</summary>
internal static class Levels
{
    public const float Badge = 20;
    public const float Width = (Most + 1) * Badge;
    public const float Height = 2 * Badge;

    private const int Most = 20;

    /// <param name="corner">Where the badges begin in the atlas.</param>
    public static SKRect Part(SKPoint corner, int level, int teamInScreen) =>
        SKRect.Create(corner.X + Math.Clamp(level, 0, Most) * Badge, corner.Y + teamInScreen * Badge, Badge, Badge);

    public static void Bake(SKCanvas canvas, SKPoint corner, ReadOnlySpan<SKColor> teams)
    {
        using var paint = new SKPaint { IsAntialias = true };
        for (var team = 0; team < teams.Length; team++)
        {
            for (var level = 0; level <= Most; level++)
            {
                var part = Part(corner, level, team);
                if (team == 1)
                {
                    // Foes carry a diamond: a shape is seen where a colour is not.
                    Diamond(part, 9.8f, Palette.Ink);
                    Diamond(part, 7.8f, Brush.Mix(teams[team], Palette.Ink, 0.15f));
                }
                else
                {
                    paint.Color = Palette.Ink;
                    canvas.DrawCircle(part.MidX, part.MidY, 8.5f, paint);
                    paint.Color = Brush.Mix(teams[team], Palette.Ink, 0.15f);
                    canvas.DrawCircle(part.MidX, part.MidY, 6.7f, paint);
                }

                Number(canvas, level.ToString(CultureInfo.InvariantCulture), part.MidX, part.MidY, level > 9 ? 8.5f : 11);
            }
        }

        void Diamond(SKRect part, float reach, SKColor color)
        {
            paint.Color = color;
            canvas.Save();
            canvas.Translate(part.MidX, part.MidY);
            canvas.RotateDegrees(45);
            canvas.DrawRoundRect(SKRect.Create(-reach * 0.72f, -reach * 0.72f, reach * 1.44f, reach * 1.44f), 2, 2, paint);
            canvas.Restore();
        }
    }

    /// <summary>White with a dark border, around a point.</summary>
    public static void Number(SKCanvas canvas, string text, float x, float y, float size)
    {
        using var font = new SKFont(Typefaces.Main, size);
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = size * 0.24f, StrokeJoin = SKStrokeJoin.Round, Color = Palette.Ink };
        canvas.DrawText(text, x, y + size * 0.36f, SKTextAlign.Center, font, paint);
        paint.IsStroke = false;
        paint.Color = SKColors.White;
        canvas.DrawText(text, x, y + size * 0.36f, SKTextAlign.Center, font, paint);
    }
}
