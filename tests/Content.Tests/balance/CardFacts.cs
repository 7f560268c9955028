using System.Collections;
using Google.Protobuf;
using Simulation.Cards;
using Simulation.Effects;
using Simulation.Units;
using Simulation.Units.Modules;
using static Simulation.Effects.EffectDefinition.Types;

namespace Content.Tests.Balance;

/// <summary>What a computer player knows about a card: no more than its numbers tell.</summary>
internal sealed class CardFacts
{
    public CardFacts(CardData card)
    {
        Card = card;
        var effect = card.EffectDefinition;
        if (effect.Type == EffectModules.Spawner)
        {
            var spawned = effect.SpawnerParameters.Units[0];
            Unit = UnitData.Data[spawned.Type];
            Count = spawned.UnitParameters.Count;
            Attack = Reach(Unit.AttackDefinition);
            Heals = Find<HealParameters>(Unit).Any();
        }
        else
        {
            Radius = card.GetGhosts(1).spell!.radius;
            Rolls = effect.TranslateParameters is { } way ? way.Speed * way.Steps : 0;
        }

        var times = effect.RepeaterParameters?.Executions[0] ?? 1;
        Damage = [.. Find<DamageParameters>(effect).Select(damage => damage.Damage.Select(points => points * times).ToArray()).FirstOrDefault() ?? []];
        Freezes = Find<FreezeParameters>(effect).Any();
    }

    public CardData Card { get; }

    public UnitData? Unit { get; }

    public int Count { get; }

    /// <summary>How far its unit hits.</summary>
    public int Attack { get; }

    public int Radius { get; }

    /// <summary>How far it rolls from where it is played.</summary>
    public int Rolls { get; }

    /// <summary>A spell's, by level.</summary>
    public int[] Damage { get; }

    public bool Freezes { get; }

    public bool Heals { get; }

    public bool IsBuilding => Is(UnitCategories.Building);

    public bool Flies => Is(UnitCategories.Fly);

    public bool IsRanged => Attack > 250;

    public bool IsPeaceful => Attack < 2;

    public bool HitsAir => Unit != null && !IsPeaceful && (Unit.TargetingDefinition.TargetingParameters.Ignore & (int)UnitCategories.Fly) == 0;

    public bool HitsGround => Unit != null && !IsPeaceful && (Unit.TargetingDefinition.TargetingParameters.Ignore & (int)UnitCategories.Land) == 0;

    public bool HitsMany => Unit != null && Find<AreaParameters>(Unit.AttackDefinition).Any();

    public bool IsSturdy => Unit != null && !IsBuilding && Unit.HpMax[0] >= 600;

    /// <summary>The elixir that one of its units stands for.</summary>
    public float Worth => Count == 0 ? 0 : (float)Card.ElixirCost / Count;

    private static int Reach(AttackDefinition attack) => attack.Type switch
    {
        AttackDefinition.Types.AttackModules.Accelerating => attack.AcceleratingParameters.Radius,
        AttackDefinition.Types.AttackModules.ChargeAttack => attack.ChargeAttackParameters.Radius,
        AttackDefinition.Types.AttackModules.SpecialProc => attack.SpecialProcParameters.Radius,
        _ => attack.NormalParameters.Radius,
    };

    private static IEnumerable<T> Find<T>(IMessage message)
    {
        if (message is T found)
            yield return found;
        foreach (var field in message.Descriptor.Fields.InDeclarationOrder())
        {
            var inner = field.Accessor.GetValue(message) switch
            {
                IMessage one => [one],
                IEnumerable many => many.OfType<IMessage>(),
                _ => [],
            };
            foreach (var deeper in inner.SelectMany(Find<T>))
                yield return deeper;
        }
    }

    private bool Is(UnitCategories category) => Unit != null && (Unit.Categories & (int)category) != 0;
}
