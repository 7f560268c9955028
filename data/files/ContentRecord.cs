using Google.Protobuf;

namespace Simulation.Files;

/// <summary>What one content file holds now, when that is a single record and not a collection.</summary>
internal sealed class ContentRecord<T>(string name)
    where T : class, IMessage<T>, IVersioned, new()
{
    /// <summary>Empty, with version -1, before the first load and after a failed one.</summary>
    public T Current { get; private set; } = new() { Version = -1 };

    public bool Load(byte[] data) => Publish(ContentFile.Parse<T>(data));

    public bool Load(string file) => Publish(ContentFile.Read<T>(file));

    private bool Publish(T? loaded)
    {
        Current = loaded ?? new T { Version = -1 };
        if (loaded is null)
            return false;

        Console.WriteLine($"Loaded {name} Version: {loaded.Version}");
        return true;
    }
}
