using SkiaSharp;
using static System.FormattableString;

namespace Look;

/// <summary>The frame of the menus: the bar with the player's riches on top, the sections below, the chests between.</summary>
public static class Menus
{
    public const float TopHeight = 96;
    public const float BottomHeight = 120;

    public static void TopBar(SKCanvas canvas, float width, int level, int experience, int needed, string gold, string gems)
    {
        using var bar = Brush.Box(new SKRect(-30, -40, width + 30, TopHeight - 6), 4);
        new Brush(canvas).SoftShadow(bar, drop: 5, blur: 5);
        Grounds.Planks(canvas, bar, plank: 86, light: 0, shade: 7);

        Bars.Progress(canvas, SKRect.Create(56, 26, 166, 38), (float)experience / needed, Palette.Sky);
        Lettering.Outlined(canvas, Invariant($"{experience}/{needed}"), 150, 44, 25);
        Icon.Draw(canvas, Signs.Star, 46, 43, 78);
        Lettering.Outlined(canvas, Invariant($"{level}"), 46, 46, 30);
        Fields.Counter(canvas, SKRect.Create(262, 24, 220, 42), Treasure.Gold, gold);
        Fields.Counter(canvas, SKRect.Create(514, 24, 190, 42), Treasure.Gems, gems);
    }

    public static void BottomBar(SKCanvas canvas, SKRect rect, (Action<Brush> Icon, string Name, string? News)[] sections, int open)
    {
        using var bar = Brush.Box(new SKRect(rect.Left - 30, rect.Top, rect.Right + 30, rect.Bottom + 40), 4);
        var brush = new Brush(canvas);
        brush.SoftShadow(bar, drop: -5, blur: 5);
        Grounds.Planks(canvas, bar, plank: 60, light: 4, shade: 0);

        // The open section is wider than the others and stands out of the bar.
        var narrow = rect.Width / (sections.Length + 0.7f);
        var x = rect.Left;
        for (var i = 0; i < sections.Length; i++)
        {
            var (icon, name, news) = sections[i];
            var width = i == open ? narrow * 1.7f : narrow;
            var middle = x + width / 2;
            if (i == open)
            {
                using var tab = Brush.Box(new SKRect(x + 6, rect.Top - 18, x + width - 6, rect.Bottom + 40), 24);
                brush.Shape(tab, Palette.Paper, 5, 0);
                Icon.Draw(canvas, icon, middle, rect.Top + 34, 92);
                Lettering.Outlined(canvas, name, middle, rect.Bottom - 22, 28);
            }
            else
            {
                Icon.Draw(canvas, icon, middle, rect.MidY, 74);
                if (i + 1 != open && i + 1 < sections.Length)
                    Seam(canvas, x + width, rect);
            }

            if (news != null)
                Fields.Badge(canvas, middle + 32, rect.Top + 24, news);
            x += width;
        }
    }

    /// <summary>A hollow in which a chest lies, or waits for one. What shines wants to be pressed.</summary>
    public static void Slot(SKCanvas canvas, SKRect rect, Tone tone, bool shines = false)
    {
        var brush = new Brush(canvas);
        using var outer = Brush.Box(rect, 22);
        using var inner = Brush.Box(new SKRect(rect.Left + 8, rect.Top + 8, rect.Right - 8, rect.Bottom - 12), 15);
        brush.SoftShadow(outer, drop: 4, blur: 3);
        brush.Shape(outer, tone, 3, 5);
        brush.Fill(inner, shines ? tone.Shade : tone.Deep);
        if (shines)
        {
            canvas.Save();
            canvas.ClipPath(inner, antialias: true);
            using var rays = Forms.Star(rect.MidX, rect.MidY - 14, 10, 130, 40, 0.15f);
            brush.Fill(rays, tone.Light.WithAlpha(120));
            canvas.Restore();
        }

        brush.Edge(inner, Palette.Ink.WithAlpha(90), 6);
    }

    private static void Seam(SKCanvas canvas, float x, SKRect rect)
    {
        using var paint = new SKPaint { Color = Palette.Wood.Deep, StrokeWidth = 3 };
        canvas.DrawLine(x, rect.Top + 22, x, rect.Bottom - 22, paint);
        paint.Color = Palette.Wood.Light.WithAlpha(150);
        canvas.DrawLine(x + 3, rect.Top + 22, x + 3, rect.Bottom - 22, paint);
    }
}
