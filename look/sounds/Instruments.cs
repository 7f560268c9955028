using System.Runtime.CompilerServices;
using Engine;

namespace Look;

/// <summary>One note each, at a loudness of about 1.</summary>
internal static class Instruments
{
    /// <summary>Wooden bars: round and short.</summary>
    public static float[] Marimba(float pitch, float length) => Struck(0.9f * MathF.Pow(440 / pitch, 0.35f), [(pitch, 1, 1), (pitch * 3.93f, 0.3f, 0.22f), (pitch * 9.6f, 0.08f, 0.06f)]);

    /// <summary>A plucked string.</summary>
    public static float[] Pluck(float pitch, float length) =>
        Struck(0.8f, [(pitch, 1, 0.8f), (pitch * 2, 0.6f, 0.4f), (pitch * 3, 0.4f, 0.22f), (pitch * 4, 0.28f, 0.14f), (pitch * 5, 0.2f, 0.08f)]);

    public static float[] Bass(float pitch, float length) =>
        Struck(Math.Max(0.5f, length * 1.6f), [(pitch, 1, 1), (pitch * 2, 0.55f, 0.5f), (pitch * 3, 0.3f, 0.22f), (pitch * 4, 0.15f, 0.1f)]);

    /// <summary>A little flute of clay, with a tremble in long notes.</summary>
    public static float[] Ocarina(float pitch, float length) => Blown(pitch, length, attack: 0.035f, release: 0.09f, tremble: 0.006f, [0.9f, 0.12f, 0.07f]);

    public static float[] Horn(float pitch, float length) => Blown(pitch, length, attack: 0.03f, release: 0.12f, tremble: 0.003f, [0.6f, 0.42f, 0.26f, 0.15f, 0.08f]);

    /// <summary>Many soft strings that lie under everything else.</summary>
    public static float[] Strings(float pitch, float length) => Blown(pitch, length, attack: 0.25f, release: 0.35f, tremble: 0.004f, [0.5f, 0.26f, 0.16f, 0.07f]);

    public static float[] Drum(float pitch, float length) => Tape.Bent(pitch * 2.4f, pitch, 0.22f, 0.02f);

    public static float[] Brush(float pitch, float length) => Tape.Blown(2600, 1500, 0.6f, 0.13f, 0.03f);

    public static float[] Shaker(float pitch, float length) => Tape.Blown(7000, 8200, 0.9f, 0.06f, 0.3f);

    private static float[] Struck(float length, ReadOnlySpan<(float Pitch, float Length, float Gain)> tones)
    {
        var sound = new float[Tape.Samples(length)];
        foreach (var tone in tones)
        {
            if (tone.Pitch < 16000)
                Tape.AddRing(sound.AsSpan(0, Tape.Samples(length * tone.Length)), tone.Pitch, length * tone.Length, tone.Gain);
        }

        return sound;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static float[] Blown(float pitch, float length, float attack, float release, float tremble, ReadOnlySpan<float> overtones)
    {
        var sound = new float[Tape.Samples(length + release)];
        var (rise, fall) = (attack * Sound.Rate, release * Sound.Rate);
        var (sin, cos) = (0f, 1f);
        var (turnSin, turnCos) = (0f, 1f);
        for (var i = 0; i < sound.Length; i++)
        {
            // Trembling begins when the note has settled. It is slow enough to be looked after now and then.
            if (i % 64 == 0)
            {
                var settled = Math.Clamp((i - 9000) / 9000f, 0, 1);
                var bent = pitch * (1 + settled * tremble * MathF.Sin(i * (5.2f * MathF.Tau / Sound.Rate)));
                (turnSin, turnCos) = MathF.SinCos(bent * MathF.Tau / Sound.Rate);
            }

            (sin, cos) = (sin * turnCos + cos * turnSin, cos * turnCos - sin * turnSin);

            // All overtones follow from one sine and cosine.
            float value = 0, last = 0, now = sin;
            foreach (var gain in overtones)
            {
                value += now * gain;
                (last, now) = (now, 2 * cos * now - last);
            }

            sound[i] = value * Math.Min(1, i / rise) * Math.Min(1, (sound.Length - i) / fall);
        }

        return sound;
    }
}
