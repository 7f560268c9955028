using System.Reflection;
using System.Runtime.InteropServices;
using SDL;

namespace Engine;

/// <summary>
/// What the game finds beside its window. The services of phones are interfaces; here, stand-ins take their place that
/// do what a single machine can and record the rest.
/// </summary>
public sealed class Platform(string folder)
{
    /// <summary>Where the game keeps its files, one folder a user.</summary>
    public string Folder { get; } = folder;

    /// <summary>Of the program, like "1.0.0".</summary>
    public static string Version => Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "";

    /// <summary>What the player has told the system to speak, like "es", the dearest first.</summary>
    public static unsafe IReadOnlyList<string> Languages
    {
        get
        {
            using var locales = SDL3.SDL_GetPreferredLocales();
            var languages = new string[locales?.Count ?? 0];
            for (var i = 0; i < languages.Length; i++)
                languages[i] = Marshal.PtrToStringUTF8((nint)locales![i].language) ?? "";
            return languages;
        }
    }

    /// <summary>Where the player's system says that it is, like "ES"; empty when it doesn't say.</summary>
    public static unsafe string Country
    {
        get
        {
            using var locales = SDL3.SDL_GetPreferredLocales();
            return locales?.Count > 0 ? Marshal.PtrToStringUTF8((nint)locales[0].country) ?? "" : "";
        }
    }

    public Preferences Preferences { get; } = new(Path.Combine(folder, "preferences.json"));
    public Web Web { get; init; } = new();
    public IAds Ads { get; init; } = new LocalAds();
    public IAnalytics Analytics { get; init; } = new LocalAnalytics();
    public IRemoteConfiguration RemoteConfiguration { get; init; } = new LocalConfiguration();
    public ISignIn SignIn { get; init; } = new LocalSignIn();
    public IReminders Reminders { get; init; } = new LocalReminders();
    public ILinks Links { get; init; } = new LocalLinks();
    public ICrashReports CrashReports { get; init; } = new LocalCrashReports();

    /// <summary>A page of the web inside the game, one object each.</summary>
    public Func<IWebView> NewWebView { get; init; } = static () => new LocalWebView();
}
