using System.Numerics;
using Engine;
using Google.Protobuf;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.UI;

/// <summary>Puts a badge on what it lies in, as a message on the bus says: a number, or only that there is something.</summary>
public sealed class NotificationDisplayer(MessageTypes messageType, Vector2 notificationOffset = default) : Node
{
    private Notification? notification;

    protected override void Created() => this.Listen<IMessage>(messageType, OnMessage);

    private void OnMessage(IMessage message)
    {
        if (message is IntMessage number)
            Singleton.Instance.ToggleNotification(number.value, ref notification, Parent!, notificationOffset);
        else if (message is BoolMessage isNew)
            Singleton.Instance.ToggleNotification(isNew.value, ref notification, Parent!, notificationOffset);
    }
}
