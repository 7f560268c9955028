using Simulation.Messages;

namespace OrvClient.Services;

/// <summary>
/// The web pages of the game server. It names them as it sees them, on its own machine, so a guest puts the server's name in
/// the place of the loopback.
/// </summary>
public static class ServerPages
{
    public static string News => FromHere(ConfigData.config.NewsUrl).Address;

    /// <summary>How many news there are.</summary>
    public static string NewsCount => $"{FromHere(ConfigData.config.NewsUrlService).Address}noticias/cant";

    /// <summary>The address of a page that the server has, unless the settings name another one. Empty when there is neither.</summary>
    public static string Find(string setting, string page)
    {
        if (setting != "")
            return setting;
        var (address, isServers) = FromHere(ConfigData.config.NewsUrlService);
        return isServers ? address + page : "";
    }

    private static (string Address, bool IsServers) FromHere(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || !uri.IsLoopback)
            return (address, false);
        var server = ServiceProvider.host.Server;
        return (server == "" ? address : new UriBuilder(uri) { Host = server }.Uri.AbsoluteUri, true);
    }
}
