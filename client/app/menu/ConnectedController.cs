using Google.Protobuf;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.UI;

/// <summary>Is seen while the connection is bad.</summary>
public sealed class ConnectedController : UI
{
    public ConnectedController()
    {
        StartsHidden = true;
        this.Sized(64, 64);
        Add(new ImageHSBA(Signs.Plug));
    }

    protected override void Created() => MessageManager.AttachListener(MessageTypes.ConnectionState, OnConnectionState);

    protected override void Destroyed() => MessageManager.DetachListener(MessageTypes.ConnectionState, OnConnectionState);

    private void OnConnectionState(IMessage? message)
    {
        if (message is BoolMessage isGood)
            Active = !isGood.value;
    }
}
