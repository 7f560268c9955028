using System.Collections;
using System.Collections.Concurrent;
using Engine;
using Google.Protobuf;
using Google.Protobuf.Reflection;
using Look;
using OrvClient.UI;
using Simulation.Cards;
using Simulation.Effects;
using Simulation.Ids;
using Simulation.Units;
using SkiaSharp;

namespace OrvClient.Battles;

/// <summary>The films of all effects, baked when the first battle loads and kept until the window has another size.</summary>
public static class Reels
{
    private static readonly ConcurrentDictionary<(Film Film, float Scale), Lazy<IReadOnlyList<Texture>>> baked = new();

    /// <summary>Stands before whoever can take a hit for free.</summary>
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
        // Nothing goes back to the scale before.
        foreach (var old in baked.Keys)
            if (old.Scale != key.Scale)
                baked.TryRemove(old, out _);
        return baked.GetOrAdd(key, static key => new(() => key.Film.Bake(key.Scale))).Value;
    }

    /// <summary>Bakes what may be seen in a battle with these cards, and nothing else.</summary>
    public static void Load(IEnumerable<int> cards)
    {
        var effects = new HashSet<int>();
        var units = new HashSet<int>();
        foreach (var card in cards)
            if (CardData.TryGet(card, out var data))
                Gather(data.EffectDefinition, effects, units);
        foreach (var tower in new[] { UnitData.MainTowerId, UnitData.SecondaryTowerId })
            if (units.Add(tower) && UnitData.TryGet(tower, out var data))
                Gather(data, effects, units);

        var films = effects.Where(static type => type != (int)FXTypes.None).SelectMany(static type => ConfigExtraData.TryGetFX(type, out var data) ? data.prefab().Shown : []);
        Parallel.ForEach(films.Concat([Films.Landing, Films.Death, Films.Collapse, Films.Dizzy, Films.ShieldBursts, Shield]).Distinct(), static film => Of(film));
    }

    /// <summary>The effects that a definition names, however deep, and those of the units that it brings.</summary>
    private static void Gather(IMessage definition, HashSet<int> effects, HashSet<int> units)
    {
        if (definition is SpawnUnits spawn && units.Add(spawn.Type) && UnitData.TryGet(spawn.Type, out var unit))
            Gather(unit, effects, units);
        foreach (var field in definition.Descriptor.Fields.InDeclarationOrder())
        {
            var value = field.Accessor.GetValue(definition);
            if (field.Name == "fxType")
                effects.Add((int)value);
            else if (value is IMessage inner)
                Gather(inner, effects, units);
            else if (field is { IsRepeated: true, FieldType: FieldType.Message })
                foreach (IMessage one in (IEnumerable)value)
                    Gather(one, effects, units);
        }
    }
}
