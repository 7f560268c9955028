using Engine;
using Google.Protobuf;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.MessageSystem;

/// <summary>How nodes hear the bus: from <c>Created</c> on, as long as they live, also while they are hidden.</summary>
public static class Listening
{
    public static void Listen(this Node node, MessageTypes type, Action handler) => Attach(node, type, _ => handler());

    /// <param name="handler">Gets what the message carries; nothing where <see cref="MessageTypes"/> says that it may be absent.</param>
    public static void Listen<T>(this Node node, MessageTypes type, Action<T> handler) where T : class, IMessage =>
        Attach(node, type, message => handler((T)message!));

    private static void Attach(Node node, MessageTypes type, MessageHandlerDelegate handler)
    {
        MessageManager.AttachListener(type, handler);
        node.WhenDestroyed(() => MessageManager.DetachListener(type, handler));
    }
}
