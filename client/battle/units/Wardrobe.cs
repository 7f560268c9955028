using System.Collections.Concurrent;
using Look;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>The figures of a battle in the colours of both teams.</summary>
public sealed class Wardrobe : IDisposable
{
    /// <summary>Stays as long as the undressed figures do, as in the gallery: there the next battle dresses nobody anew.</summary>
    private static readonly ConcurrentDictionary<(SpriteSheet Sheet, SKColor Color, bool HasRim), TeamSheet> kept = new();

    private readonly SKColor foe;
    private readonly Dictionary<(SpriteSheet Sheet, SKColor Color), TeamSheet> worn = [];
    private bool hasReleased;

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

    /// <summary>Frees the figures without a team's colour: nobody sees them, and they take twice the room.</summary>
    public void ReleaseUndressed()
    {
        foreach (var (sheet, _) in worn.Keys)
            sheet.Dispose();
        kept.Clear();
        hasReleased = true;
    }

    public void Dispose()
    {
        if (!hasReleased)
            return;
        foreach (var sheet in worn.Values)
            sheet.Dispose();
    }

    private TeamSheet Dress(SpriteSheet sheet, SKColor color)
    {
        // Walls need no border to be told apart.
        var hasRim = color == foe && sheet.Has(Motion.Attack);
        return hasReleased ? new(sheet, color, hasRim) : kept.GetOrAdd((sheet, color, hasRim), static key => new(key.Sheet, key.Color, key.HasRim));
    }
}
