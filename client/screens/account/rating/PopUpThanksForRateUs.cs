using Engine;
using Language;
using Look;

namespace OrvClient.UI;

/// <summary>Thanks for a rating of few stars. Made for one use.</summary>
public sealed class PopUpThanksForRateUs : Window
{
    public PopUpThanksForRateUs()
    {
        var head = new Node { Name = "Figure" }.High(250);
        head.Add(new ImageHSBA(MenuPictures.ChestRays).Place(122, -50, 340, 340), Kit.Icon(Portrait.Of(Troops.Stargazer)).Place(172, 4, 240, 240));
        var buttonClose = Kit.Confirm(Words.Close);
        buttonClose.onClick += Hide;
        Add(Kit.Frame(Words.ThankYou, head, Kit.Text(Words.WeTryToDoBetter), buttonClose));
        onHidePopUp = Destroy;
    }
}
