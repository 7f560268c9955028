namespace Networking;

/// <summary>The health of a connection. One object, changed at every report: read it during the call.</summary>
public sealed class ConnectionState
{
    /// <summary>The oldest unacknowledged message has waited for a ping period or longer.</summary>
    public bool Bad { get; internal set; }

    /// <summary>How long it has waited while the connection is bad, otherwise 0.</summary>
    public int ElapsedMilliseconds { get; internal set; }
}
