namespace OrvClient;

/// <summary>Where the game finds what isn't on this machine. Addresses that are empty are not asked.</summary>
public sealed record Settings
{
    public const int UsualPort = 9000;

    /// <summary>The game server's name or address.</summary>
    public string Server { get; init; } = "";
    public int Port { get; init; } = UsualPort;

    /// <summary>Another server on the same port, for the tutorial. Empty when that uses the game server, too.</summary>
    public string TestServer { get; init; } = "";

    /// <summary>
    /// Under which name other machines find the game server; null when only this one does. Asked each time, because a machine's
    /// address can change while the game is open.
    /// </summary>
    public Func<string?> FindOpenServer { get; init; } = static () => null;

    /// <summary>The game server runs beside the game.</summary>
    public bool IsAtHome { get; init; }

    /// <summary>Tells whether the player has to be asked for consent. Without it, the player is asked.</summary>
    public string Consent { get; init; } = "";
    public string PublisherId { get; init; } = "";

    /// <summary>
    /// Nothing that the game learns leaves this machine, or the server that the player has joined as a guest: there is nothing to
    /// consent to.
    /// </summary>
    public bool IsPrivate { get; init; }

    /// <summary>Tells the player's country.</summary>
    public string CountryLookup { get; init; } = "";
    public string PrivacyPolicy { get; init; } = "";

    /// <summary>Where new versions of the game are.</summary>
    public string StorePage { get; init; } = "";

    /// <summary>Tells how likely it is to find what in a chest.</summary>
    public string ChestChances { get; init; } = "";

    // What advertisers call our places for advertisements.
    public string InterstitialUnit { get; init; } = "";
    public string VideoUnit { get; init; } = "";

    /// <summary>The page that opens the game for players who follow an invitation.</summary>
    public string InvitationPage { get; init; } = "";

    /// <summary>What friends connect to; empty while the game is closed to them.</summary>
    public string FindOpenAddress() => FindOpenServer() is { } server ? Join(server, Port) : "";

    /// <summary>As players write it.</summary>
    public static string Join(string server, int port) => port == UsualPort ? server : $"{server}:{port}";
}
