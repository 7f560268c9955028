using Language;
using Look;
using OrvClient.UI;

namespace OrvClient.Battles;

/// <summary>The battle can't go on here; the player can only go back to the menu.</summary>
public sealed class CanvasBattleLost : PopUp
{
    public CanvasBattleLost(Words why) : this(Words.BattleLost, Signs.Plug, why, Words.Continue)
    {
    }

    private CanvasBattleLost(Words title, Action<Brush> icon, Words why, Words back)
    {
        // The back key asks in front of it.
        Order = Layers.Panels;
        StartsHidden = false;
        closeOnClickOutside = false;
        var buttonBack = Kit.Gold(back);
        buttonBack.onClick += BattleManagerBase.Instance.Menu;
        var frame = Kit.Frame(title, Kit.Icon(icon, 160), Kit.Text(why, 30), buttonBack);
        frame.ButtonClose.Active = false;
        Add(frame);
    }

    /// <summary>The player fights on another device. The way back leads into the same battle, which then goes on here.</summary>
    public static CanvasBattleLost ToAnotherDevice() => new(Words.PlaysElsewhere, Signs.Player, Words.PlaysElsewhereText, Words.PlayHere);
}
