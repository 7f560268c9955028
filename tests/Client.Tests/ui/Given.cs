using Content;
using Engine;
using Language;
using Microsoft.Extensions.Time.Testing;
using OrvClient;
using OrvClient.MessageSystem;
using OrvClient.Services;
using OrvClient.UI;
using Simulation.Files;
using Simulation.Store;

namespace Client.Tests.UI;

/// <summary>What screens need around them.</summary>
internal static class Given
{
    private static readonly string folder = Path.Combine(AppContext.BaseDirectory, "content") + Path.DirectorySeparatorChar;

    private static readonly Lazy<bool> written = new(static () =>
    {
        StarterContent.Write(folder, DateTime.UtcNow);
        return true;
    });

    /// <summary>The pages that the game has opened. No real browser does.</summary>
    public static List<Uri> Browsed { get; } = [];

    /// <summary>The process as if it had just begun, whatever ran in it before, with the game's own cards and chests.</summary>
    public static void Start()
    {
        ServiceProvider.host = new(Platform()) { Time = new FakeTimeProvider(DateTimeOffset.UtcNow) };
        ServiceProvider.gameService = null!;
        ServiceProvider.googlePlayService = null!;
        ServiceProvider.userHistory = null!;
        MessageManager.Initialize();
        Window.CleanHistory();
        LanguageConfig.Instance.SetLanguage(0);
        _ = written.Value;
        foreach (var file in FileLoadDefinition.clientFiles)
            file.Load(folder);
        // What the made-up player can buy.
        StoreData.Load(Path.Combine(folder, StarterContent.ServerFolder) + Path.DirectorySeparatorChar);
    }

    /// <summary>A player's machine on which the game was never played.</summary>
    public static Platform Platform()
    {
        var player = Path.Combine(AppContext.BaseDirectory, "player");
        if (Directory.Exists(player))
            Directory.Delete(player, recursive: true);
        Browsed.Clear();
        return new(player) { Web = new() { Browser = Browsed.Add } };
    }

    /// <summary>A new stage with the root object and something on it.</summary>
    public static TestHost Stage(params Node[] nodes)
    {
        Window.CleanHistory();
        Singleton.Init();
        LanguageConfig.Instance.SetLanguage(0);
        return new([new Singleton(), .. nodes]);
    }
}
