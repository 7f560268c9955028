using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.UI;

/// <summary>The server can't be reached, or not any more; or the player has gone on elsewhere.</summary>
public sealed class CanvasNotConnected : Notice
{
    /// <param name="playsElsewhere">The same player came in on another device, and there can only be one.</param>
    public CanvasNotConnected(bool playsElsewhere = false) : base(playsElsewhere ? Words.PlaysElsewhere : Words.NoConnection)
    {
        var buttonRetry = Kit.Gold(playsElsewhere ? Words.PlayHere : Words.TryAgain);
        Frame.AddContent(Kit.Icon(playsElsewhere ? Signs.Player : Signs.Plug, 160), Kit.Text(playsElsewhere ? Words.PlaysElsewhereText : Words.NoConnectionText, 30), buttonRetry);
        buttonRetry.onClick += () =>
        {
            Hide();
            MessageManager.SendMessage(MessageTypes.Reload);
        };
    }
}
