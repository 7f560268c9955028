namespace OrvClient;

/// <summary>Where the game finds what isn't on this machine. Addresses that are empty are not asked.</summary>
public sealed record Settings
{
    /// <summary>Of the game server.</summary>
    public string Server { get; init; } = "";
    public int Port { get; init; } = 9000;

    /// <summary>Tells whether the player has to be asked for consent. Without it, the player is asked.</summary>
    public string Consent { get; init; } = "";
    public string PublisherId { get; init; } = "";

    /// <summary>The player has named the server: like the own one, it passes nothing on that would need consent.</summary>
    public bool IsGuest { get; init; }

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

    /// <summary>Opens the game for whoever follows an invitation.</summary>
    public string InvitationPage { get; init; } = "";
}
