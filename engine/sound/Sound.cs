namespace Engine;

/// <summary>A recording: left and right samples in turn, 48,000 of each a second. They are kept in 16 bits, as on a disc.</summary>
/// <param name="samples">From -1 to 1.</param>
public sealed class Sound(float[] samples)
{
    public const int Rate = 48000;

    /// <summary>What stands for 1 in the recording.</summary>
    internal const float Full = short.MaxValue;

    /// <summary>From -1 to 1 again, in a copy.</summary>
    public float[] Samples => Array.ConvertAll(Recording, static sample => sample / Full);
    public float Seconds => Recording.Length / 2f / Rate;

    internal short[] Recording { get; } = Array.ConvertAll(samples, static sample => (short)MathF.Round(Math.Clamp(sample, -1, 1) * Full));
}
