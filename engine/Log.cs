namespace Engine;

/// <summary>The platform's log. Tests and the crash reporter listen to Written.</summary>
public static class Log
{
    public enum Levels { Info, Warning, Error }

    public static event Action<Levels, string>? Written;

    /// <summary>Information with a mark by which a developer finds it again.</summary>
    public static void Debug(string text) => Info($"ZEL {text}");

    public static void Info(string text) => Write(Levels.Info, text);
    public static void Warning(string text) => Write(Levels.Warning, text);
    public static void Error(string text) => Write(Levels.Error, text);
    public static void Exception(Exception error, string text = "") => Write(Levels.Error, $"{text} {error}".TrimStart());

    private static void Write(Levels level, string text)
    {
        Console.Error.WriteLine(level == Levels.Info ? text : $"{level}: {text}");
        Written?.Invoke(level, text);
    }
}
