using static System.FormattableString;

namespace Look;

/// <summary>Signs on buttons and in lists.</summary>
public static class Signs
{
    public static void Settings(Brush brush)
    {
        using var gear = Forms.Gear(40, 40, 8, 34, 25, 10);
        brush.Shape(gear, Palette.Steel, 4, 5);
    }

    public static void Mail(Brush brush)
    {
        brush.Shape("M11 16 L69 16 Q74 16 74 21 L74 60 Q74 65 69 65 L11 65 Q6 65 6 60 L6 21 Q6 16 11 16 Z", Palette.Sky, 0, 5);
        brush.Mark("M9 61 L31 42 M71 61 L49 42", Palette.Sky.Shade, 3);
        brush.Shape("M9 17.5 Q10 16 12 16 L68 16 Q70 16 71 17.5 Q72 19.5 70 21.5 L44 45 Q40 48.5 36 45 L10 21.5 Q8 19.5 9 17.5 Z", Palette.Ivory, 0, 4);
        using var seal = Brush.Circle(40, 46, 9);
        brush.Shape(seal, Palette.Red, 2.5f, 2.5f);
    }

    public static void News(Brush brush)
    {
        brush.Shape("M58 24 L70 24 Q74 24 74 28 L74 62 Q74 70 66 70 L50 70 Z", Palette.Ivory, 0, 4);
        brush.Shape("M10 10 L56 10 Q61 10 61 15 L61 62 Q61 70 68 70 L16 70 Q6 70 6 60 L6 14 Q6 10 10 10 Z", Palette.Ivory, 3, 4);
        brush.Mark("M15 20 L52 20", Palette.Ink, 6);
        brush.Fill("M14 29 L32 29 L32 46 L14 46 Z", Palette.Orange.Face);
        brush.Mark("M40 32 L52 32 M40 43 L52 43 M16 55 L52 55", Palette.Ivory.Deep, 4);
    }

    public static void Friends(Brush brush)
    {
        Bust(brush, 54, 24, 11, Palette.Orange);
        Bust(brush, 30, 29, 14, Palette.Sky);
    }

    public static void Player(Brush brush) => Bust(brush, 40, 25, 17, Palette.Sky);

    public static void Replay(Brush brush)
    {
        brush.Cord("M64 33 A27 27 0 1 1 37 16", Palette.Orange, 9);
        brush.Shape("M36 5 Q36 1 40 3 L57 13 Q61 15.5 57 18 L40 28 Q36 30 36 26 Z", Palette.Orange, 3, 3);
        brush.Shape("M33 36 Q33 32 36.5 34 L50 42 Q53 44 50 46 L36.5 54 Q33 56 33 52 Z", Palette.Ivory, 2, 3);
    }

    public static void Sound(Brush brush)
    {
        brush.Shape("M10 29 L22 29 L40 13 Q44 10 44 15 L44 65 Q44 70 40 67 L22 51 L10 51 Q6 51 6 47 L6 33 Q6 29 10 29 Z", Palette.Ivory, 3, 5);
        brush.Cord("M54 30 Q60 40 54 50", Palette.Gold, 6);
        brush.Cord("M65 20 Q76 40 65 60", Palette.Gold, 6);
    }

    public static void Mute(Brush brush)
    {
        brush.Shape("M10 29 L22 29 L40 13 Q44 10 44 15 L44 65 Q44 70 40 67 L22 51 L10 51 Q6 51 6 47 L6 33 Q6 29 10 29 Z", Palette.Ivory, 3, 5);
        brush.Cord("M54 30 L73 50 M73 30 L54 50", Palette.Red, 8);
    }

    public static void Music(Brush brush)
    {
        brush.Cord("M28 58 L28 18", Palette.Violet, 7);
        brush.Cord("M64 52 L64 12", Palette.Violet, 7);
        brush.Shape("M25 14 L65 6 Q68 6 68 9 L68 22 L25 31 Z", Palette.Violet, 3, 4);
        brush.Shape("M20 48 A12 10 -15 1 1 19 68 A12 10 -15 0 1 20 48 Z", Palette.Violet, 3, 4);
        brush.Shape("M56 42 A12 10 -15 1 1 55 62 A12 10 -15 0 1 56 42 Z", Palette.Violet, 3, 4);
    }

    public static void Language(Brush brush)
    {
        using var globe = Brush.Circle(40, 40, 32);
        brush.Shape(globe, Palette.Sky, 4, 6);
        brush.Mark("M10 40 L70 40 M40 10 L40 70 M40 10 C22 26 22 54 40 70 M40 10 C58 26 58 54 40 70", Palette.Ivory.Light, 4);
    }

    public static void Info(Brush brush)
    {
        using var disc = Brush.Circle(40, 40, 32);
        using var dot = Brush.Circle(40, 23, 6);
        brush.Shape(disc, Palette.Sky, 4, 6);
        brush.Fill(dot, Palette.White);
        brush.Mark("M40 39 L40 56", Palette.White, 11);
    }

    public static void Lock(Brush brush)
    {
        brush.Cord("M24 40 L24 25 A16 16 0 0 1 56 25 L56 40", Palette.Steel, 9);
        brush.Shape("M17 34 L63 34 Q69 34 69 40 L69 66 Q69 73 62 73 L18 73 Q11 73 11 66 L11 40 Q11 34 17 34 Z", Palette.Gold, 4, 6);
        using var hole = Brush.Circle(40, 49, 6);
        brush.Fill(hole, Palette.Ink);
        brush.Mark("M40 50 L40 61", Palette.Ink, 5);
    }

    public static void Check(Brush brush) => brush.Cord("M16 42 L33 59 L65 23", Palette.Green, 15);

    /// <summary>A list, half of which is done.</summary>
    public static void Tasks(Brush brush)
    {
        brush.Shape("M14 12 Q14 8 18 8 L62 8 Q66 8 66 12 L66 70 Q66 74 62 74 L18 74 Q14 74 14 70 Z", Palette.Ivory, 3, 5);
        brush.Shape("M28 4 L52 4 Q55 4 55 7 L55 14 Q55 17 52 17 L28 17 Q25 17 25 14 L25 7 Q25 4 28 4 Z", Palette.Red, 2, 3);
        brush.Cord("M23 32 L29 38 L39 26", Palette.Green, 6);
        brush.Cord("M23 54 L29 60 L39 48", Palette.Green, 6);
        brush.Mark("M46 34 L58 34 M46 56 L58 56", Palette.Ivory.Deep, 5);
    }

    public static void Plus(Brush brush) => brush.Cord("M40 17 L40 63 M17 40 L63 40", Palette.Green, 15);

    public static void Arrow(Brush brush) =>
        brush.Shape("M12 28 L38 28 L38 15 Q38 9 43 13 L71 36 Q75 40 71 44 L43 67 Q38 71 38 65 L38 52 L12 52 Q7 52 7 47 L7 33 Q7 28 12 28 Z", Palette.Gold, 4, 6);

    public static void Back(Brush brush) =>
        brush.Shape("M68 28 L42 28 L42 15 Q42 9 37 13 L9 36 Q5 40 9 44 L37 67 Q42 71 42 65 L42 52 L68 52 Q73 52 73 47 L73 33 Q73 28 68 28 Z", Palette.Ivory, 4, 6);

    public static void Clock(Brush brush)
    {
        using var rim = Brush.Circle(40, 40, 33);
        using var dial = Brush.Circle(40, 40, 24);
        brush.Shape(rim, Palette.Orange, 4, 5);
        brush.Fill(dial, Palette.Ivory.Light);
        brush.Edge(dial, Palette.Ivory.Shade, 4);
        brush.Mark("M40 25 L40 41 L51 47", Palette.Ink, 5.5f);
    }

    public static void Star(Brush brush)
    {
        brush.Shape("M36 9 Q40 2 44 9 L51.5 25 L69 27.5 Q77 29 71 35 L58.5 47 L61.5 65 Q62 73 55 69.5 L40 61.5 L25 69.5 Q18 73 18.5 65 L21.5 47 L9 35 Q3 29 11 27.5 L28.5 25 Z", Palette.Gold, 4, 6);
        brush.Shine("M20 34 L30 32 L35 22", 4);
    }

    public static void Cards(Brush brush)
    {
        brush.Shape("M10 22 L36 12 Q40 10.5 41.5 14.5 L56 54 Q57 58 53 59.5 L28 69 Q24 70.5 22.5 66.5 L7.5 27 Q6 23.5 10 22 Z", Palette.Sky, 3, 4);
        brush.Shape("M41 12 L68 18 Q72 19 71 23 L62 66 Q61 70 57 69 L30 63 Q26 62 27 58 L36 15 Q37 11 41 12 Z", Palette.Ivory, 3, 4);
        brush.Fill("M50 28 L59 42.5 L47.5 54 L38.5 39.5 Z", Palette.Orange.Face);
    }

    public static void Store(Brush brush)
    {
        brush.Shape("M13 34 L67 34 L67 68 Q67 72 63 72 L17 72 Q13 72 13 68 Z", Palette.Wood, 0, 5);
        brush.Fill("M35 46 L56 46 L56 72 L35 72 Z", Palette.Wood.Deep);
        brush.Fill("M20 46 L30 46 L30 58 L20 58 Z", Palette.Gold.Light);
        brush.Shape("M16 9 L64 9 L75 34 Q75 43 66.5 43 Q58 43 57.5 37 Q57 43 48.5 43 Q40 43 40 37 Q40 43 31.5 43 Q23 43 22.5 37 Q22 43 13.5 43 Q5 43 5 34 Z", Palette.Ivory, 0, 4);
        brush.Fill("M16 9 L28 9 L22.5 37 Q22 43 13.5 43 Q5 43 5 34 Z", Palette.Red.Face);
        brush.Fill("M40 9 L52 9 L57.5 37 Q57 43 48.5 43 Q40 43 40 37 Z", Palette.Red.Face);
        brush.Mark("M18 13 L62 13", Palette.White.WithAlpha(150), 3);
    }

    public static void Chat(Brush brush)
    {
        brush.Shape("M16 12 L64 12 Q73 12 73 21 L73 47 Q73 56 64 56 L40 56 L24 70 Q21 72 21 68 L21 56 L16 56 Q7 56 7 47 L7 21 Q7 12 16 12 Z", Palette.Ivory, 3, 5);
        foreach (var x in new[] { 25f, 40f, 55f })
        {
            using var dot = Brush.Circle(x, 34, 5);
            brush.Fill(dot, Palette.Blue.Face);
        }
    }

    public static void Sort(Brush brush)
    {
        brush.Cord("M14 20 L46 20 M14 40 L38 40 M14 60 L30 60", Palette.Ivory, 8);
        brush.Cord("M61 16 L61 60 M49 49 L61 62 L73 49", Palette.Gold, 8);
    }

    public static void Search(Brush brush)
    {
        brush.Cord("M48 50 L66 68", Palette.Wood, 12);
        using var rim = Brush.Circle(33, 34, 26);
        using var glass = Brush.Circle(33, 34, 17);
        brush.Shape(rim, Palette.Gold, 4, 5);
        brush.Fill(glass, Palette.Sky.Light);
        brush.Edge(glass, Palette.Sky.Face, 5);
        brush.Shine("M23 36 Q23 27 31 24", 4);
    }

    public static void Edit(Brush brush)
    {
        brush.Shape("M52 11 L69 28 L30 67 L13 50 Z", Palette.Gold, 0, 0);
        brush.Fill("M63 22 L69 28 L30 67 L24 61 Z", Palette.Gold.Shade);
        brush.Fill("M52 11 L57 16 L18 55 L13 50 Z", Palette.Gold.Light);
        brush.Shape("M13 50 L30 67 L11 73 Q6 74 7 69 Z", Palette.Skin, 2, 2);
        brush.Fill("M9 62 L18 71 L10 73 Q6 74 7 70 Z", Palette.Ink);
        brush.Shape("M52 11 L57 6 Q60 3 63 6 L74 17 Q77 20 74 23 L69 28 Z", Palette.Pink, 2, 3);
    }

    public static void Gift(Brush brush)
    {
        brush.Cord("M40 24 Q24 4 18 14 Q15 23 40 24 Q65 23 62 14 Q56 4 40 24", Palette.Gold, 6);
        brush.Shape("M12 36 L68 36 L68 68 Q68 73 63 73 L17 73 Q12 73 12 68 Z", Palette.Red, 0, 6);
        brush.Shape("M10 24 L70 24 Q74 24 74 28 L74 37 Q74 41 70 41 L10 41 Q6 41 6 37 L6 28 Q6 24 10 24 Z", Palette.Red, 4, 4);
        brush.Shape("M33 24 L47 24 L47 73 L33 73 Z", Palette.Gold, 4, 4);
    }

    public static void Ticket(Brush brush)
    {
        brush.Shape("M8 24 L67 12 Q70 12 71 15 L73 26 Q66 29 67 36 Q69 42 74 42 L76 53 Q76 56 73 57 L14 69 Q11 69 10 66 L8 55 Q15 52 14 45 Q12 39 6 39 L5 28 Q5 25 8 24 Z", Palette.Violet, 4, 5);
        brush.Mark("M54 20 L60 56", Palette.Violet.Deep, 3);
        using var star = Forms.Star(34, 42, 5, 14, 6.5f, -0.19f);
        brush.Fill(star, Palette.Gold.Light);
    }

    public static void Watch(Brush brush)
    {
        brush.Shape("M5 40 Q20 15 40 15 Q60 15 75 40 Q60 65 40 65 Q20 65 5 40 Z", Palette.Ivory, 3, 5);
        using var iris = Brush.Circle(40, 40, 16);
        using var pupil = Brush.Circle(40, 40, 8);
        using var spark = Brush.Circle(34, 34, 4.5f);
        brush.Shape(iris, Palette.Sky, 3, 4);
        brush.Fill(pupil, Palette.Ink);
        brush.Fill(spark, Palette.White);
    }

    public static void Menu(Brush brush) => brush.Cord("M18 22 L62 22 M18 40 L62 40 M18 58 L62 58", Palette.Ivory, 10);

    public static void Pause(Brush brush) => brush.Cord("M28 20 L28 60 M52 20 L52 60", Palette.Ivory, 13);

    public static void Play(Brush brush) =>
        brush.Shape("M22 15 Q22 9 28 12 L64 35 Q70 40 64 45 L28 68 Q22 71 22 65 Z", Palette.Ivory, 3, 5);

    /// <summary>Something is given for watching a film.</summary>
    public static void Film(Brush brush)
    {
        brush.Shape("M10 26 L70 26 Q74 26 74 30 L74 66 Q74 70 70 70 L10 70 Q6 70 6 66 L6 30 Q6 26 10 26 Z", Palette.Violet, 3, 5);
        brush.Shape("M7 22 Q6 17 11 16 L66 7 Q71 6 72 11 L73 16 L8 27 Z", Palette.Ivory, 0, 0);
        brush.Fill("M20 14.5 L30 13 L26 24 L16 25.6 Z M42 11 L52 9.4 L48 20.4 L38 22 Z M63 7.5 L70 7 L70 17 L60 18.4 Z", Palette.Ink);
        brush.Shape("M32 37 Q32 33 36 35 L52 45 Q55 48 52 51 L36 61 Q32 63 32 59 Z", Palette.Gold, 2, 3);
    }

    public static void Bell(Brush brush)
    {
        using var clapper = Brush.Circle(40, 66, 8);
        brush.Shape(clapper, Palette.Gold, 0, 3);
        brush.Cord("M40 9 L40 14", Palette.Gold, 8);
        brush.Shape("M40 12 C56 12 62 24 62 38 L62 48 L71 58 Q72 62 68 62 L12 62 Q8 62 9 58 L18 48 L18 38 C18 24 24 12 40 12 Z", Palette.Gold, 4, 6);
        brush.Shine("M27 40 Q27 26 35 21", 4.5f);
    }

    public static void Podium(Brush brush)
    {
        brush.Shape("M6 52 L28 52 L28 73 L10 73 Q6 73 6 69 Z", Palette.Silver, 3, 4);
        brush.Shape("M52 58 L74 58 L74 69 Q74 73 70 73 L52 73 Z", Palette.Orange, 3, 4);
        brush.Shape("M28 40 L52 40 L52 73 L28 73 Z", Palette.Gold, 3, 4);
        brush.Shape("M40 4 L45 15 L57 16.5 L48 24.5 L50.5 36 L40 30 L29.5 36 L32 24.5 L23 16.5 L35 15 Z", Palette.Gold, 3, 4);
        brush.Mark("M37 50 L41 47 L41 64", Palette.Gold.Deep, 4.5f);
    }

    public static void Invite(Brush brush)
    {
        Bust(brush, 33, 26, 15, Palette.Orange);
        using var disc = Brush.Circle(59, 56, 16);
        brush.Shape(disc, Palette.Green, 3, 4);
        brush.Mark("M59 48 L59 64 M51 56 L67 56", Palette.White, 6);
    }

    public static void Megaphone(Brush brush)
    {
        brush.Shape("M22 48 L34 48 L38 68 Q38 72 34 72 L28 72 Q25 72 24 69 Z", Palette.Orange, 2, 3);
        brush.Shape("M12 28 L34 28 L62 10 Q67 8 67 13 L67 63 Q67 68 62 66 L34 50 L12 50 Q6 50 6 44 L6 34 Q6 28 12 28 Z", Palette.Ivory, 4, 5);
        brush.Shape("M60 9 Q70 7 70 14 L70 62 Q70 69 60 67 Z", Palette.Red, 3, 4);
    }

    public static void Contract(Brush brush)
    {
        brush.Shape("M16 6 L52 6 L66 20 L66 69 Q66 74 61 74 L16 74 Q11 74 11 69 L11 11 Q11 6 16 6 Z", Palette.Ivory, 3, 5);
        brush.Fill("M52 6 L66 20 L52 20 Z", Palette.Ivory.Deep);
        brush.Mark("M21 24 L42 24 M21 35 L55 35 M21 46 L46 46", Palette.Ivory.Deep, 4.5f);
        brush.Shape("M48 42 Q55 47 65 47 L65 56 Q64 66 50 72 Q36 66 35 56 L35 47 Q42 47 48 42 Z", Palette.Sky, 3, 3);
    }

    public static void Plug(Brush brush)
    {
        brush.Cord("M6 66 Q18 70 24 58 L30 50", Palette.Slate, 7);
        brush.Cord("M48 18 L58 8 M62 32 L72 22", Palette.Steel, 7);
        brush.Shape("M36 20 L60 44 Q62 46 60 48 L52 56 Q40 64 30 54 L26 50 Q16 40 24 28 L32 20 Q34 18 36 20 Z", Palette.Red, 4, 6);
    }

    public static void Leave(Brush brush)
    {
        brush.Shape("M14 6 L48 6 Q53 6 53 11 L53 69 Q53 74 48 74 L14 74 Q9 74 9 69 L9 11 Q9 6 14 6 Z", Palette.Wood, 4, 5);
        brush.Fill("M17 15 L45 15 L45 68 L17 68 Z", Palette.Wood.Deep);
        brush.Shape("M31 31 L49 31 L49 22 Q49 17 53 20 L74 37 Q77 40 74 43 L53 60 Q49 63 49 58 L49 49 L31 49 Q27 49 27 45 L27 35 Q27 31 31 31 Z", Palette.Gold, 3, 5);
    }

    public static void Up(Brush brush) =>
        brush.Shape("M28 68 L28 42 L15 42 Q9 42 13 37 L36 9 Q40 5 44 9 L67 37 Q71 42 65 42 L52 42 L52 68 Q52 73 47 73 L33 73 Q28 73 28 68 Z", Palette.Green, 4, 6);

    public static void Down(Brush brush) =>
        brush.Shape("M28 12 L28 38 L15 38 Q9 38 13 43 L36 71 Q40 75 44 71 L67 43 Q71 38 65 38 L52 38 L52 12 Q52 7 47 7 L33 7 Q28 7 28 12 Z", Palette.Red, 4, 6);

    public static void Faster(Brush brush)
    {
        brush.Shape("M8 18 Q8 12 13 15 L40 36 Q44 40 40 44 L13 65 Q8 68 8 62 Z", Palette.Ivory, 3, 5);
        brush.Shape("M40 18 Q40 12 45 15 L72 36 Q76 40 72 44 L45 65 Q40 68 40 62 Z", Palette.Ivory, 3, 5);
    }

    public static void Warning(Brush brush)
    {
        brush.Shape("M35 10 Q40 2 45 10 L74 62 Q78 71 68 71 L12 71 Q2 71 6 62 Z", Palette.Gold, 4, 6);
        brush.Mark("M40 27 L40 46", Palette.Ink, 9);
        using var dot = Brush.Circle(40, 58, 5);
        brush.Fill(dot, Palette.Ink);
    }

    public static void Bin(Brush brush)
    {
        brush.Shape("M16 24 L64 24 L60 69 Q59.5 74 55 74 L25 74 Q20.5 74 20 69 Z", Palette.Slate, 0, 5);
        brush.Mark("M32 36 L33 62 M48 36 L47 62", Palette.Slate.Deep, 5);
        brush.Cord("M30 14 L30 9 L50 9 L50 14", Palette.Slate, 5);
        brush.Shape("M14 14 L66 14 Q71 14 71 19 L71 23 Q71 28 66 28 L14 28 Q9 28 9 23 L9 19 Q9 14 14 14 Z", Palette.Slate, 3, 4);
    }

    /// <summary>Give a card to a friend.</summary>
    public static void Give(Brush brush)
    {
        brush.Shape("M32 6 L56 6 Q60 6 60 10 L60 42 Q60 46 56 46 L32 46 Q28 46 28 42 L28 10 Q28 6 32 6 Z", Palette.Sky, 3, 4);
        brush.Fill("M44 16 L52 26 L44 36 L36 26 Z", Palette.Gold.Light);
        brush.Shape("M6 46 L18 46 Q30 44 38 52 L50 52 Q56 52 56 57 Q56 61 50 61 L62 58 Q73 53 75 58 Q76 62 70 65 L50 74 Q44 76 36 74 L20 70 L6 70 Z", Palette.Skin, 3, 4);
        brush.Shape("M4 42 L14 42 L14 74 L4 74 Z", Palette.Green, 2, 3);
    }

    private static void Bust(Brush brush, float x, float y, float head, Tone shirt)
    {
        using var face = Brush.Circle(x, y, head);
        var wide = head * 1.55f;
        var top = y + head * 0.7f;
        brush.Shape(Invariant(
            $"M{x - wide} 66 Q{x - wide} {top} {x} {top} Q{x + wide} {top} {x + wide} 66 Q{x + wide} 71 {x + wide - 5} 71 L{x - wide + 5} 71 Q{x - wide} 71 {x - wide} 66 Z"), shirt, 3, 4);
        brush.Shape(face, Palette.Skin, 0, 3);

        var (left, right) = (x - head, x + head);
        using var hair = Brush.Path(Invariant(
            $"M{left} {y + 1} A{head} {head} 0 0 1 {right} {y + 1} Q{x + head * 0.75f} {y - head * 0.4f} {x + head * 0.2f} {y - head * 0.5f} Q{x - head * 0.5f} {y - head * 0.55f} {left} {y + 1} Z"));
        brush.Face(hair, Palette.Wood, 2, 0);
        foreach (var side in new[] { -1, 1 })
        {
            using var eye = Brush.Circle(x + side * head * 0.38f, y + head * 0.16f, head * 0.15f);
            brush.Fill(eye, Palette.Ink);
        }

        brush.Mark(Invariant($"M{x - head * 0.28f} {y + head * 0.5f} q{head * 0.28f} {head * 0.24f} {head * 0.56f} 0"), Palette.Ink, head * 0.14f);
    }
}
