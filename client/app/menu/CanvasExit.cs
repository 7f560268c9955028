using Language;
using Look;

namespace OrvClient.UI;

/// <summary>Asks whether the player really wants to go.</summary>
public sealed class CanvasExit : Window
{
    private readonly BlockButton buttonNo = Kit.Confirm(Words.No);
    private readonly BlockButton buttonYes = Kit.Cancel(Words.Yes);

    public CanvasExit()
    {
        Add(Kit.Frame(Words.LeaveGame,
            Kit.Tray(Kit.Icon(Emotes.Sleepy.Still, 200)),
            Kit.Row(buttonNo, buttonYes)));
        buttonNo.onClick += Hide;
        buttonYes.onClick += () => Stage.Quit();
    }
}
