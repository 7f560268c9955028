using System.Buffers;
using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Threading.Channels;
using Google.Protobuf;
using Networking.Messages;
using static Networking.Messages.NetworkMessage.Types;

namespace Networking;

/// <summary>
/// Messages of one kind in both directions over one TCP socket. Every message is acknowledged; what
/// isn't yet tells how healthy the link is. A connection serves once: after its end, make a new one.
/// </summary>
public abstract class NetworkConnection<T> where T : IMessage<T>, new()
{
    // What an id, given only when the message leaves, may add to it.
    private const int MaxIdSize = 6;

    // Messages that wait together leave in one write, up to about this size.
    private const int WriteSize = 0x4000;

    // Each stays in memory until it is acknowledged. A peer that never does that isn't one of our programs.
    private const int MostUnacknowledged = 8192;

    private static readonly TimeSpan flushTime = TimeSpan.FromSeconds(1);

    protected static readonly Pool<NetworkMessage> networkMessagePool = new();

    protected readonly TimeProvider time;
    protected readonly Socket socket;
    protected readonly ConcurrentQueue<NetworkMessage> sentMessages = new();

    // A peer that never reads or floods us must not fill our memory.
    private readonly Backlog<NetworkMessage> outgoingMessages;
    private readonly Backlog<T> receivedMessages;
    private readonly CancellationTokenSource end = new();
    private readonly Lock lifeLock = new();

    private Task outgoingMessagesTask = Task.CompletedTask;
    private Task receivedMessagesTask = Task.CompletedTask;
    private Task? closing;
    private volatile bool socketDisposed;
    private int sentLastId;
    private int unacknowledged;
    private volatile int latency;
    private volatile bool hasReceived;

    /// <param name="mostUnread">Bytes in memory of what has come and waits for its reader.</param>
    /// <param name="mostUnsent">Bytes of what waits until the peer reads. A server has hundreds of peers.</param>
    protected NetworkConnection(Socket socket, TimeProvider? time, int mostUnread, int mostUnsent)
    {
        receivedMessages = new(mostUnread);
        outgoingMessages = new(mostUnsent);
        this.socket = socket;
        this.time = time ?? TimeProvider.System;
        socket.NoDelay = true;
    }

    public bool Connected => !socketDisposed && socket.Connected;

    /// <summary>Milliseconds from sending a message to its acknowledgement, 0 before the first.</summary>
    public int Lag => latency;

    /// <summary>For one reader at a time. Completes when the connection has ended, for whatever reason.</summary>
    public ChannelReader<T> ReceivedMessages => receivedMessages;

    /// <summary>Never waits; any thread may call it. After the end of the connection nothing is sent.</summary>
    public void Send(T message) => Send(message.ToByteString());

    /// <summary>A message that was written earlier.</summary>
    public void Send(ByteString message)
    {
        var networkMessage = networkMessagePool.Pop();
        networkMessage.Message = message;

        var size = networkMessage.CalculateSize() + MaxIdSize;
        if (size > FrameBuffer.MAX_MESSAGE_SIZE)
            throw new ProtocolViolationException($"Send Message length {size} is larger than maximum message size ({FrameBuffer.MAX_MESSAGE_SIZE})");

        SendMessage(networkMessage);
    }

    /// <summary>
    /// Blocks until the peer has acknowledged everything sent so far. False when the limit passed first, or
    /// the connection ended: for last words before the program quits.
    /// </summary>
    public bool WaitForAcknowledgements(TimeSpan limit) =>
        SpinWait.SpinUntil(() => Volatile.Read(ref unacknowledged) == 0 || !Connected, limit) && unacknowledged == 0;

    /// <summary>
    /// Sends what waits, for a second at most, then drops the link. May be called more than once and
    /// from any thread.
    /// </summary>
    public virtual Task CloseAsync()
    {
        lock (lifeLock)
            return closing ??= Task.Run(CloseOnceAsync);
    }

    /// <summary>False when the connection was closed meanwhile.</summary>
    protected bool Start()
    {
        lock (lifeLock)
        {
            if (closing != null)
                return false;
            receivedMessagesTask = Task.Run(ReceiveMessagesAsync);
            outgoingMessagesTask = Task.Run(SendMessagesAsync);
            return true;
        }
    }

    /// <summary>Ends a connection whose peer hasn't said anything by then: ours pings all the time.</summary>
    protected async Task EndSilenceAsync(TimeSpan limit)
    {
        // The wait ends with the connection; otherwise it would keep a closed one in memory.
        await Task.Delay(limit, time, end.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        if (!hasReceived)
            _ = CloseAsync();
    }

    protected void SendMessage(NetworkMessage networkMessage)
    {
        var isPatient = networkMessage.Type == NetworkMessageTypes.Ack || Interlocked.Increment(ref unacknowledged) <= MostUnacknowledged;
        // The whole size: the answer to a ping carries back also fields that only the peer knows.
        if (!isPatient || !outgoingMessages.TryWrite(networkMessage, networkMessage.CalculateSize()))
            _ = CloseAsync();
    }

    private async Task SendMessagesAsync()
    {
        var frames = new ArrayBufferWriter<byte>(WriteSize);
        try
        {
            while (await outgoingMessages.WaitToReadAsync().ConfigureAwait(false))
            {
                frames.ResetWrittenCount();
                while (frames.WrittenCount < WriteSize && outgoingMessages.TryRead(out var networkMessage))
                    Write(networkMessage, frames);

                for (var rest = frames.WrittenMemory; rest.Length > 0;)
                    rest = rest[await socket.SendAsync(rest).ConfigureAwait(false)..];
            }
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException)
        {
            // Half a frame may have left: nothing after it could be understood.
            _ = CloseAsync();
        }
    }

    private void Write(NetworkMessage networkMessage, ArrayBufferWriter<byte> frames)
    {
        var awaitsAck = networkMessage.Type != NetworkMessageTypes.Ack;
        if (awaitsAck)
            networkMessage.Id = ++sentLastId;

        var size = networkMessage.CalculateSize();
        var frame = frames.GetSpan(FrameBuffer.LENGTH_SIZE + size)[..(FrameBuffer.LENGTH_SIZE + size)];
        BinaryPrimitives.WriteInt32LittleEndian(frame, size);
        networkMessage.WriteTo(frame[FrameBuffer.LENGTH_SIZE..]);
        frames.Advance(frame.Length);

        if (!awaitsAck)
            return;

        // From now on only its id and age matter.
        networkMessage.Message = ByteString.Empty;
        networkMessage.sentTime = time.GetTimestamp();
        sentMessages.Enqueue(networkMessage);
    }

    private async Task ReceiveMessagesAsync()
    {
        var frames = new FrameBuffer();
        try
        {
            int count;
            while ((count = await socket.ReceiveAsync(frames.Free).ConfigureAwait(false)) > 0)
            {
                hasReceived = true;
                frames.Filled(count);
                while (frames.TryTake(out var body))
                    DecodeMessage(NetworkMessage.Parser.ParseFrom(body));
            }

            if (frames.HasRest && !socketDisposed)
                throw new ProtocolViolationException("The connection ended inside a message");
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException)
        {
            // The link is lost, or was closed on this side.
        }
        catch (Exception exception) when (exception is ProtocolViolationException or InvalidProtocolBufferException or InvalidDataException)
        {
            Console.WriteLine($"NetworkConnection Receive Exception Receiving Data: {exception.Message}");
        }
        catch (Exception exception)
        {
            Console.WriteLine($"NetworkConnection Receive Exception Receiving Data: {exception.Message} stack: {exception.StackTrace}");
        }

        // Not awaited: the close waits for this loop.
        _ = CloseAsync();
    }

    private void DecodeMessage(NetworkMessage networkMessage)
    {
        switch (networkMessage.Type)
        {
            case NetworkMessageTypes.Message:
                var payload = networkMessage.Message;
                networkMessage.Type = NetworkMessageTypes.Ack;
                networkMessage.Message = ByteString.Empty;
                SendMessage(networkMessage);
                ReceivedMessage(payload);
                break;

            case NetworkMessageTypes.Ack:
                ReceivedAck(networkMessage.Id);
                break;

            case NetworkMessageTypes.Ping:
                networkMessage.Type = NetworkMessageTypes.Ack;
                SendMessage(networkMessage);
                break;

            default:
                throw new InvalidDataException($"NetworkConnection DecodeMessage Invalid message Type! {(int)networkMessage.Type}");
        }
    }

    private void ReceivedMessage(ByteString payload)
    {
        // Counted as it lies in memory, not as it came: thousands of empty things take two bytes each on the way, and
        // a hundred here.
        var before = GC.GetAllocatedBytesForCurrentThread();
        var message = new T();
        message.MergeFrom(payload);
        if (!receivedMessages.TryWrite(message, (int)(GC.GetAllocatedBytesForCurrentThread() - before)))
            throw new InvalidDataException("More comes in than is read.");
    }

    private void ReceivedAck(int id)
    {
        // Acknowledgements come in the order of sending; any other is ignored.
        if (!sentMessages.TryPeek(out var oldest) || oldest.Id != id)
            return;

        sentMessages.TryDequeue(out _);
        Interlocked.Decrement(ref unacknowledged);
        latency = (int)time.GetElapsedTime(oldest.sentTime).TotalMilliseconds;
        networkMessagePool.Push(oldest);
    }

    private async Task CloseOnceAsync()
    {
        await end.CancelAsync().ConfigureAwait(false);
        outgoingMessages.Complete();
        try
        {
            await outgoingMessagesTask.WaitAsync(flushTime, time).ConfigureAwait(false);
        }
        catch (TimeoutException)
        {
            // The peer doesn't read.
        }

        socketDisposed = true;
        try
        {
            socket.Shutdown(SocketShutdown.Both);
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException)
        {
            // The link was gone already, or never made.
        }
        socket.Dispose();

        receivedMessages.Complete();
        await Task.WhenAll(outgoingMessagesTask, receivedMessagesTask).ConfigureAwait(false);
        while (sentMessages.TryDequeue(out var networkMessage))
            networkMessagePool.Push(networkMessage);
    }
}
