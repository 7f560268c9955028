namespace Engine;

/// <summary>A recording: left and right samples in turn, 48,000 of each a second, from -1 to 1.</summary>
public sealed class Sound(float[] samples)
{
    public const int Rate = 48000;

    public float[] Samples { get; } = samples;
    public float Seconds => Samples.Length / 2f / Rate;
}
