using Google.Protobuf;

namespace Server.Storage;

/// <summary>What a turn changes, saved or taken back together with everything else in it.</summary>
internal interface IChanges
{
    void Write();

    void Confirm();

    void Undo();
}

/// <summary>Records of one kind: all in memory, where they change, and in the database as of the last turn.</summary>
internal sealed class Records<T> : IChanges
    where T : class, IMessage<T>, new()
{
    private readonly Table table;
    private readonly Dictionary<Guid, T> records = [];

    // As the database has them, or as they were seeded.
    private readonly Dictionary<Guid, byte[]> kept = [];
    private readonly Dictionary<Guid, T> touched = [];
    private readonly List<(Guid Id, byte[]? Bytes)> written = [];

    public Records(Table table, IEnumerable<(Guid Id, T Record, byte[] Bytes)> seeded)
    {
        this.table = table;
        foreach (var (id, record, bytes) in seeded)
        {
            records[id] = record;
            kept[id] = bytes;
        }

        foreach (var (id, bytes) in table.ReadAll())
        {
            if (bytes == null || Read(bytes) is not { } record)
            {
                Console.WriteLine($"{id} in {table.Name} can't be read.");
                continue;
            }

            records[id] = record;
            kept[id] = bytes;
        }
    }

    public IReadOnlyCollection<T> All => records.Values;

    public T? Find(Guid id) => records.GetValueOrDefault(id);

    /// <summary>Notes that the record is new or may change in this turn.</summary>
    public void Save(Guid id, T record)
    {
        records[id] = record;
        touched.TryAdd(id, record);
    }

    public void Delete(Guid id)
    {
        if (records.Remove(id, out var record))
            touched.TryAdd(id, record);
    }

    public void Write()
    {
        foreach (var id in touched.Keys)
        {
            var bytes = Find(id)?.ToByteArray();
            if (bytes.AsSpan().SequenceEqual(kept.GetValueOrDefault(id)))
                continue;

            written.Add((id, bytes));
            if (bytes == null)
                table.Delete(id);
            else
                table.Write(id, bytes);
        }
    }

    public void Confirm()
    {
        foreach (var (id, bytes) in written)
        {
            if (bytes == null)
                kept.Remove(id);
            else
                kept[id] = bytes;
        }

        written.Clear();
        touched.Clear();
    }

    /// <summary>Sessions and battles hold the records themselves, so each becomes again what it was.</summary>
    public void Undo()
    {
        foreach (var (id, record) in touched)
        {
            if (!kept.TryGetValue(id, out var bytes))
            {
                records.Remove(id);
                continue;
            }

            foreach (var field in record.Descriptor.Fields.InDeclarationOrder())
                field.Accessor.Clear(record);
            record.MergeFrom(bytes);
            records[id] = record;
        }

        written.Clear();
        touched.Clear();
    }

    private static T? Read(byte[] bytes)
    {
        try
        {
            var record = new T();
            record.MergeFrom(bytes);
            return record;
        }
        catch (InvalidProtocolBufferException)
        {
            return null;
        }
    }
}
