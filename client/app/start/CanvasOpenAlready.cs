using Language;
using Look;

namespace OrvClient.UI;

/// <summary>Tells a player who starts the game twice that it is open already, and only out of sight.</summary>
public sealed class CanvasOpenAlready : Notice
{
    public CanvasOpenAlready(Action close) : base(Words.OpenAlready)
    {
        var buttonClose = Kit.Gold(Words.Close);
        Frame.AddContent(Kit.Icon(Courtesies.Greeting.Still, 200), Kit.Text(Words.OpenAlreadyText, 30), buttonClose);
        buttonClose.onClick += close;
    }
}
