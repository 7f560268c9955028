using Google.Protobuf.Collections;
using Simulation.Cards;
using Simulation.Effects;
using Simulation.Utils;

namespace Simulation.Opponent;

/// <summary>What a player knows about a card of his own deck.</summary>
internal sealed class CardInsight
{
    public CardInsight(CardData card, int level, IReadOnlyDictionary<int, UnitInsight> units)
    {
        Type = card.Type;
        Cost = card.ElixirCost;
        Restricted = card.Restricted;

        var spawner = card.EffectDefinition.SpawnerParameters;
        IsSpell = spawner == null;
        if (spawner != null && spawner.Units.Count > 0)
        {
            Unit = units[spawner.Units[0].Type];
            HelpsFriends = Unit.IsBuilding && ((CardCategories)card.Categories).HasFlag(CardCategories.Support);
            Delay = spawner.SpawnTime;
            Count = spawner.Units.Sum(group => group.UnitParameters.Count);
            ExtraSize = spawner.Count == 1 && Unit.IsBuilding ? (Unit.Radius + Const.CELL_HALFSIZE) / Const.CELL_SIZE : 0;
            return;
        }

        Look(card.EffectDefinition, level - 1, times: 1);
    }

    public int Type { get; }

    public int Cost { get; }

    public bool Restricted { get; }

    public bool IsSpell { get; }

    /// <summary>What the units of the card are like; null for a spell.</summary>
    public UnitInsight? Unit { get; }

    public int Count { get; }

    /// <summary>A building that is worth something only to those who fight beside it.</summary>
    public bool HelpsFriends { get; }

    /// <summary>Cells that a building needs free on every side.</summary>
    public int ExtraSize { get; }

    /// <summary>Steps until it acts.</summary>
    public int Delay { get; private set; }

    // From here on, only spells have values.

    public int Damage { get; private set; }

    public int TowerDamage { get; private set; }

    public int Radius { get; private set; }

    /// <summary>How far it rolls on; 0 when it stays.</summary>
    public int Path { get; private set; }

    /// <summary>Distance per step of a spell that flies in; 0 when it is there at once.</summary>
    public int Speed { get; private set; }

    public int Ignores { get; private set; }

    public bool Freezes { get; private set; }

    private void Look(EffectDefinition effect, int level, int times)
    {
        switch (effect.ParametersCase)
        {
            case EffectDefinition.ParametersOneofCase.DamageParameters:
                var damage = effect.DamageParameters.Damage[level] * times;
                Damage += damage;
                TowerDamage += damage * effect.DamageParameters.TowerDamagePercent / 100;
                break;

            case EffectDefinition.ParametersOneofCase.FreezeParameters:
                Freezes = true;
                break;

            case EffectDefinition.ParametersOneofCase.AreaParameters:
                var area = effect.AreaParameters;
                if (area.Target == AreaParameters.Types.Teams.Ally)
                    return;
                Radius = Math.Max(Radius, area.Radius[level]);
                Ignores |= area.Ignore;
                Look(area.EffectDefinitions, level, times);
                break;

            case EffectDefinition.ParametersOneofCase.ProjectileParameters:
                Speed = effect.ProjectileParameters.Velocity;
                Look(effect.ProjectileParameters.EffectDefinitions, level, times);
                break;

            case EffectDefinition.ParametersOneofCase.RepeaterParameters:
                Look(effect.RepeaterParameters.EffectDefinitions, level, times * effect.RepeaterParameters.Executions[level]);
                break;

            case EffectDefinition.ParametersOneofCase.DelayerParameters:
                Delay += effect.DelayerParameters.Delay;
                Look(effect.DelayerParameters.EffectDefinitions, level, times);
                break;

            case EffectDefinition.ParametersOneofCase.TranslateParameters:
                Path = effect.TranslateParameters.Speed * effect.TranslateParameters.Steps;
                Look(effect.TranslateParameters.EffectDefinitions, level, times);
                break;

            case EffectDefinition.ParametersOneofCase.TargetJumpParameters:
                var jump = effect.TargetJumpParameters;
                Radius = Math.Max(Radius, jump.Area.Radius[level]);
                Look(jump.EffectDefinitions, level, times);
                break;
        }
    }

    private void Look(RepeatedField<EffectDefinition> effects, int level, int times)
    {
        foreach (var effect in effects)
            Look(effect, level, times);
    }
}
