using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.UI;

/// <summary>Lets a button queue a message on the bus, such as the one that opens a window.</summary>
public sealed class ButtonSendMessage
{
    private readonly MessageTypes message;

    public ButtonSendMessage(ReboundButton button, MessageTypes message)
    {
        this.message = message;
        button.onClick += OnClick;
    }

    public void OnClick() => MessageManager.SendMessage(message);
}
