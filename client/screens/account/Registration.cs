using Engine;
using Language;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.UI;

/// <summary>Asks who the player is, and again when the server didn't take the answer. The guide asks first, and says goodbye.</summary>
internal sealed class Registration : Node
{
    private CanvasSignUp? canvasSignUp;

    protected override void Created() => this.Listen(MessageTypes.ShowSignUp, OnShowSignUp);

    private void OnShowSignUp()
    {
        if (canvasSignUp != null)
        {
            canvasSignUp.Refuse();
            return;
        }

        Add(canvasSignUp = new() { onSignedUp = () => Say(Words.GuideFarewell, CanvasDialogTutorial.AboveChests, Layers.Guide, null) });
        canvasSignUp.ShowPopUp();
        Say(Words.GuideWhoAreYou, CanvasDialogTutorial.ScreenEnd, Layers.Notices, canvasSignUp.EditName);
    }

    private void Say(Words words, float bottom, int order, Action? callbackOnClose)
    {
        var dialog = new CanvasDialogTutorial(bottom, new DialogBox(words)) { Order = order };
        Add(dialog);
        dialog.Initialize(callbackOnClose);
    }
}
