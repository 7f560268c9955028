using Language;
using Look;
using OrvClient.MessageSystem.Messages;

namespace OrvClient.UI;

/// <summary>The server speaks with newer clients only.</summary>
public sealed class PopUpIncorrectVersion : Notice
{
    public PopUpIncorrectVersion() : base(Words.NewVersion)
    {
        // Without a page to get it from, the player can only wait until it is there.
        var storePage = Singleton.Instance.Settings.StorePage;
        var button = Kit.Gold(storePage == "" ? Words.TryAgain : Words.GetIt);
        Frame.AddContent(Kit.Icon(Signs.Gift, 160), Kit.Text(Words.NewVersionText, 30), button);
        if (storePage == "")
            _ = new ButtonSendMessage(button, MessageTypes.Reload);
        else
            _ = new ButtonOpenStore(button);
    }
}
