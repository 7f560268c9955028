using Simulation.Utils;

namespace Simulation.States;

/// <summary>A timed effect to draw: a projectile, a burning field, a chain of jumps.</summary>
public sealed record FXStepState
{
    public int id { get; init; }

    /// <summary>What to draw.</summary>
    public int fxType { get; init; }

    /// <summary>How far its first effect reaches; 0 when that is no area.</summary>
    public int radius { get; init; }

    public int team { get; init; }
    public Vector2i position { get; init; }
    public Vector2i originPosition { get; init; }

    /// <summary>The unit it comes from, -1 for none.</summary>
    public int originId { get; init; }

    public Vector2i targetPosition { get; init; }

    /// <summary>The unit it goes to, -1 for none.</summary>
    public int targetId { get; init; }

    /// <summary>It ended in this step and is told for the last time.</summary>
    public bool finished { get; init; }
}
