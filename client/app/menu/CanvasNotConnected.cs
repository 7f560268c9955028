using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.UI;

/// <summary>The server can't be reached, or not any more.</summary>
public sealed class CanvasNotConnected : Notice
{
    public CanvasNotConnected() : base(Words.NoConnection)
    {
        var buttonRetry = Kit.Gold(Words.TryAgain);
        Frame.AddContent(Kit.Icon(Signs.Plug, 160), Kit.Text(Words.NoConnectionText, 30), buttonRetry);
        buttonRetry.onClick += () =>
        {
            Hide();
            MessageManager.SendMessage(MessageTypes.Reload);
        };
    }
}
