using Server.Accounts;
using Server.Storage;
using Simulation.Utils;

namespace Server;

/// <summary>
/// What all parts of the server share. Whatever players can change, they change in turns: a household has few
/// players, and no request takes long.
/// </summary>
internal sealed class World(TimeProvider time, int luck, Vault vault, AccountBook accounts) : IDisposable
{
    private readonly Turns turns = new(vault);
    private readonly long begun = time.GetTimestamp();

    // When a player last came in. A machine that has lost the time goes on from there: otherwise the seasons since then would end once more.
    private readonly DateTime lastSeen = Const.SecondsToDateTime(accounts.All
        .Where(static account => !account.IsNeighbour)
        .Select(static account => account.Profile.LastLogin)
        .Append(Const.DateTimeToSeconds(GameServer.Earliest))
        .Max());

    private TimeSpan offset;

    public TimeProvider Time { get; } = time;

    public Random Random { get; } = new(luck);

    public AccountBook Accounts { get; } = accounts;

    /// <summary>Who is connected, by player.</summary>
    public Dictionary<Guid, Session> Online { get; } = [];

    /// <summary>UTC, on the calendar that players live by.</summary>
    public DateTime Now
    {
        get
        {
            var now = Time.GetUtcNow().UtcDateTime;
            return (now < GameServer.Earliest ? lastSeen + Time.GetElapsedTime(begun) : now) + offset;
        }
    }

    public uint Seconds => Const.DateTimeToSeconds(Now);

    /// <summary>Whether less than so many seconds have passed since then. A time in the future is from a clock that was ahead, and counts as none.</summary>
    public bool IsRecent(uint time, long seconds) => time <= Seconds && Seconds < time + seconds;

    /// <summary>The same for news and letters, which are dated in milliseconds.</summary>
    public bool IsRecent(ulong milliseconds, long seconds) => IsRecent(Const.DateTimeToSeconds(Const.MillisecondsToDateTime(milliseconds)), seconds);

    /// <summary>
    /// One turn: what it changes is saved as one, and only then do others hear of it. When it fails, or the disk
    /// is full, nothing has happened.
    /// </summary>
    /// <returns>False when the changes couldn't be saved.</returns>
    public Task<bool> DoAsync(Action turn) => turns.DoAsync(turn);

    /// <summary>The same, and returns when it is saved.</summary>
    public bool Do(Action turn) => DoAsync(turn).GetAwaiter().GetResult();

    public void Dispose()
    {
        turns.Dispose();
        vault.Dispose();
    }

    /// <summary>For what can't be taken back, such as a message.</summary>
    public void AfterSaving(Action action) => vault.AfterSaving(action);

    /// <inheritdoc cref="Vault.IfNotSaved"/>
    public void IfNotSaved(Action action) => vault.IfNotSaved(action);

    /// <summary>Brings chests, days and seasons nearer. Running battles don't notice.</summary>
    public void MoveClock(TimeSpan by) => offset += by;

    /// <summary>Not by <see cref="Random"/>, which may begin anew: then the next player would take the account of an earlier one.</summary>
    public static Guid NewId() => Guid.NewGuid();
}
