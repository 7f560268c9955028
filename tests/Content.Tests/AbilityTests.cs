using Simulation.Cards;
using Simulation.Display;
using Simulation.Effects;
using Simulation.Units;

namespace Content.Tests;

/// <summary>What players read about a card.</summary>
[Collection(nameof(LoadedContent))]
public class AbilityTests
{
    private const DisplayInfoTypes Groups = DisplayInfoTypes.UnitList | DisplayInfoTypes.UnitGroup
        | DisplayInfoTypes.OnSpawnGroup | DisplayInfoTypes.OnDeathGroup | DisplayInfoTypes.WhileAliveGroup | DisplayInfoTypes.OnReceiveDamageGroup
        | DisplayInfoTypes.SpecialAttackGroup | DisplayInfoTypes.AcceleratingAttackGroup | DisplayInfoTypes.ChargeAttackGroup | DisplayInfoTypes.ChargeMovementGroup;

    [Theory]
    [MemberData(nameof(BattleTests.Cards), MemberType = typeof(BattleTests))]
    public void Each_ability_is_named_once(Simulation.Ids.CardTypes type)
    {
        var card = CardData.Data[(int)type];
        var rows = card.EffectDefinition.GetIDisplayInfo()!.GetInfo(1, (DisplayInfoTypes)card.EffectDefinition.ShowDisplayInfo, 0, inArea: false, null);
        foreach (var list in Lists(rows))
        {
            Assert.Equal(list.Select(Title).Distinct(), list.Select(Title));
        }
    }

    [Fact]
    public void Whatever_a_unit_does_has_a_heading() => Assert.Empty(
        from unit in UnitData.List
        let told = new SpawnUnits { Type = unit.Type, ShowDisplayInfo = -1 }.GetUnitInfo(1, 1, 0).Select(row => $"{row.type}").ToArray()
        from field in UnitData.Descriptor.Fields.InDeclarationOrder()
        where field.Accessor.GetValue(unit) is EffectDefinition && !told.Contains($"{field.PropertyName}Group")
        select $"Unit {unit.Type}: {field.PropertyName} isn't told");

    /// <summary>The rows that stand together: those below a heading of their own make another list.</summary>
    private static IEnumerable<List<DisplayInfo>> Lists(List<DisplayInfo> rows)
    {
        var own = new List<DisplayInfo>();
        var others = new List<DisplayInfo>();
        Gather(rows);
        return others.SelectMany(row => Lists(row.infos!)).Prepend(own);

        void Gather(List<DisplayInfo> infos)
        {
            foreach (var row in infos)
            {
                if (row.infos == null)
                    own.Add(row);
                else if (Groups.HasFlag(row.type))
                    others.Add(row);
                else
                    Gather(row.infos);
            }
        }
    }

    private static (DisplayInfoTypes, int) Title(DisplayInfo row) => (row.type switch
    {
        DisplayInfoTypes.DamageOverTime => DisplayInfoTypes.Damage,
        DisplayInfoTypes.DamageOverTimeToTower or DisplayInfoTypes.DamagePerSecondToTower => DisplayInfoTypes.DamageToTower,
        DisplayInfoTypes.HealOverTime => DisplayInfoTypes.Heal,
        DisplayInfoTypes.SlowModifier or DisplayInfoTypes.FastModifier => DisplayInfoTypes.MovementSpeed,
        _ => row.type,
    }, row.unitType);
}
