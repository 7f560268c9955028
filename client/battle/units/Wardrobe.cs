using Look;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>The figures of a battle in the colours of both teams.</summary>
public sealed class Wardrobe : IDisposable
{
    private readonly SKColor foe;
    private readonly Dictionary<(SpriteSheet Sheet, SKColor Color), TeamSheet> worn = [];

    /// <summary>Dresses everybody at once, before the first one appears.</summary>
    /// <param name="foe">The colour of the opponent, whose figures get a border in it.</param>
    public Wardrobe(IEnumerable<(SpriteSheet Sheet, SKColor Color)> expected, SKColor foe)
    {
        this.foe = foe;
        (SpriteSheet Sheet, SKColor Color)[] all = [.. expected.Distinct()];
        var sheets = new TeamSheet[all.Length];
        Parallel.For(0, all.Length, i => sheets[i] = Dress(all[i].Sheet, all[i].Color));
        for (var i = 0; i < all.Length; i++)
            worn.Add(all[i], sheets[i]);
    }

    public TeamSheet Wear(SpriteSheet sheet, SKColor color)
    {
        if (!worn.TryGetValue((sheet, color), out var made))
            worn[(sheet, color)] = made = Dress(sheet, color);
        return made;
    }

    /// <summary>Nobody looks at undressed figures, and they take twice the room.</summary>
    public void ReleaseUndressed()
    {
        foreach (var (sheet, _) in worn.Keys)
            sheet.Dispose();
    }

    /// <summary>Walls need no border to be told apart.</summary>
    private TeamSheet Dress(SpriteSheet sheet, SKColor color) => new(sheet, color, hasRim: color == foe && sheet.Has(Motion.Attack));

    public void Dispose()
    {
        foreach (var sheet in worn.Values)
            sheet.Dispose();
    }
}
