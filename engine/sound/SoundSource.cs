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

    /// <summary>Of the own clip, also while it plays: 2 is an octave higher and twice as fast.</summary>
    public float Pitch { get; set; } = 1;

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

    /// <param name="pitch">Of this once, so that what is heard often never sounds quite the same.</param>
    public void PlayOnce(Sound sound, float scale = 1, float pitch = 1) => mixer.Add(new(this, sound, scale, isOwn: false, pitch));
}

/// <summary>A sound that is being played.</summary>
internal sealed class Voice(SoundSource source, Sound sound, float scale, bool isOwn, float pitch = 1)
{
    private int position;

    // Between the sample at the position and the next, where the pitch has led.
    private float between;

    public SoundSource Source { get; } = source;
    public bool IsOwn { get; } = isOwn;
    public bool HasEnded { get; private set; }

    private float Pitch => IsOwn ? Source.Pitch : pitch;

    /// <summary>Adds itself to what is heard.</summary>
    public void Mix(Span<float> output, float gainBefore, float gainAfter)
    {
        var samples = sound.Recording;
        var step = (gainAfter - gainBefore) * scale / Sound.Full / output.Length;
        var gain = gainBefore * scale / Sound.Full;
        if (Pitch != 1 || between > 0)
        {
            MixBent(output, gain, step);
            return;
        }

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

    /// <summary>Plays on unheard.</summary>
    /// <param name="samples">On each side.</param>
    public void Pass(int samples)
    {
        var length = sound.Recording.Length;
        if (IsOwn && (Source.Pitch != 1 || between > 0))
        {
            between += samples * Source.Pitch;
            samples = (int)between;
            between -= samples;
        }

        position += samples * 2;
        if (position < length)
            return;
        position = length == 0 ? 0 : position % length;
        HasEnded = !(IsOwn && Source.Loops) || length == 0;
    }

    /// <summary>Left and right samples lie in turn.</summary>
    private void MixBent(Span<float> output, float gain, float step)
    {
        var samples = sound.Recording;
        for (var i = 0; i + 1 < output.Length && !HasEnded; i += 2, gain += step * 2)
        {
            var next = (position + 2) % samples.Length;
            output[i] += float.Lerp(samples[position], samples[next], between) * gain;
            output[i + 1] += float.Lerp(samples[position + 1], samples[next + 1], between) * gain;
            between += Pitch;
            var whole = (int)between;
            between -= whole;
            position += whole * 2;
            if (position < samples.Length)
                continue;
            position %= samples.Length;
            HasEnded = !(IsOwn && Source.Loops);
        }
    }
}
