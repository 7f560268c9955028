using Google.Protobuf.Collections;
using Simulation.Maps;

namespace Simulation.Effects;

internal static class EffectFactory
{
    /// <param name="inputId">The card play that the effect belongs to, -1 for none.</param>
    public static IEffectModule CreateEffect(
        EffectDefinition definition, int level, int team, int inputId, Simulator simulator) =>
        definition.Type switch
        {
            EffectDefinition.Types.EffectModules.Damage => new Damage(definition.DamageParameters, level),
            EffectDefinition.Types.EffectModules.Heal => new Heal(definition.HealParameters, level),
            EffectDefinition.Types.EffectModules.Shield => new Shield(definition.ShieldParameters, level),
            EffectDefinition.Types.EffectModules.Fast => new Fast(definition.FastParameters, level),
            EffectDefinition.Types.EffectModules.Slow => new Slow(definition.SlowParameters, level),
            EffectDefinition.Types.EffectModules.Freeze => new Freeze(definition.FreezeParameters, level),
            EffectDefinition.Types.EffectModules.Stun => new Stun(definition.StunParameters, level),
            EffectDefinition.Types.EffectModules.DestroyTarget => new DestroyTarget(),
            EffectDefinition.Types.EffectModules.Teleport => new Teleport(definition.TeleportParameters),
            EffectDefinition.Types.EffectModules.RadialForce => new RadialForce(definition.ForceParameters.Force),
            EffectDefinition.Types.EffectModules.Attraction => new RadialForce(-definition.AttractionParameters.Force),
            EffectDefinition.Types.EffectModules.Area => new Area(definition.AreaParameters, team, level, simulator),
            EffectDefinition.Types.EffectModules.Proc => new Proc(definition.ProcParameters, team, level, simulator),
            EffectDefinition.Types.EffectModules.Relocate =>
                new Relocate(definition.RelocateParameters, team, level, simulator),
            EffectDefinition.Types.EffectModules.Spawner =>
                new SpawnerEffect(definition.SpawnerParameters, level, team, inputId, simulator),
            EffectDefinition.Types.EffectModules.Delayer =>
                new DelayerEffect(definition.DelayerParameters, level, team, simulator),
            EffectDefinition.Types.EffectModules.Repeater =>
                new RepeaterEffect(definition.RepeaterParameters, level, team, simulator),
            EffectDefinition.Types.EffectModules.Projectile =>
                new ProjectileEffect(definition.ProjectileParameters, level, team, simulator),
            EffectDefinition.Types.EffectModules.Translate =>
                new TranslateEffect(definition.TranslateParameters, level, team, simulator),
            EffectDefinition.Types.EffectModules.TargetJump =>
                new TargetJumpEffect(definition.TargetJumpParameters, level, team, simulator),
            _ => throw new NotImplementedException(
                $"EffectFactory - CreateEffect Not Implemented EffectModules: {definition.Type}"),
        };

    /// <summary>Effects inside of others, which belong to no card play.</summary>
    public static IEffectModule[] CreateEffects(
        RepeatedField<EffectDefinition> definitions, int level, int team, Simulator simulator)
    {
        var effects = new IEffectModule[definitions.Count];
        for (var i = 0; i < effects.Length; i++)
            effects[i] = CreateEffect(definitions[i], level, team, -1, simulator);
        return effects;
    }

    public static bool HaveMemory(this IEffectModule[] effects) => Array.Exists(effects, effect => effect.HasMemory);

    /// <returns>The last thing that any of them set off.</returns>
    public static IStepable? Apply(this IEffectModule[] effects, IPosition target, IPosition origin)
    {
        IStepable? last = null;
        foreach (var effect in effects)
            last = effect.Apply(target, origin) ?? last;
        return last;
    }
}
