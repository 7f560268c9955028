using System.Net;

namespace Server;

/// <summary>How a local server runs.</summary>
public sealed record ServerOptions
{
    /// <summary>Holds the content that the server hands out; the server keeps its players there too.</summary>
    public required string Folder { get; init; }

    /// <summary>Who can come: only this machine, unless its host opens the server to others.</summary>
    public IPAddress Address { get; init; } = IPAddress.Loopback;

    /// <summary>0 takes a free one.</summary>
    public int Port { get; init; }

    /// <summary>0 takes a free one.</summary>
    public int WebPort { get; init; }

    /// <summary>0 takes a free one.</summary>
    public int BattlePort { get; init; }

    /// <summary>How many seconds of the game pass in one of <see cref="Time"/>.</summary>
    public double Speed { get; init; } = 1;

    /// <summary>Where this machine is, in two capital letters; empty when it doesn't say.</summary>
    public string Country { get; init; } = "";

    /// <summary>Like "es" or "Spanish". The neighbours, whom the computer plays, speak it, or English.</summary>
    public string Language { get; init; } = "";

    /// <summary>Decides which players and clans are here from the beginning.</summary>
    public int Seed { get; init; } = 1;

    /// <summary>Decides opponents, hands and what is in chests.</summary>
    public int Luck { get; init; } = 1;

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>
    /// Asks the platform whether a sign-in is genuine. On one machine everybody is who the machine says.
    /// </summary>
    public Func<string, bool> IsSignedIn { get; init; } = _ => true;

    /// <summary>Told, now and then, while the disk doesn't take what players do.</summary>
    public Action NotSaved { get; init; } = static () => { };

    /// <summary>Brings the content into the folder, while the players' records are being opened.</summary>
    public Action Prepare { get; init; } = static () => { };

    /// <summary>Told the ports, of the game, the web pages and the battles, as soon as clients may knock. They are let in a moment later.</summary>
    public Action<int, int, int> Reachable { get; init; } = static (_, _, _) => { };

    /// <summary>How long a player waits for another one before the computer takes the place.</summary>
    public TimeSpan Matchmaking { get; init; } = TimeSpan.FromSeconds(2);
}
