using Simulation.Files;

namespace Content.Tests;

/// <summary>The content as client and server have it. The stores are the process's own, so these tests take turns.</summary>
public sealed class LoadedContent : IDisposable
{
    public static readonly DateTime Today = new(2026, 12, 25, 0, 0, 0, DateTimeKind.Utc);

    private static readonly FileLoadDefinition[] serverFiles = [FileLoadDefinition.storeData, FileLoadDefinition.seasonEditorData];

    private static readonly FileLoadDefinition[] nameFiles =
    [
        FileLoadDefinition.cardNames, FileLoadDefinition.chestNames, FileLoadDefinition.avatarNames,
        FileLoadDefinition.emoteNames, FileLoadDefinition.teamColorNames, FileLoadDefinition.towerSkinNames,
    ];

    public LoadedContent()
    {
        StarterContent.Write(Folder, Today);
        foreach (var file in FileLoadDefinition.clientFiles)
            file.Load($"{Folder}/");
        foreach (var file in nameFiles.Concat(serverFiles))
            file.Load($"{Folder}/{StarterContent.ServerFolder}/");
    }

    public string Folder { get; } = Directory.CreateTempSubdirectory("content").FullName;

    /// <summary>Everything that carries a version.</summary>
    public IEnumerable<FileLoadDefinition> VersionedFiles => FileLoadDefinition.clientFiles.Concat(serverFiles);

    public void Dispose() => Directory.Delete(Folder, recursive: true);
}

[CollectionDefinition(nameof(LoadedContent))]
public sealed class LoadedContentTests : ICollectionFixture<LoadedContent>;
