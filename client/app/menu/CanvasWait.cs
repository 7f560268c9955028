using Engine;
using Language;

namespace OrvClient.UI;

/// <summary>Covers the menu while something takes a moment. The back key rests meanwhile.</summary>
public sealed class CanvasWait : PopUp
{
    private readonly LanguageUpdater textStatus = Kit.Title(null, 36);

    public CanvasWait()
    {
        closeOnClickOutside = false;
        Order = Layers.Waiting;
        Add(textStatus.Place(60, 600, 600, 80));
    }

    public void Show(Words wordStatus)
    {
        textStatus.Word = wordStatus;
        ShowPopUp();
        Window.Block(this);
    }

    public void Finish()
    {
        Window.Release(this);
        Destroy();
    }
}
