using Simulation.Utils;

namespace Simulation.Messages;

public sealed partial class Position
{
    public static Position FromVector2i(Vector2i vector) => new() { X = vector.x, Y = vector.y };

    public Vector2i ToVector2i() => new(X, Y);
}
