namespace Engine;

/// <summary>All music, or all effects: what a player switches off together, and what fades together.</summary>
public sealed class SoundGroup
{
    public const float Silence = -80;

    /// <summary>0 leaves sounds as loud as they are, -80 is silence.</summary>
    public float Decibels { get; set; }

    /// <summary>How loud the mixer plays the group now; it glides, so that nothing clicks.</summary>
    internal float Gain { get; set; } = 1;
    internal float TargetGain => Decibels <= Silence ? 0 : MathF.Pow(10, Decibels / 20);
}
