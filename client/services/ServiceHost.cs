using Engine;

namespace OrvClient.Services;

/// <summary>What the services need of the application around them. Set once, when it starts.</summary>
public sealed class ServiceHost(Platform platform)
{
    public Platform Platform { get; } = platform;

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Sent with every login.</summary>
    public IReadOnlyDictionary<string, int> RemoteConfig { get; init; } = new Dictionary<string, int>();

    /// <summary>The game server's name, as this machine knows it. Known with the settings.</summary>
    public string Server { get; set; } = "";

    /// <summary>The game server of the offline first steps. Known with the settings.</summary>
    public string TestServer { get; set; } = "";

    /// <summary>The address of the web service that tells the player's country; the game server does when it is empty. Known with the settings.</summary>
    public string CountryLookup { get; set; } = "";
}
