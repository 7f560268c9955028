using Simulation.Maps;

namespace Simulation.Units;

/// <summary>What a unit may head for: an enemy or a waypoint.</summary>
internal interface ITargetable : IPosition;
