namespace Engine;

/// <summary>Tells the makers what players do.</summary>
public interface IAnalytics
{
    /// <summary>Off without the player's consent.</summary>
    bool IsEnabled { get; set; }

    /// <summary>Values are texts, whole numbers and fractions.</summary>
    void Report(string name, params IReadOnlyList<KeyValuePair<string, object>> values);

    void SetScreen(string name, string kind);
    void SetUser(string id);
    void SetUserProperty(string name, string value);
}

/// <summary>Keeps the last reports, and sends nothing.</summary>
public sealed class LocalAnalytics : IAnalytics
{
    private const int Most = 1000;

    private readonly Queue<(string Name, IReadOnlyList<KeyValuePair<string, object>> Values)> reports = new();

    public bool IsEnabled { get; set; } = true;
    public IReadOnlyCollection<(string Name, IReadOnlyList<KeyValuePair<string, object>> Values)> Reports => reports;
    public (string Name, string Kind) Screen { get; private set; }
    public string User { get; private set; } = "";
    public Dictionary<string, string> UserProperties { get; } = [];

    public void Report(string name, params IReadOnlyList<KeyValuePair<string, object>> values)
    {
        if (!IsEnabled)
            return;
        reports.Enqueue((name, values));
        if (reports.Count > Most)
            reports.Dequeue();
    }

    public void SetScreen(string name, string kind) => Screen = (name, kind);
    public void SetUser(string id) => User = id;
    public void SetUserProperty(string name, string value) => UserProperties[name] = value;
}
