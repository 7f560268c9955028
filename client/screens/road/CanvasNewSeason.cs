using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>A season has begun for somebody who is in no league yet. Made for one use.</summary>
public sealed class CanvasNewSeason : Window
{
    public CanvasNewSeason()
    {
        var picture = new Node { Name = "Ticket" }.High(250);
        picture.Add(new ImageHSBA(MenuPictures.ChestRays).Place(122, -50, 340, 340), Kit.Icon(Signs.Ticket).Place(192, 24, 200, 200));
        var buttonGo = Kit.Gold(Words.LetsGo);
        buttonGo.onClick += Hide;
        Add(Kit.Frame(Words.NewSeason, picture, Kit.Text(Words.NewSeasonText, 30), buttonGo));
        onHidePopUp = Destroy;
    }

    /// <summary>Called once, when the player has seen it.</summary>
    public Action? onSeen;

    protected override void Appeared()
    {
        base.Appeared();
        onSeen?.Invoke();
        onSeen = null;
    }
}
