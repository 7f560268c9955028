using System.Numerics;
using System.Runtime.Intrinsics;
using Simulation.Utils;

namespace Simulation.Units;

/// <summary>
/// Many bodies in flat arrays, to find the few near a place without looking at each unit. Every unit
/// asks in every step.
/// </summary>
internal sealed class Crowd
{
    private int[] x = [];
    private int[] y = [];
    private int[] radii = [];
    private Unit[] units = [];
    private int[] near = [];
    private int count;

    public Unit this[int index] => units[index];

    public void Clear() => count = 0;

    public void Add(Unit unit, Vector2i position)
    {
        if (count == units.Length)
            Grow();

        x[count] = position.x;
        y[count] = position.y;
        radii[count] = unit.SizeRadius;
        units[count] = unit;
        count++;
    }

    /// <summary>
    /// The indices of the units whose box touches a square box, in the order they were added. Some of
    /// them stand just outside of a circle in it. Valid until the next call.
    /// </summary>
    public ReadOnlySpan<int> Near(Vector2i position, int reach)
    {
        var found = 0;
        var centerX = Vector256.Create(position.x);
        var centerY = Vector256.Create(position.y);
        var reaches = Vector256.Create(reach);
        for (var i = 0; i < count; i += Vector256<int>.Count)
        {
            var limits = Vector256.Create(radii, i) + reaches;
            var touches = Vector256.LessThanOrEqual(Vector256.Abs(Vector256.Create(x, i) - centerX), limits)
                & Vector256.LessThanOrEqual(Vector256.Abs(Vector256.Create(y, i) - centerY), limits);

            var bits = touches.ExtractMostSignificantBits();
            for (; bits != 0; bits &= bits - 1)
            {
                var index = i + BitOperations.TrailingZeroCount(bits);
                if (index < count)
                    near[found++] = index;
            }
        }

        return near.AsSpan(0, found);
    }

    // Whole vectors are read, so the arrays end with one.
    private void Grow()
    {
        var size = Math.Max(8 * Vector256<int>.Count, 2 * units.Length);
        Array.Resize(ref x, size);
        Array.Resize(ref y, size);
        Array.Resize(ref radii, size);
        Array.Resize(ref units, size);
        near = new int[size];
    }
}
