using System.Collections.Concurrent;
using Engine;
using Look;
using OrvClient.UI;
using Simulation.Units;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>The films of all effects, baked when a battle loads and kept until home is back or the window has another size.</summary>
public static class Reels
{
    private static readonly ConcurrentDictionary<(Film Film, float Scale), Lazy<IReadOnlyList<Texture>>> baked = new();

    /// <summary>The bubble before a unit that can take a hit without damage.</summary>
    public static readonly Film Shield = new(72, 1, 1, static (canvas, _) =>
    {
        using var shade = SKShader.CreateRadialGradient(
            new(-8, -10), 40, [SKColors.White.WithAlpha(40), Palette.Sky.Light.WithAlpha(150)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shade };
        canvas.DrawCircle(0, 0, 32, paint);
        paint.Shader = null;
        paint.IsStroke = true;
        paint.StrokeWidth = 3;
        paint.Color = SKColors.White.WithAlpha(210);
        canvas.DrawCircle(0, 0, 32, paint);
    }) { Loops = true };

    public static IReadOnlyList<Texture> Of(Film film)
    {
        var key = (Film: film, Sprite.Scale);
        if (baked.TryGetValue(key, out var pictures))
            return pictures.Value;
        // The old scale doesn't come back, so its films can go.
        foreach (var old in baked.Keys)
        {
            if (old.Scale != key.Scale)
                baked.TryRemove(old, out _);
        }

        return baked.GetOrAdd(key, static key => new(() => key.Film.Bake(key.Scale))).Value;
    }

    /// <summary>Bakes what may be seen in a battle with these cards, and nothing else.</summary>
    public static void Load(IEnumerable<int> cards)
    {
        var repertoire = new Repertoire(cards, [UnitData.MainTowerId, UnitData.SecondaryTowerId]);
        var blows = Task.Run(() => RecordBlows(repertoire.Units));
        // Making a view already bakes its first film and its sounds, so that happens side by side, too.
        var films = repertoire.Effects.AsParallel().SelectMany(static type => ConfigExtraData.TryGetFX(type, out var data) ? data.prefab().Shown : []).AsSequential();
        Film[] always = [Films.Landing, Films.ElixirSplash, Films.GhostShadow, Films.Death, Films.Collapse, Films.Shards, Films.Dizzy, Films.ShieldBursts, Shield];
        Parallel.ForEach(films.Concat(always).Distinct(), static film => Of(film));
        blows.Wait();
    }

    /// <summary>The next battle brings other cards: their films would only be added to these.</summary>
    public static void Forget() => baked.Clear();

    private static void RecordBlows(IEnumerable<int> units)
    {
        foreach (var unit in units)
        {
            if (ConfigExtraData.TryGetUnit(unit, out var look))
            {
                foreach (var sound in look.unitSounds.Values)
                    sound.GetClip();
            }
        }
    }
}
