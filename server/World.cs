using Server.Accounts;
using Simulation.Utils;

namespace Server;

/// <summary>
/// What all parts of the server share. One lock guards everything that players can change: a household has
/// few players, and no request takes long.
/// </summary>
internal sealed class World(TimeProvider time, int luck, AccountBook accounts)
{
    private TimeSpan offset;

    public Lock Gate { get; } = new();

    public TimeProvider Time { get; } = time;

    public Random Random { get; } = new(luck);

    public AccountBook Accounts { get; } = accounts;

    /// <summary>Who is connected, by player.</summary>
    public Dictionary<Guid, Session> Online { get; } = [];

    /// <summary>UTC, on the calendar that players live by.</summary>
    public DateTime Now => Time.GetUtcNow().UtcDateTime + offset;

    public uint Seconds => Const.DateTimeToSeconds(Now);

    /// <summary>Brings chests, days and seasons nearer. Running battles don't notice.</summary>
    public void MoveClock(TimeSpan by) => offset += by;

    /// <summary>Not by <see cref="Random"/>, which may begin anew: then the next player would take the account of an earlier one.</summary>
    public static Guid NewId() => Guid.NewGuid();
}
