using System.Collections.Concurrent;
using System.Diagnostics;
using Engine;
using Google.Protobuf;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.MessageSystem;

public delegate void MessageHandlerDelegate(IMessage? message);

/// <summary>
/// The only road from services to screens and between screens. A message is delivered at once, or
/// queued from any thread and delivered on the main thread once a frame.
/// </summary>
public static class MessageManager
{
    private const double maxQueueProcessingTime = 0.16667; // Milliseconds a frame.

    // Lists are only touched on the main thread. Other threads ask whether a kind is present, and it
    // is present only while somebody listens.
    private static readonly ConcurrentDictionary<MessageTypes, List<MessageHandlerDelegate>> listeners = new();
    private static readonly ConcurrentQueue<Message> messageQueue = new();

    /// <summary>Starts with nobody listening and nothing waiting.</summary>
    public static void Initialize()
    {
        listeners.Clear();
        messageQueue.Clear();
    }

    public static void AttachListener(MessageTypes type, MessageHandlerDelegate handler)
    {
        var handlers = listeners.GetOrAdd(type, _ => []);
        if (handlers.Contains(handler))
        {
            Log.Error($"MessageSystem - Attached duplicate listener: {type}");
            return;
        }

        handlers.Add(handler);
    }

    public static void DetachListener(MessageTypes type, MessageHandlerDelegate handler)
    {
        if (!listeners.TryGetValue(type, out var handlers))
        {
            Log.Error($"MessageSystem - Detached non-existant listener: {type}");
            return;
        }

        handlers.Remove(handler);
        if (handlers.Count == 0)
            listeners.TryRemove(type, out _);
    }

    internal static bool HasQueued => !messageQueue.IsEmpty;

    /// <summary>False when nobody listens: the message is dropped.</summary>
    public static bool SendMessage(MessageTypes type, IMessage? message = null, bool now = false)
    {
        if (!listeners.TryGetValue(type, out var handlers))
            return false;

        if (!now)
        {
            messageQueue.Enqueue(new Message(type, message));
            return true;
        }

        // A listener may attach others, which are called too. When it detaches itself, the one that takes its place is passed over.
        for (var i = 0; i < handlers.Count; i++)
            Call(handlers[i], type, message);
        return true;
    }

    /// <summary>
    /// Delivers what is queued, called once a frame on the main thread. A burst is spread over
    /// frames; each delivers at least one message.
    /// </summary>
    public static void DeliverQueued()
    {
        // Without any listener at all, messages wait for the next one.
        if (listeners.IsEmpty)
            return;

        var start = Stopwatch.GetTimestamp();
        while (messageQueue.TryDequeue(out var queued))
        {
            Deliver(queued);
            if (Stopwatch.GetElapsedTime(start).TotalMilliseconds > maxQueueProcessingTime)
                return;
        }
    }

    private static void Deliver(Message queued)
    {
        if (!listeners.TryGetValue(queued.Type, out var handlers))
            return;

        for (var i = handlers.Count - 1; i >= 0; i--)
        {
            // Listeners that detach others shorten the list under this walk.
            if (i < handlers.Count)
                Call(handlers[i], queued.Type, queued.Payload);
        }
    }

    private static void Call(MessageHandlerDelegate handler, MessageTypes type, IMessage? message)
    {
        try
        {
            handler(message);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"MessageSystem - SendMessage: {type} Exception:");
        }
    }

    private readonly record struct Message(MessageTypes Type, IMessage? Payload);
}
