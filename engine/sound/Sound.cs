namespace Engine;

/// <summary>A recording: left and right samples in turn, 48,000 of each a second. Whole numbers take half the memory.</summary>
public sealed class Sound(short[] samples)
{
    public const int Rate = 48000;

    /// <summary>The loudest sample.</summary>
    public const float Peak = short.MaxValue;

    public short[] Samples { get; } = samples;
    public float Seconds => Samples.Length / 2f / Rate;

    /// <param name="sample">From -1 to 1; what is louder is cut off.</param>
    public static short ToSample(float sample) => (short)MathF.Round(Math.Clamp(sample, -1, 1) * Peak);
}
