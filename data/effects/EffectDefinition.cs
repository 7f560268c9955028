using Simulation.Display;

namespace Simulation.Effects;

public sealed partial class EffectDefinition
{
    /// <summary>Absent when the definition lacks the parameters of its type.</summary>
    public IDisplayInfo? GetIDisplayInfo()
    {
        switch (Type)
        {
            case Types.EffectModules.Damage: return DamageParameters;
            case Types.EffectModules.Area: return AreaParameters;
            case Types.EffectModules.Projectile: return ProjectileParameters;
            case Types.EffectModules.Fast: return FastParameters;
            case Types.EffectModules.Slow: return SlowParameters;
            case Types.EffectModules.Freeze: return FreezeParameters;
            case Types.EffectModules.Stun: return StunParameters;
            case Types.EffectModules.Repeater: return RepeaterParameters;
            case Types.EffectModules.Spawner: return SpawnerParameters;
            case Types.EffectModules.RadialForce: return ForceParameters;
            case Types.EffectModules.Delayer: return DelayerParameters;
            case Types.EffectModules.Heal: return HealParameters;
            case Types.EffectModules.DestroyTarget: return new NoDisplayInfo();
            case Types.EffectModules.Translate: return TranslateParameters;
            case Types.EffectModules.Teleport: return TeleportParameters;
            case Types.EffectModules.Shield: return ShieldParameters;
            case Types.EffectModules.TargetJump: return TargetJumpParameters;
            case Types.EffectModules.Proc: return ProcParameters;
            case Types.EffectModules.Relocate: return RelocateParameters;
            case Types.EffectModules.Attraction: return AttractionParameters;
            default:
                Console.WriteLine($"ERROR: EffectDefinition GetDisplayInfo not implemented: {ParametersCase}");
                return null;
        }
    }
}
