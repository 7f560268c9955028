using Google.Protobuf;
using Simulation.Files;
using Simulation.Messages;

namespace Server.Content;

/// <summary>The content files, as clients download them and as the server plays by them.</summary>
internal sealed class ServedContent
{
    private static readonly FileLoadDefinition[] serverFiles = [FileLoadDefinition.storeData, FileLoadDefinition.seasonEditorData];

    private readonly Dictionary<int, byte[]> files = [];

    /// <param name="folder">Ends in a separator. What only the server reads is in its folder "server".</param>
    public ServedContent(string folder)
    {
        foreach (var file in FileLoadDefinition.clientFiles)
            Serve(file, File.ReadAllBytes(folder + file.FileName));

        foreach (var file in serverFiles)
        {
            file.Load(Path.Combine(folder, "server") + Path.DirectorySeparatorChar);
            if (file.Version < 1)
                throw new InvalidDataException($"{file.FileName} is missing or damaged.");
        }
    }

    public DataVersion Versions
    {
        get
        {
            var versions = new DataVersion();
            foreach (var file in FileLoadDefinition.clientFiles)
                file.SetVersion(versions);
            return versions;
        }
    }

    /// <summary>Another version than the given one, and never 0 or less, which clients take for none.</summary>
    public static int NextVersion(int version) => (version & 0x3FFFFFFF) + 1;

    /// <param name="webRoot">Where this server tells its news, for a configuration that names no others.</param>
    public void NameNews(string webRoot)
    {
        if (ConfigData.config.NewsUrl.Length > 0)
            return;

        var config = ConfigData.config.Clone();
        config.NewsUrlService = webRoot;
        config.NewsUrl = $"{config.NewsUrlService}news";
        config.Version = NextVersion(config.Version + new Uri(webRoot).Port);
        Serve(FileLoadDefinition.configData, config.ToByteArray());
    }

    public bool TryGet(int id, out ByteString content)
    {
        var found = files.TryGetValue(id, out var bytes);
        content = found ? ByteString.CopyFrom(bytes) : ByteString.Empty;
        return found;
    }

    /// <summary>Takes a file over in place of the one that clients have.</summary>
    public void Serve(FileLoadDefinition file, byte[] content)
    {
        file.Load(content);
        if (file.Version < 1)
            throw new InvalidDataException($"{file.FileName} is damaged or has no version.");
        files[file.Id] = content;
    }
}
