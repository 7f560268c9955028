using Simulation.Maps;
using Simulation.Units;
using Simulation.Units.Modules;

namespace Simulation.Utils;

/// <summary>Geometry in whole numbers.</summary>
internal static class PhysicsUtils
{
    /// <summary>The length of a vector, rounded down.</summary>
    // A square root is rounded correctly on every machine, and below 2^52 that never reaches the next
    // whole number.
    public static int Length(long x, long y) => (int)Math.Sqrt(x * x + y * y);

    public static int Length(Vector2i vector) => Length(vector.x, vector.y);

    /// <summary>One step along a way: all of it when it is shorter.</summary>
    public static Vector2i StepOf(Vector2i way, int velocity)
    {
        var distance = Length(way);
        return distance < velocity || distance == 0 ? way : way * 1000 / distance * velocity / 1000;
    }

    /// <summary>Turns an offset so that its x axis points along a direction of length 100.</summary>
    public static Vector2i Turn(Vector2i offset, Vector2i direction) =>
        new Vector2i(
            direction.x * offset.x - offset.y * direction.y,
            offset.y * direction.x + offset.x * direction.y) / 100;

    /// <summary>Whether a circle around a position touches a unit's body.</summary>
    public static bool IsInRange(Vector2i position, int radius, Unit target)
    {
        switch (target.CollisionShape)
        {
            case CollisionShape.None:
                return false;
            case CollisionShape.Circle:
                var reach = target.SizeRadius + radius;
                return Vector2i.DistanceSquared(target.Position, position) <= reach * reach;
            case CollisionShape.Square:
                return CollidesWithRect(position, radius, target.Position, target.SizeRadius, target.SizeRadius);
            default:
                throw new NotImplementedException($"Collision type not implemented: {target.CollisionShape}");
        }
    }

    public static bool CollidesWithRect(Vector2i position, int radius, in Wall wall) =>
        CollidesWithRect(position * 10, radius * 10, wall.center10, wall.halfWidth10, wall.halfHeight10);

    /// <summary>Touching counts.</summary>
    public static bool CollidesWithRect(Vector2i position, int radius, Vector2i rectPosition, int halfWidth, int halfHeight)
    {
        var x = Math.Abs(position.x - rectPosition.x);
        var y = Math.Abs(position.y - rectPosition.y);
        if (x > radius + halfWidth || y > radius + halfHeight)
            return false;
        if (x <= halfWidth || y <= halfHeight)
            return true;

        x -= halfWidth;
        y -= halfHeight;
        return x * x + y * y <= radius * radius;
    }
}
