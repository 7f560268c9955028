using Engine;

namespace Look;

/// <summary>The pieces that are played under everything else. All but the intro are loops without a seam.</summary>
public static class Music
{
    private static readonly Lazy<Sound> intro = new(Intro);

    /// <summary>Two bars that lead into <see cref="Menu"/>.</summary>
    public static Sound MenuIntro => intro.Value;

    public static Sound Menu => field ??= new Score("C G Am F C Em F G F G Em Am Dm G C G", beatsPerMinute: 104)
        .Melody(Instruments.Ocarina, 0.34f, 0.1f, """
            E5:2 G5:2 C6:3 B5:1 | B5:2 G5:2 D5:4 | C5:2 E5:2 A5:3 G5:1 | F5:2 A5:2 G5:2 F5:2 |
            E5:2 G5:2 C6:3 D6:1 | B5:3 G5:1 E5:4 | A5:2 G5:1 F5:1 A5:2 C6:2 | B5:4 G5:2 -:2 |
            -:8 | -:8 | -:8 | -:8 | -:8 | -:8 | -:8 | -:4 D5:1 E5:1 F5:1 G5:1
            """.ReplaceLineEndings(" "))
        .Melody(Instruments.Marimba, 0.5f, -0.2f, """
            -:8 | -:8 | -:8 | -:8 | -:8 | -:8 | -:8 | -:6 G5:1 G5:1 |
            A5:3 G5:1 F5:2 C5:2 | B5:3 A5:1 G5:2 D5:2 | G5:2 B5:2 E5:4 | C6:2 B5:1 A5:1 E5:4 |
            F5:2 A5:2 D6:3 C6:1 | B5:2 G5:2 F5:2 D5:2 | E5:3 D5:1 C5:2 G4:2 | -:8
            """.ReplaceLineEndings(" "))
        .Pattern(Instruments.Pluck, 0.2f, 0.35f, octave: 3, "15858585")
        .Pattern(Instruments.Bass, 0.42f, 0, octave: 2, "1...5...", length: 3)
        .Chords(Instruments.Strings, 0.075f, octave: 4)
        .Beat(Instruments.Shaker, 0.05f, -0.4f, "o.x.o.x.")
        .Finish(0.42f);

    public static Sound Battle => field ??= March(beatsPerMinute: 126, higher: 0)
        .Beat(Instruments.Brush, 0.13f, 0.15f, "..x...x...x...xo")
        .Finish(0.42f);

    /// <summary>The same fight, higher and faster.</summary>
    public static Sound Overtime => field ??= March(beatsPerMinute: 148, higher: 2)
        .Beat(Instruments.Brush, 0.15f, 0.15f, "o.x.o.xoo.x.o.xx")
        .Pattern(Instruments.Horn, 0.07f, 0.3f, octave: 4, "1.1.1.11")
        .Pattern(Instruments.Pluck, 0.14f, -0.4f, octave: 4, "18585958")
        .Finish(0.45f);

    private static Score March(int beatsPerMinute, int higher) => new Score("Am Am F G Am Am F E C G Dm Am F G E E", beatsPerMinute, higher)
        .Melody(Instruments.Marimba, 0.46f, -0.15f, """
            A4:1 C5:1 E5:1 A5:2 G5:1 E5:2 | A4:1 C5:1 E5:1 A5:2 B5:1 A5:2 | F5:1 A5:1 C6:1 A5:2 G5:1 F5:2 | G5:1 B5:1 D6:1 B5:2 A5:1 G5:2 |
            A4:1 C5:1 E5:1 A5:2 G5:1 E5:2 | A4:1 C5:1 E5:1 A5:2 C6:1 B5:2 | C6:2 A5:2 F5:2 A5:2 | G#5:2 B5:2 E5:4 |
            -:8 | -:8 | -:8 | -:8 | A4:1 C5:1 F5:2 A5:1 G5:1 F5:2 | B4:1 D5:1 G5:2 B5:1 A5:1 G5:2 | G#5:2 E5:2 B5:2 G#5:2 | E5:4 -:4
            """.ReplaceLineEndings(" "))
        .Melody(Instruments.Horn, 0.26f, 0.2f, """
            -:8 | -:8 | -:8 | -:8 | -:8 | -:8 | -:8 | -:8 |
            G4:3 E4:1 C4:2 G4:2 | B4:3 A4:1 G4:2 D4:2 | A4:3 G4:1 F4:2 D4:2 | E4:3 D4:1 C4:2 A3:2 |
            C4:4 F4:4 | D4:4 G4:4 | E4:4 G#4:4 | B4:4 -:4
            """.ReplaceLineEndings(" "))
        .Pattern(Instruments.Bass, 0.36f, 0, octave: 2, "1.11.1.5", length: 1)
        .Pattern(Instruments.Pluck, 0.14f, 0.4f, octave: 4, "..5.8.5.")
        .Chords(Instruments.Strings, 0.08f, octave: 4)
        .Beat(Instruments.Drum, 0.5f, 0, "x..ox...")
        .Beat(Instruments.Shaker, 0.045f, -0.4f, "xoxo");

    private static Sound Intro()
    {
        const float beat = 60f / 104;
        var tape = new Tape(beat * 8);
        string[] notes = ["G4", "C5", "E5", "G5", "E5", "G5", "C6", "E6"];
        for (var i = 0; i < notes.Length; i++)
            tape.Add(Instruments.Marimba(Sounds.Note(notes[i]), 1), i * beat / 2, 0.5f, (i % 3 - 1) * 0.3f);
        foreach (var note in new[] { "G3", "B4", "D5", "F5" })
            tape.Add(Instruments.Pluck(Sounds.Note(note), 1), beat * 4, 0.4f).Add(Instruments.Strings(Sounds.Note(note), beat * 3.2f), beat * 4, 0.09f);
        for (var i = 0; i < 4; i++)
            tape.Add(Instruments.Marimba(Sounds.Note(new[] { "D5", "E5", "F5", "G5" }[i]), 1), beat * 6 + i * beat / 2, 0.45f);
        return tape.Room(0.14f).Finish(0.36f);
    }
}
