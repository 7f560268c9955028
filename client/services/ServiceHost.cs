namespace OrvClient.Services;

/// <summary>What the services need of the application around them. Set once, when it starts.</summary>
public sealed class ServiceHost
{
    public TimeProvider Time { get; init; } = TimeProvider.System;

    public required IPreferences Preferences { get; init; }

    public required IGamesPlatform GamesPlatform { get; init; }

    /// <summary>Sent with every login.</summary>
    public IReadOnlyDictionary<string, int> RemoteConfig { get; init; } = new Dictionary<string, int>();

    /// <summary>The web service that tells the player's country; none when empty.</summary>
    public string CountryLookup { get; init; } = "";

    public Func<string, bool> ContainsCountry { get; init; } = _ => false;

    /// <summary>Names the player to analytics and crash reports.</summary>
    public Action<Guid> PlayerKnown { get; init; } = _ => { };
}
