using Engine;

namespace Look;

/// <summary>What animals, toys and the kitchen sound like when they go to war.</summary>
public static class Noises
{
    // One blow each, and everybody has a blow of their own: who fights can be told with closed eyes.

    /// <summary>A fork as long as an ant.</summary>
    public static Sound Fork => field ??= new Tape(0.12f).Bend(0, 640, 290, 0.04f, 1).Ring(0, 2900, 0.06f, 0.6f, -0.2f).Ring(0.008f, 4350, 0.08f, 0.45f, 0.2f).Finish(0.25f);

    /// <summary>Cushion first, then the pins.</summary>
    public static Sound Prick => field ??= new Tape(0.2f).Bend(0, 360, 150, 0.09f, 1).Ring(0.012f, 5200, 0.06f, 0.4f, -0.5f).Ring(0.03f, 6100, 0.06f, 0.35f, 0.5f).Ring(0.048f, 4700, 0.06f, 0.3f).Finish(0.32f);

    /// <summary>Two bites, with the mouth open.</summary>
    public static Sound Munch => field ??= new Tape(0.26f).Blow(0, 2100, 800, 0.7f, 0.06f, 1.1f, 0.08f).Bend(0, 330, 150, 0.07f, 0.9f)
        .Blow(0.1f, 1500, 600, 0.7f, 0.08f, 0.7f, 0.1f).Bend(0.1f, 260, 130, 0.08f, 0.6f).Finish(0.36f);

    /// <summary>A trunk that comes round.</summary>
    public static Sound Log => field ??= new Tape(0.4f).Blow(0, 260, 900, 0.9f, 0.12f, 0.6f, 0.8f).Bend(0.07f, 230, 95, 0.14f, 1.1f, 0.02f)
        .Ring(0.07f, 310, 0.16f, 0.7f).Ring(0.07f, 655, 0.09f, 0.5f).Ring(0.07f, 1130, 0.05f, 0.3f).Blow(0.07f, 2000, 700, 0.7f, 0.05f, 0.6f).Finish(0.44f);

    /// <summary>A ball of wool leaves the needles.</summary>
    public static Sound Yarn => field ??= new Tape(0.28f).Ring(0, 2300, 0.04f, 0.5f, -0.2f).Ring(0.025f, 2700, 0.04f, 0.4f, 0.2f).Blow(0.02f, 500, 1500, 1.1f, 0.22f, 1, 0.3f).Bend(0.02f, 240, 400, 0.12f, 0.5f, 0.4f).Finish(0.3f);

    /// <summary>Wet, as far as one can tell.</summary>
    public static Sound Sock => field ??= new Tape(0.18f).Blow(0, 2400, 900, 0.8f, 0.05f, 1, 0.06f).Blow(0.02f, 900, 1700, 1, 0.14f, 0.6f, 0.2f).Bend(0, 330, 210, 0.06f, 0.5f).Finish(0.32f);

    /// <summary>The barrier comes down.</summary>
    public static Sound Barrier => field ??= new Tape(0.6f).Bend(0, 190, 70, 0.14f, 0.8f, 0.02f).Blow(0, 1700, 500, 0.7f, 0.06f, 0.7f, 0.03f)
        .Ring(0, 437, 0.4f, 0.9f, -0.2f).Ring(0.004f, 1205, 0.34f, 0.5f, 0.2f).Ring(0.008f, 2362, 0.2f, 0.3f).Ring(0.13f, 437, 0.26f, 0.4f, 0.2f).Ring(0.13f, 1205, 0.2f, 0.25f, -0.2f).Finish(0.46f);

    /// <summary>Ice cream on its way.</summary>
    public static Sound Scoop => field ??= new Tape(0.32f).Bend(0, 280, 640, 0.1f, 0.8f, 0.4f).Blow(0, 2600, 6200, 1.2f, 0.18f, 0.5f, 0.3f).Ring(0.04f, 2640, 0.18f, 0.3f, -0.4f).Ring(0.07f, 3520, 0.18f, 0.22f, 0.4f).Finish(0.3f);

    public static Sound Petals => field ??= new Tape(0.26f).Ring(0, Sounds.Note("D5"), 0.18f, 0.8f).Ring(0, Sounds.Note("D6"), 0.1f, 0.3f).Ring(0.03f, Sounds.Note("A5"), 0.16f, 0.4f, 0.3f).Blow(0.01f, 2200, 4200, 1.4f, 0.16f, 0.5f, 0.4f).Finish(0.26f);

    public static Sound Crunch => field ??= new Tape(0.16f).Blow(0, 3600, 1500, 0.8f, 0.035f, 1.2f, 0.05f, -0.2f).Blow(0.03f, 2700, 1300, 0.8f, 0.035f, 1, 0.05f, 0.2f).Blow(0.065f, 3300, 1200, 0.8f, 0.05f, 0.7f, 0.05f).Bend(0, 280, 140, 0.07f, 0.8f).Finish(0.3f);

    public static Sound Jelly => field ??= new Tape(0.2f).Bend(0, 230, 430, 0.05f, 1, 0.4f).Bend(0.045f, 430, 240, 0.07f, 0.8f, 0.2f).Bend(0.105f, 250, 340, 0.06f, 0.4f, 0.3f).Finish(0.26f);

    /// <summary>A pudding leans on somebody.</summary>
    public static Sound Flop => field ??= new Tape(0.45f).Bend(0, 180, 64, 0.2f, 1.2f, 0.03f).Blow(0, 640, 200, 0.7f, 0.12f, 0.7f).Bend(0.12f, 95, 190, 0.1f, 0.6f, 0.4f).Bend(0.21f, 180, 95, 0.12f, 0.45f, 0.3f).Finish(0.44f);

    public static Sound Flutter => field ??= Flaps().Finish(0.26f);

    /// <summary>A small bulb that is switched on by force.</summary>
    public static Sound Bulb => field ??= new Tape(0.3f).Ring(0, 1976, 0.22f, 0.6f, -0.1f).Ring(0, 2963, 0.16f, 0.35f, 0.1f).Bend(0, 118, 236, 0.13f, 0.6f, 0.5f).Bend(0, 354, 708, 0.13f, 0.35f, 0.5f).Blow(0, 6000, 3000, 1, 0.05f, 0.4f).Finish(0.26f);

    /// <summary>The lance goes forward, and the goose has an opinion.</summary>
    public static Sound GooseJab => field ??= Jab().Finish(0.34f);

    // What is left of a shot.

    /// <summary>Sunny side up.</summary>
    public static Sound Sizzle => field ??= new Tape(0.4f).Blow(0, 900, 420, 0.8f, 0.05f, 1, 0.05f).Blow(0.02f, 5200, 6800, 0.9f, 0.36f, 0.6f, 0.1f).Bend(0, 330, 160, 0.06f, 0.7f).Finish(0.24f);

    public static Sound Splosh => field ??= new Tape(0.4f).Bend(0, 420, 150, 0.12f, 1, 0.08f).Blow(0, 1500, 500, 0.8f, 0.16f, 0.8f, 0.08f).Ring(0.05f, 3136, 0.2f, 0.25f, -0.4f).Ring(0.09f, 3729, 0.2f, 0.2f, 0.4f).Finish(0.28f);

    /// <summary>A spoon lets go.</summary>
    public static Sound Spoon => field ??= new Tape(0.35f).Bend(0, 240, 620, 0.1f, 0.9f, 0.3f).Ring(0.02f, 310, 0.08f, 0.5f).Blow(0.02f, 700, 2200, 1, 0.18f, 0.5f, 0.4f).Finish(0.28f);

    public static Sound Squelch => field ??= new Tape(0.4f).Bend(0, 520, 130, 0.16f, 1, 0.1f).Bend(0.09f, 180, 330, 0.12f, 0.7f, 0.3f).Blow(0, 900, 260, 0.8f, 0.22f, 0.9f).Finish(0.3f);

    /// <summary>A spring that is let go a little.</summary>
    public static Sound Boing => field ??= new Tape(0.35f).Bend(0, 190, 520, 0.06f, 0.9f, 0.2f).Bend(0.06f, 520, 330, 0.2f, 0.7f, 0.05f).Ring(0, 2900, 0.06f, 0.4f, 0.2f).Ring(0.03f, 3700, 0.05f, 0.3f, -0.2f).Finish(0.26f);

    /// <summary>One round of clockwork, for a loop: tick and tock.</summary>
    public static Sound Clockwork => field ??= new Tape(0.4f).Ring(0, 2350, 0.03f, 1, -0.1f).Ring(0, 880, 0.03f, 0.5f).Ring(0.2f, 1750, 0.03f, 1, 0.1f).Ring(0.2f, 660, 0.03f, 0.5f).Finish(0.22f);

    /// <summary>The same clockwork, far too fast.</summary>
    public static Sound ClockworkRuns => field ??= new Tape(0.2f).Ring(0, 2550, 0.02f, 1).Ring(0.05f, 1900, 0.02f, 1).Ring(0.1f, 2550, 0.02f, 1).Ring(0.15f, 1900, 0.02f, 1).Blow(0, 2400, 2400, 3, 0.2f, 0.25f).Finish(0.22f);

    public static Sound Bark => field ??= new Tape(0.25f).Bend(0, 330, 620, 0.05f, 1, 0.2f).Bend(0.05f, 620, 280, 0.08f, 0.9f, 0.05f).Ring(0, 1240, 0.08f, 0.25f).Finish(0.28f);

    public static Sound Digging => field ??= new Tape(1.5f).Blow(0, 320, 520, 0.8f, 0.28f, 1, 0.4f).Blow(0.4f, 320, 560, 0.8f, 0.28f, 1, 0.4f).Blow(0.8f, 340, 640, 0.8f, 0.28f, 1, 0.4f).Blow(1.16f, 360, 900, 0.8f, 0.34f, 1.2f, 0.6f).Finish(0.26f);

    public static Sound Knitting => field ??= new Tape(0.4f).Ring(0, 2100, 0.03f, 1, -0.3f).Ring(0.08f, 2500, 0.03f, 1, 0.3f).Ring(0.16f, 2100, 0.03f, 1, -0.3f).Ring(0.24f, 2800, 0.05f, 1, 0.3f).Bend(0.26f, 420, 880, 0.08f, 0.6f, 0.3f).Finish(0.24f);

    /// <summary>An official whistle.</summary>
    public static Sound Whistle => field ??= new Tape(0.6f).Bend(0, 2050, 2350, 0.12f, 0.8f, 0.2f).Bend(0.14f, 2350, 2300, 0.28f, 0.8f, 0.6f).Bend(0.14f, 2440, 2390, 0.28f, 0.5f, 0.6f).Bend(0.42f, 160, 52, 0.16f, 1.1f).Finish(0.22f);

    public static Sound PillowBlow => field ??= new Tape(0.3f).Blow(0, 1300, 380, 0.7f, 0.16f, 1, 0.2f).Bend(0.02f, 170, 80, 0.12f, 1).Finish(0.34f);

    /// <summary>He snores, and is gone.</summary>
    public static Sound DreamAway => field ??= new Tape(0.7f).Blow(0, 260, 620, 1.4f, 0.3f, 0.9f, 0.8f).Bend(0.3f, 480, 1350, 0.26f, 0.5f, 0.5f).Ring(0.42f, Sounds.Note("E6"), 0.25f, 0.3f).Finish(0.3f);

    public static Sound Cluck => field ??= new Tape(0.35f).Bend(0, 560, 720, 0.05f, 1, 0.2f).Bend(0.09f, 600, 760, 0.05f, 1, 0.2f).Bend(0.18f, 700, 1250, 0.12f, 1, 0.3f).Finish(0.26f);

    public static Sound Hatching => field ??= new Tape(0.9f).Ring(0, 1900, 0.03f, 0.8f).Ring(0.07f, 2300, 0.03f, 0.8f).Blow(0.1f, 400, 2600, 0.7f, 0.5f, 1, 0.3f).Bend(0.34f, 620, 1500, 0.28f, 0.7f, 0.3f).Finish(0.34f);

    public static Sound Timber => field ??= new Tape(1.3f).Ring(0, 140, 0.15f, 1).Ring(0.12f, 180, 0.1f, 0.8f).Blow(0, 240, 190, 0.8f, 1.2f, 0.9f, 0.1f).Ring(0.4f, 150, 0.12f, 0.7f).Ring(0.75f, 165, 0.12f, 0.6f).Finish(0.36f);

    public static Sound Sigh => field ??= new Tape(1.2f).Blow(0, 900, 4200, 0.9f, 1.1f, 1, 0.5f).Ring(0.2f, 3100, 0.5f, 0.15f, -0.3f).Ring(0.45f, 3900, 0.5f, 0.12f, 0.3f).Finish(0.26f);

    /// <summary>Sixty tiny boots, for a loop.</summary>
    public static Sound Boots => field ??= March().Finish(0.12f);

    /// <summary>A mouse trap, and what its guest hears afterwards.</summary>
    public static Sound Clack => field ??= new Tape(0.9f).Blow(0, 3400, 1200, 0.8f, 0.05f, 1.2f, 0.02f).Ring(0, 410, 0.1f, 1).Ring(0.02f, 1900, 0.06f, 0.7f)
        .Ring(0.16f, Sounds.Note("B6"), 0.4f, 0.25f, -0.4f).Ring(0.26f, Sounds.Note("G6"), 0.4f, 0.22f, 0.4f).Ring(0.36f, Sounds.Note("B6"), 0.4f, 0.16f, -0.3f).Finish(0.5f);

    /// <summary>Short wings under a heavy body, for a loop.</summary>
    public static Sound Buzz => field ??= Wings().Finish(0.07f);

    public static Sound Sting => field ??= new Tape(0.6f).Bend(0, 300, 1100, 0.05f, 0.8f, 0.6f).Bend(0.05f, 230, 50, 0.25f, 1.3f, 0.01f).Blow(0.05f, 2600, 260, 0.6f, 0.3f, 1.1f, 0.01f).Finish(0.46f);

    /// <summary>Rubber squeaks, bursts, and the cutlery falls out.</summary>
    public static Sound Burst => field ??= new Tape(1.1f).Bend(0, 900, 1700, 0.3f, 0.35f, 0.8f).Blow(0.42f, 3000, 500, 0.5f, 0.16f, 1.5f, 0.01f).Bend(0.42f, 260, 70, 0.14f, 1)
        .Ring(0.55f, 2700, 0.2f, 0.4f, -0.4f).Ring(0.63f, 3500, 0.2f, 0.35f, 0.3f).Ring(0.74f, 3100, 0.25f, 0.3f, 0.1f).Finish(0.42f);

    /// <summary>A tub runs over.</summary>
    public static Sound Bath => field ??= Tub().Finish(0.32f);

    public static Sound BubbleBursts => field ??= new Tape(0.2f).Bend(0, 520, 1500, 0.05f, 1, 0.7f).Blow(0.045f, 4200, 2600, 1, 0.05f, 0.5f, 0.1f).Finish(0.28f);

    /// <summary>It ticks, and then breakfast jumps.</summary>
    public static Sound Chunk => field ??= new Tape(0.5f).Ring(0, 2100, 0.03f, 0.4f).Ring(0.09f, 2100, 0.03f, 0.4f).Bend(0.18f, 150, 330, 0.06f, 1, 0.2f)
        .Ring(0.18f, 620, 0.12f, 0.8f).Ring(0.19f, 1480, 0.2f, 0.4f).Blow(0.18f, 1800, 800, 0.8f, 0.07f, 0.9f).Finish(0.36f);

    public static Sound Watering => field ??= new Tape(1).Blow(0, 2200, 3400, 0.9f, 0.7f, 0.7f, 0.4f).Ring(0.25f, Sounds.Note("G6"), 0.5f, 0.3f, -0.3f).Ring(0.37f, Sounds.Note("B6"), 0.5f, 0.26f, 0.3f).Room(0.25f).Finish(0.24f);

    /// <summary>A second of marching: two beats and what rolls between them.</summary>
    public static Sound DrumBeats => field ??= Roll().Finish(0.3f);

    /// <summary>Something large and soft sits down.</summary>
    public static Sound Plop => field ??= new Tape(0.7f).Bend(0, 190, 48, 0.3f, 1.3f, 0.03f).Bend(0.16f, 70, 130, 0.14f, 0.6f, 0.4f).Bend(0.3f, 110, 60, 0.2f, 0.35f, 0.3f).Blow(0, 500, 160, 0.7f, 0.2f, 0.6f).Finish(0.42f);

    /// <summary>A finger on the rim of a glass, for a loop whose pitch rises.</summary>
    public static Sound Glass => field ??= Rim().Finish(0.09f);

    public static Sound Scorch => field ??= new Tape(0.7f).Bend(0, 2600, 900, 0.16f, 0.8f, 0.05f).Blow(0, 6500, 3200, 0.8f, 0.6f, 0.8f, 0.05f).Blow(0.02f, 400, 120, 0.6f, 0.3f, 1).Finish(0.4f);

    private static Tape Flaps()
    {
        var tape = new Tape(0.2f);
        for (var i = 0; i < 4; i++)
            tape.Blow(i * 0.032f, 1100, 480, 0.9f, 0.035f, 0.9f, 0.2f, (i % 2 - 0.5f) * 0.8f);
        return tape.Bend(0.12f, 1500, 800, 0.04f, 0.8f, 0.1f);
    }

    private static Tape Jab()
    {
        var tape = new Tape(0.3f).Blow(0, 1200, 4200, 1, 0.08f, 0.8f, 0.7f);
        for (var overtone = 1; overtone <= 6; overtone++)
            tape.Bend(0.05f, 400 * overtone, 330 * overtone, 0.13f, overtone is 3 or 4 ? 0.7f : 0.3f, 0.15f);
        return tape.Bend(0.06f, 260, 130, 0.08f, 0.9f);
    }

    private static Tape March()
    {
        var tape = new Tape(0.36f, loops: true);
        for (var i = 0; i < 12; i++)
            tape.Bend(i * 0.03f, 300 + i * 5 % 7 * 24, 170, 0.03f, i % 6 == 0 ? 1 : 0.45f, 0.1f, i * 5 % 9 / 6f - 0.66f);
        return tape;
    }

    private static Tape Wings()
    {
        var tape = new Tape(0.5f, loops: true);
        for (var i = 0; i < 20; i++)
            tape.Bend(i * 0.025f, 165, 150, 0.05f, 1, 0.5f).Bend(i * 0.025f, 330, 300, 0.05f, 0.6f, 0.5f).Bend(i * 0.025f, 495, 450, 0.05f, 0.35f, 0.5f);
        return tape;
    }

    private static Tape Tub()
    {
        var tape = new Tape(1.1f).Blow(0, 500, 1500, 0.7f, 0.5f, 0.9f, 0.7f);
        for (var i = 0; i < 9; i++)
            tape.Bend(0.3f + i * 0.08f, 320 + i * 7 % 5 * 90, 760 + i * 7 % 5 * 160, 0.06f, 0.6f, 0.6f, i * 4 % 7 / 3.5f - 0.9f);
        return tape;
    }

    private static Tape Roll()
    {
        var tape = new Tape(1);
        for (var i = 0; i < 16; i++)
        {
            var strength = i % 8 == 0 ? 1 : 0.22f + i % 8 * 0.05f;
            tape.Blow(i / 16f, 2600, 1700, 0.8f, 0.08f, strength, 0.02f).Bend(i / 16f, 230, 160, 0.06f, strength * 0.8f);
        }

        return tape;
    }

    private static Tape Rim()
    {
        var tape = new Tape(0.5f, loops: true);
        // One swells while the other fades: a rim that is rubbed has no beginning.
        foreach (var (pitch, gain) in new[] { (440f, 1f), (880f, 0.5f), (1320f, 0.25f), (1764f, 0.12f) })
            tape.Bend(0, pitch, pitch, 0.5f, gain, 0.5f).Bend(0.25f, pitch, pitch, 0.5f, gain, 0.5f);
        return tape;
    }
}
