using System.Text;
using Simulation.Messages;

namespace Simulation.Files;

/// <summary>
/// Brings content files up to the server's versions, once. Its driver asks for files and hands over
/// the answers; an exception on the way means that the check has failed.
/// </summary>
public sealed class DataFileLoader(
    IReadOnlyList<FileLoadDefinition> filesToLoad,
    Action<int> getDataFile,
    Action onFileLoaded)
{
    private const int Attempts = 3;

    // The checksums of the stored files. Versions are inside them, and survive most damage.
    private const string Checksums = "checksums.txt";

    // No content begins like this: it loads as a missing file does.
    private static readonly byte[] nothing = [0];

    private readonly Dictionary<int, string> descriptions = [];
    private readonly HashSet<int> loadedFiles = [];
    private readonly Dictionary<int, int> damagedReplies = [];
    private string path = "";

    public int TotalFiles => filesToLoad.Count;

    public int LoadedFiles => loadedFiles.Count;

    private bool IsComplete => LoadedFiles == TotalFiles;

    /// <param name="path">The data folder, ending in a separator.</param>
    public void LoadFiles(string path)
    {
        this.path = path;
        var known = Read(Checksums) is { } checksums ? Encoding.UTF8.GetString(checksums).Split('\n').ToHashSet() : null;
        foreach (var file in filesToLoad)
        {
            var content = Read(file.FileName) ?? nothing;
            var description = Describe(file, content);
            if (known?.Contains(description) == false)
            {
                // Nothing is lost: the server sends the file again.
                Console.WriteLine($"{file.FileName} is missing or damaged.");
                file.Load(nothing);
                continue;
            }

            descriptions[file.Id] = description;
            file.Load(content);
        }
    }

    /// <summary>Asks for the files whose version differs. True when there are none.</summary>
    public bool DataVersionReceived(DataVersion dataVersion)
    {
        Console.WriteLine(string.Join('\n',
            "DataVersion: ",
            $"Cards: {dataVersion.Cards}",
            $"Units: {dataVersion.Units}",
            $"Maps: {dataVersion.Maps}",
            $"Chests: {dataVersion.Chests}",
            $"Rarities: {dataVersion.Rarities}",
            $"Arenas: {dataVersion.Arenas}",
            $"Config: {dataVersion.Config}",
            $"Avatar: {dataVersion.Avatars}",
            $"TeamColor: {dataVersion.Teamcolors}",
            $"Match: {dataVersion.Matches}"));

        foreach (var file in filesToLoad)
        {
            if (file.IsCurrentVersion(dataVersion))
                Count(file);
            else
                getDataFile(file.Id);
        }

        return IsComplete;
    }

    /// <summary>
    /// Takes over and stores a file. A damaged one changes nothing and is asked for again. True when
    /// every file has been loaded.
    /// </summary>
    public bool DataFileReceived(DataFile dataFile)
    {
        if (filesToLoad.FirstOrDefault(file => file.Id == dataFile.Id) is not { } file)
            return IsComplete;

        var content = dataFile.Content.ToByteArray();
        if (file.CanLoad(content))
        {
            file.Load(content);
            Store(file.FileName, content);
            descriptions[file.Id] = Describe(file, content);
            Count(file);
            // Only now: if the start is cut off before, what has arrived counts as damaged and is asked for again.
            if (IsComplete)
                Store(Checksums, Encoding.UTF8.GetBytes(string.Join('\n', descriptions.Values)));
        }
        else if (!loadedFiles.Contains(file.Id))
        {
            AskAgain(file);
        }

        return IsComplete;
    }

    private static string Describe(FileLoadDefinition file, byte[] content) => $"{file.FileName} {Checksum.Of(content)}";

    /// <summary>Null when there is none, or none that can be read: the server's comes in its place.</summary>
    private byte[]? Read(string fileName)
    {
        try
        {
            return File.Exists(path + fileName) ? File.ReadAllBytes(path + fileName) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Console.WriteLine(exception.Message);
            return null;
        }
    }

    // Each file counts once, however often it is announced or arrives.
    private void Count(FileLoadDefinition file)
    {
        if (loadedFiles.Add(file.Id))
            onFileLoaded();
    }

    // A crash while writing leaves the old file whole.
    private void Store(string fileName, byte[] content)
    {
        try
        {
            var temporary = path + fileName + ".tmp";
            File.WriteAllBytes(temporary, content);
            File.Move(temporary, path + fileName, overwrite: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The content is in use all the same. The next start asks the server for it again.
            Console.WriteLine($"{fileName} isn't kept: {exception.Message}");
        }
    }

    private void AskAgain(FileLoadDefinition file)
    {
        var damaged = damagedReplies.GetValueOrDefault(file.Id) + 1;
        if (damaged == Attempts)
            throw new InvalidDataException($"{file.FileName} arrived damaged {damaged} times.");

        damagedReplies[file.Id] = damaged;
        getDataFile(file.Id);
    }
}
