using Simulation.Cards;
using Simulation.Effects;
using Simulation.Units;

namespace Simulation.Opponent;

/// <summary>What a look at a unit tells an experienced player.</summary>
internal sealed class UnitInsight
{
    /// <summary>An elixir point in <see cref="Worth"/>.</summary>
    public const int Point = 100;

    private UnitInsight(UnitData unit, int worth)
    {
        Worth = worth;
        Categories = (UnitCategories)unit.Categories;
        Ignores = (UnitCategories)(unit.TargetingDefinition?.TargetingParameters?.Ignore ?? 0);

        var movement = unit.MovementDefinition;
        Speed = movement?.MovementParameters?.Velocity ?? movement?.ChargeParameters?.WalkVelocity ?? 0;
        Radius = movement?.Radius ?? 0;

        var attack = unit.AttackDefinition;
        var hits = attack?.NormalParameters?.EffectDefinitionsTarget ?? attack?.SpecialProcParameters?.EffectDefinitionsTarget
            ?? attack?.AcceleratingParameters?.EffectDefinitionsTarget ?? attack?.ChargeAttackParameters?.EffectDefinitionsTarget;
        if (hits == null || hits.Count == 0)
            return;

        Reach = attack?.Radius ?? 0;
        HitsCrowds = hits.Any(HasArea);
    }

    /// <summary>Its share of the elixir for the card that brings it.</summary>
    public int Worth { get; }

    public UnitCategories Categories { get; }

    /// <summary>Whom it never attacks.</summary>
    public UnitCategories Ignores { get; }

    public int Speed { get; }

    public int Radius { get; }

    /// <summary>0 when it never attacks.</summary>
    public int Reach { get; }

    public bool HitsCrowds { get; }

    public bool IsBuilding => Categories.HasFlag(UnitCategories.Building);

    public bool IsTower => Categories.HasFlag(UnitCategories.Towers);

    /// <summary>It heads for towers and buildings and can be led astray.</summary>
    public bool OnlyWantsBuildings => Ignores.HasFlag(UnitCategories.Land | UnitCategories.Fly);

    public bool CanHit(UnitInsight other) => (Ignores & other.Categories) == 0;

    /// <summary>All units, by type.</summary>
    public static Dictionary<int, UnitInsight> ReadAll()
    {
        var worth = new Dictionary<int, int>();
        foreach (var card in CardData.List)
        {
            if (card.EffectDefinition?.SpawnerParameters is not { } spawner)
                continue;

            var count = Math.Max(1, spawner.Units.Sum(units => units.UnitParameters.Count));
            foreach (var units in spawner.Units)
                worth.TryAdd(units.Type, card.ElixirCost * Point / count);
        }

        // Units that no card brings itself count as one elixir point: they come with others.
        return UnitData.Data.ToDictionary(unit => unit.Key, unit => new UnitInsight(unit.Value, worth.GetValueOrDefault(unit.Key, Point)));
    }

    private static bool HasArea(EffectDefinition effect) =>
        effect.AreaParameters != null || (effect.ProjectileParameters?.EffectDefinitions.Any(HasArea) ?? false);
}
