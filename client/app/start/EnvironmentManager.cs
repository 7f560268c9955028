using OrvClient.Services;

namespace OrvClient;

/// <summary>The servers and the files of this run.</summary>
public sealed class EnvironmentManager
{
    public enum EnvironmentTypes
    {
        Production = 4,
    }

    /// <summary>The environment whose first steps go to the testing server.</summary>
    private const string Offline = "offline";

    /// <summary>Of the game server: a name or an address.</summary>
    public string IP { get; private set; } = "";
    public int Port { get; private set; }
    public string Environment { get; private set; } = "";
    public bool IsOffline => Environment == Offline;

    /// <summary>The folder of this environment's files, ending in a separator.</summary>
    public string DataPath { get; private set; } = "";

    /// <summary>Where such a game keeps its files inside the player's folder.</summary>
    public static string FindData(string folder, Settings settings) => Path.Combine(folder, Name(settings)) + Path.DirectorySeparatorChar;

    public void SetEnvironment(EnvironmentTypes environment, Settings settings)
    {
        var platform = ServiceProvider.host.Platform;
        platform.Preferences.Set(PreferenceKeys.Environment, (int)environment);
        platform.Preferences.Save();

        (IP, Port) = (settings.Server, settings.Port);
        Environment = Name(settings);
        DataPath = FindData(platform.Folder, settings);
        Directory.CreateDirectory(DataPath);
    }

    private static string Name(Settings settings) => settings.TestServer == "" ? "beta" : Offline;
}
