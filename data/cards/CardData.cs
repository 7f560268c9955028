using Google.Protobuf.Collections;
using Simulation.Effects;
using Simulation.Messages;
using EffectModules = Simulation.Effects.EffectDefinition.Types.EffectModules;

namespace Simulation.Cards;

public sealed partial class CardData : BaseDataLoader<CardData, CardCollection>
{
    public const int ID = 1;
    public const string FILE = "cards.bin";
    public const int NONE = 0;

    /// <summary>The cards in play, in the order of <c>List</c>.</summary>
    public static IReadOnlyList<CardData> ListWithoutCoomingSoon { get; set; } = [];

    /// <summary>A new player has the card.</summary>
    public bool IsOwnedFromStart => StartAmount > 0 || StartLevel > 0;

    public static void Load(byte[] bytes)
    {
        LoadInternal(bytes, out _);
        AfterLoad();
    }

    /// <param name="path">The data folder, ending in a separator.</param>
    public static void Load(string path)
    {
        LoadInternal(path + FILE, out _);
        AfterLoad();
    }

    public Ghost GetGhosts(int level)
    {
        var effect = EffectDefinition;
        return effect.Type switch
        {
            EffectModules.Projectile => SpellGhost(effect.ProjectileParameters.EffectDefinitions, level),
            EffectModules.Repeater => SpellGhost(effect.RepeaterParameters.EffectDefinitions, level),
            EffectModules.Delayer => SpellGhost(effect.DelayerParameters.EffectDefinitions, level),
            EffectModules.Translate => SpellGhost(
                effect.TranslateParameters.EffectDefinitions,
                level,
                effect.TranslateParameters.Speed,
                effect.TranslateParameters.Steps),
            EffectModules.Spawner => UnitGhosts(effect.SpawnerParameters),
            _ => new Ghost(),
        };
    }

    /// <summary>Only a spell that hits an area has an outline.</summary>
    private static Ghost SpellGhost(RepeatedField<EffectDefinition> effects, int level, int speed = 0, int steps = 0)
    {
        if (effects.Count == 0 || effects[0].AreaParameters is not { } area)
            return new Ghost();

        return new Ghost { spell = new FXGhost { radius = area.Radius[level - 1], speed = speed, steps = steps } };
    }

    private static Ghost UnitGhosts(SpawnerParameters spawner)
    {
        var units = new List<UnitGhost>();
        foreach (var unit in spawner.Units)
        {
            foreach (var parameters in unit.UnitParameters)
                units.Add(new UnitGhost { type = unit.Type, position = parameters.Position.ToVector2i() });
        }

        return new Ghost { units = units };
    }

    private static void AfterLoad() => ListWithoutCoomingSoon = [.. List.Where(card => !card.ComingSoon)];
}

public sealed partial class CardCollection : IDataCollection<CardData>;
