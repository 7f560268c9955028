using Simulation.Units;
using Simulation.Utils;

namespace Simulation.Maps;

internal sealed class MapPosition(Vector2i position, Unit? unit = null) : IPosition
{
    public Vector2i Position { get; set; } = position;

    public Unit? Unit { get; } = unit;
}
