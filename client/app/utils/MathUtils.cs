using System.Numerics;

namespace OrvClient.Utils;

public static class MathUtils
{
    /// <summary>A point in a disc. Every distance from the middle is as likely as another, so the points gather there.</summary>
    public static Vector2 RandomInsideUnitCircle(float radius)
    {
        var (sin, cos) = MathF.SinCos(Random.Shared.NextSingle() * MathF.Tau);
        return new Vector2(cos, sin) * Random.Shared.NextSingle() * radius;
    }
}
