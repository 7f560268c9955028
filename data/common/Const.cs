using System.Buffers.Binary;
using System.Globalization;
using System.Text;
using Simulation.Cards;
using Simulation.Maps;
using Simulation.Matches;
using Simulation.Units;

namespace Simulation.Utils;

/// <summary>Numbers that client and server share, and the form in which times travel.</summary>
public static class Const
{
    public const int CLIENT_VERSION = 61;
    public const int MIN_CLIENT_VERSION = 14;

    public const int TEAMS = 2;
    public const int DECK_SIZE = 8;
    public const int BATTLE_INITIAL_STEP = 5;

    public const int MATCHRESULT_AMOUNT = 25;
    public const int INBOX_AMOUNT = 30;
    public const int MAX_DAILY_CHALLENGERS = 3;
    public const int GOLD_PER_GEM = 20;
    public const int MAX_FREE_CHESTS = 3;

    // Board units.
    public const int CELL_SIZE = 100;
    public const int CELL_HALFSIZE = 50;
    public const int PIVOT_OFFSET = 45;

    public const int NAME_MIN_LENGTH = 3;
    public const int NAME_MAX_LENGTH = 15;

    public const int GAMESESSION_TTL_SECONDS = 600;

    public const int NORMALBATTLE_MATCH = 0;
    public const int FRIENDLYBATTLE_MATCH = 2;
    public const int UNRANKEDBATTLE_MATCH = 3;

    // Percent.
    public const int SLOW_MODIFIER = -35;
    public const int FAST_MODIFIER = 35;

    public const string CLAN_SERVICE_REQUEST = "clan.service.request";
    public const string CLAN_SERVICE_RESPONSE = "clan.service.response";
    public const string CLAN_PLAYER_RESPONSE = "clan.player.response";

    /// <summary>The epoch of every time that travels.</summary>
    public static readonly DateTime DATESTART = new(2017, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>Entry 0 leads from level 1 to level 2.</summary>
    public static readonly int[] EXPERIENCE_PER_LEVEL =
        [20, 50, 100, 200, 400, 1000, 2000, 5000, 10000, 30000, 40000, 80000];

    public static readonly int PLAYER_MAX_LEVEL = EXPERIENCE_PER_LEVEL.Length + 1;

    /// <summary>Changes whenever an old replay would play out differently.</summary>
    public static int CurrentReplayVersion =>
        UnitData.Version + CardData.Version + MapData.Version + MatchData.Version;

    public static DateTime SecondsToDateTime(uint messageTime) => DATESTART.AddSeconds(messageTime);

    /// <summary>
    /// Callers pass UTC. A later date than fits gives the highest value, an earlier one than
    /// <see cref="DATESTART"/> wraps around.
    /// </summary>
    public static uint DateTimeToSeconds(DateTime date)
    {
        var seconds = (date - DATESTART).Ticks / TimeSpan.TicksPerSecond;
        return unchecked((uint)Math.Clamp(seconds, int.MinValue, uint.MaxValue));
    }

    public static DateTime MillisecondsToDateTime(ulong milliseconds) => DATESTART.AddMilliseconds(milliseconds);

    public static ulong DateTimeToMilliseconds(DateTime date) =>
        unchecked((ulong)((date - DATESTART).Ticks / TimeSpan.TicksPerMillisecond));

    /// <summary>The clock token of some requests: the seconds among random bytes.</summary>
    public static byte[] DateTimeToBytes(DateTime date)
    {
        var bytes = new byte[8];
        Random.Shared.NextBytes(bytes);
        BinaryPrimitives.WriteUInt32LittleEndian(bytes.AsSpan(2), DateTimeToSeconds(date));
        return bytes;
    }

    public static DateTime BytesToDateTime(ReadOnlySpan<byte> bytes)
    {
        if (bytes.Length < 6)
            throw new ArgumentException($"A clock token has at least 6 bytes, not {bytes.Length}.", nameof(bytes));

        return SecondsToDateTime(BinaryPrimitives.ReadUInt32LittleEndian(bytes[2..]));
    }

    /// <summary>The cells under a rectangle, both ends included; none when min lies beyond max.</summary>
    public static void GetMinMax(Rectangle rectangle, out Vector2i min, out Vector2i max, int sizeX, int sizeY)
    {
        min = Vector2i.Max(rectangle.Min.ToVector2i() / CELL_SIZE, Vector2i.zero);
        max = Vector2i.Min(rectangle.Max.ToVector2i() / CELL_SIZE, new Vector2i(sizeX - 1, sizeY - 1));
    }

    /// <summary>Whether others can read the name in one line, and it doesn't turn the text beside it around.</summary>
    public static bool IsLegible(string name)
    {
        var isVisible = false;
        foreach (var letter in name.EnumerateRunes())
        {
            var kind = Rune.GetUnicodeCategory(letter);
            if (kind is UnicodeCategory.Control or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator || IsTurn(letter.Value))
                return false;
            isVisible |= kind is not (UnicodeCategory.Format or UnicodeCategory.SpaceSeparator or UnicodeCategory.NonSpacingMark) && !IsBlank(letter.Value);
        }

        return isVisible;

        // Embeddings, overrides and isolates of the text direction. Hebrew and Arabic need none.
        static bool IsTurn(int letter) => letter is (>= 0x202A and <= 0x202E) or (>= 0x2066 and <= 0x2069);

        // Letters by their kind, and yet nothing to see: fillers of Hangul, and Braille without dots.
        static bool IsBlank(int letter) => letter is 0x115F or 0x1160 or 0x3164 or 0xFFA0 or 0x2800;
    }

    public static bool ValidateAndTrimName(ref string name)
    {
        var trimmed = name.Trim();
        if (trimmed.Length is < NAME_MIN_LENGTH or > NAME_MAX_LENGTH || !IsLegible(trimmed))
            return false;

        name = trimmed;
        return true;
    }
}
