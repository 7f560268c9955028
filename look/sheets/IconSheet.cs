using System.Reflection;
using SkiaSharp;

namespace Look.Sheets;

/// <summary>Every icon, large on cloth and small on paper.</summary>
public static class IconSheet
{
    public static readonly Action<Brush>[] Icons =
    [
        .. new[] { typeof(Treasure), typeof(Hoards), typeof(Stats), typeof(Signs), typeof(SocialSigns) }
            .SelectMany(type => type.GetMethods(BindingFlags.Public | BindingFlags.Static))
            .Where(method => method.ReturnType == typeof(void))
            .Select(method => method.CreateDelegate<Action<Brush>>()),
        PassLook.Pot,
        .. Chests.All.SelectMany(chest => new[] { chest.Closed, chest.Open }),
        Chests.Empty,
        Treasure.Crystal(Palette.Sky), Treasure.Crystal(Palette.Red), Treasure.Score(Palette.Sky), Treasure.Score(Palette.Red), Stats.Duel(Palette.Sky, Palette.Red),
        .. Enumerable.Range(0, 4).Select(Leagues.Of),
        .. Enumerable.Range(0, 8).Select(i => Emblems.Of(i, i)),
    ];

    public static void Draw(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(0xFF2B7F80));
        for (var i = 0; i < Icons.Length; i++)
            Icon.Draw(canvas, Icons[i], 43 + i % 13 * 79, 48 + i / 13 * 85, 72);

        Panels.Paper(canvas, SKRect.Create(12, 852, 1016, 420));
        for (var i = 0; i < Icons.Length; i++)
            Icon.Draw(canvas, Icons[i], 42 + i % 20 * 50, 886 + i / 20 * 51, 40);
    }

    /// <summary>Faces in their frames, large and small.</summary>
    public static void Faces(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(0xFF2B7F80));
        for (var i = 0; i < Avatars.All.Count; i++)
        {
            Players.Face(canvas, SKRect.Create(12 + i % 7 * 100, 12 + i / 7 * 100, 90, 90), Avatars.All[i], TeamPaint.Tone(TeamPaint.Colors[i % 11]));
            Players.Face(canvas, SKRect.Create(12 + i % 14 * 50, 720 + i / 14 * 50, 44, 44), Avatars.All[i], TeamPaint.Tone(TeamPaint.Colors[i % 11]));
        }
    }

    /// <summary>Flags as lists and as battles show them.</summary>
    public static void Countries(SKCanvas canvas)
    {
        canvas.Clear(new SKColor(0xFFF8E8C8));
        foreach (var (i, code) in Flags.Codes.Index())
        {
            Flags.Draw(canvas, SKRect.Create(12 + i % 13 * 78, 12 + i / 13 * 56, 66, 44), code);
            Flags.Draw(canvas, SKRect.Create(12 + i % 26 * 39, 250 + i / 26 * 28, 29, 20), code);
        }
    }
}
