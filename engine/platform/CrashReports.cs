namespace Engine;

/// <summary>Tells the makers what went wrong. From any thread.</summary>
public interface ICrashReports
{
    void SetUser(string id);

    /// <summary>A line that goes along with the next report.</summary>
    void Note(string line);

    void Report(Exception error);

    /// <summary>What the log says about something that went wrong.</summary>
    void ReportEntry(string text);
}

/// <summary>Writes to the game's log.</summary>
public sealed class LocalCrashReports : ICrashReports
{
    public void SetUser(string id) { }
    public void Note(string line) => Log.Info(line);
    public void Report(Exception error) => Log.Exception(error);

    // It is in the log already.
    public void ReportEntry(string text) { }
}
