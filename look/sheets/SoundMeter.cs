using System.Numerics;
using Engine;

namespace Look.Sheets;

/// <summary>What ears would say about a sound, for those who can't listen.</summary>
public sealed class SoundMeter
{
    private const int Window = 1024;
    private const int Bands = 22;

    /// <summary>Two sounds are compared over their first second.</summary>
    private const int Moments = 48;

    private readonly float[] picture = new float[Moments * Bands];

    public SoundMeter(Sound sound)
    {
        var samples = sound.Samples;
        Peak = samples.Max(MathF.Abs);
        Loudness = LoudestMoment(samples);
        var loud = Array.FindIndex(samples, sample => MathF.Abs(sample) >= Peak * 0.9f);
        Attack = loud / 2f / Sound.Rate;
        Draw(samples);
    }

    public float Peak { get; }

    /// <summary>Decibels of the loudest 0.4 s, weighed as ears do.</summary>
    public float Loudness { get; }

    /// <summary>Seconds until it is as loud as it gets.</summary>
    public float Attack { get; }

    /// <summary>1 for the same sound, whatever its loudness.</summary>
    public float Likeness(SoundMeter other)
    {
        float both = 0, one = 0, two = 0;
        for (var i = 0; i < picture.Length; i++)
            (both, one, two) = (both + picture[i] * other.picture[i], one + picture[i] * picture[i], two + other.picture[i] * other.picture[i]);
        return both / MathF.Sqrt(one * two + 1e-9f);
    }

    private static float LoudestMoment(float[] samples)
    {
        var energy = new double[samples.Length / 2 + 1];
        for (var side = 0; side < 2; side++)
        {
            // The head makes high tones louder, and deep ones are hardly heard.
            var head = new Filter(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
            var depth = new Filter(1, -2, 1, -1.99004745483398, 0.99007225036621);
            for (var i = 0; i < samples.Length / 2; i++)
            {
                var heard = depth.Pass(head.Pass(samples[i * 2 + side]));
                energy[i + 1] += heard * heard;
            }
        }

        for (var i = 1; i < energy.Length; i++)
            energy[i] += energy[i - 1];
        const int moment = Sound.Rate * 2 / 5;
        var loudest = 0d;
        for (var i = 1; i < energy.Length; i++)
            loudest = Math.Max(loudest, energy[i] - energy[Math.Max(0, i - moment)]);
        return (float)(10 * Math.Log10(loudest / moment + 1e-12) - 0.691);
    }

    /// <summary>How strong each pitch is from moment to moment.</summary>
    private void Draw(float[] samples)
    {
        var part = new Complex[Window];
        for (var moment = 0; moment < Moments; moment++)
        {
            for (var i = 0; i < Window; i++)
            {
                var at = (moment * Sound.Rate / Moments + i) * 2;
                part[i] = at + 1 < samples.Length ? (samples[at] + samples[at + 1]) * (0.5 - 0.5 * Math.Cos(i * Math.Tau / Window)) : 0;
            }

            Transform(part);
            for (var i = 2; i < Window / 2; i++)
            {
                // From 90 hertz, an eighth of a decade each.
                var band = Math.Min(Bands - 1, (int)(Math.Log10(i / 2d) * 9.5));
                picture[moment * Bands + band] += (float)(part[i].Magnitude * part[i].Magnitude);
            }
        }

        for (var i = 0; i < picture.Length; i++)
            picture[i] = MathF.Pow(picture[i], 0.3f);
    }

    private static void Transform(Complex[] values)
    {
        for (int i = 1, j = 0; i < values.Length; i++)
        {
            var bit = values.Length / 2;
            for (; (j & bit) != 0; bit /= 2)
                j ^= bit;
            j ^= bit;
            if (i < j)
                (values[i], values[j]) = (values[j], values[i]);
        }

        for (var size = 2; size <= values.Length; size *= 2)
        {
            var turn = Complex.FromPolarCoordinates(1, -Math.Tau / size);
            for (var start = 0; start < values.Length; start += size)
            {
                var angle = Complex.One;
                for (var i = start; i < start + size / 2; i++, angle *= turn)
                {
                    var other = values[i + size / 2] * angle;
                    (values[i], values[i + size / 2]) = (values[i] + other, values[i] - other);
                }
            }
        }
    }

    /// <summary>The usual five numbers, for 48,000 samples a second.</summary>
    private sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        private double first;
        private double second;

        public double Pass(double value)
        {
            var result = b0 * value + first;
            first = b1 * value - a1 * result + second;
            second = b2 * value - a2 * result;
            return result;
        }
    }
}
