using Language;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>A friend's game doesn't answer. Until it does, nobody knows which of the guest's players belongs there.</summary>
public sealed class CanvasFriendAway : Notice
{
    /// <param name="server">As the player has named it.</param>
    /// <param name="tryAgain">Ends with the try, and puts this window away if it was answered.</param>
    public CanvasFriendAway(string server, Func<Task> tryAgain) : base(Words.NoConnection)
    {
        var buttonTryAgain = Kit.Gold(Words.TryAgain);
        var textServer = Kit.Written(server, 34);
        textServer.Align = SKTextAlign.Center;
        var plug = Kit.Icon(Signs.Plug, 160);
        Frame.AddContent(plug, Kit.Text(Words.FriendIsAwayText, 30), Kit.Tray(textServer), buttonTryAgain);
        buttonTryAgain.onClick += async () =>
        {
            buttonTryAgain.Interactable = false;
            await tryAgain();
            buttonTryAgain.Interactable = true;
            plug.Pop();
        };
    }
}
