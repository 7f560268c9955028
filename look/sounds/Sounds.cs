using Engine;

namespace Look;

/// <summary>All sounds of the game but its music. Each is recorded when it is first heard.</summary>
public static class Sounds
{
    // Pressing and turning pages.
    public static Sound Button => field ??= new Tape(0.12f).Ring(0, 620, 0.07f, 1).Ring(0, 1480, 0.03f, 0.5f).Blow(0, 2600, 900, 0.8f, 0.02f, 0.5f).Finish(0.3f);

    public static Sound ChangeTab => field ??= new Tape(0.2f).Ring(0, 520, 0.08f, 0.8f, -0.3f).Ring(0.055f, 780, 0.1f, 1, 0.3f).Blow(0, 1500, 4200, 1, 0.09f, 0.35f, 0.5f).Finish(0.3f);

    public static Sound OpenWindow => field ??= new Tape(0.45f).Blow(0, 500, 2600, 0.9f, 0.22f, 0.5f, 0.6f)
        .Ring(0.05f, Note("G4"), 0.25f, 0.7f).Ring(0.11f, Note("C5"), 0.3f, 0.7f).Ring(0.11f, Note("C6"), 0.12f, 0.2f).Room(0.15f).Finish(0.28f);

    public static Sound CloseWindow => field ??= new Tape(0.35f).Blow(0, 2200, 450, 0.9f, 0.2f, 0.5f, 0.3f)
        .Ring(0.02f, Note("C5"), 0.2f, 0.6f).Ring(0.08f, Note("G4"), 0.25f, 0.7f).Room(0.15f).Finish(0.25f);

    /// <summary>That can't be done now.</summary>
    public static Sound Refused => field ??= new Tape(0.3f).Bend(0, 210, 180, 0.1f, 1).Bend(0.12f, 175, 150, 0.14f, 1).Ring(0, 420, 0.06f, 0.3f).Ring(0.12f, 350, 0.08f, 0.3f).Finish(0.32f);

    public static Sound Message => field ??= new Tape(0.5f).Ring(0, Note("E5"), 0.3f, 0.8f, -0.2f).Ring(0.09f, Note("B5"), 0.4f, 0.8f, 0.2f).Ring(0.09f, Note("B6"), 0.15f, 0.2f).Room(0.2f).Finish(0.25f);

    // Riches.
    public static Sound Coins => field ??= Coin(5, 1).Finish(0.3f);

    public static Sound Gems => field ??= Chime(["E6", "B6", "E7"], 0.06f, 0.5f, 2.01f).Room(0.3f).Finish(0.26f);

    public static Sound ChestShake => field ??= Knocks().Finish(0.4f);

    /// <summary>Something in there wants out: it rises until the lid gives way.</summary>
    public static Sound ChestSwell => field ??= Swell().Finish(0.36f);

    /// <summary>A chest stands there, and nobody knows what is in it.</summary>
    public static Sound ChestMusic => field ??= Chime(["C4", "G4", "C5", "D5", "G5"], 0.17f, 1.4f, 2).Blow(0, 300, 1400, 0.7f, 1.2f, 0.25f, 0.6f).Room(0.4f).Finish(0.26f);

    public static Sound ChestOpen => field ??= Chime(["C5", "E5", "G5", "C6", "E6", "G6"], 0.055f, 0.9f, 3, start: 0.16f)
        .Blow(0, 300, 900, 4, 0.2f, 0.9f, 0.7f).Ring(0.16f, 170, 0.15f, 1.4f).Room(0.3f).Finish(0.42f);

    public static Sound Reward => field ??= Chime(["G5", "C6", "E6"], 0.05f, 0.7f, 2).Bend(0, 300, 700, 0.08f, 0.9f).Room(0.25f).Finish(0.36f);

    /// <summary>Something of which there are few.</summary>
    public static Sound RareReward => field ??= Chime(["C5", "G5", "C6", "E6", "G6", "C7"], 0.07f, 1.2f, 2).Blow(0, 1200, 7000, 0.8f, 0.6f, 0.4f, 0.7f).Room(0.4f).Finish(0.42f);

    public static Sound LevelUp => field ??= Fanfare(["G4", "C5", "E5"], 0.09f, 1.1f, ["G5", "C6", "E6"]).Finish(0.45f);

    // Cards in hand.
    public static Sound CardPick => field ??= new Tape(0.16f).Blow(0, 1800, 5200, 0.8f, 0.08f, 0.8f, 0.4f).Ring(0.03f, 880, 0.08f, 0.4f).Finish(0.26f);

    public static Sound CardReturn => field ??= new Tape(0.18f).Blow(0, 4200, 1200, 0.8f, 0.1f, 0.8f, 0.3f).Ring(0.06f, 420, 0.08f, 0.5f).Finish(0.25f);

    public static Sound CardPlace => field ??= new Tape(0.3f).Blow(0, 3600, 700, 0.8f, 0.1f, 0.7f, 0.3f).Bend(0.06f, 190, 90, 0.14f, 1).Ring(0.06f, 640, 0.07f, 0.35f).Finish(0.36f);

    public static Sound ElixirFull => field ??= new Tape(0.6f).Bend(0, 420, 900, 0.09f, 0.8f, 0.3f).Bend(0.1f, 560, 1250, 0.09f, 0.8f, 0.3f).Ring(0.2f, Note("E6"), 0.35f, 0.5f).Room(0.25f).Finish(0.26f);

    // The battle.
    public static Sound Landing => field ??= new Tape(0.4f).Bend(0, 150, 62, 0.2f, 1).Blow(0, 900, 240, 0.7f, 0.3f, 0.8f).Finish(0.4f);

    public static Sound Sword => field ??= new Tape(0.35f).Blow(0, 1500, 6000, 1, 0.1f, 0.9f, 0.6f)
        .Ring(0.07f, 2410, 0.2f, 0.35f).Ring(0.07f, 3760, 0.15f, 0.3f).Ring(0.07f, 5330, 0.1f, 0.25f).Bend(0.07f, 260, 140, 0.07f, 0.6f).Finish(0.32f);

    /// <summary>A long stick, straight ahead.</summary>
    public static Sound Thrust => field ??= new Tape(0.28f).Blow(0, 900, 3800, 1.1f, 0.08f, 0.8f, 0.7f).Bend(0.06f, 340, 150, 0.08f, 1, 0.02f).Ring(0.06f, 820, 0.08f, 0.5f).Ring(0.06f, 1790, 0.05f, 0.3f).Finish(0.32f);

    public static Sound Punch => field ??= new Tape(0.25f).Bend(0, 260, 80, 0.14f, 1).Blow(0, 1400, 500, 0.7f, 0.06f, 0.9f).Finish(0.38f);

    public static Sound HeavyPunch => field ??= new Tape(0.5f).Bend(0, 170, 45, 0.32f, 1.2f).Blow(0, 700, 180, 0.6f, 0.3f, 1).Finish(0.5f);

    public static Sound Peck => field ??= new Tape(0.12f).Bend(0, 900, 420, 0.05f, 1).Blow(0, 3200, 1800, 0.8f, 0.03f, 0.8f).Finish(0.26f);

    public static Sound Bow => field ??= new Tape(0.3f).Ring(0, 196, 0.12f, 0.8f).Ring(0, 392, 0.08f, 0.5f).Blow(0.01f, 5200, 1500, 2, 0.22f, 1, 0.15f).Finish(0.3f);

    public static Sound PeaShot => field ??= new Tape(0.14f).Bend(0, 380, 980, 0.05f, 1, 0.2f).Blow(0, 1600, 900, 1, 0.06f, 0.8f).Finish(0.26f);

    public static Sound Cannon => field ??= new Tape(0.6f).Bend(0, 190, 48, 0.35f, 1.3f).Blow(0, 1500, 200, 0.6f, 0.4f, 1).Room(0.12f).Finish(0.48f);

    /// <summary>A ball of iron is stopped by somebody.</summary>
    public static Sound Thud => field ??= new Tape(0.25f).Bend(0, 210, 70, 0.14f, 1.1f, 0.02f).Ring(0, 470, 0.1f, 0.4f).Blow(0, 1300, 400, 0.7f, 0.08f, 0.7f).Finish(0.34f);

    public static Sound StarBurst => field ??= new Tape(0.4f).Bend(0, 1200, 380, 0.12f, 0.8f, 0.05f).Blow(0, 3800, 1400, 0.8f, 0.16f, 0.7f, 0.05f).Ring(0.04f, 2349, 0.24f, 0.25f, -0.4f).Ring(0.08f, 3136, 0.24f, 0.2f, 0.4f).Finish(0.3f);

    public static Sound Magic => field ??= new Tape(0.5f).Bend(0, 700, 1500, 0.25f, 0.5f, 0.4f, -0.2f).Bend(0.02f, 1050, 2250, 0.25f, 0.3f, 0.4f, 0.2f)
        .Ring(0.16f, 2640, 0.25f, 0.25f).Room(0.3f).Finish(0.28f);

    public static Sound Spark => field ??= new Tape(0.25f).Bend(0, 1500, 640, 0.14f, 0.8f, 0.1f).Blow(0, 5000, 2200, 1, 0.1f, 0.4f).Finish(0.24f);

    public static Sound FireballFlight => field ??= new Tape(0.9f).Blow(0, 260, 900, 0.8f, 0.9f, 1, 0.6f).Blow(0, 1800, 3200, 0.7f, 0.8f, 0.25f, 0.7f).Finish(0.36f);

    public static Sound Explosion => field ??= new Tape(1.1f).Bend(0, 150, 34, 0.7f, 1.4f, 0.01f).Blow(0, 2400, 160, 0.5f, 0.9f, 1.4f, 0.01f)
        .Blow(0.05f, 500, 90, 0.5f, 0.9f, 1, 0.05f).Room(0.15f).Finish(0.6f);

    public static Sound ArrowRain => field ??= Arrows().Finish(0.36f);

    public static Sound Thunder => field ??= new Tape(1).Blow(0, 6500, 900, 0.5f, 0.14f, 1.4f, 0.01f).Blow(0.05f, 3800, 500, 0.5f, 0.12f, 1.1f, 0.01f)
        .Blow(0.08f, 420, 80, 0.5f, 0.85f, 1.3f, 0.06f).Bend(0, 1900, 90, 0.1f, 0.7f, 0.01f).Room(0.2f).Finish(0.52f);

    public static Sound Freeze => field ??= new Tape(0.9f).Blow(0, 2000, 8000, 1, 0.35f, 0.5f, 0.6f)
        .Ring(0.1f, 3136, 0.5f, 0.4f, -0.4f).Ring(0.15f, 4186, 0.5f, 0.35f, 0.4f).Ring(0.2f, 5274, 0.4f, 0.3f).Ring(0.27f, 3729, 0.5f, 0.3f, 0.2f).Room(0.4f).Finish(0.36f);

    public static Sound Poison => field ??= Bubbles().Finish(0.3f);

    public static Sound Heal => field ??= Chime(["G5", "B5", "D6"], 0.05f, 0.7f, 2).Room(0.35f).Finish(0.2f);

    public static Sound Pumpkin => field ??= Rolling().Finish(0.42f);

    public static Sound Steam => field ??= new Tape(0.7f).Blow(0, 3000, 5600, 0.6f, 0.7f, 1, 0.1f).Bend(0, 1400, 2100, 0.4f, 0.25f, 0.6f).Bend(0, 140, 60, 0.2f, 0.8f).Finish(0.36f);

    public static Sound Death => field ??= new Tape(0.3f).Bend(0, 720, 240, 0.16f, 0.7f).Blow(0.04f, 1800, 600, 0.6f, 0.2f, 0.9f, 0.15f).Finish(0.28f);

    public static Sound TowerFalls => field ??= Collapse().Finish(0.68f);

    public static Sound Crown => field ??= Fanfare(["C5", "E5"], 0.1f, 0.9f, ["G5", "C6"]).Finish(0.45f);

    public static Sound Tick => field ??= new Tape(0.14f).Ring(0, 1180, 0.09f, 1).Ring(0, 2360, 0.04f, 0.4f).Finish(0.28f);

    /// <summary>The last ten seconds of a battle, the very last one first. They climb the scale of the music that is heard then.</summary>
    public static IReadOnlyList<Sound> Countdown => field ??=
        [.. "F#6 E6 D6 C#6 B5 A5 G5 F#5 E5 D5".Split(' ').Select(static (note, i) => Second(Note(note), urge: 1 - i / 9f))];

    /// <summary>The last tick of a countdown.</summary>
    public static Sound Gong => field ??= new Tape(1.4f).Ring(0, 262, 1.2f, 1).Ring(0, 523.5f, 0.9f, 0.6f, -0.2f).Ring(0, 726, 0.7f, 0.4f, 0.2f).Ring(0, 1410, 0.3f, 0.25f).Room(0.25f).Finish(0.42f);

    // How it ends.
    public static Sound Victory => field ??= Fanfare(["G4", "C5", "E5", "G5", "E5"], 0.15f, 2.2f, ["G5", "C6", "E6"]).Ring(0.75f, 131, 1.4f, 1).Finish(0.5f);

    public static Sound Defeat => field ??= Fanfare(["E5", "D5", "C5", "B4"], 0.24f, 2, ["E4", "A4", "C5"]).Finish(0.42f);

    public static Sound Draw => field ??= Fanfare(["C5", "G4", "C5"], 0.18f, 1.6f, ["G4", "D5", "G5"]).Finish(0.42f);

    // Feelings.
    public static Sound Pop => field ??= new Tape(0.14f).Bend(0, 330, 880, 0.07f, 1, 0.3f).Finish(0.3f);

    public static Sound Hooray => field ??= Voice((0, 420, 620, 0.16f), (0.2f, 560, 780, 0.34f));
    public static Sound Love => field ??= Voice((0, 520, 640, 0.2f), (0.22f, 640, 560, 0.3f));
    public static Sound Sad => field ??= Voice((0, 470, 400, 0.3f), (0.32f, 390, 300, 0.45f));
    public static Sound Sleepy => field ??= Voice((0, 170, 230, 0.5f), (0.6f, 260, 160, 0.5f));
    public static Sound Angry => field ??= Voice((0, 190, 250, 0.1f), (0.13f, 210, 280, 0.1f), (0.27f, 250, 170, 0.3f));
    public static Sound Puzzled => field ??= Voice((0, 330, 310, 0.22f), (0.26f, 330, 560, 0.3f));
    public static Sound Proud => field ??= Voice((0, 300, 260, 0.12f), (0.15f, 300, 260, 0.12f), (0.32f, 280, 460, 0.36f));
    public static Sound Boiling => field ??= new Tape(0.8f).Bend(0, 900, 1900, 0.75f, 0.5f, 0.8f).Blow(0, 2400, 4800, 0.8f, 0.78f, 0.7f, 0.8f).Finish(0.26f);

    /// <summary>The pitch of a note such as "C#5".</summary>
    internal static float Note(string name)
    {
        var step = "C D EF G A B".IndexOf(name[0]) + (name[1] == '#' ? 1 : 0);
        return 440 * MathF.Pow(2, (step - 9 + (name[^1] - '4') * 12) / 12f);
    }

    private static Tape Chime(string[] notes, float apart, float length, float overtone, float start = 0)
    {
        var tape = new Tape(start + notes.Length * apart + length);
        for (var i = 0; i < notes.Length; i++)
        {
            var pitch = Note(notes[i]);
            var side = (i % 3 - 1) * 0.4f;
            tape.Ring(start + i * apart, pitch, length, 0.7f, side).Ring(start + i * apart, pitch * overtone, length * 0.4f, 0.18f, side);
        }

        return tape;
    }

    /// <summary>Short notes that lead to a chord. Warm, like toy horns.</summary>
    private static Tape Fanfare(string[] notes, float apart, float length, string[] chord)
    {
        var tape = new Tape(notes.Length * apart + length);
        for (var i = 0; i < notes.Length; i++)
            tape.Add(Instruments.Horn(Note(notes[i]), apart * 1.1f), i * apart, 0.8f, -0.15f);
        foreach (var (i, note) in chord.Index())
        {
            tape.Add(Instruments.Horn(Note(note), length * 0.6f), notes.Length * apart, 0.6f, (i - 1) * 0.3f);
            tape.Ring(notes.Length * apart, Note(note) * 2, length * 0.8f, 0.12f, (1 - i) * 0.3f);
        }

        return tape.Room(0.28f);
    }

    /// <summary>A clock's tick with a bell in it, which rings longer and louder as the urge goes from 0 to 1.</summary>
    private static Sound Second(float pitch, float urge)
    {
        var length = 0.16f + 0.3f * urge;
        return new Tape(length + 0.05f).Ring(0, pitch, length, 1).Ring(0, pitch * 2, 0.05f, 0.4f).Ring(0, pitch / 2, length, 0.5f * urge).Finish(0.28f + 0.1f * urge);
    }

    private static Tape Coin(int count, float spread)
    {
        var tape = new Tape(0.75f);
        for (var i = 0; i < count; i++)
        {
            var at = i * 0.055f * spread + i * 7 % 3 * 0.012f;
            var pitch = 2050 + i * 5 % 4 * 210;
            var side = (i % 3 - 1) * 0.35f;
            tape.Ring(at, pitch, 0.16f, 0.5f, side).Ring(at, pitch * 1.51f, 0.22f, 0.55f, side).Ring(at, pitch * 2.63f, 0.08f, 0.3f, side);
        }

        return tape.Room(0.12f);
    }

    private static Tape Knocks()
    {
        var tape = new Tape(0.5f);
        for (var i = 0; i < 4; i++)
        {
            tape.Bend(i * 0.085f, 240 + i % 2 * 60, 130, 0.08f, 1, 0.02f, (i % 2 - 0.5f) * 0.6f)
                .Ring(i * 0.085f, 1900 + i % 2 * 500, 0.05f, 0.25f).Blow(i * 0.085f, 1500, 700, 1, 0.04f, 0.5f);
        }

        return tape;
    }

    private static Tape Swell()
    {
        var tape = new Tape(1.1f).Blow(0, 260, 3200, 0.9f, 1, 0.8f, 0.9f).Bend(0, 110, 330, 0.95f, 0.7f, 0.9f);
        for (var i = 0; i < 12; i++)
        {
            // Faster and higher the nearer it comes.
            var at = 0.92f * MathF.Sqrt(i / 12f);
            tape.Ring(at, 520 + i * 95, 0.1f, 0.2f + i * 0.035f, (i % 3 - 1) * 0.4f).Bend(at, 200 + i * 14, 120, 0.05f, 0.3f);
        }

        return tape.Room(0.2f);
    }

    private static Tape Arrows()
    {
        var tape = new Tape(1);
        for (var i = 0; i < 12; i++)
        {
            var at = i * 0.045f + i * 5 % 4 * 0.013f;
            var side = (i * 7 % 5 - 2) * 0.4f;
            tape.Blow(at, 5600 - i * 90, 1500, 2, 0.22f, 0.7f, 0.3f, side).Bend(at + 0.22f, 300 + i * 11 % 5 * 30, 120, 0.06f, 0.8f, 0.02f, side);
        }

        return tape;
    }

    private static Tape Bubbles()
    {
        var tape = new Tape(1);
        for (var i = 0; i < 13; i++)
        {
            var pitch = 240 + i * 7 % 6 * 75;
            tape.Bend(i * 0.066f, pitch, pitch * 2.1f, 0.07f + i % 3 * 0.015f, 0.7f, 0.3f, (i * 3 % 5 - 2) * 0.35f);
        }

        return tape.Blow(0, 900, 500, 0.6f, 0.9f, 0.25f, 0.2f);
    }

    private static Tape Rolling()
    {
        var tape = new Tape(1.6f).Blow(0, 150, 110, 0.6f, 1.6f, 1, 0.2f);
        for (var i = 0; i < 9; i++)
            tape.Bend(i * 0.165f, 130 + i % 2 * 25, 62, 0.13f, 0.9f, 0.05f, (i % 2 - 0.5f) * 0.3f).Blow(i * 0.165f, 700, 300, 0.7f, 0.08f, 0.4f);
        return tape;
    }

    private static Tape Collapse()
    {
        var tape = new Tape(2).Bend(0, 120, 30, 1.1f, 1.5f, 0.02f).Blow(0, 1800, 120, 0.5f, 1.7f, 1.5f, 0.03f).Blow(0.1f, 320, 70, 0.5f, 1.8f, 1.4f, 0.15f);
        for (var i = 0; i < 11; i++)
        {
            var at = 0.12f + i * 0.1f + i * 7 % 4 * 0.02f;
            tape.Bend(at, 210 - i * 8, 75, 0.13f, 0.9f - i * 0.05f, 0.02f, (i * 3 % 5 - 2) * 0.35f).Blow(at, 2200 - i * 120, 700, 0.8f, 0.07f, 0.7f - i * 0.04f);
        }

        return tape.Room(0.18f);
    }

    /// <summary>Syllables of somebody small: when each begins, from which to which pitch it goes, and how long it lasts.</summary>
    internal static Sound Voice(params ReadOnlySpan<(float At, float From, float To, float Length)> syllables)
    {
        var tape = new Tape(syllables[^1].At + syllables[^1].Length + 0.15f);
        foreach (var (at, from, to, length) in syllables)
        {
            for (var overtone = 1; overtone <= 5; overtone++)
            {
                // Two throats' worth of resonance make a vowel of the overtones.
                var pitch = (from + to) / 2 * overtone;
                var vowel = 1 / (1 + MathF.Pow((pitch - 750) / 420, 2)) + 0.6f / (1 + MathF.Pow((pitch - 1350) / 380, 2));
                tape.Bend(at, from * overtone, to * overtone, length, vowel + 0.08f, 0.2f);
            }
        }

        return tape.Room(0.08f).Finish(0.3f);
    }
}
