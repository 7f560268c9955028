using System.Globalization;

namespace Engine;

/// <summary>Values that the makers change without a new release.</summary>
public interface IRemoteConfiguration
{
    /// <summary>Of the defaults and of what was fetched.</summary>
    IReadOnlyCollection<string> Names { get; }

    void SetDefaults(IReadOnlyDictionary<string, string> defaults);

    /// <summary>Asks for new values, unless the last ones are younger than this. False: the old ones stay.</summary>
    Task<bool> Fetch(TimeSpan youngEnough);

    /// <summary>From now on, the fetched values count.</summary>
    void Activate();

    /// <summary>Empty when nobody has set it.</summary>
    string GetText(string name);

    long GetLong(string name) => long.TryParse(GetText(name), CultureInfo.InvariantCulture, out var value) ? value : 0;
    double GetDouble(string name) => double.TryParse(GetText(name), CultureInfo.InvariantCulture, out var value) ? value : 0;
    bool GetBool(string name) => GetText(name).ToLowerInvariant() is "1" or "true" or "t" or "yes" or "y" or "on";
}

/// <summary>Fetches from a list that a test or the program fills.</summary>
public sealed class LocalConfiguration : IRemoteConfiguration
{
    private readonly Dictionary<string, string> values = [];

    /// <summary>What a server would answer; null when there is none.</summary>
    public IReadOnlyDictionary<string, string>? Remote { get; set; }

    public IReadOnlyCollection<string> Names => values.Keys;

    public void SetDefaults(IReadOnlyDictionary<string, string> defaults)
    {
        foreach (var (name, value) in defaults)
            values.TryAdd(name, value);
    }

    public Task<bool> Fetch(TimeSpan youngEnough) => Task.FromResult(Remote != null);

    public void Activate()
    {
        foreach (var (name, value) in Remote ?? new Dictionary<string, string>())
            values[name] = value;
    }

    public string GetText(string name) => values.GetValueOrDefault(name, "");
}
