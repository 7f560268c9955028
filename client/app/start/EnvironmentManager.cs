using Engine;
using OrvClient.Services;
using OrvClient.UI;

namespace OrvClient;

/// <summary>The servers and the files of this run.</summary>
public sealed class EnvironmentManager
{
    public enum EnvironmentTypes
    {
        Production = 4,
    }

    /// <summary>The environment in which the tutorial is played on the test server.</summary>
    private const string Offline = "offline";

    private Action? continuation;

    /// <summary>For a developer's local profile. The start never chooses one.</summary>
    public string currentProfileName = "";

    /// <summary>The game server's name or address.</summary>
    public string IP { get; private set; } = "";
    public int Port { get; private set; }
    public string Environment { get; private set; } = "";
    public bool IsOffline => Environment == Offline;

    /// <summary>The folder of this environment's files, ending in a separator.</summary>
    public string DataPath { get; private set; } = "";

    private static Platform Platform => ServiceProvider.host.Platform;

    /// <summary>Where such a game keeps its files inside the player's folder.</summary>
    public static string FindData(string folder, Settings settings) => FindData(folder, Name(settings));

    /// <summary>Asks only when there is more than one, and calls back once it is set.</summary>
    public void SelectEnvironment(Action? continuation = null)
    {
        this.continuation = continuation;
        var names = Enum.GetNames<EnvironmentTypes>();
        if (names is [var only])
        {
            SetEnvironment(only);
            return;
        }

        var chooser = new CanvasEnvironment();
        Singleton.Instance.Add(chooser);
        chooser.Show(names, SetEnvironment);
    }

    public void SetEnvironment(string environmentName)
    {
        var environment = Enum.Parse<EnvironmentTypes>(environmentName);
        Platform.Preferences.Set(PreferenceKeys.Environment, (int)environment);
        Platform.Preferences.Save();

        var settings = Singleton.Instance.Settings;
        Port = settings.Port;
        if (environment == EnvironmentTypes.Production)
            OverrideEnviroment(Name(settings), settings.Server);
        else
            OverrideEnviroment(environmentName, "");
        continuation?.Invoke();
    }

    public void OverrideEnviroment(string environmentName, string ip)
    {
        (Environment, IP) = (environmentName.ToLowerInvariant(), ip);
        CreateDataPath();
    }

    private void CreateDataPath()
    {
        DataPath = FindData(Platform.Folder, Environment);
        Directory.CreateDirectory(DataPath);
    }

    private static string FindData(string folder, string environment) => Path.Combine(folder, environment) + Path.DirectorySeparatorChar;

    private static string Name(Settings settings) => settings.TestServer == "" ? "beta" : Offline;
}
