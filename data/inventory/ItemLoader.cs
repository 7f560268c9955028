using Google.Protobuf;
using Simulation.Messages;

namespace Simulation.Inventory;

/// <summary>The loaded items of a kind that players are given at the start or buy.</summary>
public abstract class ItemLoader<T, TCollection> : BaseDataLoader<T, TCollection>
    where T : class, IItem
    where TCollection : class, IDataCollection<T>, IMessage<TCollection>, new()
{
    /// <summary>What a new player receives.</summary>
    public static IReadOnlyList<int> Initial { get; private set; } = [];

    /// <summary>What the store sells.</summary>
    public static IReadOnlyList<int> Store { get; private set; } = [];

    public static void Load(byte[] data)
    {
        if (LoadInternal(data, out _))
            AfterLoad();
    }

    protected static void LoadFile(string file)
    {
        if (LoadInternal(file, out _))
            AfterLoad();
    }

    private static void AfterLoad()
    {
        Initial = [.. List.Where(item => item.GiveAtStart).Select(item => item.Type)];
        Store = [.. List.Where(item => item.AvailableInStore).Select(item => item.Type)];
    }
}

public interface IItem
{
    int Type { get; }

    bool GiveAtStart { get; }

    bool AvailableInStore { get; }
}
