using Engine;
using Language;
using Look;
using OrvClient.MessageSystem;
using OrvClient.MessageSystem.Messages;
using OrvClient.Services;

namespace OrvClient.UI;

/// <summary>Leads to the page on which the chances of all chests are written down.</summary>
internal sealed class CanvasProbabilitiesChestInfo : Window
{
    public CanvasProbabilitiesChestInfo()
    {
        var picture = new Node { Name = "Picture" }.High(250);
        picture.Add(new ImageHSBA(Sprites.Tray), Kit.Icon(Chests.Magical.Closed).Place(92, 26, 200, 200), Kit.Icon(Stats.Chance).Place(310, 50, 150, 150));
        var buttonTakeMe = Kit.Button(Words.ShowMe, Signs.Contract);
        buttonTakeMe.onClick += OnClickTakeMe;
        Add(Kit.Frame(Words.HowLucky, picture, Kit.Text(Words.ChancesAreWritten), buttonTakeMe));
    }

    /// <summary>Empty when there is none.</summary>
    public static string Page => ServerPages.Find(Singleton.Instance.Settings.ChestChances, "chances");

    protected override void Created() => this.Listen(MessageTypes.ShowProbabilitiesChestInfo, () => Show());

    private static void OnClickTakeMe() => Singleton.Instance.OpenWeb($"{Page}?lang={LanguageConfig.Instance.GetLanguage()}");
}
