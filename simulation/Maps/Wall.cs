using Simulation.Utils;

namespace Simulation.Maps;

/// <summary>A wall as units bump into it. In tenths of a board unit, so that its centre is exact.</summary>
internal readonly struct Wall(Rectangle area)
{
    public readonly Vector2i center10 = (area.Min.ToVector2i() + area.Max.ToVector2i()) * 5;
    public readonly int halfWidth10 = (area.Max.X - area.Min.X) * 5;
    public readonly int halfHeight10 = (area.Max.Y - area.Min.Y) * 5;
}
