using Look;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>The figures of a battle in the colours of both teams.</summary>
public sealed class Wardrobe : IDisposable
{
    private readonly Dictionary<(SpriteSheet Sheet, SKColor Color), TeamSheet> worn = [];

    /// <summary>Dresses everybody at once, before the first one appears.</summary>
    public Wardrobe(IEnumerable<(SpriteSheet Sheet, SKColor Color)> expected)
    {
        (SpriteSheet Sheet, SKColor Color)[] all = [.. expected.Distinct()];
        var sheets = new TeamSheet[all.Length];
        Parallel.For(0, all.Length, i => sheets[i] = new(all[i].Sheet, all[i].Color));
        for (var i = 0; i < all.Length; i++)
            worn.Add(all[i], sheets[i]);
    }

    public TeamSheet Wear(SpriteSheet sheet, SKColor color)
    {
        if (!worn.TryGetValue((sheet, color), out var made))
            worn[(sheet, color)] = made = new(sheet, color);
        return made;
    }

    public void Dispose()
    {
        foreach (var sheet in worn.Values)
            sheet.Dispose();
    }
}
