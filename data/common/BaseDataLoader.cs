using System.Diagnostics.CodeAnalysis;
using Google.Protobuf;
using Google.Protobuf.Collections;
using Simulation.Files;

namespace Simulation.Messages;

/// <summary>
/// The loaded definitions of one kind, shared by the whole process. A definition type derives from
/// this with itself and its collection: <c>CardData.TryGet</c> looks among the cards.
/// </summary>
public abstract class BaseDataLoader<T, TCollection>
    where T : class
    where TCollection : class, IDataCollection<T>, IMessage<TCollection>, new()
{
    private const int Failed = -1;

    // One reference, so that a battle's worker thread never sees half of a load.
    private static volatile Content content = new(0, []);

    /// <summary>0 before the first load, -1 after a failed one.</summary>
    public static int Version => content.Version;

    public static MapField<int, T> Data => content.Data;

    /// <summary>In the order of the data file.</summary>
    public static ICollection<T> List => content.List;

    public static int Count => content.Data.Count;

    public static bool TryGet(int type, [NotNullWhen(true)] out T? outData)
    {
        if (content.Data.TryGetValue(type, out outData))
            return true;

        Console.WriteLine($"{typeof(T).FullName} Not Found in dicitionary. Type: {type}");
        return false;
    }

    /// <summary>A failed load leaves the earlier definitions in place.</summary>
    protected static bool LoadInternal(byte[] bytes, [NotNullWhen(true)] out TCollection? collection) =>
        Publish(collection = ContentFile.Parse<TCollection>(bytes));

    protected static bool LoadInternal(string path, [NotNullWhen(true)] out TCollection? collection) =>
        Publish(collection = ContentFile.Read<TCollection>(path));

    private static bool Publish([NotNullWhen(true)] TCollection? loaded)
    {
        content = loaded is null ? new Content(Failed, content.Data) : new Content(loaded.Version, loaded.Data);
        if (loaded is null)
            return false;

        Console.WriteLine($"Loaded {loaded.Data.Count} {typeof(T).Name} Version: {loaded.Version}");
        return true;
    }

    private sealed class Content(int version, MapField<int, T> data)
    {
        public readonly int Version = version;
        public readonly MapField<int, T> Data = data;
        public readonly ICollection<T> List = data.Values;
    }
}
