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

    protected override void Created() => this.Listen<BoolMessage>(MessageTypes.ConnectionState, OnConnectionState);

    private void OnConnectionState(BoolMessage isGood) => Active = !isGood.value;
}
