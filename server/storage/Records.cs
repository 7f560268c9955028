using Google.Protobuf;

namespace Server.Storage;

/// <summary>Data that turns change.</summary>
internal interface IChanges
{
    /// <summary>Hands the turn's changes to the database, and tells how each is taken back.</summary>
    void Write(List<Action> undo);

    /// <summary>Takes back a turn that hasn't come to its end.</summary>
    void Undo();
}

/// <summary>Records of one kind: all in memory, where they change, and in the database as of the last turn.</summary>
internal sealed class Records<T> : IChanges
    where T : class, IMessage<T>, new()
{
    private readonly Table table;
    private readonly Dictionary<Guid, T> records = [];

    // As of the last turn.
    private readonly Dictionary<Guid, byte[]> kept = [];
    private readonly Dictionary<Guid, T> touched = [];

    public Records(Table table, IEnumerable<(Guid Id, T Record, byte[] Bytes)> seeded)
    {
        this.table = table;
        foreach (var (id, record, bytes) in seeded)
        {
            records[id] = record;
            kept[id] = bytes;
        }

        foreach (var (id, bytes) in table.TakeAll())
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

    public void Write(List<Action> undo)
    {
        foreach (var (id, record) in touched)
        {
            var (before, now) = (kept.GetValueOrDefault(id), Find(id)?.ToByteArray());
            if (now.AsSpan().SequenceEqual(before))
                continue;

            undo.Add(() => Restore(id, record, before));
            if (now == null)
            {
                kept.Remove(id);
                table.Delete(id);
            }
            else
            {
                kept[id] = now;
                table.Write(id, now);
            }
        }

        touched.Clear();
    }

    public void Undo()
    {
        foreach (var (id, record) in touched)
            Restore(id, record, kept.GetValueOrDefault(id));
        touched.Clear();
    }

    /// <summary>Sessions and battles hold the record itself, so it becomes again what it was.</summary>
    private void Restore(Guid id, T record, byte[]? before)
    {
        if (before == null)
        {
            records.Remove(id);
            kept.Remove(id);
            return;
        }

        foreach (var field in record.Descriptor.Fields.InDeclarationOrder())
            field.Accessor.Clear(record);
        record.MergeFrom(before);
        records[id] = record;
        kept[id] = before;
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
