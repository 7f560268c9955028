using Engine;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.UI;

/// <summary>Asks who the player is, and again when the server didn't take the answer.</summary>
internal sealed class SignUp : Node
{
    private CanvasSignUp? canvasSignUp;

    protected override void Created() => this.Listen(MessageTypes.ShowSignUp, () =>
    {
        canvasSignUp?.Destroy();
        Add(canvasSignUp = new());
        canvasSignUp.ShowPopUp();
    });
}
