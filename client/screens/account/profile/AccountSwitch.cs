using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using Simulation.Messages;

namespace OrvClient.UI;

/// <summary>Asks which player to go on with when the sign-in knows another one.</summary>
internal sealed class AccountSwitch : Node
{
    protected override void Created() => this.Listen<DataMessage>(MessageTypes.GoogleLoginDifferentAccount, found =>
    {
        var canvasChangeAccount = new CanvasChangeAccount(found);
        Add(canvasChangeAccount);
        canvasChangeAccount.Show();
    });
}
