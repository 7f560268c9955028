using Simulation.Maps;

namespace Simulation.Effects;

/// <summary>Chooses between two lists of effects by chance.</summary>
internal sealed class Proc(ProcParameters parameters, int team, int level, Simulator simulator) : IEffectModule
{
    private readonly BattleRandom random = new((level + team * 256) * simulator.CurrentStep);
    private readonly IEffectModule[] normalEffects =
        EffectFactory.CreateEffects(parameters.NormalEffectDefinitions, level, team, simulator);
    private readonly IEffectModule[] procEffects =
        EffectFactory.CreateEffects(parameters.ProcEffectDefinitions, level, team, simulator);
    private readonly int procChance = parameters.ProcChance[level - 1];
    private readonly int procCooldown = parameters.ProcCooldown[level - 1];

    private int currentCooldown;
    private int lastStep;

    public bool HasMemory => true;

    public IStepable? Apply(IPosition target, IPosition origin)
    {
        var currentStep = simulator.CurrentStep;
        if (currentCooldown > 0)
            currentCooldown -= lastStep == 0 ? 1 : currentStep - lastStep;
        lastStep = currentStep;

        if (currentCooldown > 0 || random.Next(100) >= procChance)
            return normalEffects.Apply(target, origin);

        var launched = procEffects.Apply(target, origin);
        currentCooldown = procCooldown;
        return launched;
    }
}
