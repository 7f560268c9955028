using Engine;
using Google.Protobuf;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.MessageSystem;

/// <summary>How nodes hear the bus: from <c>Created</c> on, as long as they live, also while they are hidden.</summary>
public static class Listening
{
    public static void Listen(this Node node, MessageTypes type, Action handler) => ListenerOf(node).Listen(type, handler);

    /// <inheritdoc cref="Listener.Listen{T}"/>
    public static void Listen<T>(this Node node, MessageTypes type, Action<T> handler) where T : class, IMessage => ListenerOf(node).Listen(type, handler);

    private static Listener ListenerOf(Node node)
    {
        var listener = new Listener();
        node.WhenDestroyed(listener.Stop);
        return listener;
    }
}
