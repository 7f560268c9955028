using Google.Protobuf.Collections;

namespace Simulation.Messages;

/// <summary>The content of one data file: definitions by type id.</summary>
public interface IDataCollection<T>
{
    int Version { get; }

    MapField<int, T> Data { get; }
}
