using Google.Protobuf;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.MessageSystem;

/// <summary>
/// Hears the bus for objects that aren't nodes, or that stop listening before their node ends. It may begin anew afterwards.
/// </summary>
public sealed class Listener
{
    private readonly List<(MessageTypes Type, MessageHandlerDelegate Handler)> attached = [];

    public bool IsListening => attached.Count > 0;

    public void Listen(MessageTypes type, Action handler) => Attach(type, _ => handler());

    /// <param name="handler">Gets what the message carries; nothing where <see cref="MessageTypes"/> says that it may be absent.</param>
    public void Listen<T>(MessageTypes type, Action<T> handler) where T : class, IMessage => Attach(type, message => handler((T)message!));

    public void Stop()
    {
        foreach (var (type, handler) in attached)
            MessageManager.DetachListener(type, handler);
        attached.Clear();
    }

    private void Attach(MessageTypes type, MessageHandlerDelegate handler)
    {
        MessageManager.AttachListener(type, handler);
        attached.Add((type, handler));
    }
}
