using Simulation.Maps;
using Simulation.Utils;

namespace Simulation.Effects;

/// <summary>Lets its effects come from beside the origin.</summary>
internal sealed class Relocate(RelocateParameters parameters, int team, int level, Simulator simulator) : IEffectModule
{
    private readonly bool relativeToDirection = parameters.RelativeToDirection;
    private readonly Vector2i position = parameters.Position.ToVector2i();
    private readonly IEffectModule[] effects =
        EffectFactory.CreateEffects(parameters.EffectDefinitions, level, team, simulator);

    public bool HasMemory => effects.HaveMemory();

    public IStepable? Apply(IPosition target, IPosition origin) =>
        effects.Apply(target, new MapPosition(origin.Position + Offset(target, origin), origin.Unit));

    private Vector2i Offset(IPosition target, IPosition origin)
    {
        if (!relativeToDirection)
            return team == 0 ? position : position * -1;

        var direction = target == origin && target.Unit is { } unit
            ? unit.Direction
            : target.Position - origin.Position;
        return PhysicsUtils.Turn(position, direction.Normalized100);
    }
}
