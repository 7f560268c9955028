using Language;
using Look;

namespace OrvClient.UI;

/// <summary>Whoever starts the game twice has lost sight of its window.</summary>
public sealed class CanvasOpenAlready : Notice
{
    public CanvasOpenAlready(Action close) : base(Words.OpenAlready)
    {
        var buttonClose = Kit.Gold(Words.Close);
        Frame.AddContent(Kit.Icon(Courtesies.Greeting.Still, 200), Kit.Text(Words.OpenAlreadyText, 30), buttonClose);
        buttonClose.onClick += close;
    }
}
