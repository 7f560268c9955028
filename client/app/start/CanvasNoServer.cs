using Language;
using Look;
using SkiaSharp;

namespace OrvClient.UI;

/// <summary>The game's own server doesn't start. What is in its way, the player may be able to move.</summary>
public sealed class CanvasNoServer : Notice
{
    /// <param name="reason">In the server's own words.</param>
    /// <param name="tryAgain">Called once, when the player asks for it.</param>
    public CanvasNoServer(string reason, Action tryAgain) : base(Words.NoServer)
    {
        var buttonRetry = Kit.Gold(Words.TryAgain);
        var textReason = Kit.Written(reason, 24);
        textReason.Align = SKTextAlign.Center;
        Frame.AddContent(Kit.Icon(Signs.Plug, 160), Kit.Text(Words.NoServerText, 30), Kit.Tray(textReason), buttonRetry);
        buttonRetry.onClick += () =>
        {
            Hide();
            tryAgain();
        };
    }
}
