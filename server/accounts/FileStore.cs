using Google.Protobuf;

namespace Server.Accounts;

/// <summary>Records of one kind, a file each. A crash or a power cut while writing leaves the old file whole.</summary>
internal sealed class FileStore<T>
    where T : IMessage<T>, new()
{
    private const string Extension = ".bin";

    private readonly string folder;

    public FileStore(string folder)
    {
        this.folder = folder;
        Directory.CreateDirectory(folder);
    }

    /// <summary>A damaged file is set aside, not deleted: somebody may still save it.</summary>
    public IEnumerable<T> ReadAll()
    {
        foreach (var file in Directory.GetFiles(folder, $"*{Extension}").Order(StringComparer.Ordinal))
        {
            if (Read(file) is { } record)
            {
                yield return record;
                continue;
            }

            Console.WriteLine($"{file} is damaged.");
            File.Move(file, $"{file}.damaged", overwrite: true);
        }
    }

    /// <summary>What a full disk doesn't take stays in memory: players go on, and what they do next is tried again.</summary>
    public void Save(Guid id, T record)
    {
        try
        {
            Write(PathOf(id), record);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Console.WriteLine($"{id} isn't kept: {exception.Message}");
        }
    }

    public void Delete(Guid id) => File.Delete(PathOf(id));

    private static void Write(string file, T record)
    {
        var temporary = $"{file}.tmp";
        using (var stream = File.Create(temporary))
        {
            record.WriteTo(stream);
            stream.Flush(flushToDisk: true);
        }

        File.Move(temporary, file, overwrite: true);
    }

    private static T? Read(string file)
    {
        // An empty file would pass for an empty record.
        var bytes = File.ReadAllBytes(file);
        if (bytes.Length == 0)
            return default;

        try
        {
            var record = new T();
            record.MergeFrom(bytes);
            return record;
        }
        catch (InvalidProtocolBufferException)
        {
            return default;
        }
    }

    private string PathOf(Guid id) => Path.Combine(folder, id + Extension);
}
