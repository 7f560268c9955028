using SkiaSharp;
using static System.FormattableString;

namespace Look;

/// <summary>A card at any size. Its picture draws on a field of 80 × 80 units, like an icon.</summary>
public static class CardPicture
{
    public static void Draw(SKCanvas canvas, SKRect rect, CardLook look)
    {
        var isFaded = look.IsDisabled || look.IsComingSoon;
        if (isFaded)
            canvas.SaveLayer(Icon.Grey);

        var plan = new CardPlan(rect, look.Needed > 0);
        var (unit, isSmall, body, window) = (plan.Unit, plan.IsSmall, plan.Body, plan.Window);
        CardFrame.Draw(canvas, body, window, look.Rarity, unit);
        Picture(canvas, window, look, unit);
        CardFrame.DrawOrnament(canvas, body, look.Rarity, unit);
        if (look.Needed > 0)
            Amount(canvas, plan.Bar, look, isSmall);
        if (look.Level > 0)
            Level(canvas, body.Left + (isSmall ? 16 : 23), body.Bottom - (isSmall ? 17 : 25), look, isSmall);
        if (look.Cost > 0)
            Cost(canvas, rect.Left + 24 * unit, rect.Top + 26 * unit, isSmall ? 40 : 62 * unit, look);

        if (isFaded)
            canvas.Restore();
        if (look.IsComingSoon)
            Soon(canvas, rect, isSmall);
    }

    /// <summary>Only what is seen through the frame.</summary>
    public static void Scene(SKCanvas canvas, SKRect window, CardArt art, float unit)
    {
        var brush = new Brush(canvas, line: unit < 0.75f ? 2 : 2.5f);
        using var glass = Brush.Box(window, 10 * unit);
        brush.Outline(glass);
        canvas.Save();
        canvas.ClipPath(glass, antialias: true);
        Fill(canvas, window, art, unit);
        brush.Edge(glass, Palette.Ink.WithAlpha(70), 5 * unit);
        canvas.Restore();
    }

    private static void Fill(SKCanvas canvas, SKRect window, CardArt art, float unit)
    {
        art.Ground.Draw(canvas, window);
        Icon.Draw(canvas, art.Picture, window.MidX + 2 * unit, window.MidY + 4 * unit, Math.Min(window.Width * 0.96f, window.Height));
    }

    private static void Picture(SKCanvas canvas, SKRect window, CardLook look, float unit)
    {
        var brush = new Brush(canvas, line: unit < 0.75f ? 2 : 2.5f);
        using var glass = Brush.Box(window, 10 * unit);
        brush.Outline(glass);
        canvas.Save();
        canvas.ClipPath(glass, antialias: true);
        if (look.Missing > 0)
            canvas.SaveLayer(Icon.Grey);

        Fill(canvas, window, look.Art, unit);

        if (look.Missing > 0)
        {
            canvas.Restore();
            Curtain(canvas, window, look.Missing);
        }

        brush.Edge(glass, Palette.Ink.WithAlpha(70), 5 * unit);
        canvas.Restore();
    }

    /// <summary>Rises while the elixir comes in.</summary>
    private static void Curtain(SKCanvas canvas, SKRect window, float missing)
    {
        using var paint = new SKPaint { Color = Palette.Ink.WithAlpha(80) };
        canvas.DrawRect(window, paint);
        paint.Color = Palette.Ink.WithAlpha(160);
        canvas.DrawRect(window with { Bottom = window.Top + window.Height * missing }, paint);
    }

    private static void Amount(SKCanvas canvas, SKRect rect, CardLook look, bool isSmall)
    {
        var part = Math.Min(1, (float)look.Amount / look.Needed);
        Bars.Trough(canvas, rect);
        Bars.Filling(canvas, rect, part, part < 1 ? Palette.Sky : Palette.Green);
        if (isSmall)
            return;

        var text = Invariant($"{look.Amount}/{look.Needed}");
        var size = Math.Min(20, 20 * (rect.Width - 26) / Lettering.Measure(text, 20));
        Lettering.Outlined(canvas, text, rect.MidX + 5, rect.MidY - 1, size);
    }

    private static void Level(SKCanvas canvas, float x, float y, CardLook look, bool isSmall)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(isSmall ? 0.71f : 1);
        new Brush(canvas).Shape(
            "M-21 -17 Q0 -26 21 -17 L19 8 Q13 19 0 23 Q-13 19 -19 8 Z", CardFrame.Of(look.Rarity), 2, 3);
        Lettering.Outlined(canvas, Invariant($"{look.Level}"), 0, -2, 25);
        canvas.Restore();
    }

    private static void Cost(SKCanvas canvas, float x, float y, float size, CardLook look)
    {
        Icon.Draw(canvas, Treasure.Elixir, x, y, size);
        Lettering.Outlined(canvas, Invariant($"{look.Cost}"), x, y + size * 0.1f, size * 0.5f, color: look.Missing > 0 ? Palette.Red.Light : null);
    }

    private static void Soon(SKCanvas canvas, SKRect rect, bool isSmall)
    {
        if (isSmall)
        {
            Icon.Draw(canvas, Signs.Clock, rect.MidX, rect.MidY + 4, 46);
            return;
        }

        canvas.Save();
        canvas.Translate(rect.MidX, rect.MidY + 10);
        canvas.RotateDegrees(-8);
        using var band = Brush.Box(SKRect.Create(-rect.Width / 2 - 2, -18, rect.Width + 4, 38), 7);
        new Brush(canvas).Shape(band, Palette.Orange, 3, 4);
        Lettering.Outlined(canvas, "Coming soon", 0, 0, 20);
        canvas.Restore();
    }
}
