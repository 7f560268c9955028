using Engine;

namespace Look;

/// <summary>
/// Turns written notes into a loop. A part is written as "E5:2 G5:2 -:4": a note or a pause and how many eighths it
/// lasts; bars are set apart by "|".
/// </summary>
internal sealed class Score(string chords, int beatsPerMinute, int higher = 0)
{
    private const int Bar = 8;

    private readonly string[] chords = chords.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    private readonly float eighth = 30f / beatsPerMinute;
    private readonly Dictionary<(Func<float, float, float[]>, int, int), float[]> recorded = [];
    private readonly Tape tape = new(chords.Split(' ', StringSplitOptions.RemoveEmptyEntries).Length * Bar * 30f / beatsPerMinute, loops: true);

    public Score Melody(Func<float, float, float[]> instrument, float gain, float side, string notes)
    {
        var at = 0;
        foreach (var bar in notes.Split('|'))
        {
            var start = at;
            foreach (var note in bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                var length = note[^1] - '0';
                if (note[0] != '-')
                    Play(instrument, Number(note[..^2]), at, length, gain, side);
                at += length;
            }

            if (at - start != Bar)
                throw new ArgumentException($"Not {Bar} eighths long: {bar}");
        }

        return this;
    }

    /// <summary>
    /// Goes through every chord in the same way: one sign for each eighth of a bar. 1, 3 and 5 are the chord's notes, 8 its
    /// root an octave higher, 7 and 9 its third and fifth up there; a point is a pause.
    /// </summary>
    public Score Pattern(Func<float, float, float[]> instrument, float gain, float side, int octave, string pattern, int length = 1)
    {
        for (var bar = 0; bar < chords.Length; bar++)
        {
            for (var i = 0; i < Bar; i++)
            {
                if (pattern[i] != '.')
                    Play(instrument, Tone(chords[bar], pattern[i]) + octave * 12, bar * Bar + i, length, gain, side);
            }
        }

        return this;
    }

    /// <summary>Whole chords, one a bar.</summary>
    public Score Chords(Func<float, float, float[]> instrument, float gain, int octave)
    {
        for (var bar = 0; bar < chords.Length; bar++)
        {
            foreach (var (i, tone) in "135".Index())
                Play(instrument, Tone(chords[bar], tone) + octave * 12, bar * Bar, Bar, gain, (i - 1) * 0.5f);
        }

        return this;
    }

    public Score Beat(Func<float, float, float[]> drum, float gain, float side, string pattern)
    {
        for (var i = 0; i < chords.Length * Bar; i++)
        {
            if (pattern[i % pattern.Length] != '.')
                Play(drum, 0, i, 1, gain * (pattern[i % pattern.Length] == 'x' ? 1 : 0.5f), side);
        }

        return this;
    }

    public Sound Finish(float loudness) => tape.Room(0.14f).Finish(loudness);

    private void Play(Func<float, float, float[]> instrument, int note, int at, int length, float gain, float side)
    {
        if (!recorded.TryGetValue((instrument, note, length), out var sound))
        {
            // Note 0 belongs to drums, which have their own pitch.
            var pitch = note == 0 ? 55 : 440 * MathF.Pow(2, (note + higher - 69) / 12f);
            recorded[(instrument, note, length)] = sound = instrument(pitch, length * eighth);
        }

        tape.Add(sound, at * eighth, gain, side);
    }

    private static int Tone(string chord, char tone)
    {
        var root = Number($"{chord.TrimEnd('m')}0");
        var third = chord.EndsWith('m') ? 3 : 4;
        return root + tone switch
        {
            '1' => 0,
            '3' => third,
            '5' => 7,
            '8' => 12,
            '7' => 12 + third,
            '9' => 19,
            _ => throw new ArgumentException($"A chord has no note {tone}."),
        };
    }

    /// <summary>Half tones above the lowest C; A4 is 69.</summary>
    private static int Number(string note)
    {
        var step = "C D EF G A B".IndexOf(note[0]) + (note[1] == '#' ? 1 : 0);
        return step + (note[^1] - '0' + 1) * 12;
    }
}
