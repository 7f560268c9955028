namespace Engine;

/// <summary>All music, or all effects: what a player switches off together.</summary>
public sealed class SoundGroup
{
    public const float Silence = -80;

    private (float From, float To, float Seconds, float Passed)? fade;

    /// <summary>0 leaves sounds as loud as they are, -80 is silence. Setting it ends a fade.</summary>
    public float Decibels
    {
        get;
        set
        {
            fade = null;
            field = value;
        }
    }

    /// <summary>How loud the mixer plays the group now; it glides, so that nothing clicks.</summary>
    internal float Gain { get; set; } = 1;
    internal float TargetGain => Decibels <= Silence ? 0 : MathF.Pow(10, Decibels / 20);

    /// <summary>Goes evenly to another level, in real time.</summary>
    public void Fade(float decibels, float seconds) => fade = (Decibels, decibels, seconds, 0);

    internal void Update(float seconds)
    {
        if (fade is not { } now)
            return;
        now.Passed += seconds;
        var part = now.Seconds <= 0 ? 1 : MathF.Min(now.Passed / now.Seconds, 1);
        Decibels = now.From + (now.To - now.From) * part;
        if (part < 1)
            fade = now;
    }
}
