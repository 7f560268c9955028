using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine;

namespace Look;

/// <summary>
/// Records what is struck, bent and blown, and mixes it. Times are seconds, pitches hertz, sides from −1 (left) to 1.
/// A loop has no end: what rings on after it is heard at its beginning.
/// </summary>
/// <remarks>The marked methods run for millions of samples, but only once: they can't wait to be compiled well.</remarks>
internal sealed class Tape(float seconds, bool loops = false)
{
    private readonly float[] left = new float[(int)(seconds * Sound.Rate)];
    private readonly float[] right = new float[(int)(seconds * Sound.Rate)];

    /// <summary>A struck thing: one pure tone that fades to a thousandth within its length.</summary>
    public Tape Ring(float at, float pitch, float length, float gain, float side = 0)
    {
        var sound = new float[Samples(length)];
        AddRing(sound, pitch, length, gain);
        return Add(sound, at, 1, side);
    }

    /// <summary>A tone that slides from one pitch to another; the peak tells when within its length it is loudest.</summary>
    public Tape Bend(float at, float from, float to, float length, float gain, float peak = 0.05f, float side = 0) =>
        Add(Bent(from, to, length, peak), at, gain, side);

    /// <summary>Air: noise around a pitch that moves. Narrow air whistles, wide air rushes.</summary>
    public Tape Blow(float at, float from, float to, float width, float length, float gain, float peak = 0.05f, float side = 0) =>
        Add(Blown(from, to, width, length, peak), at, gain, side);

    public static float[] Bent(float from, float to, float length, float peak)
    {
        var sound = new float[Samples(length)];
        double phase = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (float)i / sound.Length;
            phase += from * MathF.Pow(to / from, time) / Sound.Rate;
            sound[i] = MathF.Sin((float)(phase - Math.Floor(phase)) * MathF.Tau) * Swell(time, peak);
        }

        return sound;
    }

    public static float[] Blown(float from, float to, float width, float length, float peak)
    {
        var sound = new float[Samples(length)];
        float low = 0, band = 0, pass = 0, damp = 1 / width;
        var noise = 0x9E3779B9;
        for (var i = 0; i < sound.Length; i++)
        {
            var time = (float)i / sound.Length;
            if (i % 32 == 0)
                pass = MathF.Tan(MathF.PI * Math.Min(from * MathF.Pow(to / from, time), 20000) / Sound.Rate);

            var high = (Noise(ref noise) - (damp + pass) * band - low) / (1 + damp * pass + pass * pass);
            var middle = pass * high + band;
            band = pass * high + middle;
            var bottom = pass * middle + low;
            low = pass * middle + bottom;
            sound[i] = middle * damp * Swell(time, peak);
        }

        return sound;
    }

    /// <summary>Mixes in a sound that was recorded before.</summary>
    public Tape Add(ReadOnlySpan<float> sound, float at, float gain, float side = 0)
    {
        var start = Samples(at);
        var (toLeft, toRight) = (gain * MathF.Min(1, 1 - side), gain * MathF.Min(1, 1 + side));
        while (sound.Length > 0)
        {
            if (loops)
                start %= left.Length;
            var count = Math.Min(sound.Length, left.Length - start);
            if (count <= 0)
                break;

            Mix(sound[..count], left.AsSpan(start, count), toLeft);
            Mix(sound[..count], right.AsSpan(start, count), toRight);
            sound = sound[count..];
            start += count;
        }

        return this;
    }

    /// <summary>Walls around the sound, which answer from both sides.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Tape Room(float amount)
    {
        float[] first = new float[1931], second = new float[2473], third = new float[3089], fourth = new float[3701];
        int a = 0, b = 0, c = 0, d = 0;
        var dull = Vector4.Zero;

        // In a loop the walls already know what went before.
        var before = loops ? Math.Min(left.Length, Sound.Rate) : 0;
        for (var i = -before; i < left.Length; i++)
        {
            var now = i < 0 ? i + left.Length : i;
            var heard = new Vector4(first[a], second[b], third[c], fourth[d]);

            // Each wall throws back what it hears and takes a share of what the others do.
            dull += ((heard - new Vector4(Vector4.Dot(heard, new Vector4(0.5f)))) * 0.72f - dull) * 0.55f;
            var thrown = dull + new Vector4((left[now] + right[now]) * 0.5f);
            (first[a], second[b], third[c], fourth[d]) = (thrown.X, thrown.Y, thrown.Z, thrown.W);
            a = a + 1 < first.Length ? a + 1 : 0;
            b = b + 1 < second.Length ? b + 1 : 0;
            c = c + 1 < third.Length ? c + 1 : 0;
            d = d + 1 < fourth.Length ? d + 1 : 0;
            if (i < 0)
                continue;
            left[i] += (heard.X - heard.Z) * amount;
            right[i] += (heard.Y - heard.W) * amount;
        }

        return this;
    }

    /// <summary>Brings the loudest moment to a level from 0 to 1, and lets nothing end with a click.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Sound Finish(float loudness)
    {
        var peak = 1e-6f;
        for (var i = 0; i < left.Length; i++)
            peak = Math.Max(peak, Math.Max(Math.Abs(left[i]), Math.Abs(right[i])));

        var gain = loudness / peak;
        var fade = loops ? 0 : Math.Min(left.Length, Samples(0.02f));
        var samples = new float[left.Length * 2];
        for (var i = 0; i < left.Length; i++)
        {
            var end = left.Length - i <= fade ? (left.Length - i - 1f) / fade : 1;
            samples[i * 2] = left[i] * gain * end;
            samples[i * 2 + 1] = right[i] * gain * end;
        }

        return new Sound(samples);
    }

    /// <summary>Adds a fading pure tone. Each sample follows from the last two, which is far cheaper than a sine.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void AddRing(Span<float> sound, float pitch, float length, float gain)
    {
        var fall = MathF.Pow(0.001f, 1 / (length * Sound.Rate));
        var turn = MathF.Tau * pitch / Sound.Rate;
        var (first, second) = (2 * fall * MathF.Cos(turn), -fall * fall);
        var last = -MathF.Sin(turn) * gain / fall;
        var beforeLast = -MathF.Sin(2 * turn) * gain / (fall * fall);
        for (var i = 0; i < sound.Length; i++)
        {
            var next = first * last + second * beforeLast;
            (beforeLast, last) = (last, next);
            sound[i] += next;
        }
    }

    public static int Samples(float seconds) => (int)(seconds * Sound.Rate);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Mix(ReadOnlySpan<float> from, Span<float> to, float gain)
    {
        var many = MemoryMarshal.Cast<float, Vector<float>>(from);
        var sums = MemoryMarshal.Cast<float, Vector<float>>(to);
        for (var i = 0; i < many.Length; i++)
            sums[i] += many[i] * gain;
        for (var i = many.Length * Vector<float>.Count; i < from.Length; i++)
            to[i] += from[i] * gain;
    }

    private static float Swell(float time, float peak) =>
        time < peak ? time / peak : (1 - time) * (1 - time) / ((1 - peak) * (1 - peak));

    private static float Noise(ref uint noise)
    {
        noise ^= noise << 13;
        noise ^= noise >> 17;
        noise ^= noise << 5;
        return (int)noise / 2147483648f;
    }
}
