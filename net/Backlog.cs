using System.Diagnostics.CodeAnalysis;
using System.Threading.Channels;

namespace Networking;

/// <summary>Messages that wait for one reader, limited in their number and in their size.</summary>
internal sealed class Backlog<T>(int mostBytes) : ChannelReader<T>
{
    private const int MostMessages = 4096;

    private readonly Channel<(T Message, int Size)> messages =
        Channel.CreateBounded<(T Message, int Size)>(new BoundedChannelOptions(MostMessages) { SingleReader = true });

    private int bytes;

    public override Task Completion => messages.Reader.Completion;

    public override bool CanPeek => true;

    /// <summary>False when too much waits already.</summary>
    public bool TryWrite(T message, int size) =>
        Interlocked.Add(ref bytes, size) <= mostBytes && messages.Writer.TryWrite((message, size));

    public void Complete() => messages.Writer.TryComplete();

    public override bool TryRead([MaybeNullWhen(false)] out T item)
    {
        var isThere = messages.Reader.TryRead(out var next);
        Interlocked.Add(ref bytes, -next.Size);
        item = next.Message;
        return isThere;
    }

    public override bool TryPeek([MaybeNullWhen(false)] out T item)
    {
        var isThere = messages.Reader.TryPeek(out var next);
        item = next.Message;
        return isThere;
    }

    public override ValueTask<bool> WaitToReadAsync(CancellationToken cancellationToken = default) => messages.Reader.WaitToReadAsync(cancellationToken);
}
