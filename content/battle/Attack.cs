using Simulation.Display;
using Simulation.Units.Modules;
using static Simulation.Units.Modules.AttackDefinition.Types;

namespace Content.Battle;

/// <summary>How a unit fights, at every level.</summary>
internal delegate AttackDefinition Attack(Levels levels);

/// <summary>
/// The ways of fighting. Reach is measured from the attacker's centre to the other's edge; a blow lands
/// so many steps into each round.
/// </summary>
internal static class Attacks
{
    private const DisplayInfoTypes Shown = DisplayInfoTypes.AttackRange | DisplayInfoTypes.AttackSpeed
        | DisplayInfoTypes.DamagePerSecond | DisplayInfoTypes.NormalAttackGroup;

    public static Attack Hits(int reach, int every, int after, params Effect[] blow) => levels => new AttackDefinition
    {
        Type = AttackModules.Normal,
        NormalParameters = new NormalParameters
        {
            Radius = reach,
            Interval = every,
            PreAttackTime = after,
            SoundStep = after,
            EffectDefinitionsTarget = { blow.At(levels) },
        },
        ShowDisplayInfo = (long)Shown,
    };

    /// <summary>Every further blow on the same enemy comes sooner, down to the shortest round.</summary>
    public static Attack HitsFasterAndFaster(int reach, int every, int shortest, int after, int percent, params Effect[] blow) => levels => new AttackDefinition
    {
        Type = AttackModules.Accelerating,
        AcceleratingParameters = new AcceleratingParameters
        {
            Radius = reach,
            Interval = every,
            MinInterval = shortest,
            PreAttackTime = after,
            SoundStep = after,
            SpeedMultiplier = percent,
            EffectDefinitionsTarget = { blow.At(levels) },
        },
        ShowDisplayInfo = (long)(Shown | DisplayInfoTypes.AcceleratingAttackGroup | DisplayInfoTypes.AttackMinimumInterval),
    };

    /// <summary>Hits like anybody else, but its charge ends in something of its own.</summary>
    public static Attack HitsAndCharges(int reach, int every, int after, Effect blow, params Effect[] charge) => levels => new AttackDefinition
    {
        Type = AttackModules.ChargeAttack,
        ChargeAttackParameters = new ChargeAttackParameters
        {
            Radius = reach,
            Interval = every,
            PreAttackTime = after,
            SoundStep = after,
            EffectDefinitionsTarget = { blow(levels) },
            ChargingEffectDefinitionsTarget = { charge.At(levels) },
        },
        ShowDisplayInfo = (long)(Shown | DisplayInfoTypes.ChargeAttackGroup),
    };
}
