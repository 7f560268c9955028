using System.Reflection;
using SkiaSharp;

namespace Look.Sheets;

/// <summary>Every icon, large on cloth and small on paper.</summary>
public static class IconSheet
{
    public static readonly Action<Brush>[] Icons =
    [
        .. new[] { typeof(Treasure), typeof(Chests), typeof(Stats), typeof(Signs) }
            .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
            .Where(method => method.ReturnType == typeof(void))
            .Select(method => method.CreateDelegate<Action<Brush>>()),
        Treasure.Crystal(Palette.Sky), Treasure.Crystal(Palette.Red), Treasure.Score(Palette.Sky), Treasure.Score(Palette.Red),
        .. Enumerable.Range(0, 4).Select(Leagues.Of),
        .. Enumerable.Range(0, 8).Select(i => Emblems.Of(i, i)),
        .. Emotes.All,
    ];

    public static void Draw(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(0xFF2B7F80));
        for (var i = 0; i < Icons.Length; i++)
            Icon.Draw(canvas, Icons[i], 43 + i % 9 * 79, 48 + i / 9 * 85, 72);

        Panels.Paper(canvas, SKRect.Create(12, 892, 696, 376));
        for (var i = 0; i < Icons.Length; i++)
            Icon.Draw(canvas, Icons[i], 38 + i % 14 * 49.5f, 924 + i / 14 * 51, 40);
    }
}
