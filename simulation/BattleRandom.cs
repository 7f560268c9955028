namespace Simulation;

/// <summary>
/// Knuth's subtractive generator: the same seed draws the same numbers on every machine.
/// </summary>
public sealed class BattleRandom
{
    private const int Big = int.MaxValue;
    private const int Seed = 161803398;

    // Entry 0 is never used.
    private readonly int[] table = new int[56];
    private int a;
    private int b = 21;

    public BattleRandom(int seed)
    {
        var mj = Seed - (seed == int.MinValue ? Big : Math.Abs(seed));
        table[55] = mj;
        var mk = 1;
        for (var i = 1; i < 55; i++)
        {
            var ii = 21 * i % 55;
            table[ii] = mk;
            mk = mj - mk;
            if (mk < 0)
                mk += Big;
            mj = table[ii];
        }

        for (var round = 0; round < 4; round++)
        {
            for (var i = 1; i < 56; i++)
            {
                table[i] -= table[1 + (i + 30) % 55];
                if (table[i] < 0)
                    table[i] += Big;
            }
        }
    }

    /// <summary>From 0 up to, but without, <paramref name="maxValue"/>.</summary>
    public int Next(int maxValue)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(maxValue);
        return (int)(Fraction() * maxValue);
    }

    /// <summary>From <paramref name="minValue"/> up to, but without, <paramref name="maxValue"/>.</summary>
    public int Next(int minValue, int maxValue)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(minValue, maxValue);
        var range = (long)maxValue - minValue;
        return range <= Big
            ? (int)(Fraction() * range) + minValue
            : (int)((long)(WideFraction() * range) + minValue);
    }

    /// <summary>From 0 up to, but without, 2147483647.</summary>
    internal int Draw()
    {
        if (++a == 56)
            a = 1;
        if (++b == 56)
            b = 1;

        var drawn = table[a] - table[b];
        if (drawn == Big)
            drawn--;
        if (drawn < 0)
            drawn += Big;

        table[a] = drawn;
        return drawn;
    }

    private double Fraction() => Draw() * (1.0 / Big);

    // One draw has too few bits for a range beyond 31 of them; a second one lends its sign.
    private double WideFraction()
    {
        double drawn = Draw();
        if (Draw() % 2 == 0)
            drawn = -drawn;
        return (drawn + 2147483646.0) / 4294967293.0;
    }
}
