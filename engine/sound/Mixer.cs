namespace Engine;

/// <summary>
/// Adds up all that sounds. A sound card asks for samples from its own thread; without one, the stage lets them pass
/// unheard, so that everything lasts as long as it should.
/// </summary>
public sealed class Mixer
{
    private const int MostVoices = 48;

    /// <summary>How far the music steps back behind effects that duck it, and how fast it goes and returns.</summary>
    private const float DuckedGain = 0.35f;
    private const float DuckSeconds = 0.08f;
    private const float ReturnSeconds = 0.6f;

    private readonly Lock voicesLock = new();
    private readonly List<Voice> voices = [];
    private float ducking = 1;
    private double silentSamples;

    public SoundGroup Music { get; } = new();
    public SoundGroup Effects { get; } = new();

    /// <summary>A sound card plays the mix, and asks for samples in time.</summary>
    internal bool IsHeard { get; set; }

    /// <summary>Fills the buffer with left and right samples in turn.</summary>
    public void Mix(Span<float> output)
    {
        output.Clear();
        lock (voicesLock)
        {
            var duckingBefore = ducking;
            Duck(output.Length / 2f / Sound.Rate);
            Mix(output, Music, duckingBefore, ducking);
            Mix(output, Effects, 1, 1);
            voices.RemoveAll(static voice => voice.HasEnded);
        }
        foreach (ref var sample in output)
            sample = Soften(sample);
    }

    /// <summary>Once a frame, in real seconds.</summary>
    internal void Update(float seconds)
    {
        if (IsHeard)
            return;
        // Without a sound card nothing is mixed; sounds only go on.
        silentSamples += seconds * Sound.Rate;
        var samples = (int)silentSamples;
        silentSamples -= samples;
        lock (voicesLock)
        {
            Duck(seconds);
            (Music.Gain, Effects.Gain) = (Music.TargetGain, Effects.TargetGain);
            foreach (var voice in voices)
                voice.Pass(samples);
            voices.RemoveAll(static voice => voice.HasEnded);
        }
    }

    internal Voice Add(Voice voice)
    {
        lock (voicesLock)
        {
            // The oldest one-shot is missed least.
            if (voices.Count == MostVoices && voices.FindIndex(static old => !old.IsOwn) is >= 0 and var oldest)
                voices.RemoveAt(oldest);
            voices.Add(voice);
        }
        return voice;
    }

    internal void Remove(Voice voice)
    {
        lock (voicesLock)
            voices.Remove(voice);
    }

    private void Mix(Span<float> output, SoundGroup group, float before, float after)
    {
        before *= group.Gain;
        group.Gain = group.TargetGain;
        after *= group.Gain;
        foreach (var voice in voices)
        {
            if (voice.Source.Group == group)
                voice.Mix(output, before * voice.Source.Gain, after * voice.Source.Gain);
        }
    }

    private void Duck(float seconds)
    {
        var isDucked = false;
        foreach (var voice in voices)
            isDucked |= voice.Source is { DucksMusic: true, Gain: > 0 };
        ducking = isDucked
            ? MathF.Max(DuckedGain, ducking - (1 - DuckedGain) * seconds / DuckSeconds)
            : MathF.Min(1, ducking + (1 - DuckedGain) * seconds / ReturnSeconds);
    }

    /// <summary>Bends what is too loud instead of cutting it off.</summary>
    private static float Soften(float sample)
    {
        const float knee = 0.75f;
        var loudness = MathF.Abs(sample);
        return loudness <= knee ? sample : MathF.CopySign(knee + (1 - knee) * MathF.Tanh((loudness - knee) / (1 - knee)), sample);
    }
}
