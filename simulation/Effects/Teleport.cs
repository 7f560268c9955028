using Simulation.Maps;
using Simulation.Utils;

namespace Simulation.Effects;

internal sealed class Teleport(TeleportParameters parameters) : IEffectModule
{
    private readonly Vector2i move = parameters.Move.ToVector2i();

    public IStepable? Apply(IPosition target, IPosition origin)
    {
        target.Unit?.Movement.Teleport(move);
        return null;
    }
}
