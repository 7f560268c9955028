using Google.Protobuf;

namespace Server.Accounts;

/// <summary>Records of one kind, a file each. A crash while writing leaves the old file whole.</summary>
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
            var record = new T();
            try
            {
                record.MergeFrom(File.ReadAllBytes(file));
            }
            catch (InvalidProtocolBufferException exception)
            {
                Console.WriteLine($"{file} is damaged: {exception.Message}");
                File.Move(file, $"{file}.damaged", overwrite: true);
                continue;
            }

            yield return record;
        }
    }

    public void Save(Guid id, T record)
    {
        var file = PathOf(id);
        var temporary = $"{file}.tmp";
        using (var stream = File.Create(temporary))
            record.WriteTo(stream);
        File.Move(temporary, file, overwrite: true);
    }

    public void Delete(Guid id) => File.Delete(PathOf(id));

    private string PathOf(Guid id) => Path.Combine(folder, id + Extension);
}
