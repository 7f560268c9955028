using System.Collections;
using Google.Protobuf;
using Google.Protobuf.Reflection;
using Simulation.Effects;
using Simulation.Units.Modules;
using static Simulation.Effects.EffectDefinition.Types;

namespace Content.Validation;

/// <summary>What holds for every effect and module, however deep it sits in a card or unit.</summary>
internal static class DefinitionRules
{
    /// <summary>Every list of numbers in cards and units is a list by level.</summary>
    public static IEnumerable<string> Faults(IMessage definition, string path, int levels, ContentPack pack)
    {
        foreach (var fault in Broken(definition, pack))
            yield return $"{path}: {fault}";

        foreach (var field in definition.Descriptor.Fields.InDeclarationOrder())
        {
            var value = field.Accessor.GetValue(definition);
            var place = $"{path}.{field.Name}";
            if (value is IMessage inner)
            {
                foreach (var fault in Faults(inner, place, levels, pack))
                    yield return fault;
            }
            else if (value is IList list)
            {
                if (field.FieldType == FieldType.Int32 && list.Count != levels)
                    yield return $"{place} has numbers for {list.Count} levels, not for level 1 to {levels}";

                for (var i = 0; field.FieldType == FieldType.Message && i < list.Count; i++)
                {
                    foreach (var fault in Faults((IMessage)list[i]!, $"{place}[{i}]", levels, pack))
                        yield return fault;
                }
            }
        }
    }

    private static IEnumerable<string> Broken(IMessage definition, ContentPack pack) => definition switch
    {
        EffectDefinition effect => Broken(effect),
        TargetJumpParameters jump => When(jump.Area == null || jump.Repeater == null, "needs both area and repeater"),
        ProjectileParameters projectile => When(projectile.Velocity < 1, "needs a velocity to arrive"),
        SpawnerParameters spawner => When(spawner.Units.Count == 0, "spawns nobody"),
        SpawnUnits units => Broken(units, pack),
        MovementParameters movement => When(movement.Weight < 1 || movement.Radius < 1, "needs weight and radius"),
        ChargeParameters charge => When(charge.Weight < 1 || charge.Radius < 1 || charge.WalkVelocity < 1, "needs weight, radius and velocity"),
        NormalParameters attack => Timing(attack.PreAttackTime, attack.Interval),
        AcceleratingParameters attack => Timing(attack.PreAttackTime, attack.Interval)
            .Concat(When(attack.SpeedMultiplier < 1 || attack.MinInterval < 1, "needs a multiplier and a shortest interval")),
        ChargeAttackParameters attack => Timing(attack.PreAttackTime, attack.Interval),
        SpecialProcParameters attack => Timing(attack.PreAttackTime, attack.Interval)
            .Concat(Timing(attack.SpecialPreAttackTime, attack.SpecialInterval)),
        _ => [],
    };

    private static IEnumerable<string> Broken(EffectDefinition effect)
    {
        var expected = effect.Type switch
        {
            EffectModules.DestroyTarget => "None",
            EffectModules.RadialForce => "ForceParameters",
            _ => $"{effect.Type}Parameters",
        };
        return When(effect.ParametersCase.ToString() != expected, $"{effect.Type} holds {effect.ParametersCase}");
    }

    private static IEnumerable<string> Broken(SpawnUnits units, ContentPack pack)
    {
        if (!pack.Units.Data.TryGetValue(units.Type, out var unit))
            return [$"spawns unit {units.Type}, which doesn't exist"];

        return When(units.Levels.Any(level => level < 1 || level > unit.HpMax.Count), $"spawns unit {units.Type} at a level that it hasn't")
            .Concat(When(units.UnitParameters.Count == 0 || units.UnitParameters.Any(place => place.Position == null), "needs a position for every unit"));
    }

    private static IEnumerable<string> Timing(int hit, int interval) =>
        When(hit < 1 || hit > interval, $"hits at step {hit} of a round of {interval}");

    private static IEnumerable<string> When(bool broken, string fault) => broken ? [fault] : [];
}
