using Language;
using Look;

namespace OrvClient.UI;

/// <summary>A link may come from anybody, so nobody connects to the server that it names before the player has agreed.</summary>
public sealed class CanvasInvited : Notice
{
    /// <param name="server">As the link names it.</param>
    /// <param name="answer">Told once, whether the player goes there.</param>
    public CanvasInvited(string server, Action<bool> answer) : base(Words.YouAreInvited)
    {
        var buttonGo = Kit.Gold(Words.PlayThere);
        var buttonStay = Kit.Quiet(Words.StayAtHome).High(84);
        var textServer = Kit.Written(server, 34);
        textServer.Align = SkiaSharp.SKTextAlign.Center;
        Frame.AddContent(Kit.Icon(Signs.Invite, 160), Kit.Text(Words.YouAreInvitedText, 30), Kit.Tray(textServer), buttonGo, buttonStay);
        buttonGo.onClick += () => answer(true);
        buttonStay.onClick += () => answer(false);
    }
}
