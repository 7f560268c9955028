using Simulation.Units;
using Simulation.Utils;

namespace Simulation.Maps;

/// <summary>A waypoint.</summary>
internal sealed class Point(Vector2i position, int sizeRadius) : ITargetable
{
    public Vector2i Position { get; } = position;

    public int SizeRadius { get; } = sizeRadius;

    public Unit? Unit => null;
}
