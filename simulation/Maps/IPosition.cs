using Simulation.Units;
using Simulation.Utils;

namespace Simulation.Maps;

/// <summary>A place on the board that may carry a unit: what effects act on and come from.</summary>
internal interface IPosition
{
    Vector2i Position { get; }

    Unit? Unit { get; }

    /// <summary>The id of the unit, -1 for none.</summary>
    int UnitId => Unit?.Id ?? -1;
}
