using System.Collections;
using Google.Protobuf;
using Google.Protobuf.Reflection;
using Simulation.Cards;
using Simulation.Effects;
using Simulation.Ids;
using Simulation.Units;

namespace OrvClient.Battles;

/// <summary>All that cards and towers can bring to the board, however deep their definitions lie.</summary>
public sealed class Repertoire
{
    private readonly HashSet<int> units = [];
    private readonly HashSet<int> effects = [];
    private readonly List<IMessage> definitions = [];

    public Repertoire(IEnumerable<int> cards, IEnumerable<int> towers)
    {
        foreach (var card in cards)
        {
            if (CardData.TryGet(card, out var data))
                Gather(data.EffectDefinition);
        }

        foreach (var tower in towers)
            Gather(tower);
    }

    public IReadOnlySet<int> Units => units;

    /// <summary>By what they look like.</summary>
    public IReadOnlySet<int> Effects => effects;

    /// <summary>Every effect and every module of a unit.</summary>
    public IReadOnlyList<IMessage> Definitions => definitions;

    private void Gather(int unit)
    {
        if (units.Add(unit) && UnitData.TryGet(unit, out var data))
            Gather(data);
    }

    private void Gather(IMessage definition)
    {
        definitions.Add(definition);
        if (definition is SpawnUnits spawn)
            Gather(spawn.Type);
        foreach (var field in definition.Descriptor.Fields.InDeclarationOrder())
        {
            var value = field.Accessor.GetValue(definition);
            if (field.Name == "fxType" && (int)value != (int)FXTypes.None)
            {
                effects.Add((int)value);
            }
            else if (value is IMessage inner)
            {
                Gather(inner);
            }
            else if (field is { IsRepeated: true, IsMap: false, FieldType: FieldType.Message })
            {
                foreach (IMessage one in (IEnumerable)value)
                    Gather(one);
            }
        }
    }
}
