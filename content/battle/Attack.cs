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

    /// <summary>A single blow, and what the attacker itself gets from it.</summary>
    public static Attack HitsOnce(int reach, int after, Effect[] blow, params Effect[] self) => levels =>
    {
        var attack = HitsAndGains(reach, every: 10, after, blow, self)(levels);
        attack.ShowDisplayInfo = (long)DisplayInfoTypes.NormalAttackGroup;
        return attack;
    };

    /// <summary>Now and then does something special around itself instead.</summary>
    public static Attack HitsAndSometimes(int reach, int every, int after, Effect blow, int percent, int pause, params Effect[] special) => levels => new AttackDefinition
    {
        Type = AttackModules.SpecialProc,
        SpecialProcParameters = new SpecialProcParameters
        {
            Radius = reach,
            Interval = every,
            PreAttackTime = after,
            SoundStep = after,
            EffectDefinitionsTarget = { blow(levels) },
            ProcChance = percent,
            Cooldown = pause,
            SpecialInterval = every,
            SpecialPreAttackTime = after,
            SpecialSoundStep = after,
            SpecialEffectDefinitionsOrigin = { special.At(levels) },
        },
        ShowDisplayInfo = (long)(Shown | DisplayInfoTypes.SpecialAttackGroup),
    };

    /// <summary>Every blow does the attacker good, too.</summary>
    public static Attack HitsAndGains(int reach, int every, int after, Effect[] blow, params Effect[] self) => levels =>
    {
        var attack = Hits(reach, every, after, blow)(levels);
        attack.NormalParameters.EffectDefinitionsOrigin.Add(self.At(levels));
        return attack;
    };

    /// <summary>Now and then turns a blow into a special one, which takes its own time.</summary>
    public static Attack HitsAndSurprises(
        int reach, int every, int after, Effect blow, int pause, int specialEvery, int specialAfter, params Effect[] special) => levels =>
    {
        var attack = HitsAndSometimes(reach, every, after, blow, percent: 100, pause)(levels);
        var parameters = attack.SpecialProcParameters;
        parameters.SpecialInterval = specialEvery;
        parameters.SpecialPreAttackTime = parameters.SpecialSoundStep = specialAfter;
        parameters.SpecialEffectDefinitionsTarget.Add(special.At(levels));
        return attack;
    };
}
