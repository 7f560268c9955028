using Server.Accounts;
using Simulation.Utils;

namespace Server;

/// <summary>
/// What all parts of the server share. One lock guards everything that players can change: a household has
/// few players, and no request takes long.
/// </summary>
internal sealed class World(TimeProvider time, int seed, AccountBook accounts)
{
    private TimeSpan offset;

    public Lock Gate { get; } = new();

    public TimeProvider Time { get; } = time;

    /// <summary>Chance goes on when the server starts again: nobody meets the same opponents and chests once more.</summary>
    public Random Random { get; } = new(seed ^ (int)time.GetUtcNow().ToUnixTimeSeconds());

    public AccountBook Accounts { get; } = accounts;

    /// <summary>Who is connected, by player.</summary>
    public Dictionary<Guid, Session> Online { get; } = [];

    /// <summary>UTC, on the calendar that players live by.</summary>
    public DateTime Now => Time.GetUtcNow().UtcDateTime + offset;

    public uint Seconds => Const.DateTimeToSeconds(Now);

    /// <summary>Brings chests, days and seasons nearer. Running battles don't notice.</summary>
    public void MoveClock(TimeSpan by) => offset += by;
}
