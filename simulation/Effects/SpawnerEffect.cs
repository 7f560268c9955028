using Simulation.Maps;
using Simulation.Stepables;

namespace Simulation.Effects;

internal sealed class SpawnerEffect(
    SpawnerParameters parameters, int level, int team, int inputId, Simulator simulator) : IEffectModule
{
    public IStepable? Apply(IPosition target, IPosition origin)
    {
        var spawner = new Spawner(parameters, target, team, level, inputId, simulator);
        simulator.AddStepable(spawner);
        return spawner;
    }
}
