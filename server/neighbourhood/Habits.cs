namespace Server.Neighbourhood;

/// <summary>
/// When a neighbour plays, and how it goes. It follows from who and when alone, so it is the same after a restart and
/// nothing of it has to be kept.
/// </summary>
internal static class Habits
{
    private const uint Visit = 15 * 60;
    private const int Percent = 100;

    // A clan of twenty has two or three here at any time.
    private const int Here = 12;

    private const int LongestAbsence = 200;
    private const int BestDay = 60;
    private const int MostGiven = 12;

    // Neighbours and clans have good and bad times, which turn after so many days. A neighbour's bring or cost so many trophies
    // at most, a clan's so many hundredths, because the first clans are far apart.
    private const int Tide = 11;
    private const int BestTide = 240;
    private const int BestClanTide = 14;

    /// <summary>Neighbours come and go at the same moments, and stay for a quarter of an hour or more.</summary>
    public static uint VisitOf(uint time) => time / Visit;

    public static bool IsHere(Guid neighbour, uint visit) => Draw(neighbour, visit, Percent) < Here;

    /// <summary>When somebody who isn't here was seen last.</summary>
    public static uint LastSeen(Guid neighbour, uint visit)
    {
        var last = visit;
        while (visit - last < LongestAbsence && !IsHere(neighbour, last))
            last--;
        return (last + 1) * Visit;
    }

    /// <summary>Some days bring trophies, others cost them, and over the weeks people and clans rise and fall.</summary>
    /// <param name="clan">Friends practise together.</param>
    /// <param name="usual">The trophies that the neighbour has on an average day.</param>
    public static int Trophies(Guid neighbour, Guid clan, int usual, uint day)
    {
        var most = Math.Min(BestDay, usual / 6);
        var tide = Math.Min(BestTide, usual / 3) * TideOf(neighbour, day);
        var clanTide = usual * BestClanTide * TideOf(clan, day) / Percent;
        return usual - most + Draw(neighbour, day, (2 * most) + 1) + (int)(tide + clanTide);
    }

    /// <summary>What was given to the clan in the days of this week so far.</summary>
    public static int Donations(Guid neighbour, uint day)
    {
        var given = 0;
        for (var past = day - (day % 7); past < day; past++)
            given += Draw(neighbour, past + Visit, MostGiven);
        return given;
    }

    /// <summary>From -1 to 1, a little more or less than the day before.</summary>
    private static double TideOf(Guid who, uint day)
    {
        var (turn, since) = Math.DivRem(day, (uint)Tide);
        var (from, to) = (Draw(who, turn + Visit, Percent + 1), Draw(who, turn + Visit + 1, Percent + 1));
        return (((from * (Tide - since)) + (to * since)) * 2.0 / (Percent * Tide)) - 1;
    }

    /// <summary>A number that looks random, but is always the same for the same arguments.</summary>
    public static int Draw(Guid who, uint when, int below)
    {
        Span<byte> bytes = stackalloc byte[16];
        who.TryWriteBytes(bytes);
        var mixed = BitConverter.ToUInt64(bytes) + (when * 0x9E3779B97F4A7C15UL);
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9UL;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EBUL;
        return (int)((mixed ^ (mixed >> 31)) % (uint)below);
    }
}
