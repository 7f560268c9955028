using Simulation.Maps;
using Simulation.Utils;

namespace Simulation.Effects;

/// <summary>Pushes a unit away from the origin, or towards it when the force is negative.</summary>
internal sealed class RadialForce(int force) : IEffectModule
{
    public IStepable? Apply(IPosition target, IPosition origin)
    {
        if (target.Unit is not { } unit)
            return null;

        var way = target.Position - origin.Position;
        if (way == Vector2i.zero)
            way = unit.Team == 0 ? Vector2i.left : Vector2i.right;

        // A hundred times as long, so that rounding loses little. Across the board that needs 64 bits.
        var x = way.x * 100L;
        var y = way.y * 100L;
        var length = PhysicsUtils.Length(x, y);
        unit.Movement.AddExternalForce(new Vector2i((int)(x * force / length), (int)(y * force / length)));
        return null;
    }
}
