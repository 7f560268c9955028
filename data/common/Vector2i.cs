using System.Numerics;

namespace Simulation.Utils;

/// <summary>
/// A point or distance on the board, in hundredths of a map cell. Everything is integer arithmetic
/// that wraps, so that every machine computes the same battle.
/// </summary>
public readonly struct Vector2i(int x, int y) : IEquatable<Vector2i>
{
    public static readonly Vector2i zero = new(0, 0);
    public static readonly Vector2i one = new(1, 1);
    public static readonly Vector2i up = new(0, 1);
    public static readonly Vector2i down = new(0, -1);
    public static readonly Vector2i left = new(-1, 0);
    public static readonly Vector2i right = new(1, 0);
    public static readonly Comparer comparer = new();

    public readonly int x = x;
    public readonly int y = y;

    public int SqrMagnitude => x * x + y * y;

    public int Magnitude => Isqrt(SqrMagnitude);

    /// <summary>The direction, scaled to a length of about 100.</summary>
    public Vector2i Normalized100
    {
        get
        {
            var magnitude = Magnitude;
            return magnitude == 0 ? zero : this * 100 / magnitude;
        }
    }

    public static Vector2i operator +(Vector2i a, Vector2i b) => new(a.x + b.x, a.y + b.y);

    public static Vector2i operator -(Vector2i a, Vector2i b) => new(a.x - b.x, a.y - b.y);

    public static Vector2i operator *(Vector2i v, int i) => new(v.x * i, v.y * i);

    public static Vector2i operator /(Vector2i v, int i) => new(v.x / i, v.y / i);

    public static Vector2i operator %(Vector2i v, int i) => new(v.x % i, v.y % i);

    public static bool operator ==(Vector2i a, Vector2i b) => a.x == b.x && a.y == b.y;

    public static bool operator !=(Vector2i a, Vector2i b) => !(a == b);

    public static Vector2i Min(Vector2i a, Vector2i b) => new(Math.Min(a.x, b.x), Math.Min(a.y, b.y));

    public static Vector2i Max(Vector2i a, Vector2i b) => new(Math.Max(a.x, b.x), Math.Max(a.y, b.y));

    public static int DistanceSquared(Vector2i a, Vector2i b) => (b - a).SqrMagnitude;

    /// <summary>The largest integer whose square does not exceed <paramref name="num"/>.</summary>
    public static int Isqrt(int num)
    {
        if (num == 0)
            return 0;

        // Newton's method falls to the root from any start above it; a power of two is near.
        var bits = 32 - BitOperations.LeadingZeroCount((uint)num);
        var n = 1 << ((bits + 1) / 2);
        var next = (n + num / n) / 2;
        while (next < n)
        {
            n = next;
            next = (n + num / n) / 2;
        }

        return n;
    }

    public int Dot(Vector2i other) => x * other.x + y * other.y;

    public bool Equals(Vector2i other) => this == other;

    public override bool Equals(object? obj) => obj is Vector2i other && this == other;

    public override int GetHashCode() => x ^ (y << 2);

    public override string ToString() => $"Vector2i({x} {y})";

    /// <summary>For tables keyed by map cell: no two cells of a board share a hash.</summary>
    public sealed class Comparer : IEqualityComparer<Vector2i>
    {
        public bool Equals(Vector2i one, Vector2i two) => one == two;

        public int GetHashCode(Vector2i v) => (v.x << 20) + v.y;
    }
}
