using Simulation.Utils;

namespace Simulation.Maps;

public sealed partial class Rectangle
{
    public bool Contains(Vector2i point) =>
        Min.X <= point.x && point.x <= Max.X && Min.Y <= point.y && point.y <= Max.Y;
}
