using Language;
using Look;
using OrvClient.UI;

namespace OrvClient.Battles;

/// <summary>The battle has no way on; the player has one back.</summary>
public sealed class CanvasBattleLost : PopUp
{
    public CanvasBattleLost(Words why)
    {
        // The back key asks in front of it.
        Order = Layers.Panels;
        StartsHidden = false;
        closeOnClickOutside = false;
        var buttonBack = Kit.Gold(Words.Continue);
        buttonBack.onClick += BattleManagerBase.Instance.Menu;
        var frame = Kit.Frame(Words.BattleLost, Kit.Icon(Signs.Plug, 160), Kit.Text(why, 30), buttonBack);
        frame.ButtonClose.Active = false;
        Add(frame);
    }
}
