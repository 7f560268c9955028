using Content;
using Engine;
using Language;
using Look;
using OrvClient;
using Simulation.Files;
using Simulation.Store;

namespace Desktop;

/// <summary>The gallery of all rooms, in a window or as pictures.</summary>
public static class GalleryProgram
{
    private static readonly IReadOnlyList<GalleryPage> pages = [.. EnginePages.All, .. Rooms.Pages];

    public static void Run(Options options)
    {
        LoadContent();
        LanguageConfig.Instance.Load();
        if (options.Language is { } language)
            LanguageConfig.Instance.SetLanguage(Array.IndexOf(LanguageConfig.Instance.availableLanguages, language));
        var first = options.Page is { } name ? Find(name) : null;
        if (options.SaveFolder is { } folder)
        {
            Save(first == null ? pages : [first], folder);
            return;
        }

        var stage = new Stage { Scenery = Grounds.Quilt };
        using var window = GameProgram.OpenWindow(stage, "Gallery");
        var gallery = new Gallery(pages);
        stage.Add(gallery);
        if (first != null)
            gallery.Open(first);
        window.Run();
    }

    /// <summary>Screens show cards, chests and whatever else the game comes with.</summary>
    public static void LoadContent()
    {
        // A folder of its own, because another gallery may be writing its files just now.
        var folder = Directory.CreateTempSubdirectory("game-gallery").FullName;
        StarterContent.Write(folder, DateTime.UtcNow);
        foreach (var file in FileLoadDefinition.clientFiles)
            file.Load(folder + Path.DirectorySeparatorChar);
        // What the made-up player can buy.
        StoreData.Load(Path.Combine(folder, StarterContent.ServerFolder) + Path.DirectorySeparatorChar);
        Directory.Delete(folder, recursive: true);
    }

    private static GalleryPage Find(string name) =>
        pages.FirstOrDefault(page => page.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
        ?? throw new UsageException($"The gallery has no page \"{name}\". It has: {string.Join(", ", pages.Select(page => page.Name))}.");

    private static void Save(IReadOnlyList<GalleryPage> shown, string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var page in shown)
        {
            using var host = new TestHost(page.Build());
            host.Rest();
            host.Save(Path.Combine(folder, $"{page.Chapter} - {page.Name}.png"));
        }
    }
}
