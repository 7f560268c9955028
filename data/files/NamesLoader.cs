using Google.Protobuf;
using Google.Protobuf.Collections;

namespace Simulation.Files;

/// <summary>The loaded names of one kind of content, by type.</summary>
public abstract class NamesLoader<T>
    where T : class, INames, IMessage<T>, new()
{
    public static MapField<int, string> names { get; private set; } = [];

    public static void Load(byte[] data)
    {
        var loaded = new T();
        loaded.MergeFrom(data);
        names = loaded.Names;
        Console.WriteLine($"Loaded {names.Count} {typeof(T).Name}");
    }
}

public interface INames
{
    MapField<int, string> Names { get; }
}
