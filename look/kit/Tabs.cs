using SkiaSharp;

namespace Look;

/// <summary>A row of tabs in one trough; the open one lies on top like a sheet of paper.</summary>
public static class Tabs
{
    public const float Height = 80;

    public static void Draw(SKCanvas canvas, SKRect rect, string[] names, int open)
    {
        var brush = new Brush(canvas);
        using var trough = Brush.Box(rect, 20);
        brush.Outline(trough);
        brush.Fill(trough, Palette.Wood.Shade);
        brush.Edge(trough, Palette.Wood.Deep, 5);

        var width = (rect.Width - 12) / names.Length;
        for (var i = 0; i < names.Length; i++)
        {
            var tab = SKRect.Create(rect.Left + 6 + width * i, rect.Top + 6, width, rect.Height - 12);
            if (i == open)
            {
                using var sheet = Brush.Box(tab, 15);
                brush.Shape(sheet, Palette.Paper, 3, 6);
                Lettering.Plain(canvas, names[i], tab.MidX, tab.MidY - 2, 26, SKTextAlign.Center);
            }
            else
            {
                Lettering.Outlined(canvas, names[i], tab.MidX, tab.MidY - 1, 26, color: Palette.Paper.Light);
            }
        }
    }
}
