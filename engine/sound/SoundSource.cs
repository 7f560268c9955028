namespace Engine;

/// <summary>
/// Plays one clip of its own, which can be stopped and changed, and any number of one-shots above it.
/// </summary>
public sealed class SoundSource(Mixer mixer, SoundGroup group, bool ducksMusic = false)
{
    private Voice? own;

    public Sound? Clip { get; set; }

    /// <summary>Also counts for the clip that plays now.</summary>
    public bool Loops { get; set; }

    /// <summary>Of everything that the source plays, 0 to 1.</summary>
    public float Volume { get; set; } = 1;
    public bool IsMuted { get; set; }

    /// <summary>Whether the own clip sounds, muted or not.</summary>
    public bool IsPlaying => own is { HasEnded: false };

    internal SoundGroup Group { get; } = group;
    internal bool DucksMusic { get; } = ducksMusic;
    internal float Gain => IsMuted ? 0 : Volume;

    /// <summary>Starts the own clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (Clip != null)
            own = mixer.Add(new(this, Clip, scale: 1, isOwn: true));
    }

    public void Stop()
    {
        if (own != null)
            mixer.Remove(own);
        own = null;
    }

    public void PlayOnce(Sound sound, float scale = 1) => mixer.Add(new(this, sound, scale, isOwn: false));
}

/// <summary>A sound that is being played.</summary>
internal sealed class Voice(SoundSource source, Sound sound, float scale, bool isOwn)
{
    private int position;

    public SoundSource Source { get; } = source;
    public bool IsOwn { get; } = isOwn;
    public bool HasEnded { get; private set; }

    /// <summary>Adds itself to what is heard.</summary>
    public void Mix(Span<float> output, float gainBefore, float gainAfter)
    {
        var samples = sound.Samples;
        var step = (gainAfter - gainBefore) * scale / output.Length;
        var gain = gainBefore * scale;
        for (var i = 0; i < output.Length && !HasEnded;)
        {
            var count = Math.Min(output.Length - i, samples.Length - position);
            for (var end = i + count; i < end; i++, gain += step)
                output[i] += samples[position++] * gain;
            if (position < samples.Length)
                break;
            position = 0;
            HasEnded = !(IsOwn && Source.Loops) || samples.Length == 0;
        }
    }
}
